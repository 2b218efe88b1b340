namespace Orvik.Qelm.UI;

/// <summary>One feat: what it asks, what it gives, and how far its hero has come.</summary>
public sealed class UIFeatMiniView : Component
{
    private const float AlphaAtHome = 0.5f;

    public OpacityGroup Miniview = null!;

    /// <summary>The whole row, which claims the reward too. A feat on offer lies on a button of its own.</summary>
    public Button Plate = null!;
    public Image HeroImage = null!;
    public Label TextHeroName = null!;
    public Label TextFeatNameDesc = null!;
    public Label TextFeatReward = null!;
    public Label TextRewardRule = null!;

    /// <summary>Holds ratio and bar. A feat on offer has no use for them.</summary>
    public SceneObject ParentProgressBar = null!;

    public Label TextRatio = null!;
    public Graphic ImageCurrentProgress = null!;

    /// <summary>The button that claims the reward.</summary>
    public SceneObject ImageCompleted = null!;

    public SceneObject ButtonRerollFeat = null!;

    public SceneObject? ButtonDebugComplete;
    public SceneObject? ImageDebugWarning;

    private FeatModel? _model;

    public delegate void ClickedDelegate(FeatModel feat);

    public event ClickedDelegate? CompletedClicked;

    public bool IsEmpty => _model == null;

    public string FeatId => _model?.Id ?? "";

    /// <summary>Outside a quest all heroes count as being in the party.</summary>
    public bool IsHeroInParty =>
        !IsEmpty && (LevelLoader.CurrentScene != Scene.Game || Game.GetPlayer(GetHeroId(), activeOnly: true) != null);

    public bool IsHeroAvailable => !IsEmpty && !Game.UnavailableHeroes.Contains(GetHeroId());

    private static SerializedGame Game => GameData.Game;

    public void Reset()
    {
        _model = null;
        CompletedClicked = null;
        OnDebugCompleteCancel();
        SetVisibility(false);
    }

    /// <param name="feat">Without one the row hides.</param>
    /// <param name="isSelection">The feat is on offer, not under way.</param>
    public void SyncTo(SerializedFeatProgress? feat, bool isSelection)
    {
        Reset();
        if (feat == null) return;
        _model = UserCollectionManager.GetFeat(feat.RealFeatId, true);
        if (_model == null) OrvikDebug.LogErrorFormat("Feats with Model Id {0} is not owned/found.", feat.RealFeatId);
        if (_model?.HeroSource is not { } hero || !IsHeroAvailable) return;

        SetVisibility(true);
        Miniview.Alpha = IsHeroInParty ? 1 : AlphaAtHome;
        HeroImage.Show(Pictures.Load(hero.TextureAssetPath));
        TextHeroName.Term = hero.KeyName;
        TextHeroName.Color = ImageCurrentProgress.Color = hero.ColorLight;
        string description = OrvikLocalization.Get(_model.DescriptionKey);
        TextFeatNameDesc.Text = isSelection ? $"{description} ({_model.Goal})" : description;
        SetRewards(_model.Rewards, isClaimed: !isSelection && !Game.FeatProgresses.Exists(other => other.RealFeatId == feat.RealFeatId));
        Plate.Enabled = ParentProgressBar.IsSwitchedOn = !isSelection;
        SetProgress(Math.Clamp(feat.Count, 0, _model.Goal), _model.Goal);
        ButtonRerollFeat.IsSwitchedOn = !isSelection && !feat.IsCompleted && IsHeroInParty && ShowFeatRerollButton();
        ButtonDebugComplete?.IsSwitchedOn = DeveloperMode.IsOn && !isSelection && !feat.IsCompleted;
        SetCompleted(feat.IsCompleted);
    }

    public void SetCompleted(bool completed) => ImageCompleted.IsSwitchedOn = completed;

    /// <summary>Among the feats that are behind a hero, a reward would look as if the party had it.</summary>
    public void TellUnclaimed() => TextFeatReward.Text += $" <b>{OrvikLocalization.Get("UI_FEAT_UNCLAIMED")}</b>";

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    public bool ShowFeatRerollButton() => Game.FeatRerollsRemaining > 0 && _model?.HeroSource is { } hero
        && PersistentGameObject.Instance.FeatController.GetTotalAvailableHeroFeats(hero) > 1;

    public int GetHeroIndex() => Array.FindIndex(Game.PartyFirst, player => player.HeroId == GetHeroId());

    public string GetHeroId() => _model?.HeroSource?.Id ?? "";

    public void OnCompletedClicked()
    {
        if (CompletedClicked == null || _model == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        _model.HeroSource?.Say(HeroModel.HeroVoiceBarkType.FeatComplete);
        CompletedClicked(_model);
    }

    /// <summary>The arrows find no way to the buttons on a row, so Return does their work from it.</summary>
    public void OnRowClicked()
    {
        if (ImageCompleted.IsSwitchedOn) OnCompletedClicked();
        else if (ButtonRerollFeat.IsSwitchedOn && EventSystem.Current is { HasPressedByKey: true }) OnRerollFeatClicked();
    }

    public void OnRerollFeatClicked() => UIGame.Instance.FeatsDialog.OnRerollFeatsActivated(_model!);

    public void OnDebugCompleteClicked() => ImageDebugWarning?.IsSwitchedOn = true;

    public void OnDebugCompleteCancel() => ImageDebugWarning?.IsSwitchedOn = false;

    public void OnDebugCompleteProceed()
    {
        PersistentGameObject.Instance.FeatController.ManuallyCompleteFeat(_model!);
        UIGame.Instance.FeatsDialog.SyncTo(Game.FeatProgresses, completedTab: false);
    }

    /// <summary>A recipe that the party has by now can be one that this feat brought.</summary>
    private void SetRewards(ModelBase[] rewards, bool isClaimed)
    {
        TextFeatReward.Text = isClaimed ? FeatRewards.Name(rewards) : FeatRewards.NameDue(rewards);
        IEnumerable<ModelBase> described = isClaimed ? rewards : FeatRewards.FindDue(rewards).Where(due => !FeatRewards.IsPaidInGold(due));
        TextRewardRule.Text = string.Join('\n', described.Select(DescribeReward));
    }

    private static string DescribeReward(ModelBase reward) => reward switch
    {
        XPCardModel card => FeatRewards.Describe(card),
        ItemModel item => ItemTexts.Describe(item),
        _ => "",
    };

    private void SetProgress(int count, int goal)
    {
        TextRatio.Text = $"{OrvikTools.GetNumeralString(count)}/{OrvikTools.GetNumeralString(goal)}";
        ImageCurrentProgress.Object.IsSwitchedOn = count > 0;
        if (count > 0) ImageCurrentProgress.Rect.AnchorMax = new Vector2((float)count / goal, 1);
    }
}
