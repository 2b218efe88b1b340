/*
 * Checks the cloud save storage from sign-in to file transfer against the stage's own service. A
 * test signs in, steps frames until the core has an AWSConfiguration with a ready client, and then
 * starts operations that report through a callback. Connect does the first part, and Completes
 * tells whether a callback came. The service can be made to break off, give a prepared answer or
 * issue short-lived tokens, which is how failures and renewal are brought about.
 */
namespace ZorvathNet.Tests;

public sealed class CloudFilesTests
{
    [LinuxFact]
    public void Files_go_up_come_down_and_are_deleted_in_the_players_own_folder()
    {
        using var stage = new OnlineStage(SwiftStore.Shared);
        AWSConfiguration cloud = Connect(stage);
        File.WriteAllText(stage.Engine.PathOf("a.txt"), "Zoë");
        // The store is shared, so this makes sure the player's folder starts out empty.
        Assert.Empty(stage.Await<List<CloudObject>>(answer => cloud.ListObjectsFromS3Async(answer)));

        stage.Await<bool>(answer => cloud.UploadObjectToS3Async(stage.Engine.PathOf("a.txt"), "slot/a", () =>
            answer(true), [new("x-amz-meta-title", "")]));
        CloudObject listed = Assert.Single(stage.Await<List<CloudObject>>(answer => cloud.ListObjectsFromS3Async(answer)));
        // The caller names only "slot/a"; the player's identity is put in front, which keeps each
        // player to a folder of their own.
        Assert.Equal($"{stage.Account.Identity}/slot/a", listed.Key);
        Assert.Equal("Zoë", File.ReadAllText(stage.Await<string>(answer => cloud.DownloadObjectFromS3Async("slot/a", answer))));

        // Counted before the download that breaks off, to show that it leaves no partial file
        // behind.
        int files = Directory.GetFiles(Folders.Data).Length;
        stage.Service.Faults = _ => new Fault.BreakOff();
        Assert.False(Completes(stage, done => cloud.DownloadObjectFromS3Async("slot/a", _ => done())));
        Assert.Equal(files, Directory.GetFiles(Folders.Data).Length);
        // A web page sent with status 200 must not pass for a file list or for a finished upload,
        // so neither callback may run.
        stage.Answer("", 200, "<html><body>Welcome to our hotel</body></html>");
        Assert.False(Completes(stage, done => cloud.ListObjectsFromS3Async(_ => done())));
        Assert.False(Completes(stage, done => cloud.UploadObjectToS3Async(stage.Engine.PathOf("a.txt"), "slot/b", done, [])));

        stage.Service.Faults = null;
        Assert.True(Completes(stage, done => cloud.DeleteObjectFromS3Async("slot/a", done)));
        Assert.Empty(SwiftStore.Shared.List(stage.Account));
        // The exception comes from the caller's own callback. It ends up in the log, and the task
        // still completes, or the wait in Completes would not end.
        Completes(stage, _ => cloud.ListObjectsFromS3Async(_ => throw new InvalidOperationException("A broken screen")));
        Assert.Contains("A broken screen", stage.Engine.Errors.Last());
        stage.Core.DisposeAWS();
        Assert.False(Completes(stage, done => cloud.ListObjectsFromS3Async(_ => done())));
    }

    [Fact]
    public void Credentials_are_renewed_while_the_cloud_save_is_idle_even_when_the_token_has_expired()
    {
        using var stage = new OnlineStage();
        bool isIdle = false;
        // The hook reads the local variable at each call, so setting it later changes the answer.
        GameHooks.IsCloudSaveIdle = () => isIdle;
        AWSConfiguration first = Connect(stage);
        // One second past the session's life the old client is still in use, because the cloud
        // save is not idle yet.
        Application.Step(CoreApplication.SESSION_TOKEN_EXPIRATION_TIME + 1);
        Assert.True(first.IsS3ClientInitialized);

        isIdle = true;
        // Renewal shows in two ways: the first configuration loses its client, and the core holds
        // a configuration with a working one.
        stage.Engine.StepUntil(() => !first.IsS3ClientInitialized && stage.Core.AWSConfiguration!.IsS3ClientInitialized);

        stage.Gate.LogOut();
        Application.Step(CoreApplication.SESSION_TOKEN_EXPIRATION_TIME + 1);
        stage.Engine.Step(5);
        Assert.Single(stage.Engine.Errors);

        // The token lives for one second only, so it has run out by the time credentials are asked
        // for. The gate's life span of 3600 shows that a new token was fetched on the way.
        stage.Service.Tokens.LifetimeSeconds = 1;
        stage.SignIn();
        stage.Service.Tokens.LifetimeSeconds = 3600;
        stage.Engine.StepUntil(() => stage.Gate.TokenLifeSpan == 3600 && stage.Core.AWSConfiguration!.IsS3ClientInitialized);
    }

    [Fact]
    public void The_files_lie_in_the_bucket_for_players_and_an_identity_without_a_region_opens_none()
    {
        using var stage = new OnlineStage();
        // The answer names a bucket for development, which must become "prod-saves-prod" at both
        // ends. The pool id "nowhere" has no region in it, so the configuration ends with one
        // error instead of opening a client.
        stage.Answer("/cognito", 200, """{"data": {"identityId": "me", "identityPoolId": "nowhere", "s3Bucket": "dev-saves-dev"}}""");
        stage.SignIn();
        stage.Engine.StepUntil(() => stage.Core.AWSConfiguration is { IsOver: true });
        Assert.Equal(("me", "prod-saves-prod"), (stage.Core.AWSConfiguration!.IdentityId, stage.Core.AWSConfiguration.S3BucketName));
        Assert.Contains("names no region", stage.Engine.Errors.Single());
    }

    [Fact]
    public void The_identity_token_never_goes_over_an_open_line()
    {
        using var stage = new OnlineStage();
        // With a plain http address the sign-in has to end in a single error.
        stage.Gate.NetworkParameters.CognitoPostEndpointURL = "http://cloud.invalid/";
        stage.SignIn();
        stage.Engine.StepUntil(() => stage.Engine.Errors.Any());
        Assert.Contains("not secure", stage.Engine.Errors.Single());
    }

    private static AWSConfiguration Connect(OnlineStage stage)
    {
        stage.SignIn();
        stage.Engine.StepUntil(() => stage.Core.AWSConfiguration is { IsS3ClientInitialized: true });
        return stage.Core.AWSConfiguration!;
    }

    /// <summary>
    /// Waits for the task and not for the callback, so that false means the operation ended without
    /// calling back. A task that never ends would fail in StepUntil instead.
    /// </summary>
    private static bool Completes(OnlineStage stage, Func<Action, Task> operation)
    {
        bool hasCompleted = false;
        Task task = operation(() => hasCompleted = true);
        stage.Engine.StepUntil(() => task.IsCompleted);
        return hasCompleted;
    }
}
