namespace Orvik.Qelm.Tasks;

public sealed class AddEnemyToRandomSpawnBlockList : RandomSpawnBlockTask
{
    public override string Info => $"Add <b>{Selection}</b> to random spawn block list";

    protected override void Change<T>(List<T> blocked, T entry, string listName) => blocked.AddUniqueItem(entry);
}
