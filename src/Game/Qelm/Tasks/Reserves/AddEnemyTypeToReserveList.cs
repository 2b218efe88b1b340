namespace Orvik.Qelm.Tasks;

/// <summary>Keeps figures for the story, so that random spawns can't use them.</summary>
public sealed class AddEnemyTypeToReserveList : ActionTask
{
    [Saved] private Parameter<int> _quantity = 1;
    [Saved] private EnemyTypes _type;

    public override string Info => $"Add <b>{_quantity}</b> <b>{_type}</b> to Reserve List";

    protected override void OnExecute()
    {
        GameData.Game.Reserve(_type, _quantity.Value);
        EndAction();
    }
}
