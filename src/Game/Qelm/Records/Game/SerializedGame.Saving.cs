namespace Orvik.Qelm;

// The record as text, and what older versions wrote differently.
public sealed partial class SerializedGame
{
    public string Serialize(bool prettyPrint) => Json.ToText(this, prettyPrint);

    /// <summary>Reads over this record; what the text lacks stays as it is.</summary>
    public void Deserialize(string text) => Json.ReadOver(this, text);

    void IBeforeWriting.BeforeWriting()
    {
        SavedRecords.WarnIfAbsent(this, AllPlayers, "Players");
        SavedRecords.WarnIfAbsent(this, Enemies, nameof(Enemies));
        SavedRecords.WarnIfAbsent(this, EnemyReserveList, nameof(EnemyReserveList));
    }

    void IAfterReading.AfterReading()
    {
        ReassignActivePlayers();
        ConvertFeatHashes();
        QuestId = QuestId switch
        {
            "STORY_QUEST_4" => "STORY_QUEST_4_S",
            "STORY_A2Q01_INTRODUCTION" => "ACT2_QUEST_1",
            "STORY_A2Q2_" => "ACT2_QUEST_2",
            _ => QuestId
        };
    }

    /// <summary>Feats were once saved by the hash of their id.</summary>
    private void ConvertFeatHashes()
    {
        foreach (int hash in CompletedFeats)
            if (FindFeat(hash, "Saved Completed Feat Hash Id ({0}) could not be found! Users will lose this feat completion!") is { } id)
                RealCompletedFeats.AddUniqueItem(id);
        CompletedFeats.Clear();

        foreach (int hash in PendingNewFeatHashIds)
            if (FindFeat(hash, "Saved Pending Feat Hash Id ({0}) could not be found! Users will lose this pending feat choice!") is { } id)
                PendingNewFeatIds.AddUniqueItem(id);
        PendingNewFeatHashIds.Clear();

        foreach (SerializedFeatProgress progress in FeatProgresses)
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
