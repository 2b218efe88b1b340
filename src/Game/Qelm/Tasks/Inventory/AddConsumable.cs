namespace Orvik.Qelm.Tasks;

/// <summary>Gives the party a consumable for one quest, also on top of those it has: a treasure would draw another kind then.</summary>
public sealed class AddConsumable : ActionTask
{
    [Saved] private ConsumableModel _model = null!;
    [Saved] private Parameter<int> _qty = 1;

    protected override void OnExecute()
    {
        GameData.Game.AddConsumable(_model, _qty.Value);
        EndAction();
    }
}
