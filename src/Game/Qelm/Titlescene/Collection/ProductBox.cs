namespace Orvik.Qelm.Titlescene;

/// <summary>The boxes in which products are sold, as pictures.</summary>
internal static class ProductBox
{
    /// <summary>Shows the box of a product, and none without a product.</summary>
    public static void Show(ProductModel? product, params ReadOnlySpan<Image> images)
    {
        Picture? box = product == null ? null : PersistentGameObject.Instance.ABLoader.LoadAsset<Picture>(product.TextureAssetPath);
        foreach (Image image in images) image.Sprite = box;
    }
}
