/*
 * Holds the chosen item, the amount and the limit on it, and closes the deal through
 * ShopController. SyncTo sets these for a new choice, the plus and minus buttons change the
 * amount, and SetQtySelected brings texts and buttons into line with it. After a trade the limit
 * is read again and the amount falls to zero before Traded is raised, so listeners find the panel
 * up to date.
 */
namespace Orvik.Qelm;

/// <summary>What is chosen in the shop: how many, for how much, and the button that closes the deal.</summary>
public sealed class UIShopItemSelected : Component
{
    public UIItemDetails Details = null!;
    public SceneObject ParentQtySelection = null!;
    public Label TextQtySelected = null!;
    public Label TextUnitCost = null!;
    public Label TextPurchaseCost = null!;
    public Label TextSellGain = null!;

    /// <summary>Says why the party can't buy.</summary>
    public Label TextGoldShort = null!;

    public Button ButtonPurchase = null!;
    public Button ButtonSell = null!;
    public Button ButtonQtyPlus = null!;
    public Button ButtonQtyMinus = null!;

    private ItemModel? _selectedItem;
    private int _selectedAmount;
    private int _availableQty;
    private bool _isSelling;

    /// <summary>Raised after a purchase or a sale, with what changed hands.</summary>
    public event Action<ItemModel>? Traded;

    /// <summary>What players press first.</summary>
    public Button FirstButton => ParentQtySelection.IsSwitchedOn ? ButtonQtyPlus : ButtonPurchase;

    private static ShopController Shop => WorldMapSceneController.Instance.ShopController;

    private int Price => _selectedItem?.GetValue(_isSelling) ?? 0;

    /// <summary>
    /// The shop trades its own selected item, so the panel's item must still be the same one. The
    /// amount must also lie between 1 and what is available, and be affordable.
    /// </summary>
    private bool CanTrade => _selectedItem != null && _selectedItem == Shop.SelectedItem
        && _selectedAmount > 0 && _selectedAmount <= _availableQty && CanPay(_selectedAmount);

    /// <summary>The texts stay for the panel to fade with, but nothing can be traded any more.</summary>
    public void Reset()
    {
        _selectedItem = null;
        ButtonPurchase.Interactable = ButtonSell.Interactable = ButtonQtyPlus.Interactable = ButtonQtyMinus.Interactable = false;
    }

    public void SyncTo(ItemModel item, int stockQty, int inventoryQty, bool isSelling)
    {
        (_selectedItem, _isSelling, _availableQty) = (item, isSelling, isSelling ? inventoryQty : stockQty);
        bool isMaterial = item is CraftingMaterialModel;
        Details.SyncTo(item);
        Details.AddNotes(ItemNotes.ForBuyers(item));
        Details.UpdatePanelCraftingComponents(item as RecipeModel);
        Details.PanelRecipeMaterials.Object.IsSwitchedOn = item is RecipeModel;
        ParentQtySelection.IsSwitchedOn = isMaterial;
        MakeRoomForText();
        TextUnitCost.Text = OrvikLocalization.Format("UI_UNIT_COST", Price, inventoryQty);
        ButtonSell.Object.IsSwitchedOn = isSelling;
        ButtonPurchase.Object.IsSwitchedOn = !isSelling;
        ButtonQtyMinus.Get<UIHoldButton>()!.SetupHoldButton(OnQtyMinusClicked);
        ButtonQtyPlus.Get<UIHoldButton>()!.SetupHoldButton(OnQtyPlusClicked);
        // A material starts at zero, so the player has to pick an amount first. Other items have
        // no picker and start at one piece.
        SetQtySelected(isMaterial ? 0 : 1);
    }

    /// <summary>A tall window has the picker beside the button.</summary>
    protected override void OnSizeChanged() => MakeRoomForText();

    /// <summary>A long press may choose more than the gold allows; the button to buy is off then.</summary>
    public void OnQtyPlusClicked(int step) => ChangeAmount(step, AudioConstants.UI_CLICK_POS);

    public void OnQtyMinusClicked(int step) => ChangeAmount(-step, AudioConstants.UI_CLICK_NEG);

    public void OnPurchaseButtonClicked()
    {
        if (_isSelling || !CanTrade) return;
        AudioController.Post(_selectedItem is RecipeModel ? AudioConstants.GIVE_RECIPE : AudioConstants.GIVE_GENERIC);
        AudioController.Post(AudioConstants.GIVE_GOLD);
        Shop.PurchaseSelectedItem(_selectedAmount);
        UpdateAfterTransaction();
    }

    public void OnSellButtonClicked()
    {
        if (!_isSelling || !CanTrade) return;
        AudioController.Post(AudioConstants.GIVE_GOLD);
        Shop.SellSelectedMaterial(_selectedAmount);
        UpdateAfterTransaction();
    }

    /// <summary>The description ends above the picker, so that what doesn't fit can be scrolled to.</summary>
    private void MakeRoomForText()
    {
        SceneObject below = ParentQtySelection.IsSwitchedOn ? ParentQtySelection : ButtonPurchase.Object;
        Details.EndTextAt(((LayoutRect)below.Transform).OffsetMax.Y);
    }

    private void ChangeAmount(int step, string sound)
    {
        // With 4 chosen, a step of 10 and 7 available, the amount becomes 7. The inner Max keeps
        // the upper bound from falling below zero, on which Clamp would throw.
        int amount = Math.Clamp(_selectedAmount + step, 0, Math.Max(0, _availableQty));
        if (amount == _selectedAmount) return;
        AudioController.Post(sound);
        SetQtySelected(amount);
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
    }

    private void UpdateAfterTransaction()
    {
        ItemModel item = _selectedItem!;
        int held = UICraftingComponentMiniView.CountOwned(item);
        // Must be renewed before SetQtySelected, which sets the buttons by it.
        _availableQty = _isSelling ? held : Shop.GetSelectedItemQty();
        TextUnitCost.Text = OrvikLocalization.Format("UI_UNIT_COST", Price, held);
        // Zero turns both trade buttons off, so a further click can't repeat the deal while the
        // dialog waits to let go of the item.
        SetQtySelected(0);
        UIGame.Instance.OnCloseSubmenus(closeOptions: true, closeParty: true);
        Traded?.Invoke(item);
    }

    private void SetQtySelected(int amount)
    {
        // Stored first, because CanTrade reads the field and not the parameter.
        _selectedAmount = amount;
        TextQtySelected.Text = OrvikTools.GetNumeralString(amount);
        (_isSelling ? TextSellGain : TextPurchaseCost).Text = OrvikTools.GetNumeralString(amount * Price);
        ButtonPurchase.Interactable = ButtonSell.Interactable = CanTrade;
        // Looks one piece ahead: with 50 gold, a price of 20 and 5 in stock, plus goes off at 2,
        // since 3 would cost 60.
        ButtonQtyPlus.Interactable = amount < _availableQty && CanPay(amount + 1);
        ButtonQtyMinus.Interactable = amount > 0;

        // At zero the note is about a single piece: with 15 gold and a price of 20 it reports 5
        // missing.
        int wanted = Math.Max(1, amount);
        TextGoldShort.Object.IsSwitchedOn = _availableQty > 0 && !CanPay(wanted);
        TextGoldShort.Text = OrvikLocalization.Format("UI_GOLD_SHORT", wanted * Price - GameData.Game.Gold);
    }

    /// <summary>
    /// Selling costs the party nothing, so gold limits only purchases.
    /// </summary>
    private bool CanPay(int amount) => _isSelling || GameData.Game.Gold >= amount * Price;
}
