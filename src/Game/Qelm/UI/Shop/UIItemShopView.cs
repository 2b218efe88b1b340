/*
 * Extends an item's tile with a price, a recipe mark and a sold state. UIShopDialog calls SyncTo
 * for the item first, and then SetQty and SetSoldOut for the stock, which SyncTo doesn't mark as
 * sold or unsold. A negative price or quantity hides its number, while zero is still shown.
 */
namespace Orvik.Qelm;

/// <summary>A tile in the shop, with its price.</summary>
public sealed class UIItemShopView : UIItemMiniView
{
    private const float SoldAlpha = 0.5f;

    public Label TextPrice = null!;
    public SceneObject ImageRecipe = null!;
    public SceneObject ItemSold = null!;
    public OpacityGroup ItemParentVisuals = null!;

    /// <summary>The plate behind the price of what is sold only once.</summary>
    public SceneObject GoldTab = null!;

    public override void Reset()
    {
        base.Reset();
        SetPrice(-1);
        SetSoldOut(false);
    }

    public override void SyncTo(IItemDetails details, int qty, bool showCheckmark, bool showSellPrice, bool disableButton)
    {
        base.SyncTo(details, qty, showCheckmark, showSellPrice, disableButton);
        SetPrice(GetItemValue(showSellPrice));
        DisplayRecipe(details is RecipeModel);
        GoldTab.IsSwitchedOn = details is not CraftingMaterialModel;
    }

    /// <summary>The shop shows its last piece as a number too. Below zero there is no number.</summary>
    public override void SetQty(int qty, bool showCheckmark)
    {
        base.SetQty(qty, showCheckmark: false);
        ImageQuantity?.Object.IsSwitchedOn = qty >= 0;
        TextQty?.Object.IsSwitchedOn = qty >= 0;
    }

    public void SetPrice(int price)
    {
        TextPrice.Object.IsSwitchedOn = price >= 0;
        TextPrice.Text = OrvikTools.GetNumeralString(price);
    }

    public void SetSoldOut(bool isSoldOut)
    {
        ItemSold.IsSwitchedOn = isSoldOut;
        ItemParentVisuals.Alpha = isSoldOut ? SoldAlpha : 1;
    }

    public void DisplayRecipe(bool isRecipe) => ImageRecipe.IsSwitchedOn = isRecipe;

    /// <summary>
    /// Details that are no ItemModel give -1, which SetPrice takes as a sign to hide the price.
    /// </summary>
    public int GetItemValue(bool sell) => (Details as ItemModel)?.GetValue(sell) ?? -1;

    public override void OnMiniViewClicked()
    {
        // The sold mark doubles as the state: while it is on, a click makes no sound and never
        // reaches the base class.
        if (UIGame.Instance.IsMessageOpen || ItemSold.IsSwitchedOn) return;
        AudioController.Post(AudioConstants.SELECT_ITEM);
        base.OnMiniViewClicked();
    }
}
