using System.Text;
using Amazon;
using Amazon.Runtime;
using Amazon.S3;
using Amazon.S3.Model;
using static Rendmark.Engine.Web.Network;

namespace ZorvathNet.AWS;

/// <summary>
/// The signed-in player's files in the cloud, for as long as one set of credentials lasts. An operation that fails is
/// logged and never calls its completion; its task ends all the same. Completions run on the game's thread.
/// </summary>
public sealed class AWSConfiguration : IDisposable
{
    private const string _debugModuleName = "AWS_Configuration";

    /// <summary>The client has no limit of its own, and would wait for weeks.</summary>
    private static readonly TimeSpan LongestOperation = TimeSpan.FromMinutes(2);

    private AmazonS3Client? m_S3Client;
    private bool _isDisposed;
    private bool _hasFailed;

    /// <summary>The folder of the player's files.</summary>
    public string? IdentityId { get; private set; }

    /// <summary>A secret.</summary>
    public string? CognitoToken { get; private set; }

    public string? IdentityPoolId { get; private set; }

    public string? S3BucketName { get; private set; }

    public string? S3BucketRegionName { get; private set; }

    public RegionEndpoint S3BucketRegion => RegionEndpoint.GetBySystemName(S3BucketRegionName);

    public bool IsS3ClientInitialized => m_S3Client != null;

    /// <summary>It won't connect any more: only a new configuration can.</summary>
    public bool IsOver => _isDisposed || _hasFailed;

    private static NetworkParameters Settings => CoreApplication.Instance.OAuthGate.NetworkParameters;

    /// <summary>Gets an identity, then credentials, then a client. What fails is logged and not tried again.</summary>
    public void Init(int userId) => new AWSCognitoAuthEndpoint().Execute((answer, error) =>
    {
        ZorvLogger.Debug(_debugModuleName, $"Requesting Cognito identity from backend for user '{userId}'");
        if (answer?.data is not { } identity)
        {
            Fail(error!.error);
            return;
        }
        (IdentityId, CognitoToken, IdentityPoolId) = (identity.identityId, identity.cognitoToken, identity.identityPoolId);
        (S3BucketName, S3BucketRegionName) = (identity.s3Bucket?.Replace("dev", "prod"), identity.s3BucketRegion);
        ZorvLogger.Debug(_debugModuleName, $"Cognito identity granted to user '{userId}'");
        if (FindProblem() is { } problem) Fail(problem);
        else CoreApplication.ExecuteCoroutine(GetCredentialsRoutine());
    });

    public void Dispose()
    {
        _isDisposed = true;
        m_S3Client?.Dispose();
        m_S3Client = null;
    }

    public Task UploadObjectToS3Async(
        string sourcePath, string path, Action onComplete, KeyValuePair<string, string>[] metadata, CancellationToken stop = default)
    {
        async Task Upload(AmazonS3Client client, CancellationToken limit)
        {
            // In one piece, so that the store's checksum is the MD5 of the file.
            var request = new PutObjectRequest
            {
                BucketName = S3BucketName,
                Key = KeyOf(path),
                FilePath = sourcePath,
                UseChunkEncoding = false
            };
            foreach ((string name, string value) in metadata) request.Metadata.Add(name, value);
            if ((await client.PutObjectAsync(request, limit)).ETag == null) throw new IOException("The answer is not that of a store.");
        }

        return Try(Upload, $"User '{IdentityId}' uploaded file '{sourcePath}' on server", onComplete, error => error.Message, stop);
    }

    /// <param name="onComplete">Gets the path of a new file in the data folder, and has to move or delete it.</param>
    public async Task DownloadObjectFromS3Async(string path, Action<string> onComplete, CancellationToken stop = default)
    {
        // In memory first: a download that breaks off leaves no half file behind.
        using var content = new MemoryStream();
        string file = Path.Combine(Folders.Data, Path.GetRandomFileName());

        async Task Download(AmazonS3Client client, CancellationToken limit)
        {
            using GetObjectResponse response = await client.GetObjectAsync(S3BucketName, KeyOf(path), limit);
            await response.ResponseStream.CopyToAsync(content, limit);
            limit.ThrowIfCancellationRequested();
            Files.Write(file, content.ToArray());
        }

        await Try(Download, $"User '{IdentityId}' downloaded file '{path}' from server. File was saved at '{file}'",
            () => onComplete(file), error => Describe(error, "reading object"), stop);
    }

    public Task DeleteObjectFromS3Async(string path, Action onComplete, CancellationToken stop = default)
    {
        Task Delete(AmazonS3Client client, CancellationToken limit) => client.DeleteObjectAsync(S3BucketName, KeyOf(path), limit);

        return Try(Delete, $"User '{IdentityId}' deleted file '{path}' from server.",
            onComplete, error => Describe(error, "deleting object"), stop);
    }

    /// <summary>The first page only, which holds a thousand files.</summary>
    public Task ListObjectsFromS3Async(Action<List<CloudObject>> onComplete, CancellationToken stop = default)
    {
        List<CloudObject> objects = [];

        async Task List(AmazonS3Client client, CancellationToken limit)
        {
            ListObjectsV2Response page = await client.ListObjectsV2Async(new() { BucketName = S3BucketName, Prefix = KeyOf("") }, limit);
            // The client takes any answer without a name for an empty listing, such as the page of a hotel's network.
            if (page.Name == null) throw new IOException("The answer is no listing.");
            objects = [.. (page.S3Objects ?? []).Select(each => new CloudObject(each.Key, each.ETag, each.Size ?? 0))];
        }

        return Try(List, $"User '{IdentityId}' requested listing of files of bucket '{S3BucketName}' from server.",
            () => onComplete(objects), error => Describe(error, $"user '{IdentityId}' listed files from bucket '{S3BucketName}'"), stop);
    }

    private void Fail(string why)
    {
        _hasFailed = true;
        ZorvLogger.Error(_debugModuleName, why);
    }

    private string? FindProblem()
    {
        if (IdentityPoolId?.Contains(':') != true) return "The id of the identity pool names no region.";
        bool isSecure = IsSecure(Settings.CognitoPostEndpointURL)
            && (Settings.StorageURL == "" || IsSecure(Settings.StorageURL));
        return isSecure ? null : "The addresses of the cloud are not secure ones.";
    }

    private IEnumerator GetCredentialsRoutine()
    {
        WebRequest request = MakeCredentialsRequest();
        request.Send();
        yield return request;
        if (request.Outcome != WebOutcome.Success
            || request.ReadRecord<ManualGetCredentialsForIdentityResponse>()?.Credentials is not { } keys)
        {
            _hasFailed = true;
            Log.Warning(request.Error == "" ? "The cloud's answer holds no credentials." : request.Error);
            yield break;
        }
        // Making the first client takes several frames.
        NetworkParameters settings = Settings;
        Task<AmazonS3Client> making = Task.Run(() => MakeClient(keys, settings));
        yield return making;
        _hasFailed = !making.IsCompletedSuccessfully;
        m_S3Client = making.GetAwaiter().GetResult();
        if (_isDisposed) Dispose();
        else ZorvLogger.Debug(_debugModuleName, "S3 client has been created successfully");
    }

    private WebRequest MakeCredentialsRequest()
    {
        var body = new JsonObject
        {
            [nameof(IdentityId)] = IdentityId,
            ["Logins"] = new JsonObject { [Settings.CognitoTokenIssuer] = CognitoToken }
        };
        return new WebRequest(Settings.CognitoPostEndpointURL)
        {
            Method = "POST",
            FollowsRedirects = false,
            Upload = Encoding.UTF8.GetBytes(body.ToJsonString()),
            Headers =
            {
                ["content-type"] = "application/x-amz-json-1.1",
                ["x-amz-target"] = "AWSCognitoIdentityService.GetCredentialsForIdentity",
                ["x-amz-content-sha256"] = "UNSIGNED-PAYLOAD",
                ["x-amz-user-agent"] = "aws-sdk-js/2.1228.0 callback",
            },
        };
    }

    private AmazonS3Client MakeClient(ManualGetCredentialsForIdentityResponse.Keys keys, NetworkParameters settings)
    {
        AmazonS3Config config = settings.StorageURL == ""
            ? new() { RegionEndpoint = S3BucketRegion }
            : new() { ServiceURL = settings.StorageURL, AuthenticationRegion = S3BucketRegionName, ForcePathStyle = true };
        config.MaxErrorRetry = settings.StorageRetries;
        return new AmazonS3Client(new SessionAWSCredentials(keys.AccessKeyId, keys.SecretKey, keys.SessionToken), config);
    }

    private string KeyOf(string path) => $"{IdentityId}/{path}";

    /// <summary>
    /// Runs an operation beside the game, then its completion. Logs why either has failed, since few callers look at the
    /// task, unless the caller stopped it.
    /// </summary>
    private async Task Try(
        Func<AmazonS3Client, CancellationToken, Task> operation, string success, Action onComplete, Func<Exception, string> describe,
        CancellationToken stop)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        limit.CancelAfter(LongestOperation);
        try
        {
            AmazonS3Client client = m_S3Client ?? throw new InvalidOperationException("There is no connection to the cloud.");
            await Task.Run(() => operation(client, limit.Token), limit.Token);
            ZorvLogger.Debug(_debugModuleName, success);
            onComplete();
        }
        catch (Exception error)
        {
            if (!stop.IsCancellationRequested) ZorvLogger.Error(_debugModuleName, describe(error));
        }
    }

    private static string Describe(Exception error, string work) => error is AmazonS3Exception
        ? $"Error encountered ***. Message:'{error.Message}' when {work}"
        : $"Unknown encountered on server. Message:'{error.Message}' when {work}";
}
