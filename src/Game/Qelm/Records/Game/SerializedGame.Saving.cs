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
        OldFeatHashes.Convert(this);
        QuestId = QuestId switch
        {
            "STORY_QUEST_4" => "STORY_QUEST_4_S",
            "STORY_A2Q01_INTRODUCTION" => "ACT2_QUEST_1",
            "STORY_A2Q2_" => "ACT2_QUEST_2",
            _ => QuestId
        };
    }
}
