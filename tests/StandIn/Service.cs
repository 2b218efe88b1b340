using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Http.Features;

namespace Rendmark.StandIn;

/// <summary>
/// Stands in for the account service, on two loopback ports. The secure one has a key that is made anew each time, for
/// the game to pin. The plain one serves what the game doesn't pin, and passes the store's requests on.
/// </summary>
/// <remarks>It shares no record with the game and spells its keys by hand, or a misspelt key would agree with itself.</remarks>
public sealed class Service : IDisposable
{
    private readonly X509Certificate2 _certificate = MakeCertificate();
    private readonly WebApplication _server;
    private readonly UserRoutes _users;
    private readonly CloudRoutes _cloud;
    private readonly WebSite _site = new();
    private readonly Lock _state = new();
    private int _openCalls;

    /// <param name="store">Null for a service without files.</param>
    public Service(SwiftStore? store = null, string? accountsFile = null)
    {
        Accounts = new Accounts(accountsFile);
        Tokens = new Tokens(Accounts);
        _cloud = new CloudRoutes(store, Tokens);
        _users = new UserRoutes(this);
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrel().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, 0, port => port.UseHttps(_certificate));
            kestrel.Listen(IPAddress.Loopback, 0);
        });
        _server = builder.Build();
        _server.Run(Serve);
        // Not on the caller's thread, which may be the game's.
        Task.Run(() => _server.StartAsync()).GetAwaiter().GetResult();
    }

    public Accounts Accounts { get; }

    public Tokens Tokens { get; }

    public string SecureAddress => _server.Urls.First(url => url.StartsWith("https:"));

    public string PlainAddress => _server.Urls.First(url => url.StartsWith("http:"));

    /// <summary>Everything that has arrived.</summary>
    public ConcurrentQueue<Call> Calls { get; } = [];

    /// <summary>False while a call is still being carried out.</summary>
    public bool IsIdle => _openCalls == 0;

    /// <summary>Asked about each call, one at a time; null lets it pass.</summary>
    public Func<Call, Fault?>? Faults { get; set; }

    /// <summary>What the game needs to find the service and to trust it.</summary>
    public JsonObject Settings => new()
    {
        ["RestAPIHostName"] = SecureAddress,
        ["RestAPIPinPublicKeys"] = new JsonArray(_certificate.GetPublicKeyString()),
        ["_restAPIClientId"] = Tokens.ClientId,
        ["_restAPIClientSecret"] = Tokens.ClientSecret,
        ["CognitoPostEndpointURL"] = $"{PlainAddress}/credentials",
        ["CognitoTokenIssuer"] = CloudRoutes.Issuer,
        ["StorageURL"] = PlainAddress,
        ["ConnectivityCheckURL"] = $"{PlainAddress}/generate",
        ["StatusPageURL"] = PlainAddress,
        ["WebSiteURL"] = PlainAddress,
    };

    /// <summary>Until the process is asked to end.</summary>
    public void WaitForShutdown() => _server.WaitForShutdown();

    public void Dispose()
    {
        Task.Run(async () =>
        {
            await _server.StopAsync(new CancellationToken(canceled: true));
            await _server.DisposeAsync();
        }).GetAwaiter().GetResult();
        _certificate.Dispose();
    }

    private static X509Certificate2 MakeCertificate()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using X509Certificate2 made = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256)
            .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(1));
        return X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), null);
    }

    internal void MailPassword(Account account)
    {
        account.PasswordMails++;
        Accounts.Mail(account, $"choose a new password at {PlainAddress}{_site.MakePasswordLink(account)}");
    }

    internal void MailConfirmation(Account account) =>
        Accounts.Mail(account, $"confirm your address at {PlainAddress}{_site.MakeConfirmationLink(account)}");

    private async Task Serve(HttpContext context)
    {
        Call call = await Read(context.Request);
        Fault? fault;
        lock (_state)
        {
            fault = Faults?.Invoke(call);
            Calls.Enqueue(call);
        }
        if (fault is Fault.Refuse)
        {
            context.Abort();
            return;
        }
        Interlocked.Increment(ref _openCalls);
        if (fault is Fault.Hang hang) await hang.Until;
        Answer answer = fault is Fault.Instead instead ? instead.Answer : call.IsForStore ? await _cloud.PassOn(call) : CarryOut(call);
        Interlocked.Decrement(ref _openCalls);
        await Write(context, answer, breaksOff: fault is Fault.BreakOff);
    }

    private Answer CarryOut(Call call)
    {
        lock (_state)
        {
            Answer answer = (call.IsSecure, call.Method, call.Path) switch
            {
                (true, "POST", "/main/v2/oauth/token") => Tokens.Grant(call),
                (true, "GET", "/main/v1/user/me/cognito") => _cloud.Identify(call),
                (true, _, _) => _users.Serve(call),
                (false, "POST", "/credentials") => _cloud.GiveCredentials(call),
                (false, "POST", "/main/v2/oauth/cl2is/code") => Tokens.GiveWebCode(call),
                (false, "GET", "/generate") => new Answer(204),
                _ => _site.Serve(call),
            };
            Accounts.Save();
            return answer;
        }
    }

    private static async Task<Call> Read(HttpRequest request)
    {
        using var body = new MemoryStream();
        await request.Body.CopyToAsync(body);
        return new Call(
            request.IsHttps, request.Method, request.HttpContext.Features.GetRequiredFeature<IHttpRequestFeature>().RawTarget,
            request.Headers.ToDictionary(header => header.Key, header => header.Value.ToString(), StringComparer.OrdinalIgnoreCase),
            body.ToArray());
    }

    private static async Task Write(HttpContext context, Answer answer, bool breaksOff)
    {
        HttpResponse response = context.Response;
        response.StatusCode = answer.Status;
        foreach ((string name, string value) in answer.Headers) response.Headers[name] = value;
        if (answer.Body.Length > 0)
        {
            response.ContentLength = answer.Body.Length;
            // An answer shorter than its length ends with the connection closed.
            await response.Body.WriteAsync(answer.Body.AsMemory(0, answer.Body.Length / (breaksOff ? 2 : 1)));
        }
        else if (breaksOff) context.Abort();
    }
}
