namespace Orvik.Qelm;

/// <summary>The small picture of an item with a number behind it.</summary>
public sealed class UIItemCount : Component, IPointerHover
{
    /// <summary>Players know an item by its colours, so a picture of what is lacking fades but keeps them.</summary>
    private static readonly Color Faded = Color.White.WithAlpha(0.45f);

    public RawImage ItemImage = null!;
    public Label TextQty = null!;

    /// <summary>For the number while there is too little of the item.</summary>
    public Color ShortColor = Color.White;

    /// <summary>Names the item while the pointer is on it.</summary>
    public SceneObject? Tooltip;

    public Label? TextName;

    public void OnPointerEnter(PointerEvent pointer) => Tooltip?.IsSwitchedOn = true;

    public void OnPointerExit(PointerEvent pointer) => Tooltip?.IsSwitchedOn = false;

    public void SyncTo(IItemDetails item, int qty, bool isEnough)
    {
        ItemImage.ShowOrHide(ItemLooks.PictureOf(item));
        Tooltip?.IsSwitchedOn = false;
        TextName?.Text = ItemTexts.NameOf(item);
        TextQty.Text = OrvikTools.GetNumeralString(qty);
        ItemImage.Color = isEnough ? Color.White : Faded;
        TextQty.Color = isEnough ? Color.White : ShortColor;
    }
}
