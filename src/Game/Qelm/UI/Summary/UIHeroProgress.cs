namespace Orvik.Qelm;

public delegate void ProgressAnimationFinishedDelegate();

/// <summary>How far a hero came with feats in a quest: each one done fills the bar, and the next begins.</summary>
public sealed partial class UIHeroProgress : Component
{
    private static readonly Color Wounded = new(0.5f, 0.5f, 0.5f);

    public Panel HeroImage = null!;
    public SceneObject ImageInjury_Minor = null!;
    public SceneObject ImageInjury_Major = null!;
    public Label ProgressTextRatio = null!;
    public Label ProgressTextName = null!;

    /// <summary>What the feat asks for.</summary>
    public Label? ProgressTextTask;

    /// <summary>Stands in place of the task of a feat whose reward waits.</summary>
    public Label TextClaim = null!;

    public SceneObject LayoutProgressContainer = null!;

    /// <summary>Gives the whole length of the bar.</summary>
    public LayoutRect ParentProgressBar = null!;

    /// <summary>What was filled before the quest, and beside it what the quest added.</summary>
    public LayoutRect PreviousProgress = null!;
    public LayoutRect GainedProgress = null!;

    /// <summary>As long as the whole bar; what was gained shows a part of it.</summary>
    [Saved] private LayoutRect _gainedFilling = null!;

    public Graphic ProgressBarBG = null!;

    /// <summary>Raised once, when the first of all bars has come to its end; then nobody listens any more.</summary>
    public static event ProgressAnimationFinishedDelegate? AnimationFinished;

    /// <param name="player">Whose feats are shown.</param>
    /// <param name="oldProgress">The part that was filled before the quest.</param>
    /// <param name="newProgress">What was gained, in whole bars.</param>
    /// <param name="currentGoal">That of the feat under way; 0 for none.</param>
    /// <param name="featIds">Those that were completed, and last the one under way.</param>
    /// <param name="disableAllBars">No hero has anything to show, so nobody need wait for a bar.</param>
    /// <param name="completedToShow">Some hero has completed a feat; the others wait for that.</param>
    public void SyncTo(SerializedPlayer player, float oldProgress, float newProgress, int currentGoal,
        string[] featIds, bool disableAllBars, bool completedToShow)
    {
        HeroModel hero = player.Model!;
        HeroImage.Detail = hero.Id;
        HeroImage.Color = Color.White;
        if (featIds.Length > 0) SetProgressBar(oldProgress, newProgress, currentGoal, completedToShow, featIds, hero);
        else DisableProgressBar(disableAllBars);
        SetHeroHealth(player.HealthState);
    }

    public void Reset()
    {
        StopRoutines();
        HeroImage.Color = Color.White.WithAlpha(0);
        ProgressTextRatio.Text = ProgressTextName.Text = "";
        ProgressBarBG.Color = Color.White;
        foreach (SceneObject part in (SceneObject[])[PreviousProgress.Object, GainedProgress.Object, ImageInjury_Minor, ImageInjury_Major])
            part.IsSwitchedOn = false;
    }

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    public void SetHeroHealth(HeroHealth health)
    {
        ImageInjury_Minor.IsSwitchedOn = health == HeroHealth.MinorInjury;
        ImageInjury_Major.IsSwitchedOn = health is HeroHealth.MajorInjury or HeroHealth.Defeated;
        if (health == HeroHealth.Defeated) HeroImage.Color = Wounded;
    }

    public void DisableProgressBar(bool disableAllBars)
    {
        LayoutProgressContainer.IsSwitchedOn = false;
        ProgressTextName.Text = "";
        if (disableAllBars) AnimationEnded();
    }

    public void SetProgressTextName(string featId)
    {
        FeatModel? feat = UserCollectionManager.GetFeat(featId, true);
        ProgressTextName.Text = feat?.GetLocalizedFeatName() ?? "";
        TextClaim.Object.IsSwitchedOn = false;
        ProgressTextTask?.Text = feat == null ? "" : OrvikLocalization.Get(feat.TaskKey);
    }

    public void SetProgressTextRatio(float progress, int goal) => ProgressTextRatio.Text = $"{(int)MathF.Round(goal * progress)}/{goal}";

    private static void AnimationEnded()
    {
        ProgressAnimationFinishedDelegate? finished = AnimationFinished;
        AnimationFinished = null;
        finished?.Invoke();
    }
}
