namespace ZorvathNet.Network.RestApi;

/// <summary>The answer with the product of a banner.</summary>
public sealed class ShowcaseProductGetBannerDataJson : ApiAnswer<ShowcaseProductGetBannerDataJson.Data>
{
    public sealed class Data
    {
        public ShowcaseProductGetBannerData? product;
    }
}
