namespace ZorvathNet.Network.RestApi;

/// <summary>What the service tells of an account only when it is asked for.</summary>
[Flags]
public enum Extras
{
    None = 0,
    Boardgames = 1,
    Onlinegames = 2,
    Features = 4,
    Partners = 8,
}
