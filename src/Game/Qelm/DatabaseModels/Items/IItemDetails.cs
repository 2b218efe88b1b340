namespace Orvik.Qelm;

/// <summary>Anything that a tile or a callout can show as an item: items, gold and experience cards.</summary>
public interface IItemDetails
{
    string? GetTextureAssetPath();

    string? GetNameKey();

    ItemRarity GetRarityValue();

    string? GetDescriptionKey();

    /// <summary>The hero that the item belongs to, or <see cref="HeroEnum.NONE"/>.</summary>
    HeroEnum GetHero();

    bool GetIsDigital();
}
