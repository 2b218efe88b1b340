using Rendmark.Look;

namespace Orvik.Qelm;

/// <summary>The pictures and colours of items, the same on every screen.</summary>
public static class ItemLooks
{
    /// <summary>Null for an item without a picture.</summary>
    public static Texture? PictureOf(IItemDetails? item) =>
        item?.GetTextureAssetPath() is { Length: > 0 } path ? PersistentGameObject.Instance.ABLoader.LoadAsset<Texture>(path) : null;

    /// <summary>
    /// The detail for a tile or a stage that only glows, since the item's picture lies over it. A recipe glows like what it makes.
    /// </summary>
    public static string GlowOf(IItemDetails item) =>
        $"{Signs.NoSign} {GradeOf(item)}";

    /// <summary>The same colour, for a light without a tile.</summary>
    public static Color ColorOf(IItemDetails item) => Palette.Rarity[GradeOf(item)].ToColor();

    /// <summary>Takes all tiles back, empty and with nobody listening to them.</summary>
    public static void ReturnTiles(this PrefabPool pool)
    {
        foreach (SceneObject tile in pool) tile.Get<UIItemMiniView>()?.Reset();
        pool.ReturnAll();
    }

    private static int GradeOf(IItemDetails item) => Math.Max(0, ItemTexts.ProductOf(item).GetRarityValue() - ItemRarity.Common);

    /// <summary>Without a picture an image would show a white square.</summary>
    public static void ShowOrHide(this RawImage image, Texture? picture)
    {
        image.Texture = picture;
        image.Object.IsSwitchedOn = picture != null;
    }
}
