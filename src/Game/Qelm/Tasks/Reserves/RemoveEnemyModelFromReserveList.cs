namespace Orvik.Qelm.Tasks;

/// <summary>Gives figures back that were kept for the story.</summary>
public sealed class RemoveEnemyModelFromReserveList : ActionTask
{
    [Saved] private Parameter<int> _quantity = 1;
    [Saved] private EnemyModel? _model;

    public override string Info => $"Remove <b>{_quantity}</b> <b>{_model?.Type.ToString() ?? "NULL"}</b> from Reserve List";

    protected override void OnExecute()
    {
        if (_model == null) OrvikDebug.LogWarning("Cannot remove NULL enemy model from reserve list.");
        else GameData.Game.Release(_model.Type, _quantity.Value);
        EndAction();
    }
}
