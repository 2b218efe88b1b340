namespace ZorvathNet.Network.RestApi;

/// <summary>The whole addresses of a list's other pages.</summary>
public sealed class Links
{
    public string? first;
    public string? last;
    public string? next;
    public string? prev;
}
