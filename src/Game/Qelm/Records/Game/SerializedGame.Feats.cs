/*
 * Keeps the heroes' feats in two lists: FeatProgresses for those under way and RealCompletedFeats
 * for those done. Starting feats enter the first at count 0, the end of a quest resets its
 * entries, and the party's score is summed from both.
 */
namespace Orvik.Qelm;

// The personal goals of the heroes.
public sealed partial class SerializedGame
{
    private const int MostFeatRerolls = 10;

    /// <summary>
    /// Covers AllPlayers, not just the active ones, so that list must be filled first. Nothing
    /// checks for an existing entry, so a second call would add each feat twice.
    /// </summary>
    public void SetPartyStartingFeats()
    {
        foreach (SerializedPlayer player in AllPlayers)
            if (player.Model?.StartingFeat is { } feat) FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
    }

    public void EndOfQuestFeatsReset()
    {
        foreach (SerializedFeatProgress progress in FeatProgresses) progress.EndOfQuestReset();
        FeatsData.EndOfQuestReset();
        // One reroll comes back per quest: 9 becomes 10, and 10 stays.
        if (FeatRerollsRemaining < MostFeatRerolls) FeatRerollsRemaining++;
    }

    /// <summary>How many feats each hero of the party has completed, with the share of the one in progress.</summary>
    public float[] GetActivePlayersFeatProgresses()
    {
        var progresses = new float[ActivePlayerCount];
        foreach (string id in RealCompletedFeats) Add(id, _ => 1, "Feat with ID {0} is either not owned or not found");
        // With two feats completed and 3 of 4 steps done, a hero gets 2.75; without the cast,
        // whole-number division would drop the 0.75.
        foreach (SerializedFeatProgress progress in FeatProgresses)
            Add(progress.RealFeatId, feat => (float)progress.Count / feat.Goal, "Feat with HashID {0} is either not owned or not found");
        return progresses;

        void Add(string id, Func<FeatModel, float> share, string warning)
        {
            if (UserCollectionManager.GetFeat(id, true) is not { } feat)
            {
                OrvikDebug.LogWarningFormat(warning, id);
                return;
            }
            for (int i = 0; i < progresses.Length; i++)
                if (feat.HeroSource?.IsEqualTo(ActivePlayers[i].Model) == true) progresses[i] += share(feat);
        }
    }

    private static bool IsFeatOf(string featId, HeroModel hero) =>
        UserCollectionManager.GetFeat(featId, true)?.HeroSource?.IsEqualTo(hero) == true;
}
