/*
 * Answers narrower questions about the catalogue tables: whether an id exists or is owned, which
 * item carries an id, and what belongs to an act, a hero or a weapon. Apart from
 * GetConsumablesFiltered, which hands out a shared list, the methods that return a list build a
 * new one on each call. Weapon parts are matched by class and slot, and for runes also by KeyName
 * against the starting part of that slot.
 */
namespace Orvik.Qelm;

// What fits an act, a hero or a weapon.
public static partial class UserCollectionManager
{
    private static readonly List<ModelBase> s_filteredResults = [];

    /// <summary>
    /// Unlike GetQuest, this logs nothing for an unknown id; null and empty give false.
    /// </summary>
    public static bool QuestExists(string? id) => s_quests.Contains(id, false);

    public static bool NarrativeEventExists(string? id) => s_narrativeEvents.Contains(id, false);

    /// <summary>
    /// Ownership goes by id, so another object with the same Id counts as owned too.
    /// </summary>
    public static bool IsOwned(HeroModel hero) => s_heroes.Contains(hero.Id, true);

    public static bool IsOwned(TrinketModel trinket) => s_trinkets.Contains(trinket.Id, true);

    public static bool IsOwned(EnemyModel enemy) => s_enemies.Contains(enemy.Id, true);

    /// <summary>An item of whatever kind.</summary>
    public static ItemModel? GetItem(string? id, bool ownedOnly)
    {
        // Before the collection is initialized the answer is null without a warning.
        if (string.IsNullOrEmpty(id) || !s_isInitialized) return null;
        // The tables are asked in this order and the first hit wins. Find is used instead of Get,
        // because a miss in one table is normal here: a trinket's id fails in two tables before
        // s_trinkets has it. A warning comes only after all six have missed. The casts give the ??
        // chain a common type.
        ItemModel? item = s_craftingMaterials.Find(id, ownedOnly) as ItemModel
            ?? s_recipes.Find(id, ownedOnly) as ItemModel
            ?? s_trinkets.Find(id, ownedOnly) as ItemModel
            ?? s_consumables.Find(id, ownedOnly) as ItemModel
            ?? s_weaponParts.Find(id, ownedOnly) as ItemModel
            ?? s_armor.Find(id, ownedOnly);
        if (item == null) OrvikDebug.LogWarningFormat("ItemModel with id '{0}' is NULL or not owned", id);
        return item;
    }

    /// <summary>What heroes carry; materials are no part of it.</summary>
    public static List<ItemModel> GetAllItemModels(bool isOwned) =>
    [
        .. s_armor.List(isOwned), .. s_consumables.List(isOwned), .. s_recipes.List(isOwned),
        .. s_trinkets.List(isOwned), .. s_weaponParts.List(isOwned)
    ];

    public static List<QuestModel> GetQuestsByAct(bool ownedOnly, Act act) => OfAct(s_quests, ownedOnly, act);

    public static List<CityEventModel> GetCityEventsByAct(bool ownedOnly, Act act) => OfAct(s_cityEvents, ownedOnly, act);

    public static List<NarrativeEventModel> GetNarrativeEventsByAct(bool ownedOnly, Act act) =>
        OfAct(s_narrativeEvents, ownedOnly, act);

    public static List<SkillModel> GetSkills(HeroModel hero, bool ownedOnly) => CardsOf(hero, s_skills, ownedOnly);

    public static List<LegendModel> GetLegends(HeroModel hero, bool ownedOnly) => CardsOf(hero, s_legends, ownedOnly);

    public static List<CompanionModel> GetCompanions(HeroModel hero, bool ownedOnly) =>
        CardsOf(hero, s_companions, ownedOnly);

    /// <summary>
    /// A feat refers to its hero directly, so no lookup through HeroEnum is needed as it is for
    /// skills.
    /// </summary>
    public static List<FeatModel> GetHeroFeats(HeroModel hero, bool ownedOnly) =>
        s_feats.List(ownedOnly).Where(feat => hero.IsEqualTo(feat.HeroSource)).ToList();

    /// <summary>The character that speaks for a hero.</summary>
    public static StoryCharacterModel? GetStoryCharacter(HeroModel hero, bool ownedOnly) =>
        s_storyCharacters.List(ownedOnly).FirstOrDefault(character => character.KeyName == hero.KeyName);

    /// <summary>The parts that can be built into a weapon.</summary>
    public static List<WeaponPartsModel> GetWeaponPartsOfWeaponClass(WeaponModel weapon, WeaponPartSlots slot, bool ownedOnly) =>
        s_weaponParts.List(ownedOnly)
            .Where(part => part.Class == weapon.Class && part.Slot == slot && (part.Class != WeaponClasses.Rune || IsOfRune(part, weapon)))
            .ToList();

    /// <summary>With <paramref name="randomOnly"/>, leaves out what is only given by name.</summary>
    public static List<LootModel> GetFilteredLoots(bool ownedOnly, bool randomOnly) =>
        s_loots.List(ownedOnly).Where(loot => !randomOnly || !loot.NoRandom).ToList();

    /// <summary>The next call fills the same list again: copy what you keep.</summary>
    public static List<ModelBase> GetConsumablesFiltered(bool ownedOnly, bool includeUpgrades, bool includeNonUpgrades)
    {
        s_filteredResults.Clear();
        // One flag decides for each consumable: includeUpgrades for upgrades, includeNonUpgrades
        // for the others. With true and false only upgrades remain; with both false the list is
        // empty.
        foreach (ConsumableModel consumable in s_consumables.List(ownedOnly))
            if (consumable.IsUpgrade ? includeUpgrades : includeNonUpgrades) s_filteredResults.Add(consumable);
        return s_filteredResults;
    }

    public static GameFactsModel? GetRandomGameFact() => OrvikTools.GetRandomElement(s_allGameFacts);

    // Runes share a class, but each only takes its own parts and their better forms.
    private static bool IsOfRune(WeaponPartsModel part, WeaponModel rune) =>
        rune.GetStartingPart(part.Slot) is { } own
        && (part.KeyName == own.KeyName || part.KeyName == own.KeyName + ItemModel.UPGRADED_SUFFIX);

    private static List<T> OfAct<T>(CatalogueTable<T> table, bool ownedOnly, Act act) where T : ModelBase =>
        table.List(ownedOnly).Where(model => model.Act == act).ToList();

    /// <summary>
    /// GetHeroModel looks among the owned heroes even when ownedOnly is false here. A card whose
    /// hero the players lack is thus compared with null, and each such card logs warnings.
    /// </summary>
    private static List<T> CardsOf<T>(HeroModel hero, CatalogueTable<T> table, bool ownedOnly) where T : XPCardModel =>
        table.List(ownedOnly).Where(card => hero.IsEqualTo(GetHeroModel(card.Hero))).ToList();
}
