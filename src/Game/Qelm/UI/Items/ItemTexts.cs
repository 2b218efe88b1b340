using System.Globalization;
using Orvik.Qelm.Extension;

namespace Orvik.Qelm;

/// <summary>What items do at the table, in the players' language.</summary>
public static class ItemTexts
{
    public static string NameOf(IItemDetails item) => OrvikLocalization.Get(item.GetNameKey() ?? "");

    /// <summary>How many of it, in a form that needs no plural.</summary>
    public static string Count(int quantity, IItemDetails item) => item is GoldDetails
        ? OrvikLocalization.Format("UI_GOLD_COUNT", quantity)
        : OrvikLocalization.Format("UI_ITEM_COUNT", quantity, NameOf(item));

    /// <summary>The rule of an item comes before its story. A recipe tells of what it makes.</summary>
    public static string Describe(IItemDetails item) => ProductOf(item) switch
    {
        WeaponPartsModel part => DescribePart(part),
        TrinketModel trinket => WithAside(trinket.AbilityKey, trinket.KeyDescription),
        CraftingMaterialModel material =>
            WithAside(material.MaterialType == CraftingMaterialType.Base ? "UI_MATERIAL_BASE" : "UI_MATERIAL_ESSENCE",
                material.KeyDescription),
        ConsumableModel consumable => WithAside(consumable.KeyDescription, DurationKeyOf(item)) + CountForQuest(item),
        var other => OrvikLocalization.Get(other.GetDescriptionKey() ?? ""),
    };

    /// <summary>The same, with a line that explains the sign on the better form of an item.</summary>
    public static string DescribeWithSign(IItemDetails item) =>
        ProductOf(item) is ItemModel { IsUpgrade: true } better && UserCollectionManager.GetItem(better.BaseItemId, true) is { } plain
            ? $"{Describe(item)}\n{OrvikLocalization.Format("UI_BETTER_FORM", NameOf(plain))}"
            : Describe(item);

    /// <summary>What a thing does, without its story, for the message that gives it. Empty for gold, materials and cards.</summary>
    public static string RuleOf(IItemDetails item) => ProductOf(item) switch
    {
        WeaponPartsModel part => DescribePart(part),
        TrinketModel trinket => OrvikLocalization.Get(trinket.AbilityKey),
        // The story stands in a line of its own.
        ArmorModel armor => OrvikLocalization.Get(armor.KeyDescription).Split('\n')[0],
        ConsumableModel consumable =>
            $"{OrvikLocalization.Get(consumable.KeyDescription)} {OrvikLocalization.Get(DurationKeyOf(item))}",
        _ => "",
    };

    /// <summary>The first part decides how its weapon strikes; any part may have an ability.</summary>
    public static string DescribePart(WeaponPartsModel part)
    {
        string? ability = part.Ability?.GetFormattedDescription();
        if (part.Slot != WeaponPartSlots.A) return ability ?? OrvikLocalization.Get("UI_NO_ABILITY");
        return ability == null ? DescribeBlow(part) : $"{DescribeBlow(part)} {ability}";
    }

    /// <summary>The name of the only hero who can use the item; empty when anybody can.</summary>
    public static string OwnerOf(IItemDetails item) => item.GetHero() == HeroEnum.NONE
        ? ""
        : OrvikLocalization.Get(UserCollectionManager.GetHeroModel(item.GetHero())?.KeyName ?? "");

    /// <summary>"Sword" for a part of a sword; empty for runes and all that is no part of a weapon.</summary>
    public static string ClassOf(IItemDetails? item) => item is WeaponPartsModel { Class: not WeaponClasses.Rune } part
        ? OrvikLocalization.Get($"WEAPON_{part.Class.GetStringValue()}")
        : "";

    /// <summary>
    /// What players call the weapon that a piece is for. Its first piece gives it its name, so a new first piece is for
    /// "Sword" and the like.
    /// </summary>
    public static string WeaponFor(WeaponPartsModel part) =>
        part.Slot != WeaponPartSlots.A && GameData.Game.FindWeaponFor(part)?.PartA is { } first ? NameOf(first) : ClassOf(part);

    /// <summary>Says in a word what the colour and the notches of a tile stand for.</summary>
    public static string RarityKeyOf(IItemDetails item) => item.GetRarityValue() switch
    {
        ItemRarity.Gold => "UI_RARITY_RARE",
        ItemRarity.Uncommon => "UI_RARITY_UNCOMMON",
        _ => "UI_RARITY_COMMON",
    };

    /// <summary>What a recipe makes; anything else is itself.</summary>
    public static IItemDetails ProductOf(IItemDetails item) =>
        (item is RecipeModel recipe ? UserCollectionManager.GetItem(recipe.CraftedItemId, true) : null) ?? item;

    /// <summary>Stands between the names of a list, since many names hold a comma. No line begins with it.</summary>
    public const string NameSeparator = "\u00A0· ";

    /// <summary>A consumable that the party owns, or makes from a recipe, comes back with every quest.</summary>
    private static string DurationKeyOf(IItemDetails item) =>
        item is RecipeModel || item is ItemModel model && GameData.Game.GetItem(model) != null
            ? "UI_CONSUMABLE_IN_EVERY_QUEST"
            : "UI_CONSUMABLE_FOR_ONE_QUEST";

    /// <summary>The party may own one for good, and have more of the kind for one quest.</summary>
    private static string CountForQuest(IItemDetails item)
    {
        if (item is not ConsumableModel kind) return "";
        if (GameData.Game.CountUsedUp(kind) is > 0 and var spent)
            return "\n" + OrvikLocalization.Format("UI_CONSUMABLE_USED_UP", spent, spent + GameData.Game.CountLeft(kind));
        int count = GameData.Game.QuestConsumables.Where(held => held.Id == kind.Id).Sum(held => held.Qty);
        if (count == 0) return "";
        return GameData.Game.GetItem(kind) == null
            ? " " + OrvikLocalization.Format("UI_CONSUMABLE_COUNT", count)
            : $" {OrvikLocalization.Format("UI_CONSUMABLE_COUNT", count + 1)} {OrvikLocalization.Get("UI_CONSUMABLE_EXTRA_FIRST")}";
    }

    private static string DescribeBlow(WeaponPartsModel part)
    {
        string kinds = string.Join(", ", part.Traits.Select(trait => LinkTo(OrvikLocalization.KeyOf("TERM_", trait))));
        string blow = OrvikLocalization.Format("UI_WEAPON_BLOW", part.Damage, kinds);
        return WeaponOf(part) is { HasRange: true } weapon
            ? $"{blow} {OrvikLocalization.Get(OrvikLocalization.KeyOf("UI_WEAPON_RANGE_", weapon.RangeApproximation))}"
            : blow;
    }

    /// <summary>There is one weapon of each class, except for the runes.</summary>
    private static WeaponModel? WeaponOf(WeaponPartsModel part) => UserCollectionManager.GetWeapons(false).FirstOrDefault(weapon =>
        weapon.Class == part.Class
        && (part.Class != WeaponClasses.Rune || weapon.GetStartingPart(WeaponPartSlots.A)?.Id == ItemModel.GetBaseId(part.Id)));

    private static string WithAside(string ruleKey, string asideKey) =>
        $"{OrvikLocalization.Get(ruleKey)}\n<color=grey>{OrvikLocalization.Get(asideKey)}</color>";

    private static string LinkTo(string term) => $"<style=Term><link={term}>{OrvikLocalization.Get(term)}</link></style>";
}
