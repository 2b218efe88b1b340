namespace Orvik.Qelm.Tasks.WorldMap;

/// <summary>Closes a destination and takes it off the map.</summary>
public sealed class RemoveActiveDestination : DestinationTask
{
    public override string Info => $"Remove {_destId} from WorldMap";

    protected override bool Perform(string id, WorldMapSceneController map)
    {
        GameData.Game.ActiveDestinationIds.Remove(id);
        return map.RemoveDestination(id);
    }

    protected override void Complain(string text) => OrvikDebug.LogWarning(text);
}
