/*
 * Copies the number that the chosen field holds at this moment into the output variable, which
 * doesn't follow later changes until the task runs again.
 */
namespace Orvik.Qelm.Tasks;

/// <summary>Reads a number of the campaign into a variable.</summary>
public sealed class GetGameIntField : ActionTask
{
    [Saved] private SerializedGame.IntFields _field = SerializedGame.IntFields.EnemyCount;
    [Saved, Output] private Parameter<int> _storeResult = new();

    public override string Info => $"Store game <b>{_field}</b> in {_storeResult}";

    protected override void OnExecute()
    {
        _storeResult.Value = SerializedGame.GetIntField(GameData.Game, _field);
        EndAction();
    }
}
