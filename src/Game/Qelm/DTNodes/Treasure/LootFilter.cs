namespace Orvik.Qelm;

/// <summary>Which finds an author wants to be possible. No traits ask for nothing.</summary>
public sealed class LootFilter
{
    public LootTraits Any;
    public LootTraits All;
    public LootTraits Exclude;

    public bool IsValid(LootModel loot) => !loot.HasAny(Exclude) && loot.HasAll(All) && (Any == 0 || loot.HasAny(Any));

    public List<LootModel> GetFilteredLoots() =>
        UserCollectionManager.GetFilteredLoots(ownedOnly: true, randomOnly: true).FindAll(IsValid);
}
