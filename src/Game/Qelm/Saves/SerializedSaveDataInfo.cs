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

    /// <summary>Not in the header itself; see <see cref="SaveReader.ReadWithProgress"/>.</summary>
    public List<SerializedEnemy> Enemies = [];

    /// <summary>What the party was about to do, in the language of that evening. Not in the header either.</summary>
    public string Goal = "";

    /// <summary>The id of the quest that the party has played last; empty before the first is over. Not in the header either.</summary>
    public string LastQuest = "";

    /// <summary>Not in the header either.</summary>
    public int Gold;

    /// <summary>The <see cref="Scene"/> in which the game goes on.</summary>
    public int SceneType;

    public SaveOccasion Occasion;
    public bool IsSetAside;
    public string Computer = "";
    public string PartyName = "";
    public float TotalPlayTime;
    public int RoundNumber;
    public SerializedPlayer[] AllPlayers = [];
    public List<string> ProductIDs = [];
    public Act Act;
    public SerializedStorySlot StorySlot = new();

    /// <summary>0 outside of a quest, where <see cref="RoundNumber"/> is still that of the last one.</summary>
    public int RoundOfQuest => SceneType == (int)Scene.Game ? RoundNumber : 0;

    /// <summary>Whether the party had chosen where to go, but was still at home or on the road.</summary>
    public bool IsBeforeJourney => SceneType == (int)Scene.Worldmap
        && StorySlot?.LastKnownLocation is not (null or "" or UIConstants.LOCATION_TOWN_01 or UIConstants.LOCATION_ACT2_TOWN_10);

    /// <summary>Where the party is at home.</summary>
    public string Town => Act == Act.ActII ? UIConstants.LOCATION_ACT2_TOWN_10 : UIConstants.LOCATION_TOWN_01;

    /// <summary>The quest with its round, or the town.</summary>
    public string DescribePlace()
    {
        string place = OrvikLocalization.Get(StorySlot?.LastKnownLocation ?? "");
        return RoundOfQuest > 0 ? $"{place}, {OrvikLocalization.Get(UIConstants.ROUND_PREFIX)} {RoundOfQuest}" : place;
    }
}
