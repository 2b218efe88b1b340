namespace ZorvathNet.AWS;

/// <summary>The answer with the temporary keys for the player's files.</summary>
public sealed class ManualGetCredentialsForIdentityResponse
{
    public Keys? Credentials;
    public string? IdentityId;

    public sealed class Keys
    {
        public string? AccessKeyId;
        public string? SecretKey;
        public string? SessionToken;
    }
}
