namespace Orvik.Qelm;

// The record as text, and what must be done around that.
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
        RebuildActivePlayers();
    }
}
