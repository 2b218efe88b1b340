namespace Orvik.Qelm;

/// <summary>What happened in the present quest, to be read again round by round.</summary>
public sealed partial class UIQuestLog : UIDialogAlpha, IHubPart
{
    /// <summary>Stands for a round, and has the rules that were told in all of them.</summary>
    public const int Rules = -2;

    private const int NoRound = -1;

    [Saved] private SceneObject _roundTabPrefab = null!;
    [Saved] private SceneObject _roundTabContainer = null!;
    [Saved] private ScrollView _mainScrollRect = null!;
    [Saved] private ScrollView _roundTabsScrollRect = null!;
    [Saved] private Label _questName = null!;

    private readonly List<UILogRoundTab> _spawnedRoundTabs = [];
    private int _currentRound = NoRound;
    private bool _initialRoundLoaded;

    private static MasterMessageCache Cache => GameData.Game.MessageCache;

    public static int GetCurrentRound() => GameController.Instance.RoundCount;

    /// <summary>Begins with the newest round. A log that was only hidden shows what it showed before.</summary>
    public void SyncTo(QuestModel? quest)
    {
        if (_spawnedRoundTabs.Count > 0) return;
        if (quest != null) _questName.Text = OrvikLocalization.Get(quest.NameKey);
        DestroyAll();
        IEnumerable<int> rounds = Cache.GetRounds().Keys;
        foreach (int round in Cache.GetRules().Count > 0 ? rounds.Prepend(Rules) : rounds)
        {
            UILogRoundTab tab = Spawn(_roundTabPrefab, _roundTabContainer).Get<UILogRoundTab>()!;
            tab.Initialize(round);
            _spawnedRoundTabs.Add(tab);
        }
        _initialRoundLoaded = false;
        if (_spawnedRoundTabs.Count > 0) _spawnedRoundTabs[^1].OnClickTab();
        Start(ScrollToNewestRoutine());
    }

    /// <summary>Turns to the quest's rules, if it has told any.</summary>
    public void TurnToRules()
    {
        if (_spawnedRoundTabs is [{ RoundId: Rules }, ..]) OnSelectRound(Rules);
    }

    /// <summary>Shows another round from its beginning.</summary>
    public void OnSelectRound(int round)
    {
        if (round == _currentRound) return;
        foreach (UILogRoundTab tab in _spawnedRoundTabs) tab.HighlightTab(tab.RoundId == round);
        DestroyEntries();
        if ((round == Rules ? Cache.GetRules() : Cache.GetEntriesForRound(round)?.Reverse()) is not { } entries)
        {
            OrvikDebug.LogWarningFormat("Could not find messages for round: {0}", round);
            return;
        }
        // Whoever joins in the middle of a campaign looks here for what the first quest has taught.
        if (round == Rules) AddEntry(new QuestLogEntry("UI_RULES_BASICS", QuestEntryType.Standard, null, null));
        foreach (QuestLogEntry entry in entries) AddEntry(entry);
        _currentRound = round;
        if (_initialRoundLoaded) _mainScrollRect.Position = Vector2.One;
    }

    public void OnQuestLogClose()
    {
        Reset();
        Hide();
    }

    public void ResetForScene(UIScene scene) => Reset();

    /// <summary>Forgets what it showed, which may be of another quest.</summary>
    public void Reset()
    {
        DestroyAll();
        _currentRound = NoRound;
    }

    public void DestroyAll()
    {
        DestroyEntries();
        foreach (UILogRoundTab tab in _spawnedRoundTabs) tab.Object.Destroy();
        _spawnedRoundTabs.Clear();
    }

    /// <summary>Also when a process has pushed the log aside.</summary>
    protected override void OnTweenHideStart()
    {
        if (IsVisible) UIGame.Instance.HeroMenu.SetContentVisibility(true);
    }

    /// <summary>How long the texts are is known only when they have been laid out.</summary>
    private IEnumerator ScrollToNewestRoutine()
    {
        yield return Wait.Frame;
        _mainScrollRect.Position = _roundTabsScrollRect.Position = _currentRound == Rules ? Vector2.One : Vector2.Zero;
        _initialRoundLoaded = true;
    }

    private static SceneObject Spawn(SceneObject template, SceneObject parent)
    {
        SceneObject copy = template.Copy();
        copy.SetParent(parent, keepWorldPlace: false);
        copy.IsSwitchedOn = true;
        return copy;
    }
}
