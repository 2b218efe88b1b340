namespace Orvik.Qelm.UI;

/// <summary>The page of the feats dialog on which a hero takes the next feat, after claiming one or giving one up.</summary>
public sealed class UIFeatChoice : UIDialogAlpha
{
    public Label FeatName = null!;
    public Label RewardDescription = null!;

    /// <summary>Each lies on the button that chooses it.</summary>
    public UIFeatMiniView NewFeat1 = null!;
    public UIFeatMiniView NewFeat2 = null!;

    public SceneObject TextChoose = null!;

    /// <summary>Says that the hero has done all there is, and leads on.</summary>
    public SceneObject TextNoNewFeat = null!;

    private FeatModel? _endedFeat;
    private bool _isReroll;
    private List<string> _pendingFeatIds = [];

    /// <summary>The choice is made and the game knows it. Tells which feat has ended.</summary>
    public event Action<FeatModel>? Finished;

    public bool IsChoosing => _endedFeat != null;

    /// <summary>Not while the page fades in: a double click on the reward would choose.</summary>
    private bool CanRegisterSelection => IsChoosing && !IsTweening;

    private static SerializedGame Game => GameData.Game;

    private static FeatsController Feats => PersistentGameObject.Instance.FeatController;

    public void Reset()
    {
        _endedFeat = null;
        Hide(tween: false);
    }

    public void SelectNewFeatsToDisplay(FeatModel endedFeat, bool isReroll)
    {
        (_endedFeat, _isReroll) = (endedFeat, isReroll);
        _pendingFeatIds =
            [.. Game.PendingNewFeatIds.Where(id => UserCollectionManager.GetFeat(id, true)?.HeroSource == endedFeat.HeroSource).Take(2)];
        FeatName.Text = endedFeat.GetLocalizedFeatName();
        RewardDescription.Text = isReroll ? OrvikLocalization.Get("UI_FEAT_REPLACED") : DescribeRewards(endedFeat);
        Offer(NewFeat1, _pendingFeatIds.ElementAtOrDefault(0));
        Offer(NewFeat2, _pendingFeatIds.ElementAtOrDefault(1));
        TextChoose.IsSwitchedOn = _pendingFeatIds.Count > 0;
        TextNoNewFeat.IsSwitchedOn = _pendingFeatIds.Count == 0;
        Show();
    }

    public void OnNewFeat1Selected() => NewFeatSelected(_pendingFeatIds[0]);

    public void OnNewFeat2Selected() => NewFeatSelected(_pendingFeatIds[1]);

    public void OnContinueClicked() => NewFeatSelected(null);

    /// <summary>A new card comes with its rule, since it may be used at once.</summary>
    private static string DescribeRewards(FeatModel feat)
    {
        string rewards = OrvikTools.DotLists(Feats.GetRewardDescription()).Trim();
        string[] cards = [.. feat.Rewards.OfType<XPCardModel>().Select(FeatRewards.Describe)];
        string? remark = cards.Length > 0 ? RemarkOnXP(feat.HeroSource, cards.Length) : null;
        string?[] lines = [rewards, .. cards, remark];
        return string.Join('\n', lines.Where(line => line != null));
    }

    /// <summary>The party's first card comes with what XP is for, and one that a hero has no room for with what to do then.</summary>
    private static string? RemarkOnXP(HeroModel? hero, int newCards)
    {
        int owned = Game.UnlockedSkills.Count + Game.UnlockedLegends.Count + Game.UnlockedCompanions.Count;
        if (owned == newCards) return OrvikLocalization.Get("UI_CARD_FOR_XP_FIRST");
        return hero != null && ProvidedPages.HasToChoose(hero)
            ? OrvikLocalization.Format("UI_CARD_OVER_LIMIT", UIHeroXPCardDialog.Allowance)
            : null;
    }

    private static void Offer(UIFeatMiniView view, string? featId)
    {
        view.SyncTo(featId == null ? null : new SerializedFeatProgress(featId, -1), isSelection: true);
        view.Object.Parent!.IsSwitchedOn = !view.IsEmpty;
    }

    private void NewFeatSelected(string? chosenId)
    {
        if (!CanRegisterSelection) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        FeatModel ended = _endedFeat!;
        EndFeat(ended);
        _endedFeat = null;
        if (chosenId != null) Feats.AddNewFeat(chosenId);
        Game.PendingNewFeatIds.RemoveAll(_pendingFeatIds.Contains);
        UIGame.Instance.PartyMenu.ShowNewFeats(Game.OffersFeats);
        Hide();
        Finished?.Invoke(ended);
    }

    private void EndFeat(FeatModel feat)
    {
        Feats.RemoveFeatFromInProgress(feat.Id);
        if (_isReroll)
        {
            Game.FeatRerollsRemaining--;
            Game.TotalFeatsRerolled++;
        }
        else if (Game.QuestId != "") Game.QuestSummary.AddToCompletedFeatInQuest(feat.Id);
    }
}
