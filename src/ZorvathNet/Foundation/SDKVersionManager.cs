namespace ZorvathNet.Foundation;

/// <summary>The version of the online services, as logs, requests and the account screen name it.</summary>
public static class SDKVersionManager
{
    public const string Version = "1.2.4";
}
