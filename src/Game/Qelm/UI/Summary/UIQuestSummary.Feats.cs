/*
 * Decides what each hero's bar, or after the last quest each hero's list of deeds, has to show.
 * ShowFeats collects a hero's completed feats and the one under way, turns them into shares of a
 * bar and hands them to UIHeroProgress. The continue button waits for the first bar to end, while
 * ShowFeatsOfCampaign frees it at once.
 */
namespace Orvik.Qelm;

// How far the heroes came with their feats.
public sealed partial class UIQuestSummary
{
    private void ShowFeats(List<SerializedPlayer> players, SerializedQuestSummary summary)
    {
        // Without any feat no bar would ever end, and the players could not leave.
        bool isNothingToShow = players.TrueForAll(player => FindCurrentFeat(player) == null
            && GetCompletedFeats(player, summary).Count == 0);
        // Has to come before the loop: with nothing to show, the first SyncTo raises the event at
        // once. It empties the event as it does so, and the calls for the other heroes find no
        // listener.
        UIHeroProgress.AnimationFinished += OnSummaryAnimationsFinished;
        for (int i = 0; i < players.Count && i < HeroProgresses.Length; i++)
        {
            SerializedPlayer player = players[i];
            List<string> feats = GetCompletedFeats(player, summary);
            // Each completed feat counts as one whole bar. One completed and another at 3 of 12
            // make 1.25; if the bar stood at 0.5 before, 0.75 was gained.
            float sum = feats.Count;
            (SerializedFeatProgress Progress, FeatModel Feat)? current = FindCurrentFeat(player);
            if (current is { } found)
            {
                feats.AddUniqueItem(found.Feat.Id);
                sum += found.Progress.Count / (float)found.Feat.Goal;
            }
            // Starting points are matched by position, so players must come in the same order as
            // when these were stored. A missing entry counts as 0.
            float before = summary.StartingFeatPoints.ElementAtOrDefault(i) % 1;
            HeroProgresses[i].SetVisibility(true);
            HeroProgresses[i].SyncTo(player, before, sum - before, current?.Feat.Goal ?? 0, [.. feats],
                disableAllBars: isNothingToShow, completedToShow: summary.CompletedFeatsInQuest.Count > 0);
        }
    }

    /// <summary>
    /// After the last quest no feat can be completed any more, and the players look back on all that their heroes have done,
    /// also those who stayed away tonight.
    /// </summary>
    private void ShowFeatsOfCampaign()
    {
        SerializedPlayer[] heroes = GameData.Game.PartyFirst;
        foreach ((int i, UIHeroDeeds deeds) in HeroDeeds.Index())
        {
            deeds.Object.IsSwitchedOn = i < heroes.Length;
            if (i < heroes.Length) deeds.SyncTo(heroes[i].Model!);
        }
        OnSummaryAnimationsFinished();
    }

    private static List<string> GetCompletedFeats(SerializedPlayer player, SerializedQuestSummary summary)
    {
        List<string> own = [];
        foreach (string id in summary.CompletedFeatsInQuest)
        {
            if (UserCollectionManager.GetFeat(id, true) is not { } feat)
                OrvikDebug.LogWarningFormat("Completed Feat with ID {0} is either not owned or not found.", id);
            else if (feat.HeroSource?.Id == player.HeroId) own.AddUniqueItem(id);
        }
        return own;
    }

    /// <summary>
    /// Takes the first feat in the list that belongs to the hero, and null if there is none; ids
    /// without a model are logged and passed over.
    /// </summary>
    private static (SerializedFeatProgress, FeatModel)? FindCurrentFeat(SerializedPlayer player)
    {
        foreach (SerializedFeatProgress progress in GameData.Game.FeatProgresses)
        {
            if (UserCollectionManager.GetFeat(progress.RealFeatId, true) is not { } feat)
                OrvikDebug.LogWarningFormat("In-Progress Feat with ID {0} is either not owned or not found.", progress.RealFeatId);
            else if (feat.HeroSource?.Id == player.HeroId) return (progress, feat);
        }
        return null;
    }
}
