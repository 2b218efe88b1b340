/*
 * Fills one pooled list of rows with either the feats in progress or the completed ones. SyncTo is
 * the way to every refresh: it returns the old rows, deals new ones, then sets tiles, tabs and the
 * empty notice. A claim and a confirmed replacement both lead to DialogSelectNewFeat, and its
 * Finished event brings control back to OnNewFeatChosen, which lists the feats in progress afresh.
 * Initialize has to run once before that, as it connects the page and the hero tiles.
 */
namespace Orvik.Qelm.UI;

/// <summary>The feats that the heroes are at, to claim or to replace, and those that they have behind them.</summary>
public sealed class UIFeatsDialog : UIDialogAlpha, IHubPart
{
    /// <summary>
    /// Only the limit for a logged error; feats beyond it are still listed.
    /// </summary>
    private const int MostFeatsInProgress = 6;

    public UIFeatChoice DialogSelectNewFeat = null!;
    public PrefabPool PoolFeats = null!;
    public ScrollView ScrollRectFeats = null!;
    public SceneObject TextNoFeats = null!;

    /// <summary>They show from the first completed feat on.</summary>
    public Toggle TabInProgress = null!;
    public Toggle TabCompleted = null!;

    /// <summary>The filter of the completed feats: a tile for each hero of the campaign.</summary>
    public UIHeroMiniView[] HeroMiniViews = [];

    public UIDialogAlpha DialogReplacementConfirmation = null!;
    public Label ReplacementValue = null!;

    /// <summary>Empty lets all heroes through.</summary>
    private readonly List<string> _selectedFilteredHeroIds = [];

    /// <summary>
    /// Set while the confirmation asks about a feat. Cancelling, confirming and every refresh clear
    /// it, and without it a confirmation does nothing.
    /// </summary>
    private FeatModel? _selectedRerollFeat;

    private static SerializedGame Game => GameData.Game;

    private static FeatsController Feats => PersistentGameObject.Instance.FeatController;

    /// <summary>
    /// Call it once: the handlers are never taken off, and a tile connected twice would add its
    /// hero to the filter and remove it again with one click.
    /// </summary>
    public void Initialize()
    {
        DialogSelectNewFeat.Finished += OnNewFeatChosen;
        foreach (UIHeroMiniView tile in HeroMiniViews) tile.Clicked += OnMiniViewClicked;
    }

    public void ResetForScene(UIScene scene) => DialogSelectNewFeat.Reset();

    /// <summary>Fills the list; whoever opens the dialog shows it.</summary>
    public void SyncTo(List<SerializedFeatProgress> featsInProgress, bool completedTab)
    {
        Reset();
        if (completedTab) ListCompletedFeats();
        else ListFeatsInProgress(featsInProgress);
        // Tile i stands for PartyFirst[i]. On the other tab, or with fewer heroes than tiles, it
        // gets null and hides.
        for (int i = 0; i < HeroMiniViews.Length; i++)
            SyncHeroTile(HeroMiniViews[i], completedTab ? Game.PartyFirst.ElementAtOrDefault(i) : null);
        TabInProgress.SetSilently(!completedTab);
        TabCompleted.SetSilently(completedTab);
        // Looks for rows that are switched on, not for rows that exist: those filtered out, or
        // whose hero is unavailable, stay in the pool but are hidden.
        TextNoFeats.IsSwitchedOn = !PoolFeats.Any(row => row.IsSwitchedOn);
    }

    public void OnInProgressTabClicked(bool isOn)
    {
        if (isOn) OnTabClicked(completedTab: false);
    }

    public void OnCompletedTabClicked(bool isOn)
    {
        if (isOn) OnTabClicked(completedTab: true);
    }

    public void OnRerollFeatsActivated(FeatModel feat)
    {
        _selectedRerollFeat = feat;
        ReplacementValue.Text = OrvikLocalization.Format("UI_FEAT_REPLACE_VALUE", Game.FeatRerollsRemaining);
        DialogReplacementConfirmation.Show();
    }

    public void OnRerollFeatsConfirmed()
    {
        // The feat is held in a local, because the cancelling below closes the question by
        // clearing the field.
        if (_selectedRerollFeat is not { } feat) return;
        OnRerollFeatsCancelled();
        // The choice page takes its offers from PendingNewFeatIds, so they must be added before it
        // opens.
        Feats.AddAvailableFeatsToPending(feat, feat.Id);
        DialogSelectNewFeat.SelectNewFeatsToDisplay(feat, isReroll: true);
    }

    public void OnRerollFeatsCancelled()
    {
        _selectedRerollFeat = null;
        DialogReplacementConfirmation.Hide();
    }

    public void OnFeatsClose()
    {
        // A choice under way has to be finished first, since making it is what ends the old feat
        // and clears the pending offers.
        if (DialogSelectNewFeat.IsChoosing) return;
        UIGame.Instance.InventoryChangedCallout.CloseCallout();
        Hide();
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
        AutoSave.SaveInPassing();
    }

    protected override void OnTweenShowStart()
    {
        base.OnTweenShowStart();
        // The news of a completed feat would lie over the tabs, and the list says it again.
        UIGame.Instance.Find<UINotifications>().Clear();
        BringClaimIntoView();
    }

    /// <summary>The rows stand in the order of the heroes, and a reward must not wait below the edge.</summary>
    private void BringClaimIntoView()
    {
        // On the completed tab nothing is found, as ListCompletedFeats switches every claim button
        // off. The layout is brought up to date before scrolling, because the rows may just have
        // been dealt.
        if (PoolFeats.FirstOrDefault(row => row.Get<UIFeatMiniView>()!.ImageCompleted.IsActive) is not { } claim) return;
        ((LayoutRect)PoolFeats.Transform).LayOutNow();
        ScrollRectFeats.BringIntoView((LayoutRect)claim.Transform);
    }

    private void OnNewFeatChosen(FeatModel ended)
    {
        ShowTab(completedTab: false);
        BringClaimIntoView();
        if (EventSystem.Current is not { HasPressedByKey: true } keys) return;
        // The rows have been dealt anew, and the keys would go on with another hero.
        UIFeatMiniView? next = PoolFeats.Select(row => row.Get<UIFeatMiniView>()!)
            .FirstOrDefault(row => row.GetHeroId() == ended.HeroSource?.Id);
        // Focus goes to the row of the hero whose feat has ended, wherever it now stands; with no
        // such row it is left alone.
        if (next != null) keys.Focus(next.Plate.Object);
    }

    private void Reset()
    {
        PoolFeats.ReturnAll();
        // Each refresh moves the list back, so BringClaimIntoView has to come after SyncTo, never
        // before.
        ScrollRectFeats.Position = Vector2.UnitY;
        _selectedRerollFeat = null;
        if (DialogReplacementConfirmation.Object.IsSwitchedOn) DialogReplacementConfirmation.Hide(tween: false);
        UIGame.Instance.InventoryChangedCallout.CloseCallout();
        TabInProgress.Object.IsSwitchedOn = TabCompleted.Object.IsSwitchedOn = Feats.GetCompletedFeats().Count > 0;
    }

    private void ListFeatsInProgress(List<SerializedFeatProgress> feats)
    {
        // ConvertAll spawns every row before the sorting starts, and moving each to the end in
        // turn gives the party's order. A hero missing from PartyFirst has index -1 and comes
        // first: 2, -1, 0 becomes -1, 0, 2.
        if (feats.Count > MostFeatsInProgress) OrvikDebug.LogError("We should not be tracking more than 1 Feat per hero!");
        foreach (UIFeatMiniView row in feats.ConvertAll(AddRow).OrderBy(row => row.GetHeroIndex()))
        {
            row.Object.MoveToLast();
            // Added after AddRow, whose SyncTo clears the row's handlers; so a reused row does not
            // collect them.
            row.CompletedClicked += CompletedClicked;
        }
    }

    private void ListCompletedFeats()
    {
        foreach (UIFeatMiniView row in Feats.GetCompletedFeats().ConvertAll(AddRow))
        {
            // Has to follow AddRow, which shows the claim button for any completed feat. Claiming
            // is left to the other tab.
            row.SetCompleted(false);
            // A feat leaves FeatProgresses only when its successor is chosen, so one that is
            // completed and still there awaits its claim.
            if (Game.FeatProgresses.Exists(feat => feat.RealFeatId == row.FeatId)) row.TellUnclaimed();
            if (_selectedFilteredHeroIds.Count > 0 && !_selectedFilteredHeroIds.Contains(row.GetHeroId())) row.SetVisibility(false);
        }
    }

    private UIFeatMiniView AddRow(SerializedFeatProgress feat)
    {
        UIFeatMiniView row = PoolFeats.SpawnLast<UIFeatMiniView>();
        row.SyncTo(feat, isSelection: false);
        return row;
    }

    private void SyncHeroTile(UIHeroMiniView tile, SerializedPlayer? player)
    {
        tile.SetVisibility(player != null && Feats.HasHeroCompletedAFeat(player.HeroId));
        if (player == null) return;
        tile.SyncTo(player);
        tile.Highlight.IsSwitchedOn = _selectedFilteredHeroIds.Contains(player.HeroId);
    }

    private void OnTabClicked(bool completedTab)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        ShowTab(completedTab);
    }

    private void ShowTab(bool completedTab)
    {
        // Changing tabs drops the filter. OnMiniViewClicked calls SyncTo directly instead, and so
        // keeps it.
        _selectedFilteredHeroIds.Clear();
        SyncTo(Game.FeatProgresses, completedTab);
    }

    private void OnMiniViewClicked(IUIClickable tile)
    {
        string heroId = ((UIHeroMiniView)tile).GetHeroId();
        // Remove returns false for a hero who was not in the filter, who is then added. Clicking
        // A, B and A again leaves only B.
        if (!_selectedFilteredHeroIds.Remove(heroId)) _selectedFilteredHeroIds.Add(heroId);
        SyncTo(Game.FeatProgresses, completedTab: true);
    }

    /// <summary>A second press gives nothing: it would turn a recipe into its better form.</summary>
    private void CompletedClicked(FeatModel feat)
    {
        if (DialogSelectNewFeat.IsChoosing) return;
        // Unlocking comes first, because the page's text counts the cards the party owns with the
        // new ones among them. The feat itself stays in progress until the choice is made.
        Feats.UnlockRewards(feat.Rewards);
        DialogSelectNewFeat.SelectNewFeatsToDisplay(feat, isReroll: false);
    }
}
