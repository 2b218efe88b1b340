namespace Orvik.Qelm;

/// <summary>The city's workshop: the recipes that the party has not used yet, and a button that makes them.</summary>
public sealed class UICraftingDialog : UIInventoryDialog
{
    private static readonly Wait PanelsClose = Wait.Seconds(0.25f);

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
        // A new party has one recipe, and needs nothing to find it by.
        Tabs.IsSwitchedOn = Groups.Count(group => group.Views.Count > 0) > 1;
        Sorting.IsSwitchedOn = Groups.Sum(group => group.Views.Count) > 1;
        TextHint.Text = TellWhatToDo();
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

    private static string TellWhatToDo()
    {
        List<SerializedRecipe> open = GameData.Game.DiscoveredRecipes.FindAll(known => known.IsOpen);
        if (open.Count == 0) return OrvikLocalization.Get("UI_NO_RECIPES");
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
        if (Object.IsActive) Start(CloseCraftWindow(recipe));
        if (recipe.PostCraftingDT == null) return;
        DialogueTreeController tree = recipe.PostCraftingDT.Object.Copy().Get<DialogueTreeController>()!;
        tree.Blackboard?.SetValue("RecipeId", recipe.Id);
        tree.Blackboard?.SetValue("RecipeName", OrvikLocalization.Get(recipe.Id));
        PersistentGameObject.Instance.ProcessStack.Schedule(tree, Get<IDialogueActor>() as Component ?? tree, startRunning: true);
        Hide(tween: true);
    }

    /// <summary>
    /// What was made keeps its place until the players leave or filter the list: otherwise a quick second press there would make
    /// whatever had moved up.
    /// </summary>
    private IEnumerator CloseCraftWindow(RecipeModel made)
    {
        ClearSelection(tween: true);
        yield return PanelsClose;
        foreach (UIItemMiniView tile in Groups.SelectMany(group => group.Views))
            if (tile.Details is RecipeModel recipe) Fill(tile, recipe, 1, canCraft: FindCraftable(recipe) != null);
        TextHint.Text = TellWhatToDo();
        if (Groups.FirstOrDefault(group => group.Find(made) != null) is { } group) TakeKeysOn(group.Views, made);
    }

    /// <summary>To the next recipe, or back to the last one.</summary>
    private static void TakeKeysOn(IReadOnlyList<UIItemMiniView> tiles, RecipeModel made)
    {
        if (EventSystem.Current is not { ShowsSelection: true } keys) return;
        keys.Offer((tiles.SkipWhile(tile => !tile.IsModel(made)).Skip(1).FirstOrDefault() ?? tiles[^1]).Object);
    }
}
