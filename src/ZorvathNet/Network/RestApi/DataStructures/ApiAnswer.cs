namespace ZorvathNet.Network.RestApi;

/// <summary>The envelope of every successful answer.</summary>
public abstract class ApiAnswer<TData> where TData : class
{
    public bool error;
    public int status;
    public TData? data;
}
