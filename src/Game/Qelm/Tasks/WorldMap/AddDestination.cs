namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Shows a destination on the map, without opening it.</summary>
public sealed class AddDestination : DestinationTask
{
    public override string Info => $"Add {_destId} to WorldMap";

    protected override bool Perform(string id, WorldMapSceneController map)
    {
        if (map.GetDestination(id) == null) return false;
        map.AddDestination(id, isCompleted: false);
        return true;
    }

    protected override void Complain(string text) => OrvikDebug.LogError(text);
}
