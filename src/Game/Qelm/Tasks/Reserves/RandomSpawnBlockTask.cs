namespace Orvik.Qelm.Tasks;

/// <summary>Changes which enemies random spawns leave out.</summary>
public abstract class RandomSpawnBlockTask : ActionTask
{
    [Saved] private BlockListSelection _blockListSelection = BlockListSelection.EnemyType;
    [Saved] private EnemyModel? _model;
    [Saved] private EnemyTypes _enemyType;

    /// <summary>The chosen type or model, for authors.</summary>
    protected string Selection =>
        _blockListSelection == BlockListSelection.EnemyType ? _enemyType.ToString() : _model?.Id ?? "No Model Selected";

    protected sealed override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        if (_blockListSelection == BlockListSelection.EnemyType)
            Change(game.EnemyRandSpawnBlockList, _enemyType, nameof(game.EnemyRandSpawnBlockList));
        else if (_model != null) Change(game.EnemyModelRandSpawnBlockList, _model.Id, nameof(game.EnemyModelRandSpawnBlockList));
        EndAction();
    }

    protected abstract void Change<T>(List<T> blocked, T entry, string listName);
}
