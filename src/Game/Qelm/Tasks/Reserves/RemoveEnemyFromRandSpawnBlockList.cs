namespace Orvik.Qelm.Tasks;

public sealed class RemoveEnemyFromRandSpawnBlockList : RandomSpawnBlockTask
{
    public override string Info => $"Remove <b>{Selection}</b> from enemy random spawn list";

    protected override void Change<T>(List<T> blocked, T entry, string listName)
    {
        if (!blocked.Remove(entry)) OrvikDebug.LogWarning($"Failed to find {entry} in {listName}");
    }
}
