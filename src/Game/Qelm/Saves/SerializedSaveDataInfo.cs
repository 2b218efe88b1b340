namespace Orvik.Qelm;

/// <summary>The part of a save file that lists of saves show. It reads quickly, since the game is passed over.</summary>
public sealed class SerializedSaveDataInfo
{
    public string SlotGUID = "";

    /// <summary>The slot. Like the file's name, it is known only to who looked for the file.</summary>
    public int Index;

    public long Timestamp;

    /// <summary>The full path.</summary>
    public string FileName = "";

    public string LogFilePath = "";
    public string PartyName = "";
    public float TotalPlayTime;
    public int RoundNumber;
    public SerializedPlayer[] AllPlayers = [];
    public List<string> ProductIDs = [];
    public Act Act;
    public SerializedStorySlot StorySlot = new();
}
