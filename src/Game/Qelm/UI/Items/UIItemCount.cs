namespace Orvik.Qelm;

/// <summary>The small picture of an item with a number behind it.</summary>
public sealed class UIItemCount : Component
{
    public RawImage ItemImage = null!;
    public Label TextQty = null!;

    /// <summary>For picture and number while there is too little of the item.</summary>
    public Color ShortColor = Color.White;

    public void SyncTo(IItemDetails item, int qty, bool isEnough)
    {
        ItemImage.ShowOrHide(ItemLooks.PictureOf(item));
        TextQty.Text = OrvikTools.GetNumeralString(qty);
        ItemImage.Color = TextQty.Color = isEnough ? Color.White : ShortColor;
    }
}
