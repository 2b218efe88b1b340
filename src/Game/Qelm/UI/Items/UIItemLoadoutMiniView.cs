namespace Orvik.Qelm;

/// <summary>A trinket that a hero can take along.</summary>
public sealed class UIItemLoadoutMiniView : Component
{
    public Button ButtonSelect = null!;

    public RawImage ItemImage = null!;
    public Graphic ImageDisabled = null!;
    public Label TextItemName = null!;
    public Label? TextItemDescription;

    /// <summary>Says who wears the item.</summary>
    public Label? TextBearer;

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

    /// <summary>Only one hero at a time can wear it.</summary>
    public void SetBearer(SerializedPlayer? bearer)
    {
        ButtonSelect.Interactable = bearer == null;
        ImageDisabled.Object.IsSwitchedOn = bearer != null;
        TextBearer?.Term = bearer?.Model?.KeyName ?? "";
    }

    public void OnClick() => Clicked?.Invoke(this);
}
