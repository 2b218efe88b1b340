namespace Orvik.Qelm;

/// <summary>A trinket that a hero can take along.</summary>
public sealed class UIItemLoadoutMiniView : Component
{
    /// <summary>The owner disables it, and shows <see cref="ImageDisabled"/>, while another hero wears the item.</summary>
    public Button ButtonSelect = null!;

    public RawImage ItemImage = null!;
    public Graphic ImageDisabled = null!;
    public Label TextItemName = null!;
    public Label? TextItemDescription;

    public delegate void ClickedDelegate(UIItemLoadoutMiniView clicked);

    public event ClickedDelegate? Clicked;

    /// <summary>Null on the tile that stands for taking nothing.</summary>
    public ItemModel? Item { get; private set; }

    public void Reset() => SyncTo(null);

    public void SyncTo(ItemModel? item)
    {
        Item = item;
        ItemImage.ShowOrHide(ItemLooks.PictureOf(item));
        TextItemName.Text = item == null ? "" : ItemTexts.NameOf(item);
        if (TextItemDescription != null)
            TextItemDescription.Text = item is TrinketModel trinket ? OrvikLocalization.Get(trinket.AbilityKey) : "";
    }

    /// <summary>Whoever taps an underlined word wants to read about it, not to take the item.</summary>
    public void OnClick()
    {
        bool isKey = EventSystem.Current is { HasPressedByKey: true };
        if (isKey || TextItemDescription?.LinkIdAt(Pointer.Position) == null) Clicked?.Invoke(this);
    }
}
