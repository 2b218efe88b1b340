namespace Orvik.Qelm;

/// <summary>A quest: where it lies on the map, the scene that it is played in and what the log says of it.</summary>
public sealed class QuestModel : LocationModel, IDestination
{
    [Saved] private string _keyName = "";
    [Saved, LocalizedPreview] private string _descKey = "";
    [Saved] private QuestMusic _questMusic;
    public QuestType Type;
    [Saved] private bool _useDefaultTravelDT = true;
    [Saved] private bool _hasArrivalDT;
    [Saved] private Vector2 _mapCoordinates;
    [DatabaseModelRef(typeof(HeroModel))] public string[] RequiredHeroes = [];

    /// <summary>The cards that no enemy plays here, because the quest's rules leave them nothing to do.</summary>
    [DatabaseModelRef(typeof(EnemyActivationModel))] public string[] WithheldCards = [];

    /// <summary>A lost quest can be played again and its feats don't count.</summary>
    public bool RequireWin;

    [Saved, LocalizedPreview] private string _campaignLogWonKey = "";
    [Saved, LocalizedPreview] private string _campaignLogLostKey = "";
    [Saved] private List<CampaignLogConditionalEntry> _campaignLogExtraKeys = [];
    public string SceneAssetPath = "";
    [Saved] private string _dtTravelAssetPath = "";
    [Saved] private string _dtArrivalAssetPath = "";
    [Saved] private string _localizationAssetPath = "";

    public string NameKey => _keyName;

    public string DescKey => _descKey;

    public string TypeKey => Type == QuestType.Side ? "UI_SIDE_QUEST" : "UI_MAIN_QUEST";

    public string MusicKey => AudioHelper.GetQuestMusicKey(_questMusic);

    public bool UseDefaultTravelDT => _useDefaultTravelDT;

    public bool HasArrivalDT => _hasArrivalDT;

    public Vector2 MapCoordinates => _mapCoordinates;

    public string CampaignLogWonKey => _campaignLogWonKey;

    public string CampaignLogLostKey => _campaignLogLostKey;

    public List<CampaignLogConditionalEntry> CampaignLogExtraKeys => _campaignLogExtraKeys;

    public string DTTravelAssetPath => _dtTravelAssetPath;

    public string DTArrivalAssetPath => _dtArrivalAssetPath;

    /// <summary>The quest's own table of texts.</summary>
    public string LocalizationAssetPath => _localizationAssetPath;
}
