/*
 * Stores the GUID of the enemy at a place in the game's list, counted from 0. An index outside the
 * list, negative ones included, stores null.
 */
namespace Orvik.Qelm.Tasks;

public sealed class GetEnemyAtIndex : ActionTask
{
    [Saved] private Parameter<int> _index = new();
    [Saved, Output] private Parameter<string> _storeResult = new();

    public override string Info => $"Get enemy at index {_index}";

    protected override void OnExecute()
    {
        _storeResult.Value = GameData.Game.Enemies.ElementAtOrDefault(_index.Value)?.GUID;
        EndAction();
    }
}
