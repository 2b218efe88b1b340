/*
 * Lets an amount of gold stand wherever an IItemDetails is shown, with the same fixed answers for
 * every amount; only Value differs.
 */
namespace Orvik.Qelm;

/// <summary>Gold, shown like an item.</summary>
public readonly record struct GoldDetails(int Value) : IItemDetails
{
    public string? GetTextureAssetPath() => "Qelm/Textures/UI/Icon_Coins.png";

    public string? GetNameKey() => "UI_GOLD";

    public ItemRarity GetRarityValue() => ItemRarity.Gold;

    public string? GetDescriptionKey() => null;

    public HeroEnum GetHero() => HeroEnum.NONE;

    public bool GetIsDigital() => true;
}
