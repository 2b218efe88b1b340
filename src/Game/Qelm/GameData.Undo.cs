namespace Orvik.Qelm;

// The earlier states of the game: the whole record as a save would hold it, and the draws that were to come.
public sealed partial class GameData : IUndoHandler
{
    private readonly SmartStack<byte[]> _serializedGameStateHistory =
        new(EqualityComparer<byte[]>.Create((a, b) => a.AsSpan().SequenceEqual(b)));

    private readonly SmartStack<RandomState> _rngStateHistory = new();

    /// <summary>For each enemy, what the damage of its activation was made of: saves don't hold it.</summary>
    private readonly SmartStack<EnemyActivationData[]> _activationHistory = new();

    private byte[]? _pendingGameState;
    private RandomState _pendingRngState;
    private EnemyActivationData[] _pendingActivations = [];

    public string Name => Object.Name;

    /// <summary>Before everyone else, who may look at the game when they return.</summary>
    public int Priority => 100;

    /// <summary>The game always takes part.</summary>
    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    /// <summary>To be called before the game changes.</summary>
    public void SetDirty()
    {
        if (_data != null) UndoController.Enrol(this);
    }

    public int GetHistoryCount() => _serializedGameStateHistory.Count;

    public void OnCaptureSnapshot()
    {
        _pendingGameState = Json.ToBytes(_data!);
        _pendingRngState = RandomGenerator.Rules.State;
        _pendingActivations = _data!.Enemies.Select(enemy => enemy.ActivationData with { }).ToArray();
    }

    public void OnRecordUndo()
    {
        // Every step counts for everyone, also one that nobody has noted before.
        if (_pendingGameState == null) OnCaptureSnapshot();
        _serializedGameStateHistory.Push(_pendingGameState!);
        _rngStateHistory.Push(_pendingRngState);
        _activationHistory.Push(_pendingActivations);
    }

    public void OnUndo()
    {
        SerializedGame game = _data!;
        (string mainMusic, string subMusic, GamePhase phase) = (game.MainMusicKey, game.SubMusicKey, game.CurrentGamePhase);

        Json.ReadOver(game, _serializedGameStateHistory.Pop());
        RandomGenerator.Rules.State = _rngStateHistory.Pop();
        foreach ((SerializedEnemy enemy, EnemyActivationData damage) in game.Enemies.Zip(_activationHistory.Pop()))
            enemy.ActivationData = damage with { };
        RegisterEnemies(game);
        ReturnToPhase(game, phase);
        PersistentGameObject root = PersistentGameObject.Instance;
        root.Audio.OnUndo(mainMusic, game.MainMusicKey, subMusic, game.SubMusicKey);
        root.FeatController.Initialize(game.FeatProgresses, game.RealCompletedFeats);
    }

    public void OnUndoAll()
    {
        _serializedGameStateHistory.Pop(_serializedGameStateHistory.Count - 1);
        _rngStateHistory.Pop(_rngStateHistory.Count - 1);
        _activationHistory.Pop(_activationHistory.Count - 1);
        OnUndo();
    }

    public void OnClearSnapshot() => (_pendingGameState, _pendingRngState, _pendingActivations) = (null, default, []);

    public void OnClearHistory()
    {
        _serializedGameStateHistory.Clear();
        _rngStateHistory.Clear();
        _activationHistory.Clear();
    }

    /// <summary>The enemies are new records; whoever asks for their GUIDs must get these.</summary>
    private static void RegisterEnemies(SerializedGame game)
    {
        foreach (SerializedEnemy enemy in game.Enemies)
        {
            GameEntity.RemoveEntity(enemy.GUID);
            GameEntity.AddEntity(enemy);
        }
    }

    /// <summary>The interface changes the phase itself, and so needs the one that the players still see.</summary>
    private static void ReturnToPhase(SerializedGame game, GamePhase shown)
    {
        GamePhase restored = game.CurrentGamePhase;
        if (restored == shown) return;
        game.CurrentGamePhase = shown;
        UIGame.Instance.SetGamePhase(restored, displayDialog: true, recordChange: false, fromUndo: true);
    }
}
