/*
 * Starts, resets and measures the feats of the heroes, and finds their ids. Progress is stored by
 * feat id only, so the owner is found by looking the feat up and comparing its HeroSource.
 * CampaignActs uses GetIdForAct and IsFeatOf to offer feats for a new act.
 */
namespace Orvik.Qelm;

/// <summary>The personal goals of the heroes.</summary>
public static class PartyFeats
{
    private const int MostFeatRerolls = 10;

    public static void SetPartyStartingFeats(this SerializedGame game)
    {
        // Adds without looking for entries already there, so a second call would double them.
        foreach (SerializedPlayer player in game.AllPlayers)
            if (player.Model?.StartingFeat is { } feat) game.FeatProgresses.Add(new SerializedFeatProgress(feat.Id, 0));
    }

    public static void EndOfQuestFeatsReset(this SerializedGame game)
    {
        foreach (SerializedFeatProgress progress in game.FeatProgresses) progress.EndOfQuestReset();
        game.FeatsData.EndOfQuestReset();
        // Each quest gives back one reroll up to the limit: 9 becomes 10, and 10 stays.
        if (game.FeatRerollsRemaining < MostFeatRerolls) game.FeatRerollsRemaining++;
    }

    /// <summary>How many feats each hero of the party has completed, with the share of the one in progress.</summary>
    public static float[] GetActivePlayersFeatProgresses(this SerializedGame game)
    {
        var progresses = new float[game.ActivePlayerCount];
        foreach (string id in game.RealCompletedFeats) Add(id, _ => 1, "Feat with ID {0} is either not owned or not found");
        // Two completed feats and a third at 3 of 4 make 2.75; the cast keeps the fraction.
        foreach (SerializedFeatProgress progress in game.FeatProgresses)
            Add(progress.RealFeatId, feat => (float)progress.Count / feat.Goal, "Feat with HashID {0} is either not owned or not found");
        return progresses;

        void Add(string id, Func<FeatModel, float> share, string warning)
        {
            // A feat that isn't found is logged and left out, and the others still count.
            if (UserCollectionManager.GetFeat(id, true) is not { } feat)
            {
                OrvikDebug.LogWarningFormat(warning, id);
                return;
            }
            for (int i = 0; i < progresses.Length; i++)
                if (feat.HeroSource?.IsEqualTo(game.ActivePlayers[i].Model) == true) progresses[i] += share(feat);
        }
    }

    /// <summary>The id of the feat with which a hero begins a later act.</summary>
    public static string GetIdForAct(HeroModel hero, Act act) => string.Format(CultureInfo.InvariantCulture,
        act == Act.ActII ? DataConstants.DEFAULT_HERO_FEAT_ID_ACT_2 : DataConstants.DEFAULT_HERO_FEAT_ID_ACT_3,
        UserCollectionManager.GetHeroEnum(hero.Id).ToString().ToUpperInvariant());

    /// <summary>
    /// An unknown id or a feat without a hero gives false.
    /// </summary>
    public static bool IsFeatOf(string featId, HeroModel hero) =>
        UserCollectionManager.GetFeat(featId, true)?.HeroSource?.IsEqualTo(hero) == true;
}
