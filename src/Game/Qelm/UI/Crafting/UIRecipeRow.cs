namespace Orvik.Qelm;

/// <summary>A recipe in the workshop's list: what it takes, what is short, and whom it is for.</summary>
public sealed class UIRecipeRow : UIItemMiniView
{
    public UIItemCount[] Costs = [];
    public Panel ImageHero = null!;

    /// <summary>Stands in place of the costs, so that nobody makes a second one by mistake.</summary>
    public Label TextOwned = null!;

    /// <summary>Dims what can't be made yet.</summary>
    public OpacityGroup Visuals = null!;

    public float DimAlpha = 0.55f;

    public override void SyncTo(IItemDetails details, int qty, bool showCheckmark, bool showSellPrice, bool disableButton)
    {
        base.SyncTo(details, qty, showCheckmark, showSellPrice, disableButton);
        Visuals.Alpha = showCheckmark ? 1 : DimAlpha;
        ImageHero.Detail = UserCollectionManager.GetHeroId(ItemTexts.ProductOf(details).GetHero());
        ImageHero.Object.IsSwitchedOn = ImageHero.Detail != "";
        foreach (UIItemCount cost in Costs) cost.Object.IsSwitchedOn = false;
        TextOwned.Object.IsSwitchedOn = details is RecipeModel known && ItemNotes.IsOwned(known);
        if (details is not RecipeModel recipe || TextOwned.Object.IsSwitchedOn) return;
        foreach ((UIItemCount cost, (ItemModel item, int required)) in Costs.Zip(UICraftingComponentMiniView.IngredientsOf(recipe)))
        {
            cost.Object.IsSwitchedOn = true;
            cost.SyncTo(item, required, isEnough: UICraftingComponentMiniView.CountOwned(item) >= required);
        }
    }
}
