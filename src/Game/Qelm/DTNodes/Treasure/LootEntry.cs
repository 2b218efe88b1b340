namespace Orvik.Qelm;

/// <summary>One find: by chance, by name, or what a fallen enemy carried.</summary>
public sealed class LootEntry
{
    public Parameter<int> RewardPoints = 0;
    public bool IsRandom = true;
    public Parameter<string> AssociatedEnemyGUID = "";
    public Parameter<bool> IsExplicitLoot = false;
    public LootModel[] ExplicitLoot = [];
    public LootFilter Criteria = new();

    public IEnumerable<Parameter> Parameters => [AssociatedEnemyGUID, RewardPoints, IsExplicitLoot];
}
