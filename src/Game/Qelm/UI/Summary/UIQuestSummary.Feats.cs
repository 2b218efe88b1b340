namespace Orvik.Qelm;

// How far the heroes came with their feats.
public sealed partial class UIQuestSummary
{
    /// <param name="players">The party.</param>
    /// <param name="summary">What happened in the quest.</param>
    /// <param name="isLastQuest">Feats under way can't be completed any more, and aren't shown.</param>
    private void ShowFeats(List<SerializedPlayer> players, SerializedQuestSummary summary, bool isLastQuest)
    {
        (SerializedFeatProgress Progress, FeatModel Feat)? FindNext(SerializedPlayer player) =>
            isLastQuest ? null : FindCurrentFeat(player);

        // Without any feat no bar would ever end, and the players could not leave.
        bool isNothingToShow = players.TrueForAll(player => FindNext(player) == null
            && GetCompletedFeats(player, summary).Count == 0);
        TextFeats.Object.IsSwitchedOn = !isLastQuest || !isNothingToShow || GameData.Game.RealCompletedFeats.Count > 0;
        for (int i = 0; i < players.Count && i < HeroProgresses.Length; i++)
        {
            SerializedPlayer player = players[i];
            List<string> feats = GetCompletedFeats(player, summary);
            float sum = feats.Count;
            (SerializedFeatProgress Progress, FeatModel Feat)? current = FindNext(player);
            if (current is { } found)
            {
                feats.AddUniqueItem(found.Feat.Id);
                sum += found.Progress.Count / (float)found.Feat.Goal;
            }
            float before = summary.StartingFeatPoints.ElementAtOrDefault(i) % 1;
            HeroProgresses[i].SetVisibility(true);
            HeroProgresses[i].SyncTo(player, before, sum - before, current?.Feat.Goal ?? 0, [.. feats],
                disableAllBars: isNothingToShow, completedToShow: summary.CompletedFeatsInQuest.Count > 0);
            if (isLastQuest && feats.Count == 0) HeroProgresses[i].NameAllFeats(player.Model!);
        }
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
