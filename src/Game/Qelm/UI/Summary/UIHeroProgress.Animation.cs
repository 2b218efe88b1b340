/*
 * Animates one hero's bar through the feats completed in a quest and on to the one under way.
 * SetProgressBar puts the parts in their starting state and starts PlayRoutine, which fills and
 * empties the bar once for each id but the last. FinishRoutine then settles the last feat with its
 * name, count or claim text, and calls AnimationEnded. Amounts are shares of the whole bar: the
 * previous part stands still while the gained part grows beside it.
 */
namespace Orvik.Qelm;

// The way of the bar through the feats.
public sealed partial class UIHeroProgress
{
    private const float LONG_ANIM_TIME = UIConstants.HERO_LONG_ANIM_TIME;
    private const float SHORT_ANIM_TIME = UIConstants.HERO_SHORT_ANIM_TIME;

    /// <summary>A count this close to the goal belongs to the next feat.</summary>
    private const float AsGoodAsDone = 0.995f;

    /// <summary>
    /// Needs at least one id in featIds, which SyncTo checks before it calls this.
    /// </summary>
    public void SetProgressBar(float oldProgress, float newProgress, int currentGoal, bool completedToShow,
        string[] featIds, HeroModel hero)
    {
        LayoutProgressContainer.IsSwitchedOn = true;
        ProgressTextRatio.Alpha = 0;
        PreviousProgress.Object.IsSwitchedOn = GainedProgress.Object.IsSwitchedOn = true;
        ProgressBarBG.Color = hero.ColorDark;
        ShowPrevious(oldProgress);
        Show(GainedProgress, 0);
        SetProgressTextName(featIds[0]);
        Start(PlayRoutine(oldProgress, newProgress, currentGoal, completedToShow, featIds));
    }

    private IEnumerator PlayRoutine(float oldProgress, float newProgress, int goal, bool completedToShow, string[] featIds)
    {
        // Taken before the loop uses up both values. With 0.5 filled before and 0.75 gained, 1.25
        // leaves 0.25 for the feat under way.
        float reached = (oldProgress + newProgress) % 1;
        int completedBefore = featIds.Length - 1;
        yield return Wait.Seconds(LONG_ANIM_TIME);
        // A pass waits three times LONG_ANIM_TIME, as long as the pause below for bars without a
        // completed feat, so that these start after one pass.
        for (int i = 0; i < completedBefore; i++)
        {
            ProgressTextRatio.Text = OrvikLocalization.Get("UI_COMPLETED");
            yield return Wait.Seconds(LONG_ANIM_TIME);
            // Several feats share the time of growing, so with two of them each growth takes half
            // as long; the waits keep their full length.
            Grow(1 - oldProgress, LONG_ANIM_TIME / completedBefore);
            yield return Wait.Seconds(LONG_ANIM_TIME);
            Tween.Alpha(ProgressTextRatio, 1, SHORT_ANIM_TIME / completedBefore);
            yield return Wait.Seconds(LONG_ANIM_TIME);
            ShowPrevious(0);
            Show(GainedProgress, 0);
            ProgressTextRatio.Alpha = 0;
            SetProgressTextName(featIds[i + 1]);
            // Takes off what this feat used: 0.75 gained less the 0.5 that was missing leaves 0.25
            // for the next, which starts at 0. Max keeps rounding from making it negative.
            newProgress = MathF.Max(0, newProgress - (1 - oldProgress));
            oldProgress = 0;
        }
        // The others have a whole feat to show first.
        if (completedToShow && completedBefore == 0) yield return Wait.Seconds(3 * LONG_ANIM_TIME);
        yield return Wait.Seconds(LONG_ANIM_TIME);
        yield return FinishRoutine(oldProgress, newProgress, reached, goal, featIds);
    }

    private IEnumerator FinishRoutine(float oldProgress, float newProgress, float reached, int goal, string[] featIds)
    {
        string featId = featIds[^1];
        if (PersistentGameObject.Instance.FeatController.CheckIfFeatIsComplete(featId))
        {
            ProgressTextRatio.Text = OrvikLocalization.Get("UI_COMPLETED");
            Grow(1 - oldProgress, LONG_ANIM_TIME);
        }
        else
        {
            // Without the limit, 0.999 of a goal of 10 would round to 10/10 for a feat that isn't
            // complete.
            SetProgressTextRatio(reached >= AsGoodAsDone ? 0 : reached, goal);
            Grow(newProgress % 1, LONG_ANIM_TIME);
        }
        yield return Wait.Seconds(LONG_ANIM_TIME);
        // Must come before the branches: it hides the claim text and writes the task anew, and
        // NameClaimedFeats builds on the name set here.
        SetProgressTextName(featId);
        if (IsRewardWaiting(featId))
        {
            ProgressTextTask?.Text = "";
            TextClaim.Object.IsSwitchedOn = true;
        }
        else if (featIds.Length > 1)
            NameClaimedFeats(featIds[..^1]);
        Tween.Alpha(ProgressTextRatio, 1, SHORT_ANIM_TIME);
        yield return Wait.Seconds(SHORT_ANIM_TIME);
        AnimationEnded();
    }

    /// <summary>A claimed feat is under way no more.</summary>
    private static bool IsRewardWaiting(string featId)
    {
        FeatsController feats = PersistentGameObject.Instance.FeatController;
        return feats.CheckIfFeatIsComplete(featId) && feats.TryGetProgress(featId, out _);
    }

    /// <summary>The bar has gone on to the next feat, and would look as if nothing had been done.</summary>
    private void NameClaimedFeats(string[] featIds)
    {
        IEnumerable<string> names = featIds.Select(id => UserCollectionManager.GetFeat(id, true)?.GetLocalizedFeatName() ?? "");
        ProgressTextName.Text = OrvikLocalization.Format("UI_FEATS_CLAIMED", string.Join(", ", names), ProgressTextName.Text);
    }

    /// <summary>The filling of what is gained begins where the bar does, or its slanted end would leave a gap in the middle.</summary>
    private void ShowPrevious(float share)
    {
        // The width has to be set first, since the next line reads it: on a bar 400 long, a share
        // of 0.25 gives 100 and moves the filling to -100.
        Show(PreviousProgress, share);
        _gainedFilling.AnchoredPosition = _gainedFilling.AnchoredPosition with { X = -PreviousProgress.SizeDelta.X };
    }

    private void Show(LayoutRect part, float share) => part.SizeDelta = part.SizeDelta with { X = ParentProgressBar.Size.X * share };

    private void Grow(float share, float seconds) =>
        Tween.Size(GainedProgress, GainedProgress.SizeDelta with { X = ParentProgressBar.Size.X * share }, seconds);
}
