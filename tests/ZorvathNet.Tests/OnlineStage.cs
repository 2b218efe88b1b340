namespace ZorvathNet.Tests;

/// <summary>The online services in an engine without a window, with a stand-in to talk to and one account there.</summary>
public sealed class OnlineStage : IDisposable
{
    public const string Password = "over the river & far=away";

    public OnlineStage(SwiftStore? store = null)
    {
        Service = new Service(store);
        Account = Service.Accounts.Add("ferryman", "ferry+man@example.org", Password);
        (ZorvLogger.GlobalLogLevel, Log.Filter) = (ZorvLogger.Severity.Trace, LogSeverity.Log);
        Restart();
    }

    public Headless Engine { get; } = new();

    public Service Service { get; }

    public Account Account { get; }

    public CoreApplication Core => CoreApplication.Instance;

    public OAuthGate Gate => Core.OAuthGate;

    public static SceneObject MakeServices(NetworkParameters? settings = null, DebugToolsParameters? tools = null)
    {
        var services = new SceneObject("Services");
        services.Add<EventManager>();
        services.Add<AvatarManager>();
        services.Add<SceneTransitionManager>();
        services.Add<CoreApplicationDelegate>().debugToolsParameters = tools;
        services.Add<CommunityHubLauncher>().autoLaunch = true;
        services.Add<CoreApplication>().NetworkParameters = settings ?? new NetworkParameters();
        return services;
    }

    /// <summary>As a new start of the program, with the same files.</summary>
    public void Restart()
    {
        if (CoreApplication.HasInstance) Core.Object.DestroyNow();
        NetworkParameters settings = Json.Read<NetworkParameters>(Service.Settings.ToJsonString());
        settings.StorageRetries = 0;
        Stage.Add(MakeServices(settings));
        Gate.SetSSOHandler((authenticate, succeed, abort, _) =>
            authenticate(Account.Login, Password, error =>
            {
                if (error == null) succeed();
                else abort();
            }));
        Engine.Step();
    }

    public OAuthError? SignIn(bool silently = false) =>
        Await<OAuthError?>(answer => Gate.GetPrivateAccessToken(silently, error => answer(error)));

    public WebError? Execute(Endpoint endpoint) => Await<WebError?>(answer => endpoint.Execute(error => answer(error)));

    public (T? Result, WebError? Error) Execute<T>(Endpoint<T> endpoint) where T : class =>
        Await<(T?, WebError?)>(answer => endpoint.Execute((result, error) => answer((result, error))));

    public T Await<T>(Action<Action<T>> ask)
    {
        var answers = new List<T>();
        ask(answers.Add);
        Engine.StepUntil(() => answers.Count > 0);
        return answers.Single();
    }

    /// <summary>Answers the calls whose path ends so, without carrying them out.</summary>
    public void Answer(string pathEnd, int status, string body = "") =>
        Service.Faults = call => call.Path.EndsWith(pathEnd) ? new Fault.Instead(new Answer(status, body)) : null;

    /// <summary>Whatever a test has done, no secret may have reached the log or a file.</summary>
    public void Dispose()
    {
        string written = string.Concat(Engine.Entries.Select(entry => entry.Text)
            .Concat(Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories).Select(File.ReadAllText)));
        Engine.Dispose();
        Service.Dispose();
        (ZorvLogger.GlobalLogLevel, GameHooks.IsCloudSaveIdle) = (null, null);
        Assert.All([Password, SwiftStore.Secret, .. Service.Tokens.Secrets], secret => Assert.DoesNotContain(secret, written));
    }
}
