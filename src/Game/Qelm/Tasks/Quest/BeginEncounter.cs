namespace Orvik.Qelm.Tasks;

/// <summary>Leaves the present part of a quest for another one.</summary>
public sealed class BeginEncounter : ActionTask
{
    [Saved] private Parameter<int> _encounterIndex = new();

    protected override void OnExecute()
    {
        // Ending the encounter stops this tree, which then has no index any more.
        int index = _encounterIndex.Value;
        EndAction();
        GameController.Instance.EndEncounter();
        GameController.Instance.BeginEncounter(isResuming: false, index);
    }
}
