namespace Orvik.Qelm;

/// <summary>What stands on each page of the things that the party is provided with.</summary>
public static class ProvidedPages
{
    public const int FIRST_HERO_ITEMS_PAGE_INDEX = (int)InventoryTabPage.HeroItems;
    public const int LAST_HERO_ITEMS_PAGE_INDEX = FINAL_CATEGORY_PAGE_INDEX - 1;
    public const int FINAL_CATEGORY_PAGE_INDEX = (int)InventoryTabPage.PartyItems;

    /// <summary>For a party that has just seen its weapons: all else that it lays on the table, on one page.</summary>
    public const int TABLE_PAGE_INDEX = FINAL_CATEGORY_PAGE_INDEX + 1;

    /// <summary>A kind that the party also owns for good has its card already, which tells of the others.</summary>
    private static IEnumerable<ItemModel> ConsumablesOnlyForQuest => GameData.Game.QuestConsumables.Select(held => held.Model)
        .OfType<ItemModel>().Distinct().Where(kind => GameData.Game.GetItem(kind) == null);

    /// <summary>Null on a page that is no hero's, and for a hero who isn't in the game.</summary>
    public static HeroModel? HeroOf(int page) => page is >= FIRST_HERO_ITEMS_PAGE_INDEX and <= LAST_HERO_ITEMS_PAGE_INDEX
        ? UserCollectionManager.GetHero(UserCollectionManager.GetHeroId((HeroEnum)(page - FIRST_HERO_ITEMS_PAGE_INDEX)), true)
        : null;

    /// <summary>
    /// Only what the players keep at their table, with the consumables that they got for this quest, but for those that they said
    /// were used up.
    /// </summary>
    public static List<ItemModel> ItemsOf(int page) =>
    [
        .. GameData.Game.ItemInventory.Select(held => held.Model).Concat(ConsumablesOnlyForQuest).OfType<ItemModel>()
            .Where(item => !item.IsDigital && IsOn(page, item) && (item is not ConsumableModel kind || GameData.Game.CountLeft(kind) > 0))
            .OrderBy(item => item.Id, StringComparer.CurrentCulture)
    ];

    /// <summary>Trinkets that the page leaves out, since the screen does what they do.</summary>
    public static int CountDigitalTrinkets(int page) => GameData.Game.ItemInventory.Count(held =>
        held.Model is TrinketModel { IsDigital: true } trinket && IsOn(page, trinket));

    public static IEnumerable<HeroModel> HeroesOf(int page) => page == TABLE_PAGE_INDEX
        ? GameData.Game.ActivePlayers.Select(player => player.Model).OfType<HeroModel>()
        : HeroOf(page) is { } hero ? [hero] : [];

    /// <summary>The unlocked skills, legends and companions of the page's heroes, in this order.</summary>
    public static XPCardModel[][] CardsOf(int page)
    {
        XPCardModel[][][] owned = [.. HeroesOf(page).Select(CardsOf)];
        return [.. Enumerable.Range(0, 3).Select(kind => owned.SelectMany(cards => cards[kind]).ToArray())];
    }

    /// <summary>The hero's unlocked skills, legends and companions, in this order.</summary>
    public static XPCardModel[][] CardsOf(HeroModel hero)
    {
        SerializedGame game = GameData.Game;
        return
        [
            [.. UserCollectionManager.GetSkills(hero, true).Where(card => game.UnlockedSkills.Contains(card.Id))],
            [.. UserCollectionManager.GetLegends(hero, true).Where(card => game.UnlockedLegends.Contains(card.Id))],
            [.. UserCollectionManager.GetCompanions(hero, true).Where(card => game.UnlockedCompanions.Contains(card.Id))],
        ];
    }

    /// <summary>How many cards the page asks the players to lay out.</summary>
    public static int CountCards(int page) => ItemsOf(page).Count + CardsOf(page).Sum(kind => kind.Length);

    /// <summary>What those cards cost together.</summary>
    public static int CostOf(HeroModel hero) => CardsOf(hero).Sum(kind => kind.Sum(card => card.XPCost));

    /// <summary>The players choose among cards that cost too much together, and only they know which.</summary>
    public static bool HasToChoose(HeroModel hero) => CostOf(hero) > UI.UIHeroXPCardDialog.Allowance;

    /// <summary>Reminds of the hero's cards at the table; empty without any.</summary>
    public static string RemindOf(HeroModel hero, IEnumerable<string> cards)
    {
        string names = string.Join(ItemTexts.NameSeparator, cards);
        return names == "" ? "" : OrvikLocalization.Format(HasToChoose(hero) ? "UI_CARDS_IF_BROUGHT" : "UI_YOUR_CARDS", names);
    }

    /// <summary>The names of those cards.</summary>
    public static IEnumerable<string> NameCardsOf(HeroModel hero, Func<XPCardModel, bool>? isWanted = null) =>
        CardsOf(hero).SelectMany(kind => kind).Where(isWanted ?? (_ => true)).Select(card => OrvikLocalization.Get(card.KeyName));

    /// <summary>The party's consumables that help whoever rolls.</summary>
    public static IEnumerable<ConsumableModel> ConsumablesForRolls() => ItemsOf(TABLE_PAGE_INDEX).OfType<ConsumableModel>()
        .Where(kind => kind.HelpsInRolls);

    /// <summary>The pages with content, in order.</summary>
    public static int[] List(bool isPartyChosen) =>
        [.. (isPartyChosen ? [TABLE_PAGE_INDEX] : Enumerable.Range(0, TABLE_PAGE_INDEX)).Where(HasContent)];

    /// <summary>A hero who joins later has no page until then.</summary>
    private static bool HasContent(int page) => !GameData.Game.UnavailableHeroes.Contains(HeroOf(page)?.Id ?? "")
        && (ItemsOf(page).Count > 0 || CardsOf(page).Any(cards => cards.Length > 0));

    private static bool IsOn(int page, ItemModel item) => page == TABLE_PAGE_INDEX ? IsOnTable(item) : PageOf(item) == page;

    /// <summary>A trinket that nobody wears stays at home.</summary>
    private static bool IsOnTable(ItemModel item) => item is ArmorModel or ConsumableModel
        || GameData.Game.ActivePlayers.Any(player => player.EquippedTrinket == item);

    private static int? PageOf(ItemModel item) => item switch
    {
        ArmorModel => (int)InventoryTabPage.Armor,
        ConsumableModel => (int)InventoryTabPage.Consumables,
        TrinketModel => (int)InventoryTabPage.Trinkets,
        WeaponPartsModel { Slot: WeaponPartSlots.A } part =>
            part.GetHero() == HeroEnum.NONE ? FINAL_CATEGORY_PAGE_INDEX : FIRST_HERO_ITEMS_PAGE_INDEX + (int)part.GetHero(),
        _ => null,
    };
}
