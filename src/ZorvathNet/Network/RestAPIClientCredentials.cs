namespace ZorvathNet.Network;

/// <summary>How the application proves itself to the service on one system.</summary>
public sealed class RestAPIClientCredentials
{
    /// <summary>As <see cref="ProgramFacts.SystemName"/> says it.</summary>
    public string runtimePlatform = "";

    public string ClientId = "";
    public string ClientSecret = "";
}
