namespace Orvik.Qelm;

/// <summary>The city's workshop: the recipes that the party has not used yet, and a button that makes them.</summary>
public sealed class UICraftingDialog : UIInventoryDialog
{
    public Button ButtonCraft = null!;
    public CraftingFX CraftingFX = null!;

    /// <summary>Says how many recipes can be made, and what to do for the others, while none is chosen.</summary>
    public Label TextHint = null!;

    /// <summary>Jump from one kind of recipe to the next.</summary>
    public SceneObject Tabs = null!;

    /// <summary>The buttons that sort the list.</summary>
    public SceneObject Sorting = null!;

    protected override bool HasButtonsBelow => true;

    public override void SyncTo()
    {
        SyncHeroFilter();
        AddRecipes();
        FinishList();
        List<SerializedRecipe> open = GameData.Game.DiscoveredRecipes.FindAll(known => known.IsOpen);
        // A new party has one recipe, and needs nothing to find it by.
        Tabs.IsSwitchedOn = Groups.Count(group => group.Views.Count > 0) > 1;
        Sorting.IsSwitchedOn = open.Count > 1;
        TextHint.Text = open.Count == 0 ? OrvikLocalization.Get("UI_NO_RECIPES") : TellWhatToDo(open);
    }

    public override void OnItemSelected(IItemDetails details, Vector3 tilePosition)
    {
        if (details != _curSelectedDetails || !LeadKeysTo(ButtonCraft)) base.OnItemSelected(details, tilePosition);
    }

    public override void UpdatePanelCraftingComponents(RecipeModel? recipe)
    {
        base.UpdatePanelCraftingComponents(recipe);
        ButtonCraft.Interactable = FindCraftable(recipe) != null;
    }

    public void OnCraftButtonClicked()
    {
        if (_curSelectedDetails is not RecipeModel recipe || FindCraftable(recipe) is not { } known) return;
        known.CraftItem();
        UpdatePanelCraftingComponents(recipe);
        Purse.SyncTo();
        AudioController.Post(AudioConstants.CRAFT_ITEM);
        CraftingFX.Play(recipe, OnCraftingComplete);
    }

    public void OnDismissClicked() => CraftingFX.Dismiss();

    public void OnEquipCraftedClicked() => CraftingFX.Equip();

    public void OnBackClicked() => ReturnToTown();

    private static string TellWhatToDo(List<SerializedRecipe> open)
    {
        int makeable = open.Count(known => known.CanCraftQty > 0);
        List<string> hints = [OrvikLocalization.Format("UI_CAN_BE_MADE", makeable, open.Count)];
        if (makeable > 0) hints.Add(ItemNotes.TellContested());
        else if (ItemNotes.TellShopping() is var lacks and not "")
            hints.AddRange([lacks, OrvikLocalization.Get("UI_NOTE_WHERE_MATERIALS_ARE")]);
        return string.Join("\n\n", hints.Where(hint => hint != ""));
    }

    private static SerializedRecipe? FindCraftable(RecipeModel? recipe) =>
        recipe != null && GameData.Game.GetDiscoveredRecipe(recipe) is { CanCraftQty: > 0 } known ? known : null;

    private void OnCraftingComplete(RecipeModel recipe)
    {
        if (Object.IsActive) CloseCraftWindow(recipe);
        if (recipe.PostCraftingDT == null) return;
        DialogueTreeController tree = recipe.PostCraftingDT.Object.Copy().Get<DialogueTreeController>()!;
        tree.Blackboard?.SetValue("RecipeId", recipe.Id);
        tree.Blackboard?.SetValue("RecipeName", OrvikLocalization.Get(recipe.Id));
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, Get<IDialogueActor>() as Component ?? tree, startRunning: true);
        Hide(tween: true);
    }

    /// <summary>While it is still dark: what players choose as soon as they see the list again is to stay chosen.</summary>
    private void CloseCraftWindow(RecipeModel made)
    {
        float passed = ScrollRectInventory.Passed;
        UIListGroup? group = Groups.FirstOrDefault(each => each.Find(made) != null);
        int place = group?.Views.TakeWhile(tile => !tile.IsModel(made)).Count() ?? 0;
        Reset(resetPosition: true);
        SyncTo();
        // Whoever makes several things goes on where they were.
        ScrollRectInventory.Passed = passed;
        TakeKeysTo(FindTiles(made).FirstOrDefault() ?? group?.Views.Take(place + 1).LastOrDefault());
    }

    /// <summary>Back to the recipe, or to the one that has moved up into its place.</summary>
    private static void TakeKeysTo(UIItemMiniView? tile)
    {
        if (tile != null && EventSystem.Current is { ShowsSelection: true } keys) keys.Offer(tile.Object);
    }
}
