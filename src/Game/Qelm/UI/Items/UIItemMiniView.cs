namespace Orvik.Qelm;

public delegate void ItemMiniViewClickedDelegate(IItemDetails details, Vector3 position);

/// <summary>A tile with one item, material or recipe, or an amount of gold. A template leaves out what it has no use for.</summary>
public class UIItemMiniView : Component
{
    /// <summary>Players know an item by its colours, so the picture of what is used up fades but keeps them.</summary>
    private const float UsedUpAlpha = 0.3f;

    public RawImage ItemImage = null!;
    public Graphic? CanCraft;
    public Graphic? ImageQuantity;
    public Graphic? ImageUpgraded;
    public Graphic? ImageUpgrade2;
    public Label? TextQty;

    /// <summary>Stands in for a picture that is missing.</summary>
    public Label? TextName;

    /// <summary>Names the item beside its picture.</summary>
    public Label? TextCaption;

    /// <summary>A tile that glows in the colour of the item's rarity.</summary>
    public Panel? RarityFrame;

    /// <summary>For tiles of what players can use up.</summary>
    public OpacityGroup? Fading;

    private IItemDetails? _itemDetails;
    private int _quantity;

    public event ItemMiniViewClickedDelegate? Clicked;

    public Button? ViewButton => Get<Button>();

    public IItemDetails? Details => _itemDetails;

    public LayoutRect RectTransform => (LayoutRect)Transform;

    public string GetItemName() => (TextName ?? TextCaption)?.Text ?? "";

    public ItemRarity GetItemRarity() => _itemDetails?.GetRarityValue() ?? default;

    public bool IsModel(IItemDetails details) => Equals(_itemDetails, details);

    public virtual void Reset()
    {
        _itemDetails = null;
        Clicked = null;
        SetImage(null);
        SetUpgraded(false);
        SetQty(-1, showCheckmark: false);
        SetName("");
        Fading?.Alpha = 1;
    }

    /// <param name="details">What the tile shows.</param>
    /// <param name="qty">How many there are.</param>
    /// <param name="showCheckmark">Shows that it can be crafted, in place of a number.</param>
    /// <param name="showSellPrice">For tiles of a shop.</param>
    /// <param name="disableButton">Makes the tile a mere picture.</param>
    public virtual void SyncTo(IItemDetails details, int qty, bool showCheckmark, bool showSellPrice, bool disableButton)
    {
        Reset();
        (_itemDetails, _quantity) = (details, qty);
        SetImage(ItemLooks.PictureOf(details));
        if (RarityFrame != null) RarityFrame.Detail = ItemLooks.GlowOf(details);
        string key = details.GetNameKey() ?? "";
        SetName(key);
        if (TextName != null) TextName.Object.IsSwitchedOn = ItemImage.Texture == null;
        if (details is GoldDetails) ShowQuantity(qty);
        else SetQty(qty, showCheckmark);
        if (disableButton && ViewButton is { } button) button.Enabled = false;
        SetUpgraded(ItemModel.GetBaseId(key) != key);
    }

    public virtual void SetQty(int qty, bool showCheckmark)
    {
        ShowQuantity(qty);
        if (ImageQuantity != null) ImageQuantity.Object.IsSwitchedOn = qty > 1 || showCheckmark;
        if (CanCraft != null) CanCraft.Object.IsSwitchedOn = showCheckmark;
        if (TextQty != null) TextQty.Object.IsSwitchedOn = qty > 1 && !showCheckmark;
    }

    /// <summary>Shows how many of its things the players still have, and returns that.</summary>
    /// <param name="left">What is left of the kind, of which the tile may hold only a part.</param>
    public int ShowLeft(int left)
    {
        int own = Math.Clamp(left, 0, _quantity);
        SetQty(own, showCheckmark: false);
        Fading?.Alpha = own > 0 ? 1 : UsedUpAlpha;
        return own;
    }

    public void SetImage(Texture? picture) => ItemImage.ShowOrHide(picture);

    public void SetUpgraded(bool upgraded)
    {
        if (ImageUpgraded != null) ImageUpgraded.Object.IsSwitchedOn = upgraded;
        if (ImageUpgrade2 != null) ImageUpgrade2.Object.IsSwitchedOn = upgraded;
    }

    public void SetName(string key)
    {
        string name = key == "" ? "" : OrvikLocalization.Get(key);
        if (TextName != null) TextName.Text = name;
        if (TextCaption != null) TextCaption.Text = name;
    }

    /// <summary>Layouts bind the tile's button to this.</summary>
    public virtual void OnMiniViewClicked()
    {
        if (UIGame.Instance.IsTutorialMessageOpen || Clicked == null || _itemDetails == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Clicked(_itemDetails, Transform.Position);
    }

    /// <summary>Also of a single one.</summary>
    public void ShowQuantity(int qty)
    {
        if (ImageQuantity != null) ImageQuantity.Object.IsSwitchedOn = true;
        if (TextQty == null) return;
        TextQty.Object.IsSwitchedOn = true;
        TextQty.Text = OrvikTools.GetNumeralString(qty);
    }
}
