namespace ZorvathNet.Network.RestApi;

/// <summary>The service has understood a request, and refuses it.</summary>
public class ApiResponseError : WebError
{
    public string error_description = "";

    /// <summary>See <see cref="ApiErrorCodes"/>.</summary>
    public string error_code = "";
}
