namespace Orvik.Qelm;

/// <summary>
/// A message that announces enemies. They come into the game when the players continue; Back or an interruption leaves no
/// trace of them.
/// </summary>
public abstract class SpawnMessageNode : MessageNode
{
    private const float TokenFade = 0.3f;

    /// <summary>
    /// The way on appears where the heroes end their round: the second press of a double click must not close the message unread. Much
    /// longer, and players wonder why they can't go on.
    /// </summary>
    private const float SecondsToNotice = 0.7f;

    private const string Paragraph = "\n\n";

    private const string CellsKey = "QUEST_SPAWN_CELLS", CellKey = "QUEST_SPAWN_CELL", TakenKey = "QUEST_SPAWN_TAKEN",
        SharedColorKey = "QUEST_SPAWN_SHARED_COLOR", LargeKey = "QUEST_SPAWN_LARGE", StaysKey = "QUEST_SPAWN_STAYS";

    /// <summary>Where the draws began in each round, and for each time that enemies came from here in it.</summary>
    private readonly Dictionary<(int Round, int Times), RandomState> _draws = [];

    /// <summary>The messages with which they came. Undo takes those out of the log.</summary>
    private readonly HashSet<string> _announced = [];

    private Routine? _waiting;

    /// <summary>Made, but not in the game yet.</summary>
    private protected List<SerializedEnemy> PendingEnemies { get; set; } = [];

    private protected EnemyTokens Tokens { get; } = new();

    private static UIMessageViewer Dialog => UIGame.Instance.MessageDialog;

    protected override void OnMessageFinished()
    {
        MasterMessageCache log = GameData.Game.MessageCache;
        _announced.Add(_message.Key);
        string[] rules = [.. ListRules().Where(IsNew)];
        if (ListCells() is { } cells) log.AddMessage(CellsKey, QuestEntryType.Standard, cells, null);
        foreach (string rule in rules) log.AddMessage(rule, QuestEntryType.Standard, null, null);
        foreach (SerializedEnemy enemy in PendingEnemies) GameController.Instance.AddEnemy(enemy);
        PendingEnemies = [];
        Tokens.Return(animate: true, TokenFade);
        base.OnMessageFinished();
    }

    protected override void OnMessageUndo()
    {
        ClearEnemies();
        base.OnMessageUndo();
    }

    protected sealed override void OnGraphPaused()
    {
        if (Status == NodeStatus.Running) OnInterrupted();
    }

    /// <summary>Something else comes first. Then the step is taken anew, and must find everything as it was.</summary>
    protected virtual void OnInterrupted()
    {
        foreach (SerializedEnemy enemy in PendingEnemies)
            if (enemy.Model is { IsLimitiedSpawn: true } model && GameData.Game.EnemySpawnTrackerFromId(model.Id) is { } tracker)
                tracker.SpawnCount = Math.Min(tracker.SpawnCount + 1, model.SpawnCountPerQuest);
        Dialog.ClearEnemyViews();
        ClearEnemies();
    }

    protected override void OnReset()
    {
        ClearEnemies();
    }

    /// <summary>Shows the message. Players can continue once the enemies' rules are loaded, so no later step waits for them.</summary>
    protected NodeStatus Announce()
    {
        NodeStatus status = base.OnExecute(Tree.Agent!, Tree.Blackboard);
        if (ListCells() is { } cells) Dialog.TextMessage.Text += Paragraph + MessageRequestUtils.ResolveTerm(CellsKey, cells);
        foreach (string rule in ListRules()) Dialog.TextMessage.Text += " " + OrvikLocalization.Get(rule);
        IntroduceNewKinds();
        _waiting = Start(WaitForRulesRoutine());
        return status;
    }

    /// <summary>
    /// To be called before the first draw. After Back or an interruption the same enemies come again, whatever the heroes have done
    /// first.
    /// </summary>
    protected void BeginDraws()
    {
        int round = MasterMessageCache.GetCurrentRoundId();
        (int, int) moment = (round, _announced.Sum(key => GameData.Game.MessageCache.Count(key, round)));
        if (_draws.TryGetValue(moment, out RandomState first)) RandomGenerator.Rules.State = first;
        else _draws.Add(moment, RandomGenerator.Rules.State);
    }

    protected virtual void ClearEnemies()
    {
        if (_waiting is { IsRunning: true })
        {
            _waiting.Stop();
            Dialog.ButtonContinue.Interactable = true;
        }
        foreach (SerializedEnemy enemy in PendingEnemies) GameEntity.RemoveEntity(enemy.GUID);
        PendingEnemies = [];
        Tokens.Return(animate: false, 0);
    }

    /// <summary>
    /// Who stands where, in words: the figures come a moment later, and are gone after Continue. Where the message itself tells the
    /// place, it still can't tell the colour. Null if there is nothing to add.
    /// </summary>
    private List<MessageArgument>? ListCells()
    {
        IEnumerable<string> figures = Tokens.Places.Count > 0
            ? Tokens.Places.Select(place => OrvikLocalization.Format(CellKey, NameWithBase(place.Enemy), place.Cells))
            : PendingEnemies.Where(enemy => enemy.HasColorChip).Select(NameWithBase);
        string list = string.Join(", ", figures);
        return list == "" ? null : [new MessageArgument(MessageArgumentTypes.RawText, list)];
    }

    /// <summary>What the players have to know to put the figures down. What to do about a taken cell is told every time.</summary>
    private IEnumerable<string> ListRules()
    {
        if (PendingEnemies.TrueForAll(enemy => enemy.Model is { IsShownByBoard: true })) return [];
        bool mayBeTaken = Tokens.Places.Count > 0 && GameData.Game.CurrentGamePhase != GamePhase.Setup;
        (string Rule, bool IsNeeded)[] rules =
        [
            (TakenKey, mayBeTaken && !PendingEnemies.TrueForAll(IsLarge)),
            (LargeKey, mayBeTaken && PendingEnemies.Exists(IsLarge)),
            (SharedColorKey, IsNew(SharedColorKey) && PendingEnemies.Exists(SharesColor)),
            (StaysKey, Tokens.Places.Count > 0 && IsNew(StaysKey)),
        ];
        return rules.Where(entry => entry.IsNeeded).Select(entry => entry.Rule);
    }

    private static string NameWithBase(SerializedEnemy enemy) => enemy.GetNameLocalized(ignoreIsNamedSyntax: false);

    private static bool IsLarge(SerializedEnemy enemy) => enemy.Model is { Size: not EnemySize.OneByOne };

    private static bool IsNew(string rule) => !GameData.Game.MessageCache.Contains(rule);

    /// <summary>There are fewer colours than enemies, and a second one of a colour looks like a mistake.</summary>
    private bool SharesColor(SerializedEnemy enemy) => GameController.Instance.SpreadsBases && enemy.HasColorChip
        && GameData.Game.Enemies.Concat(PendingEnemies).Any(other => other != enemy && other.PlasticId == enemy.PlasticId);

    /// <summary>
    /// Those that are in play have a page that tells their habits, if they are as strong. Beside a new kind they are told again, or
    /// they would seem forgotten. Their health is told every time: the others have lost some of theirs.
    /// </summary>
    private void IntroduceNewKinds()
    {
        SerializedEnemy[][] kinds = [.. PendingEnemies.GroupBy(enemy => enemy.KeyName).Select(kind => kind.ToArray())];
        bool areKnown = PendingEnemies.TrueForAll(enemy => GameData.Game.Enemies.Exists(known => IsAlike(known, enemy)));
        string habits = areKnown ? "" : string.Join('\n', kinds.Select(Introduce).Where(told => told != ""));
        if (habits != "") Dialog.TextMessage.Text += Paragraph + habits;
        bool isNamed = kinds.Length == 1 && habits != "";
        Dialog.NewcomersInWords = (kinds.Length > 1 ? "\n" : " ")
            + string.Join(' ', kinds.Select(kind => EnemyHabits.DescribeHealth(kind, isNamed)));
    }

    private static string Introduce(SerializedEnemy[] kind)
    {
        string habits = EnemyHabits.Describe(kind), traits = string.Join(' ', EnemyHabits.ListTraits(kind));
        if (traits == "") return habits;
        return habits == "" ? $"<b>{kind[0].GetLocalizedNameNoColor()}</b>: {traits}" : $"{habits} {traits}";
    }

    private static bool IsAlike(SerializedEnemy known, SerializedEnemy enemy) =>
        known.KeyName == enemy.KeyName && known.Tier == enemy.Tier;

    /// <summary>A press while the rules are still loading counts as soon as they are there.</summary>
    private static IEnumerator WaitForRulesRoutine()
    {
        Button way = Dialog.ButtonContinue;
        way.Interactable = false;
        if (!Settings.SkipAnimations) yield return Wait.Seconds(SecondsToNotice);
        bool isWanted = false;
        // Before the box is in sight, a press was meant for something else.
        void Want() => isWanted |= !Dialog.IsTweening;
        way.Refused.Add(Want);
        try
        {
            while (GameController.Instance.PendingEnemyLogicLoads.Count > 0) yield return Wait.Frame;
        }
        finally
        {
            way.Refused.Remove(Want);
        }
        way.Interactable = true;
        if (isWanted) way.Click();
    }
}
