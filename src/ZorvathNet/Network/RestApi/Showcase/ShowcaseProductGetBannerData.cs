/*
 * Holds one advertised product, as the product of a banner or as an entry in a list of products;
 * texts, lists and the tile may be null and need a check before use.
 */
namespace ZorvathNet.Network.RestApi;

/// <summary>A product that the service advertises.</summary>
public sealed class ShowcaseProductGetBannerData
{
    public int id;
    public string? name;
    public string? description;
    public string? status;
    public string? icon_url;
    public string? banner_url;
    public string? shop_digital_url;
    public string? shop_physical_url;
    public Tile? tile;
    public Image[]? images;
    public Video[]? videos;
    public Award[]? awards;

    public sealed class Tile
    {
        /// <summary>
        /// A plain number can't show that it is missing: a size that was never set reads as 0.
        /// </summary>
        public int width;
        public int height;
        public string? image_url;
    }

    public sealed class Image
    {
        public string? image_url;
        public string? thumb_url;
    }

    public sealed class Video
    {
        public string? video_url;
        public string? thumb_url;
    }

    public sealed class Award
    {
        public string? name;
        public string? image_url;
    }
}
