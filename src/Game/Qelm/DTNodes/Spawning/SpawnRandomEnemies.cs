namespace Orvik.Qelm;

/// <summary>
/// Brings enemies into play by chance, as many as its points buy. The players see where they stand, and have them in the
/// game when they continue. Points that are left go to the quest's bank for the next time.
/// </summary>
public sealed class SpawnRandomEnemies : MessageNode
{
    private const float TokenFade = 0.3f;

    [Saved] private GameGrid?[] _spawnGrids = [null];
    [Saved] private Parameter<int> _difficultyPoints = new();
    [Saved] private Parameter<int> _additionalPoints = new();
    [Saved] private EnemyFilter _criteria = new();
    [Saved] private Parameter<bool> _sequentialTiers = true;
    [Saved] private Parameter<bool> _lowTierFirst = false;

    /// <summary>For authors; no rule reads it.</summary>
    [Saved] private Parameter<bool> _prioritizeTopTier = false;

    [Saved] private Parameter<int> _minTier = 1;
    [Saved] private Parameter<int> _maxTier = 1;
    [Saved] private float _duplicateSpawn;
    [Saved] private Parameter<int> _pointBank = new();
    [Saved] private Parameter<bool> _spawnSingle = new();
    [Saved] private Parameter<bool> _useAllGrids = new();
    [Saved] private Parameter<bool> _forceSpawn = new();
    [Saved] private Parameter<string> _spawnedEntityId = new();

    private readonly EnemyTokens _tokens = new();
    private readonly RandomReplay _replay = new();
    private List<SerializedEnemy> _pendingEnemies = [];
    private Routine? _spawning;
    private int _previousPointBank;

    protected override void OnCreated()
    {
        if (GlobalBlackboard.Find(DataConstants.BB_QUEST) != null)
            _additionalPoints.VariableName = _pointBank.VariableName = $"{DataConstants.BB_QUEST}/EnemyPointBank";
        else OrvikDebug.LogWarning("Unable to find Quest_BB Global Blackboard in the scene.");
        TierBounds.Bind(_minTier, _maxTier);
    }

    protected override void OnBeforeExecute()
    {
        _replay.Begin();
        _previousPointBank = _pointBank.Value;
        GameData.Instance.SetDirty();
        base.OnBeforeExecute();
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.View = GameView.Normal;
        Discard();
        _spawning = Start(SpawnRoutine());
        return NodeStatus.Running;
    }

    protected override void OnMessageFinished()
    {
        foreach (SerializedEnemy enemy in _pendingEnemies) GameController.Instance.AddEnemy(enemy);
        _pendingEnemies = [];
        _tokens.Return(animate: true, TokenFade);
        base.OnMessageFinished();
    }

    protected override void OnMessageUndo()
    {
        Discard();
        base.OnMessageUndo();
    }

    /// <summary>Something else comes first. Then the step is taken anew, and must find the bank as it was.</summary>
    protected override void OnGraphPaused()
    {
        if (Status != NodeStatus.Running) return;
        _pointBank.Value = _previousPointBank;
        UIGame.Instance.MessageDialog.ClearEnemyViews();
        Discard();
    }

    protected override void OnReset() => Discard();

    protected override void DefaultCameraFocus()
    {
        if (!GameSceneController.IsInitialized) return;
        GameSceneController.Instance.View = GameView.Normal;
        if (_spawnGrids.FirstOrDefault().OrNone()?.GridPositions.FirstOrDefault() is { } space)
            GameSceneController.Instance.CameraEncounter.FocusOn(space.Position, MessageRequestUtils.GetMessageFocusOffset(Request));
    }

    private IEnumerator SpawnRoutine()
    {
        EnemyBuyer buyer = _spawnSingle.Value ? new SingleEnemyBuyer(CreateOrder()) : new ManyEnemiesBuyer(CreateOrder());
        _pendingEnemies = buyer.Bought;
        yield return buyer.BuyRoutine();
        _pointBank.Value = buyer.Points;
        buyer.Speaker?.PlayDefaultOrVillainSound(VillainSoundEffects.Spawn);
        if (_spawnSingle.Value && _pendingEnemies.Count > 0) _spawnedEntityId.Value = _pendingEnemies[0].GUID;
        yield return Wait.Frame;
        if (_pendingEnemies.Count > 0) yield return AnnounceRoutine();
        else
        {
            Status = NodeStatus.Success;
            Continue();
        }
    }

    private IEnumerator AnnounceRoutine()
    {
        UIMessageViewer dialog = UIGame.Instance.MessageDialog;
        _message.TitleKey = "TITLE_SPAWN_ENEMIES";
        yield return Wait.Frame;
        dialog.SetEnemyMiniTabs(_pendingEnemies, 0);
        _message.Arguments = [];
        foreach (SerializedEnemy enemy in _pendingEnemies)
        {
            GameData.Game.RevealByTrinket(enemy);
            _message.Arguments.Add(new MessageArgument(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)));
            _tokens.Add(enemy, enemy.SpawnPositions, isOneOfMany: true);
            yield return Wait.Frame;
        }
        base.OnExecute(Tree.Agent!, Tree.Blackboard);

        // Nobody can fight an enemy whose rules are still on their way.
        dialog.ButtonContinue.Interactable = false;
        while (GameController.Instance.PendingEnemyLogicLoads.Count > 0) yield return Wait.Frame;
        dialog.ButtonContinue.Interactable = true;
    }

    private SpawnParams CreateOrder() => new()
    {
        Buyer = $"{Tree.Agent?.Object.Name} - {GetType().Name}",
        Points = _difficultyPoints.Value + _additionalPoints.Value,
        MinTier = _minTier.Value,
        MaxTier = _maxTier.Value,
        Criteria = _criteria,
        Grids = _spawnGrids.Any(grid => grid.Exists())
            ? _spawnGrids.Select(grid => grid.OrNone()?.GridPositions.ToList() ?? []).ToArray()
            : null,
        TakesTurns = _useAllGrids.Value,
        SequentialTiers = _sequentialTiers.Value,
        LowTierFirst = _lowTierFirst.Value,
        DuplicateSpawn = _duplicateSpawn,
        ForceSpawn = _spawnSingle.Value && _forceSpawn.Value
    };

    /// <summary>Leaves no trace of enemies that have not come into play.</summary>
    private void Discard()
    {
        if (_spawning is { IsRunning: true })
        {
            _spawning.Stop();
            UIGame.Instance.MessageDialog.ButtonContinue.Interactable = true;
        }
        foreach (SerializedEnemy enemy in _pendingEnemies) GameEntity.RemoveEntity(enemy.GUID);
        _pendingEnemies = [];
        _tokens.Return(animate: false, 0);
    }
}
