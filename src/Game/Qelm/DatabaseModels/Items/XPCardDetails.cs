namespace Orvik.Qelm;

/// <summary>An experience card, shown like an item with the picture of its hero.</summary>
public readonly record struct XPCardDetails(string NameKey, HeroEnum Hero) : IItemDetails
{
    public string? GetTextureAssetPath() => UserCollectionManager.GetHeroModel(Hero)?.TextureAssetPath;

    public string? GetNameKey() => NameKey;

    public ItemRarity GetRarityValue() => ItemRarity.Invalid;

    public string? GetDescriptionKey() => null;

    public HeroEnum GetHero() => Hero;

    /// <summary>The card lies on the table.</summary>
    public bool GetIsDigital() => false;
}
