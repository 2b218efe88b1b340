/*
 * Buys enemies with the step's points plus the banked ones, then announces them. OnBeforeExecute
 * fixes the random draws and remembers the bank; OnExecute starts SpawnRoutine and returns Running
 * at once. That routine lets a buyer fill PendingEnemies over several frames, adjusts colours and
 * names, stores the remaining points and hands over to AnnounceRoutine, or continues without a
 * message if nothing was bought. Stopping the routine is part of ClearEnemies, so each way of
 * cleaning up also ends a purchase under way.
 */
namespace Orvik.Qelm;

/// <summary>
/// Brings enemies into play by chance, as many as its points buy. The players see where they stand, and have them in the
/// game when they continue. Points that are left go to the quest's bank for the next time.
/// </summary>
public sealed class SpawnRandomEnemies : SpawnMessageNode
{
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
    [Saved, Output(IsRead = true)] private Parameter<int> _pointBank = new();
    [Saved] private Parameter<bool> _spawnSingle = new();
    [Saved] private Parameter<bool> _useAllGrids = new();
    [Saved] private Parameter<bool> _forceSpawn = new();
    [Saved, Output] private Parameter<string> _spawnedEntityId = new();

    /// <summary>For someone of whom the story has spoken by another name than that of his kind.</summary>
    [Saved] private Parameter<string> _nameKeyOverride = new();

    private Routine? _spawning;
    private int _previousPointBank;

    protected override void OnCreated()
    {
        // Both parameters point to one variable, so what one spawn leaves over is the additional
        // budget of the next.
        if (GlobalBlackboard.Find(DataConstants.BB_QUEST) != null)
            _additionalPoints.VariableName = _pointBank.VariableName = $"{DataConstants.BB_QUEST}/EnemyPointBank";
        else OrvikDebug.LogWarning("Unable to find Quest_BB Global Blackboard in the scene.");
        TierBounds.Bind(_minTier, _maxTier);
    }

    protected override void OnBeforeExecute()
    {
        BeginDraws();
        // Taken before the routine can overwrite the bank, for OnInterrupted to put back.
        _previousPointBank = _pointBank.Value;
        GameData.Instance.SetDirty();
        base.OnBeforeExecute();
    }

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        if (GameSceneController.IsInitialized) GameSceneController.Instance.View = GameView.Normal;
        ClearEnemies();
        _spawning = Start(SpawnRoutine());
        return NodeStatus.Running;
    }

    protected override void OnInterrupted()
    {
        // The step will run again and buy anew. With the leftover in the bank instead of the old
        // value, it would begin with a different budget.
        _pointBank.Value = _previousPointBank;
        base.OnInterrupted();
    }

    protected override void ClearEnemies()
    {
        // Comes first, since the routine would otherwise go on creating enemies after the base
        // class has removed the pending ones.
        _spawning?.Stop();
        base.ClearEnemies();
    }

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
        // Set before the buying starts and shared with the buyer, so that ClearEnemies also finds
        // the enemies bought so far when the routine is stopped halfway.
        PendingEnemies = buyer.Bought;
        yield return buyer.BuyRoutine();
        FigureBase.TellApart(buyer.Bought);
        // Has to be done before the announcement, which groups the newcomers by KeyName: with one
        // name for all, they are introduced as one kind.
        if (!string.IsNullOrEmpty(_nameKeyOverride.Value))
            foreach (SerializedEnemy enemy in buyer.Bought) enemy.KeyName = _nameKeyOverride.Value;
        // Replaces the bank and doesn't add to it, as the banked points were already in the
        // budget. With 6 points, 2 from the bank and 7 spent, 1 remains.
        _pointBank.Value = buyer.Points;
        buyer.Speaker?.PlayDefaultOrVillainSound(VillainSoundEffects.Spawn);
        if (_spawnSingle.Value && PendingEnemies.Count > 0) _spawnedEntityId.Value = PendingEnemies[0].GUID;
        yield return Wait.Frame;
        if (PendingEnemies.Count > 0) yield return AnnounceRoutine();
        else
        {
            // Nobody came, so there is no message whose end could move the tree on; the node
            // finishes itself.
            Status = NodeStatus.Success;
            Continue();
        }
    }

    private IEnumerator AnnounceRoutine()
    {
        _message.TitleKey = "TITLE_SPAWN_ENEMIES";
        yield return Wait.Frame;
        UIGame.Instance.MessageDialog.SetEnemyMiniTabs(PendingEnemies, 0);
        _message.Arguments = [];
        // Arguments and tokens must be complete before Announce, which lists the cells and chooses
        // the placing rules from Tokens.Places. One enemy is handled per frame.
        foreach (SerializedEnemy enemy in PendingEnemies)
        {
            GameData.Game.RevealByTrinket(enemy);
            _message.Arguments.Add(new MessageArgument(MessageArgumentTypes.EntityName, new Parameter<string>(enemy.GUID)));
            Tokens.Add(enemy, enemy.SpawnPositions, isOneOfMany: true);
            yield return Wait.Frame;
        }
        Announce();
    }

    /// <summary>
    /// Reads the parameters once, so later changes don't reach a running purchase. Without a single
    /// existing grid, Grids is null and enemies get no place; if just some are missing, each of
    /// those becomes an empty list and the others keep their index. ForceSpawn counts only together
    /// with a single spawn.
    /// </summary>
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
}
