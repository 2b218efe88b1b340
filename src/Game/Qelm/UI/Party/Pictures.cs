namespace Orvik.Qelm.UI;

/// <summary>Puts pictures from the packs on the screen.</summary>
internal static class Pictures
{
    public static Picture? Load(string? path) =>
        string.IsNullOrEmpty(path) ? null : PersistentGameObject.Instance.ABLoader.LoadAsset<Picture>(path);

    /// <summary>An image without a picture would be a white rectangle, so it hides.</summary>
    public static void Show(this Image image, Picture? picture)
    {
        image.Sprite = picture;
        image.Object.IsSwitchedOn = picture != null;
    }
}
