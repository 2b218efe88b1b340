namespace Orvik.Qelm;

/// <summary>All that the party owns, in five groups, and what each thing does.</summary>
public class UIInventoryDialog : UIListScreen
{
    private const float FadeSeconds = 0.25f;
    private const float MarginBelow = 24;

    public UIListScroller ScrollRectInventory = null!;
    public UIItemDetails Details = null!;

    /// <summary>Shows the part that the chosen one would replace.</summary>
    public OpacityGroup PanelCurrentEquipment = null!;

    public Label TextSelectedItemCurrentWeaponPart = null!;
    public Label TextSelectedItemCurrentWeaponPartDescription = null!;
    public Button ButtonToggleDisplay = null!;
    public Label TextToggleDisplay = null!;

    /// <summary>A screen that lists no materials leaves it out.</summary>
    public UIListGroup? GroupMaterials;

    public UIListGroup GroupConsumables = null!;
    public UIListGroup GroupArmor = null!;
    public UIListGroup GroupTrinkets = null!;
    public UIListGroup GroupWeaponParts = null!;
    public PrefabPool? PoolItemMiniViews;
    public PrefabPool PoolRecipeMiniViews = null!;

    /// <summary>Narrow the weapon parts to some heroes; one for each of all players.</summary>
    public UIHeroMiniView[] HeroMiniViews = [];

    /// <summary>The row that holds them. One hero alone leaves nothing to choose, but it also says who is away.</summary>
    public SceneObject HeroFilter = null!;

    /// <summary>
    /// Mark the chosen consumable as used up. The second takes a mark back while more of the kind are left. The workshop has neither.
    /// </summary>
    public UIUsedUp[] UsedUp = [];

    protected IItemDetails? _curSelectedDetails;

    /// <summary>The players found it chosen, and so their first press on it chooses it too.</summary>
    private bool _isOffered;

    private readonly List<string> _selectedFilteredHeroIds = [];
    private bool _showEquipment;

    /// <summary>Whether the chosen entry has any, below what is told about it.</summary>
    protected virtual bool HasButtonsBelow =>
        ButtonToggleDisplay.Object.IsSwitchedOn || Array.Exists(UsedUp, mark => mark.Object.IsSwitchedOn);

    protected IEnumerable<UIListGroup> Groups =>
        new[] { GroupMaterials, GroupConsumables, GroupArmor, GroupTrinkets, GroupWeaponParts }.OfType<UIListGroup>();

    /// <summary>Fills the screen and shows it, unless it is showing.</summary>
    public void Open()
    {
        if (IsVisible && _isTweenShow) return;
        Reset(resetPosition: true);
        SyncTo();
        Show(tween: true, blur: true);
    }

    /// <summary>Opens with this entry chosen.</summary>
    public void OpenAt(IItemDetails details)
    {
        Open();
        Start(SelectRoutine(details));
    }

    /// <summary>Opens with nothing chosen, but the consumables in sight.</summary>
    public void OpenAtConsumables()
    {
        Open();
        Start(ShowConsumablesRoutine());
    }

    public void Reset(bool resetPosition)
    {
        ClearSelection(tween: false);
        PoolItemMiniViews?.ReturnTiles();
        PoolRecipeMiniViews.ReturnTiles();
        foreach (UIListGroup group in Groups) group.Clear();
        _showEquipment = false;
        foreach (UIHeroMiniView hero in HeroMiniViews)
        {
            hero.Clicked -= OnMiniViewClicked;
            hero.Clicked += OnMiniViewClicked;
        }
        if (resetPosition) ScrollRectInventory.ScrollToTop();
    }

    public virtual void SyncTo()
    {
        SerializedGame game = GameData.Game;
        SyncHeroFilter();
        game.CraftingMaterials = [.. game.CraftingMaterials.OrderByDescending(held => held.Model?.MaterialType)];
        foreach (SerializedCraftingMaterial held in game.CraftingMaterials) AddItem(held.Model, held.Qty);
        foreach (SerializedConsumableItem held in game.QuestConsumables) AddItem(held.Model, held.Qty);
        foreach (SerializedItem held in game.ItemInventory)
            if (held.Model is not WeaponPartsModel part || IsListed(part)) AddItem(held.Model, 1);
        AddRecipes();
        ShowWhatIsLeft();
        FinishList();
    }

    public override void Rebuild()
    {
        Reset(resetPosition: false);
        SyncTo();
    }

    /// <summary>Scrolls to the entry's tile and chooses it. What has no tile, such as gold, chooses nothing.</summary>
    public virtual void SelectItem(IItemDetails? details)
    {
        if (details == null || details == _curSelectedDetails || FindTiles(details).FirstOrDefault() is not { } tile) return;
        ScrollRectInventory.ScrollToItem(tile.RectTransform);
        OnItemSelected(details, tile.Transform.Position);
        _isOffered = true;
    }

    /// <summary>A second click on an entry that players have chosen lets go of it.</summary>
    public virtual void OnItemSelected(IItemDetails details, Vector3 tilePosition)
    {
        UIItemMiniView? chosen = FindTiles(details).MinBy(tile => Vector3.Distance(tile.Transform.Position, tilePosition));
        if (details == _curSelectedDetails)
        {
            // What the party owns for good and what it has for one quest have a tile each.
            if (chosen != null && chosen.Object != ItemHighlight.Object.Parent) MoveHighlight(chosen);
            else if (!_isOffered) ClearSelection(tween: true);
            _isOffered = false;
            return;
        }
        (_curSelectedDetails, _isOffered) = (details, false);
        if (chosen != null) MoveHighlight(chosen);
        Details.SyncTo(details);
        UpdatePanelCraftingComponents(details as RecipeModel);

        bool canCompare = SetCurrentWeaponPartView(ItemTexts.ProductOf(details) as WeaponPartsModel), isRecipe = details is RecipeModel;
        _showEquipment &= canCompare;
        ButtonToggleDisplay.Object.IsSwitchedOn = isRecipe && canCompare;
        AskIfUsedUp(details as ConsumableModel);
        Details.EndTextAt(HasButtonsBelow ? ((LayoutRect)ButtonToggleDisplay.Transform).OffsetMax.Y : MarginBelow);
        ShowPanels(recipe: isRecipe && !_showEquipment, equipment: isRecipe ? _showEquipment : canCompare);
        SetItemDescriptionVisibility(visible: true, tween: true);
    }

    public virtual void UpdatePanelCraftingComponents(RecipeModel? recipe) => Details.UpdatePanelCraftingComponents(recipe);

    public void OnCurrentEquipmentClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        _showEquipment = !_showEquipment;
        ShowPanels(recipe: !_showEquipment, equipment: _showEquipment);
    }

    /// <summary>The players have said, or taken back, that one of the chosen kind is used up.</summary>
    public void OnUsedUpClicked(bool isUsedUp)
    {
        if (_curSelectedDetails is not ConsumableModel kind) return;
        UsedUp[isUsedUp ? 0 : 1].Note(isUsedUp);
        AskIfUsedUp(kind);
        Details.SyncTo(kind);
        ShowWhatIsLeft();
    }

    public void OnMiniViewClicked(IUIClickable clicked)
    {
        string heroId = ((UIHeroMiniView)clicked).GetHeroId();
        if (!_selectedFilteredHeroIds.Remove(heroId)) _selectedFilteredHeroIds.Add(heroId);
        Rebuild();
        ScrollRectInventory.SelectInventoryGroup(GroupWeaponParts);
    }

    public void OnTabMaterialsClicked() => JumpTo(GroupMaterials!);

    public void OnTabConsumablesClicked() => JumpTo(GroupConsumables);

    public void OnTabArmorClicked() => JumpTo(GroupArmor);

    public void OnTabTrinketsClicked() => JumpTo(GroupTrinkets);

    public void OnTabWeaponPartsClicked() => JumpTo(GroupWeaponParts);

    public void OnTabAlphabeticSortClicked() => Sort(SortByName);

    public void OnTabRaritySortClicked() => Sort(SortByRarity);

    public void OnInventoryClose()
    {
        Hide();
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
    }

    protected override void OnTweenHideFinished()
    {
        Reset(resetPosition: true);
        ResetHeroFilter();
        base.OnTweenHideFinished();
    }

    /// <summary>The tiles have their places by the end of the frame.</summary>
    private IEnumerator SelectRoutine(IItemDetails details)
    {
        yield return Wait.EndOfFrame;
        SelectItem(details);
    }

    private IEnumerator ShowConsumablesRoutine()
    {
        yield return Wait.EndOfFrame;
        ScrollRectInventory.SelectInventoryGroup(GroupConsumables);
    }

    /// <summary>Hides every hero. Those come back for whom the list has something.</summary>
    protected void SyncHeroFilter()
    {
        HeroFilter.IsSwitchedOn = false;
        foreach (UIHeroMiniView hero in HeroMiniViews) hero.SetVisibility(false);
        foreach ((UIHeroMiniView hero, SerializedPlayer player) in HeroMiniViews.Zip(GameData.Game.PartyFirst))
        {
            hero.SyncTo(player);
            // Their pieces can be made now all the same, for when they are back.
            if (GameData.Game.UnavailableHeroes.Contains(player.HeroId))
                hero.HeroName.Text = OrvikLocalization.Format("UI_FILTER_HERO_AWAY", OrvikLocalization.Get(player.Model!.KeyName));
            hero.Highlight.IsSwitchedOn = _selectedFilteredHeroIds.Contains(player.HeroId);
        }
    }

    /// <summary>A recipe stands with the kind of item that it makes.</summary>
    protected void AddRecipes()
    {
        foreach (SerializedRecipe known in GameData.Game.DiscoveredRecipes)
            if (known is { IsOpen: true, Model: { } recipe }) AddTile(PoolRecipeMiniViews, recipe, 1, canCraft: known.CanCraftQty > 0);
    }

    protected void FinishList()
    {
        // A hero whose last piece or recipe is gone has no portrait left to press: nobody could unchoose them.
        if (_selectedFilteredHeroIds.RemoveAll(id => !IsOfferedAsFilter(id)) > 0)
        {
            Rebuild();
            return;
        }
        Purse.SyncTo();
        foreach (UIListGroup group in Groups) group.SetNoneHeader();
        ClearSelection(tween: false);
    }

    protected void ClearSelection(bool tween)
    {
        _curSelectedDetails = null;
        ResetHighlight();
        SetItemDescriptionVisibility(visible: false, tween);
    }

    /// <summary>The plain grips that weapons come with are not worth a tile, and a rune needs only one.</summary>
    private static bool IsListed(WeaponPartsModel part) =>
        !part.IsStartingWeaponPart() && (part.Class != WeaponClasses.Rune || part.Slot == WeaponPartSlots.A) && !ComesWithStranger(part);

    /// <summary>The weapons of heroes who join later lie in the bags from the start.</summary>
    private static bool ComesWithStranger(WeaponPartsModel part) => GameData.Game.UnavailableHeroes
        .SelectMany(id => UserCollectionManager.GetHero(id, true)?.StartingWeapons ?? [])
        .Any(weapon => weapon.StartingWeaponParts.Contains(part));

    private void AddItem(ItemModel? item, int qty)
    {
        if (item != null) AddTile(PoolItemMiniViews!, item, qty, canCraft: false);
    }

    private void AddTile(PrefabPool pool, ItemModel entry, int qty, bool canCraft)
    {
        IItemDetails product = ItemTexts.ProductOf(entry);
        EnableHeroMiniViews(product);
        if (GroupOf(product) is not { } group || pool.Spawn<UIItemMiniView>(active: false) is not { } tile) return;
        tile.SyncTo(entry, qty, canCraft, showSellPrice: false, disableButton: false);
        tile.Clicked += OnItemSelected;
        group.Add(tile);
    }

    /// <summary>
    /// The next one of a kind is marked where the last one was, and taken back beside it. Marks from the city would count in the next
    /// quest, so nothing is asked there.
    /// </summary>
    private void AskIfUsedUp(ConsumableModel? kind)
    {
        if (UsedUp is not [var first, var next]) return;
        if (WorldMapSceneController.IsInitialized) kind = null;
        int spent = kind == null ? 0 : GameData.Game.CountUsedUp(kind), left = kind == null ? 0 : GameData.Game.CountLeft(kind);
        // Each stays in its place, or a second press would take back the first.
        first.Ask(left > 0 ? kind : null, isUsedUp: false);
        next.Ask(spent > 0 ? kind : null, isUsedUp: true);
    }

    /// <summary>What the party owns for good and what it has for one quest have a tile each. The last one fades first.</summary>
    private void ShowWhatIsLeft()
    {
        foreach (IGrouping<IItemDetails?, UIItemMiniView> tiles in GroupConsumables.Views.GroupBy(tile => tile.Details))
        {
            if (tiles.Key is not ConsumableModel kind) continue;
            int left = GameData.Game.CountLeft(kind);
            foreach (UIItemMiniView tile in tiles) left -= tile.ShowLeft(left);
        }
    }

    private UIListGroup? GroupOf(IItemDetails item) => item switch
    {
        CraftingMaterialModel => GroupMaterials,
        ConsumableModel => GroupConsumables,
        ArmorModel => GroupArmor,
        TrinketModel => GroupTrinkets,
        WeaponPartsModel part when IsWeaponPartInHeroFilter(part) => GroupWeaponParts,
        _ => null,
    };

    private void EnableHeroMiniViews(IItemDetails item)
    {
        string heroId = UserCollectionManager.GetHeroId(item.GetHero());
        if (heroId == "" || !IsAtHand(heroId)) return;
        Array.Find(HeroMiniViews, hero => hero.GetHeroId() == heroId)?.SetVisibility(true);
        HeroFilter.IsSwitchedOn = GameData.Game.UnavailableHeroes.Contains(heroId)
            || HeroMiniViews.Count(hero => hero.Object.IsSwitchedOn) > 1;
    }

    /// <summary>In the city, the party chooses among all heroes. During a quest, those who stayed at home need nothing.</summary>
    private static bool IsAtHand(string heroId) =>
        WorldMapSceneController.IsInitialized || GameData.Game.GetPlayer(heroId, activeOnly: true) != null;

    private bool IsOfferedAsFilter(string heroId) =>
        Array.Exists(HeroMiniViews, hero => hero.GetHeroId() == heroId && hero.Object.IsSwitchedOn);

    private bool IsWeaponPartInHeroFilter(WeaponPartsModel part) =>
        _selectedFilteredHeroIds.Count == 0 || part.Class == WeaponClasses.Rune
        || _selectedFilteredHeroIds.Contains(UserCollectionManager.GetHeroId(part.GetHero()));

    private void ResetHeroFilter()
    {
        _selectedFilteredHeroIds.Clear();
        foreach (UIHeroMiniView hero in HeroMiniViews) hero.Reset();
    }

    protected IEnumerable<UIItemMiniView> FindTiles(IItemDetails details) =>
        Groups.SelectMany(group => group.Views).Where(tile => tile.IsModel(details));

    /// <summary>False when there is nothing to compare the part with.</summary>
    private bool SetCurrentWeaponPartView(WeaponPartsModel? part)
    {
        if (part == null || GameData.Game.FindWeaponFor(part)?.GetPart(part.Slot) is not { } fitted) return false;
        TextSelectedItemCurrentWeaponPart.Text = ItemTexts.NameOf(fitted);
        TextSelectedItemCurrentWeaponPartDescription.Text =
            fitted == part ? OrvikLocalization.Get("UI_THIS_IS_FITTED") : ItemTexts.DescribePart(fitted);
        return true;
    }

    private void ShowPanels(bool recipe, bool equipment)
    {
        SetPanelVisibility(Details.PanelRecipeMaterials, recipe);
        SetPanelVisibility(PanelCurrentEquipment, equipment);
        TextToggleDisplay.Term = _showEquipment ? "UI_VIEW_RECIPE" : "UI_VIEW_CURRENTEQUIPMENT";
    }

    /// <summary>The two panels share one place, so the one that leaves is gone at once.</summary>
    private static void SetPanelVisibility(OpacityGroup panel, bool visible)
    {
        if (panel.Object.IsSwitchedOn == visible) return;
        panel.Object.IsSwitchedOn = visible;
        Tween.CancelAll(panel.Object);
        panel.Alpha = 0;
        if (visible) Tween.Alpha(panel, 1, FadeSeconds);
    }

    private void JumpTo(UIListGroup group)
    {
        if (UIGame.Instance.IsTutorialMessageOpen)
        {
            ScrollRectInventory.OnScrolled();
            return;
        }
        AudioController.Post(AudioConstants.UI_CLICK);
        // What is told of an entry from elsewhere would seem to belong to this group.
        if (_curSelectedDetails is { } told && !group.Views.Any(tile => tile.IsModel(told))) ClearSelection(tween: true);
        ScrollRectInventory.SelectInventoryGroup(group);
    }

    private void Sort(Comparison<UIItemMiniView> comparison)
    {
        if (UIGame.Instance.IsTutorialMessageOpen) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        foreach (UIListGroup group in Groups) group.SortViews(comparison);
    }

    private static int SortByName(UIItemMiniView a, UIItemMiniView b) =>
        StringComparer.CurrentCulture.Compare(a.GetItemName(), b.GetItemName());

    private static int SortByRarity(UIItemMiniView a, UIItemMiniView b) => a.GetItemRarity().CompareTo(b.GetItemRarity());
}
