namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with a list of products.</summary>
public sealed class ApiShowcaseInterstitialOrGamesResponse : ApiAnswer<ApiShowcaseInterstitialOrGamesResponse.Data>
{
    public sealed class Data
    {
        public ShowcaseProductGetBannerData[]? products;
    }
}
