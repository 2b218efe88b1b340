namespace Orvik.Qelm.Tasks;

/// <summary>Draws a hero of the party, another one than the excluded if there is any.</summary>
public sealed class GetRandomPlayerIndex : ActionTask
{
    [Saved] private Parameter<int> _excludeIndex = -1;
    [Saved, Output] private Parameter<int> _storeResult = new();

    protected override void OnExecute()
    {
        _storeResult.Value = GameData.Game.GetRandomPlayerIndex(_excludeIndex.Value);
        EndAction();
    }
}
