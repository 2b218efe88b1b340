using static Orvik.Qelm.ProvidedPages;

namespace Orvik.Qelm;

/// <summary>
/// Pages through what the party is provided with. Over a story the players step through all pages and the last one answers
/// the message; by itself it has tabs and can be closed.
/// </summary>
public sealed class UIInventoryProvidedDialog : UIDialogAlpha, IHubPart
{
    private static readonly int[] CorePages = [0, 1, 2, FINAL_CATEGORY_PAGE_INDEX];
    private static readonly string[] CoreCategoryNameKeys = ["UI_ARMOR", "UI_CONSUMABLES", "UI_TRINKETS"];
    private const string TableSign = "RoundTable";
    private static readonly string[] CoreCategorySigns = ["Armor", "Consumable", "Trinket"];
    private static readonly string[] XPCategoryNameKeys = ["TERM_SKILLS", "UI_LEGENDS", "UI_COMPANIONS"];

    public ScrollView ScrollRectDisplay = null!;
    public PrefabPool PoolProvidedClassItemMiniViews = null!;
    public PrefabPool PoolProvidedXPItemMiniViews = null!;
    public Button DarkeningButton = null!;
    public SceneObject GridItemCards = null!;

    /// <summary>For cards that are too many to show their rules: each tells its own when it is pressed.</summary>
    public SceneObject GridShortCards = null!;

    public PrefabPool PoolShortItemCards = null!;
    public PrefabPool PoolShortXPCards = null!;
    public SceneObject ShortCardsHint = null!;

    public Label GridItemNameText = null!;
    public Panel GridItemHeroImage = null!;
    public Panel GridItemIconImage = null!;

    /// <summary>For skills, legends and companions: each has a title, and a grid below it.</summary>
    public UIListGroup[] XPCardGroups = [];

    public Label[] XPCardNameTexts = [];

    public Label CardLimitText = null!;

    /// <summary>The arrows, for a story.</summary>
    public SceneObject CategoryTabButtonHolder = null!;

    public Label CategoryTabForwardText = null!;
    public Label PageNumberText = null!;
    public Button CategoryTabBackwardButton = null!;

    /// <summary>The tabs and the way out, for when there is no story.</summary>
    public SceneObject CoreCategoryTabHolder = null!;

    public Toggle[] CoreCategoryTabButtons = [];
    public Toggle[] HeroCategoryTabButtons = [];

    /// <summary>Fills one of two places: over a story it leaves room for the words below it.</summary>
    public SceneObject Slab = null!;

    public SceneObject StoryPlace = null!;
    public SceneObject FreePlace = null!;

    private Action? _onCompleteCallback;
    private bool _requireDialogCompletion;
    private bool _isPartyChosen;
    private int[] _pages = [];

    public int PageIndex { get; private set; }

    /// <summary>No page with content follows.</summary>
    public bool DialogCompleted => PageIndex >= _pages.LastOrDefault();

    private bool AreCardsShort
    {
        get => GridShortCards.IsSwitchedOn;
        set => (GridShortCards.IsSwitchedOn, ShortCardsHint.IsSwitchedOn, GridItemCards.IsSwitchedOn) = (value, value, !value);
    }

    private SceneObject ItemGrid => AreCardsShort ? GridShortCards : GridItemCards;

    /// <summary>Whoever leaves in the middle of the pages must not leave the next story turning them.</summary>
    public void ResetForScene(UIScene scene)
    {
        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = false;
        Reset();
    }

    public void Reset()
    {
        _onCompleteCallback = null;
        _requireDialogCompletion = false;
        DarkeningButton.Interactable = true;
        PageIndex = 0;
    }

    /// <summary>Opens on the first page with content. Without any it is done at once, and doesn't show.</summary>
    /// <param name="completionRequired">Whether it lies over a story.</param>
    /// <param name="onCompleted">Called when it is closed.</param>
    /// <param name="isPartyChosen">Then one page has it all, and no choice of heroes follows.</param>
    public void SyncTo(bool completionRequired, Action? onCompleted, bool isPartyChosen = false)
    {
        Reset();
        (_isPartyChosen, _pages) = (isPartyChosen, ProvidedPages.List(isPartyChosen));
        if (_pages is not [int first, ..])
        {
            onCompleted?.Invoke();
            return;
        }
        (_requireDialogCompletion, _onCompleteCallback, PageIndex) = (completionRequired, onCompleted, first);
        Slab.SetParent(completionRequired ? StoryPlace : FreePlace, keepWorldPlace: false);
        DarkeningButton.Object.IsSwitchedOn = CoreCategoryTabHolder.IsSwitchedOn = !completionRequired;
        CategoryTabButtonHolder.IsSwitchedOn = completionRequired;
        UpdateMiniViewsAndTabs();
        Show(tween: true);
    }

    public void OnForwardArrowClicked()
    {
        if (_requireDialogCompletion && DialogCompleted) UIGame.Instance.StoryMessageDialog.OnContinueButtonClicked();
        else UpdateCurrentPages(_pages.FirstOrDefault(page => page > PageIndex, _pages[0]));
    }

    public void OnBackArrowClicked()
    {
        if (!_requireDialogCompletion || PageIndex > _pages[0])
            UpdateCurrentPages(_pages.LastOrDefault(page => page < PageIndex, _pages[^1]));
    }

    public void OnCoreCategoryTabClicked(int page) => UpdateCurrentPages(page);

    public void OnHeroCategoryTabClicked(int heroIndex) => UpdateCurrentPages(FIRST_HERO_ITEMS_PAGE_INDEX + heroIndex);

    public void OnCloseDialogClicked()
    {
        if (!DarkeningButton.Interactable) return;
        AudioController.Post(AudioConstants.UI_CANCEL);
        DarkeningButton.Interactable = false;
        Action? callback = _onCompleteCallback;
        _onCompleteCallback = null;
        Hide(tween: true);
        callback?.Invoke();
    }

    protected override void OnTweenHideFinished()
    {
        ClearMiniViewsAndGrids();
        _requireDialogCompletion = false;
        base.OnTweenHideFinished();
    }

    private void UpdateCurrentPages(int page)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        PageIndex = page;
        UpdateMiniViewsAndTabs();
    }

    private void UpdateMiniViewsAndTabs()
    {
        UpdateCategoryAndHeroTabs();
        CategoryTabBackwardButton.Interactable = PageIndex > _pages[0];
        CategoryTabBackwardButton.Object.IsSwitchedOn = PageNumberText.Object.IsSwitchedOn = _pages.Length > 1;
        CategoryTabForwardText.Term = DialogCompleted && !_isPartyChosen ? "UI_SELECT_HEROES" : "UI_CONTINUE";
        PageNumberText.Text = OrvikLocalization.Format("UI_PAGE_OF", Array.IndexOf(_pages, PageIndex) + 1, _pages.Length);

        HeroModel? hero = HeroOf(PageIndex);
        string owner = OrvikLocalization.Get(hero?.KeyName ?? "UI_PARTY");
        (GridItemNameText.Text, GridItemIconImage.Detail) = PageIndex switch
        {
            TABLE_PAGE_INDEX => (TitleOf("UI_CARDS_AT_TABLE", $"{CountCards(PageIndex)}"), TableSign),
            < FIRST_HERO_ITEMS_PAGE_INDEX => (OrvikLocalization.Get(CoreCategoryNameKeys[PageIndex]), CoreCategorySigns[PageIndex]),
            _ => (TitleOf("UI_WEAPON_PARTS", owner), nameof(WeaponClasses.Rune)),
        };
        GridItemIconImage.Object.IsSwitchedOn = hero == null;
        GridItemHeroImage.Detail = hero?.Id ?? "";
        GridItemHeroImage.Object.IsSwitchedOn = hero != null;

        CardLimitText.Text = WriteRemark(hero);
        ShowCards(owner, areShort: false);
        // The players lay all of these out together, so none should be out of sight.
        if (PageIndex == TABLE_PAGE_INDEX && ScrollRectDisplay.Hidden.Y > 0) ShowCards(owner, areShort: true);
    }

    private void ShowCards(string owner, bool areShort)
    {
        ClearMiniViewsAndGrids();
        AreCardsShort = areShort;
        foreach ((int kind, XPCardModel[] cards) in CardsOf(PageIndex).Index()) ApplyXPCardDisplays(kind, cards, owner);
        foreach (ItemModel item in ItemsOf(PageIndex)) AddItemCard(item);
        ScrollRectDisplay.Content!.LayOutNow();
    }

    /// <summary>What the page can't show: a limit, cards still to be earned, or trinkets that need none.</summary>
    private string WriteRemark(HeroModel? hero)
    {
        int allowance = UI.UIHeroXPCardDialog.Allowance;
        int greatest = HeroesOf(PageIndex).Select(CostOf).DefaultIfEmpty().Max();
        if (greatest > allowance) return OrvikLocalization.Format("UI_CARDS_LIMIT", allowance);
        if (hero != null && greatest == 0) return OrvikLocalization.Get("UI_CARDS_NO_SKILLS");
        int leftToScreen = CountDigitalTrinkets(PageIndex);
        return leftToScreen > 0 ? OrvikLocalization.Format("UI_CARDS_LEFT_TO_SCREEN", leftToScreen) : "";
    }

    /// <summary>A page without content has no tab.</summary>
    private void UpdateCategoryAndHeroTabs()
    {
        IEnumerable<int> heroPages = Enumerable.Range(FIRST_HERO_ITEMS_PAGE_INDEX, HeroCategoryTabButtons.Length);
        foreach ((Toggle tab, int page) in CoreCategoryTabButtons.Zip(CorePages).Concat(HeroCategoryTabButtons.Zip(heroPages)))
        {
            tab.Object.IsSwitchedOn = _pages.Contains(page);
            tab.SetSilently(page == PageIndex);
        }
    }

    /// <summary>A party that lays out everything finds the heroes' cards first and among the others: so nobody misses one.</summary>
    private void ApplyXPCardDisplays(int kind, XPCardModel[] cards, string heroName)
    {
        bool isOfSeveral = PageIndex == TABLE_PAGE_INDEX;
        XPCardGroups[kind].Object.IsSwitchedOn = cards.Length > 0 && !isOfSeveral;
        XPCardNameTexts[kind].Text = TitleOf(XPCategoryNameKeys[kind], heroName);
        foreach (XPCardModel card in cards)
        {
            PrefabPool pool = AreCardsShort ? PoolShortXPCards : PoolProvidedXPItemMiniViews;
            var view = pool.SpawnLast<UIProvidedInventoryXPItemMiniView>(isOfSeveral ? ItemGrid : XPCardGroups[kind].Grid);
            view.SyncTo(card);
            if (isOfSeveral) view.SetOwner(card);
        }
    }

    private void ClearMiniViewsAndGrids()
    {
        PrefabPool[] pools = [PoolProvidedClassItemMiniViews, PoolProvidedXPItemMiniViews, PoolShortItemCards, PoolShortXPCards];
        foreach (PrefabPool pool in pools)
        {
            foreach (SceneObject card in pool) card.Get<UIProvidedInventoryMiniView>()?.Reset();
            pool.ReturnAll();
        }
        ScrollRectDisplay.Position = Vector2.UnitY;
    }

    private void AddItemCard(ItemModel item)
    {
        PrefabPool pool = AreCardsShort ? PoolShortItemCards : PoolProvidedClassItemMiniViews;
        var card = pool.SpawnLast<UIProvidedInventoryClassItemMiniView>(ItemGrid);
        card.SyncTo(item);
        // Before the party is chosen, trinkets may still change hands.
        if (_isPartyChosen && GameData.Game.ActivePlayers.Find(player => player.EquippedTrinket == item) is { } bearer)
            card.SetBearer(bearer);
    }

    private static string TitleOf(string key, string owner) => $"{OrvikLocalization.Get(key)} ({owner})";
}
