/*
 * Turns hashes back into ids by hashing the id of each feat in the collection until one matches; a
 * hash without a match is logged and yields no id.
 */
namespace Orvik.Qelm;

/// <summary>Feats were once saved by the hash of their id. They get the id itself.</summary>
internal static class OldFeatHashes
{
    public static void Convert(SerializedGame game)
    {
        foreach (int hash in game.CompletedFeats)
            if (FindFeat(hash, "Saved Completed Feat Hash Id ({0}) could not be found! Users will lose this feat completion!") is { } id)
                game.RealCompletedFeats.AddUniqueItem(id);
        // Hashes without a match go too, so a second run has none of them to convert or report.
        game.CompletedFeats.Clear();

        foreach (int hash in game.PendingNewFeatHashIds)
            if (FindFeat(hash, "Saved Pending Feat Hash Id ({0}) could not be found! Users will lose this pending feat choice!") is { } id)
                game.PendingNewFeatIds.AddUniqueItem(id);
        game.PendingNewFeatHashIds.Clear();

        // FeatId keeps its hash here, so a second run looks it up again; 0 and -1 are passed over
        // without an error.
        foreach (SerializedFeatProgress progress in game.FeatProgresses)
            if (progress.FeatId is not (0 or -1)
                && FindFeat(progress.FeatId,
                    "Saved Feat Progress Hash Id ({0}) could not be found! Users will lose this feat progress!") is { } id)
                progress.RealFeatId = id;
    }

    private static string? FindFeat(int hash, string error)
    {
        FeatModel? feat = UserCollectionManager.GetFeats(true).FirstOrDefault(owned => SavedHash.Of(owned.Id) == hash);
        if (feat == null) OrvikDebug.LogErrorFormat(error, hash);
        return feat?.Id;
    }
}
