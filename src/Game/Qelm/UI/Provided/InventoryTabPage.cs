namespace Orvik.Qelm;

/// <summary>The pages of what the party is provided with. Each hero has one, counted from <see cref="HeroItems"/>.</summary>
public enum InventoryTabPage
{
    Armor = 0,
    Consumables = 1,
    Trinkets = 2,
    HeroItems = 3,
    PartyItems = 9
}
