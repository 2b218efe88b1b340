namespace Orvik.Qelm.Tasks;

/// <summary>Gives figures back that were kept for the story.</summary>
public sealed class RemoveEnemyTypeFromReserveList : ActionTask
{
    [Saved] private Parameter<int> _quantity = 1;
    [Saved] private EnemyTypes _type;

    public override string Info => $"Remove <b>{_quantity}</b> <b>{_type}</b> from Reserve List";

    protected override void OnExecute()
    {
        GameData.Game.Release(_type, _quantity.Value);
        EndAction();
    }
}
