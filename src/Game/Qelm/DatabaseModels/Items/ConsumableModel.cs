namespace Orvik.Qelm;

/// <summary>An item that is gone once it is used.</summary>
public sealed class ConsumableModel : ItemModel
{
    /// <summary>The only heroes who can use it; everyone can when there are none.</summary>
    [DatabaseModelRef(typeof(HeroModel))] public List<string> LimitedHeroesId = [];

    public bool IsUnique;

    /// <summary>Whether players are reminded of it when a hero rolls, for an attack or a challenge.</summary>
    public bool HelpsInRolls;
}
