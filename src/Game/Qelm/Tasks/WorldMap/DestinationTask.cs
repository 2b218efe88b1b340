namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Something done to a quest or a story on the map.</summary>
public abstract class DestinationTask : ActionTask
{
    [Saved, DatabaseModelRefAttributeNC(typeof(IDestination))] private protected Parameter<string> _destId = new();

    protected sealed override void OnExecute()
    {
        string id = _destId.Value ?? "";
        bool isFound = WorldMapSceneController.FindFor(this) is not { } map || Perform(id, map);
        if (!isFound) Complain("Unable to find destination with Id: " + id);
        EndAction(isFound);
    }

    /// <summary>False when the map has no such destination.</summary>
    protected abstract bool Perform(string id, WorldMapSceneController map);

    protected abstract void Complain(string text);
}
