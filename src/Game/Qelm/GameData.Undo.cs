namespace Orvik.Qelm;

// The earlier states of the game: the whole record as a save would hold it, and the draws that were to come.
public sealed partial class GameData : IHistoryKeeper
{
    private History<Snapshot>? _history;

    public string Name => Object.Name;

    /// <summary>Before everyone else, who may look at the game when they return.</summary>
    public int Priority => 100;

    public IHistory History => _history ??= new History<Snapshot>(Capture, Restore, EqualityComparer<Snapshot>.Create(AreEqual));

    /// <summary>To be called before the game changes.</summary>
    public void SetDirty()
    {
        if (_data != null) UndoController.Enrol(this);
    }

    /// <summary>Notes the game as it is. What is returned brings it back, apart from the steps that players can return to.</summary>
    public Action Note()
    {
        Snapshot noted = Capture();
        return () =>
        {
            Restore(noted);
            GameController.Instance.OnUndoFinished();
        };
    }

    private Snapshot Capture() => new(
        Json.ToBytes(_data!), RandomGenerator.Rules.State, [.. _data!.Enemies.Select(enemy => enemy.ActivationData with { })],
        _data.MessageCache.Newest);

    private void Restore(Snapshot snapshot)
    {
        SerializedGame game = _data!;
        (string mainMusic, string subMusic, GamePhase phase) = (game.MainMusicKey, game.SubMusicKey, game.CurrentGamePhase);

        SerializedStorySlot story = game.StoryData;
        List<string> spent = game.SpentConsumableIds;
        Json.ReadOver(game, snapshot.Game);
        game.StoryData.KeepTimesOf(story);
        // What the players have put back into the box stays there.
        game.SpentConsumableIds = spent;
        RandomGenerator.Rules.State = snapshot.Random;
        foreach ((SerializedEnemy enemy, EnemyActivationData damage) in game.Enemies.Zip(snapshot.Activations))
            enemy.ActivationData = damage with { };
        game.MessageCache.UndoMessagesAfter(snapshot.LogEnd);
        RegisterEnemies(game);
        ReturnToPhase(game, phase);
        PersistentGameObject root = PersistentGameObject.Instance;
        root.Audio.OnUndo(mainMusic, game.MainMusicKey, subMusic, game.SubMusicKey);
        root.FeatController.Initialize(game.FeatProgresses, game.RealCompletedFeats);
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

    /// <summary>The change of phase starts from the one that the players still see.</summary>
    private static void ReturnToPhase(SerializedGame game, GamePhase shown)
    {
        GamePhase restored = game.CurrentGamePhase;
        if (restored == shown) return;
        game.CurrentGamePhase = shown;
        GamePhases.Change(restored, displayDialog: true, recordChange: false, fromUndo: true);
    }

    private static bool AreEqual(Snapshot a, Snapshot b) =>
        a.Random.Equals(b.Random) && a.LogEnd == b.LogEnd && a.Activations.SequenceEqual(b.Activations)
        && a.Game.AsSpan().SequenceEqual(b.Game);

    /// <param name="Game">The record as JSON.</param>
    /// <param name="Random">The state of the rules' generator.</param>
    /// <param name="Activations">For each enemy, what the damage of its activation was made of: saves don't hold it.</param>
    /// <param name="LogEnd">The newest entry of the quest log, which lies outside the record.</param>
    private readonly record struct Snapshot(byte[] Game, RandomState Random, EnemyActivationData[] Activations, QuestLogEntry? LogEnd);
}
