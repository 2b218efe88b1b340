namespace Orvik.Qelm;

/// <summary>
/// A save file. What lists of saves show stands in front of the game, so that <see cref="SerializedSaveDataInfo"/>
/// reads it without the rest.
/// </summary>
public sealed class SerializedSaveData
{
    /// <summary>The campaign, which keeps its GUID when its slot gets another number.</summary>
    public string SlotGUID = "";

    public string Version = "";

    /// <summary>Of the content packs in use.</summary>
    public string AssetBundleVersion = "";

    public string EngineVersion = "";

    /// <summary>The local time as <see cref="DateTime.Ticks"/>; the file is named after it too.</summary>
    public long Timestamp;

    /// <summary>The <see cref="Scene"/> in which the game goes on.</summary>
    public int SceneType;

    public SaveOccasion Occasion;

    /// <summary>The players chose another copy of the campaign to go on with. Who plays on here makes saves without this mark.</summary>
    public bool IsSetAside;

    /// <summary>The name of the one on which it was made. Players who own two of them know which is which.</summary>
    public string Computer = "";

    /// <summary>
    /// The time of the last save that the players left behind when they went back to an older one; 0 if they never did. What they
    /// played until then is in no later save.
    /// </summary>
    public long LeftBehindTicks;

    public string? PartyName;
    public int RoundNumber;
    public SerializedPlayer[]? AllPlayers;
    public List<string>? ProductIDs;
    public Act Act;
    public SerializedStorySlot? StorySlot;
    public SerializedGameScene? GameSceneData;
}
