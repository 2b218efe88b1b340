namespace Orvik.Qelm;

/// <summary>How far a hero has come with the feat under way. It shows nothing for a hero without one.</summary>
public sealed class UIHeroFeat : Component
{
    private const float LitSeconds = 3, FadeSeconds = 0.8f;

    public SceneObject Content = null!;
    public Panel Ring = null!;
    public Label LabelCount = null!;
    public Label? LabelName;

    /// <summary>The name, and what the feat asks for.</summary>
    public Label? LabelDescription;

    /// <summary>Without one, the count makes way for a finished feat's reward, which players would leave for the city.</summary>
    public Label? LabelReward;

    /// <summary>Lies below the ring and lights up for a moment when the count has grown.</summary>
    public Graphic? Light;

    private (string? Feat, int Count, string? Language) _shown;

    public string HeroId
    {
        get;
        set
        {
            field = value;
            ShowProgress();
        }
    } = "";

    /// <summary>The reward leads to where it can be claimed.</summary>
    public void OnRewardClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        UIPartyMenu.ShowFeats();
    }

    /// <summary>Feats are counted wherever they happen, so the view looks itself.</summary>
    protected override void OnLateUpdate() => ShowProgress();

    private void ShowProgress()
    {
        SerializedFeatProgress? progress = FindProgress();
        (string? Feat, int Count, string? Language) now =
            (progress?.RealFeatId, progress?.Count ?? 0, OrvikLocalization.GetCurrentLanguage());
        if (now == _shown) return;
        if (now.Feat == _shown.Feat && now.Count > _shown.Count) Flash();
        _shown = now;
        Content.IsSwitchedOn = progress != null;
        if (progress == null || UserCollectionManager.GetFeat(progress.RealFeatId, true) is not { } feat) return;
        Ring.Detail = $"{feat.HeroSource!.ColorLight.ToHex()[..6]} {SignOf(feat)} {now.Count} {feat.Goal}";
        bool isDone = now.Count >= feat.Goal;
        LabelCount.Text = isDone && LabelReward == null
            ? OrvikLocalization.Get("UI_FEAT_REWARD_WAITS")
            : OrvikLocalization.Format("UI_X_OF_X_FORMATTED", now.Count, feat.Goal);
        LabelName?.Text = feat.GetLocalizedFeatName();
        LabelDescription?.Text = OrvikLocalization.Get(feat.DescriptionKey);
        LabelReward?.Text = isDone
            ? OrvikLocalization.Get("UI_FEAT_CLAIM_NOW")
            : OrvikTools.StripHTMLTags(FeatRewards.NameDue(feat.Rewards)).Replace('\n', ' ');
    }

    private void Flash()
    {
        if (Light == null) return;
        Tween.CancelAll(Light.Object);
        Light.Color = Light.Color.WithAlpha(1);
        Tween.Alpha(Light, 0, FadeSeconds).Delay(LitSeconds);
    }

    private static string SignOf(FeatModel feat) => feat.Timing switch
    {
        FeatTiming.PostHeroAttack or FeatTiming.PostHeroAttackPostRegister => "crossed-swords",
        FeatTiming.PostEnemyAttack => "shield",
        FeatTiming.HeroInjured => "bleeding-wound",
        FeatTiming.EnemyDefeat => "death-skull",
        FeatTiming.TokenInteraction or FeatTiming.AfterAttackOrInteract => "hand",
        FeatTiming.ItemGain => "knapsack",
        FeatTiming.EndOfRound => "hourglass",
        _ => "laurel-crown",
    };

    private SerializedFeatProgress? FindProgress()
    {
        if (GameData.Current is not { } game) return null;
        foreach (SerializedFeatProgress progress in game.FeatProgresses)
            if (UserCollectionManager.GetFeat(progress.RealFeatId, true)?.HeroSource?.Id == HeroId) return progress;
        return null;
    }
}
