namespace Orvik.Core.Tasks;

/// <summary>Lights or puts out several things on the board.</summary>
public sealed class SetFireList : SetFire
{
    [Saved] private Parameter<List<GameVisibility>> _gameVisibilities = new();

    protected override void OnExecute()
    {
        foreach (GameVisibility? thing in _gameVisibilities.Value ?? []) SetOnFire(thing, $"{_gameVisibilities}");
        EndAction();
    }
}
