namespace ZorvathNet.Network.RestApi;

/// <summary>Which awards could not be taken from an account.</summary>
public sealed class ApiResponseRemoveAwardError : ApiResponseError
{
    public Details? error_details;

    public sealed class Details
    {
        public string[]? not_owned_awards;
        public string[]? invalid_awards;
    }
}
