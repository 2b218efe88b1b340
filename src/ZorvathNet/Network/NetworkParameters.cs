using System.Text.Json;

namespace ZorvathNet.Network;

/// <summary>Where the account service is, how the application proves itself to it, and which keys its servers must have.</summary>
public sealed class NetworkParameters
{
    private const string _kModuleName = "NetworkParameters";

    /// <summary>A host, or a whole base address. Empty when there is no service.</summary>
    public string RestAPIHostName = "";

    public string[] RestAPIPinPublicKeys = [""];

    /// <summary>Where an identity is exchanged for the credentials of the cloud.</summary>
    public string CognitoPostEndpointURL = "";

    /// <summary>The name under which the identity's token is handed in there.</summary>
    public string CognitoTokenIssuer = "";

    /// <summary>A store that speaks S3; empty for Amazon's own in the region of the bucket.</summary>
    public string StorageURL = "";

    /// <summary>How often a request to the store is repeated before it counts as failed.</summary>
    public int StorageRetries = 2;

    /// <summary>Answers whoever wants to know whether the network works.</summary>
    public string ConnectivityCheckURL = "";

    public string StatusPageURL = "";

    /// <summary>Has the picture for accounts without one of their own.</summary>
    public string AvatarServerURL = "";

    /// <summary>Where players edit their accounts in a browser.</summary>
    public string WebSiteURL = "";

    [Saved] private string _restAPIClientId = "";
    [Saved] private string _restAPIClientSecret = "";
    [Saved] private RestAPIClientCredentials[] _restAPIClientCredentials = [];

    private (string Host, bool IsLoopback) _known = ("", false);

    public bool IsSet => RestAPIHostName != "";

    public string RestAPIBaseUrl =>
        RestAPIHostName.StartsWith("http", StringComparison.Ordinal) ? RestAPIHostName : $"https://{RestAPIHostName}";

    public string RestAPIClientId => OfThisSystem?.ClientId ?? _restAPIClientId;

    public string RestAPIClientSecret => OfThisSystem?.ClientSecret ?? _restAPIClientSecret;

    /// <summary>Asked in every frame, so the address is read only when it has changed.</summary>
    public bool IsOnThisComputer
    {
        get
        {
            if (_known.Host != RestAPIHostName)
                _known = (RestAPIHostName, Uri.TryCreate(RestAPIBaseUrl, UriKind.Absolute, out Uri? server) && server.IsLoopback);
            return _known.IsLoopback;
        }
    }

    private RestAPIClientCredentials? OfThisSystem =>
        Array.Find(_restAPIClientCredentials, credentials => credentials.runtimePlatform == ProgramFacts.SystemName);

    /// <summary>Takes the values of a JSON file whose keys are the names of the fields. One that can't be read leaves no service.</summary>
    public void ReadOver(string file)
    {
        try
        {
            Json.ReadOver(this, File.ReadAllBytes(file));
        }
        catch (Exception error) when (Files.IsDiskError(error) || error is JsonException)
        {
            RestAPIHostName = "";
            ZorvLogger.Error(_kModuleName, $"The settings of the account service in {file} can't be read: {error.Message}");
        }
    }
}
