namespace ZorvathNet.Network.RestApi;

/// <summary>Which call of the account service an endpoint makes.</summary>
/// <param name="IsPrivate">It needs a signed-in player.</param>
/// <param name="Path">Below the service's address, with the query.</param>
/// <param name="Module">Follows "Endpoint" in the log.</param>
public sealed record Route(bool IsPrivate, string Method, string Path, string Module)
{
    public static Route Public(string method, string path, string module) => new(false, method, path, module);

    public static Route Private(string method, string path, string module) => new(true, method, path, module);
}
