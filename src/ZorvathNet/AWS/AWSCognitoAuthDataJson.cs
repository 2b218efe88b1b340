namespace ZorvathNet.AWS;

/// <summary>The answer with the player's identity in the cloud, and where their files are.</summary>
public sealed class AWSCognitoAuthDataJson : ApiAnswer<AWSCognitoAuthDataJson.Data>
{
    public sealed class Data
    {
        public string? identityId;
        public string? cognitoToken;
        public string? identityPoolId;
        public string? s3Bucket;
        public string? s3BucketRegion;
    }
}
