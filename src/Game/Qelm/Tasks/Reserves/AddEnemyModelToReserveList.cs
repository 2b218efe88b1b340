namespace Orvik.Qelm.Tasks;

/// <summary>Keeps figures for the story, so that random spawns can't use them.</summary>
public sealed class AddEnemyModelToReserveList : ActionTask
{
    [Saved] private Parameter<int> _quantity = 1;
    [Saved] private EnemyModel? _model;

    public override string Info => $"Add <b>{_quantity}</b> <b>{_model?.Type.ToString() ?? "NULL"}</b> to Reserve List";

    protected override void OnExecute()
    {
        if (_model == null) OrvikDebug.LogWarning("Cannot add NULL enemy model to reserve list.");
        else GameData.Game.Reserve(_model.Type, _quantity.Value);
        EndAction();
    }
}
