namespace ZorvathNet.Network.RestApi;

/// <summary>The times over which the service counts.</summary>
public enum Period
{
    day = 0,
    week = 1,
    ever = 2,
}
