namespace ZorvathNet.Network.RestApi;

/// <summary>Something that an account can own, such as the use of an application.</summary>
public sealed class OnlineFeature
{
    public string tag = "";
    public string webcard = "";
}
