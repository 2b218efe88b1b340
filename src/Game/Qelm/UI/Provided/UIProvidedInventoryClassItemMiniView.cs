/*
 * Adds an item's class, picture and upgrade mark to the name and rule that the base card writes.
 */
namespace Orvik.Qelm;

/// <summary>The card of an item.</summary>
public sealed class UIProvidedInventoryClassItemMiniView : UIProvidedInventoryMiniView
{
    public RawImage ItemImage = null!;
    public SceneObject UpgradeGlyph = null!;

    public override void Reset()
    {
        base.Reset();
        ItemImage.ShowOrHide(null);
        UpgradeGlyph.IsSwitchedOn = false;
    }

    public override void SyncTo(ItemModel item)
    {
        base.SyncTo(item);
        SetSubText(ItemTexts.ClassOf(item));
        ItemImage.ShowOrHide(ItemLooks.PictureOf(item));
        UpgradeGlyph.IsSwitchedOn = item.IsUpgrade;
    }

    /// <summary>
    /// Shares the sub text with the item's class, so it has to follow SyncTo, which would overwrite
    /// it.
    /// </summary>
    public void SetBearer(SerializedPlayer bearer) => SetSubText(OrvikLocalization.Get(bearer.Model?.KeyName ?? ""));
}
