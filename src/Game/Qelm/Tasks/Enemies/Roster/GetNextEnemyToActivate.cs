namespace Orvik.Qelm.Tasks;

/// <summary>Finds whose turn it is among the enemies; nobody when all have had theirs.</summary>
public sealed class GetNextEnemyToActivate : ActionTask
{
    [Saved, Output] private Parameter<string> _storeResult = new();

    protected override void OnExecute()
    {
        SerializedGame game = GameData.Game;
        _storeResult.Value = game.SortedEnemyGUIDs.Find(guid =>
            game.Enemies.Find(enemy => enemy.GUID == guid) is { Health: > 0, HasActivated: false });
        EndAction();
    }
}
