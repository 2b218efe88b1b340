/*
 * Screens are brought into chosen states and saved as pictures for people to look at; there are no
 * assertions, so a test here fails when a step throws. A test picks the language, fills the
 * party's goods, then mostly goes through Visit, which opens a screen, clicks, saves and leaves.
 * Save adds the language code to the name, which keeps the two languages apart. Dispose writes the
 * sheets at the end of each case.
 */
using Rendmark.Game.Tests.Playthroughs;
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

/// <summary>Draws the screens for the party's goods into build/gallery: empty, as usual and overfull, in both languages.</summary>
[Trait("Category", "Pictures")]
public sealed class GoodsPictures : IDisposable
{
    /// <summary>
    /// The order matters to the callouts: the last entry is passed to Item whole, so it must not
    /// carry a count, and the first seven are cut at the star, so that "MAT_HAZEL*6" becomes
    /// "MAT_HAZEL".
    /// </summary>
    private static readonly string[] Usual =
    [
        "MAT_HAZEL*6", "MAT_CORD*4", "MAT_IRON*5", "MAT_CHALK*3", "MAT_LAST_WORD", "MAT_COLD_WAGE", "MAT_BELL_DUST", "ARMOR_OILSKIN",
        "ARMOR_OILSKIN_UPGRADED", "CSM_PLUM", "CSM_VIGOR_POTION", "TRINKET6_ID", "TRINKET9_ID",
        "WEAPON_PART_C_WARHAMMER_1", "WEAPON_PART_A_SWORD_2", "WEAPON_PART_A_ICE_STORM",
        "RECIPE_WEAPON_PART_B_SWORD_1", "RECIPE_WEAPON_PART_B_WARBELL_1", "RECIPE_WEAPON_PART_B_BOW_2", "RECIPE_WEAPON_PART_C_WAND_2",
        "RECIPE_ARMOR_OILSKIN_UPGRADED",
    ];

    private readonly GoodsStage _stage = new();

    private readonly Gallery _gallery;

    /// <summary>
    /// Goes into the picture names. Tests that do not switch language keep "en".
    /// </summary>
    private string _language = "en";

    public GoodsPictures() => _gallery = new Gallery(_stage.Engine);

    public static TheoryData<string, string> Languages => new() { { "English", "en" }, { "Russian", "ru" } };

    public void Dispose()
    {
        // The sheets come first because the gallery was built on the stage's engine, which should
        // still be there while they are saved.
        _gallery.SaveSheets();
        _stage.Dispose();
    }

    [Theory, MemberData(nameof(Languages))]
    public void Empty(string language, string code)
    {
        _stage.SwitchLanguage(language, _language = code);
        GameData.Game.ItemInventory.Clear();
        GameData.Game.Gold = 0;
        Visit(_stage.OpenInventory, "inventory-empty");
        Visit(_stage.OpenWorkshop, "workshop-empty");
        // Given after the empty workshop has been drawn, so the next picture shows the workshop
        // with its first recipe.
        Give("RECIPE_WEAPON_PART_C_WARHAMMER_2");
        Visit(_stage.OpenWorkshop, "workshop-first");
        Visit(_stage.OpenShop, "shop-empty", "TabSell");
        Visit(_stage.OpenArmory, "armory-empty");
    }

    [Theory, MemberData(nameof(Languages))]
    public void As_usual(string language, string code)
    {
        _stage.SwitchLanguage(language, _language = code);
        Give(Usual);
        GameData.Game.Gold = 85;
        Visit(_stage.OpenInventory, "inventory", OrvikLocalization.Get("WEAPON_PART_A_SWORD_2"));
        Visit(_stage.OpenWorkshop, "workshop", OrvikLocalization.Get("WEAPON_PART_B_WARBELL_1"));
        Visit(_stage.OpenShop, "shop", OrvikLocalization.Get("MAT_IRON"), "More", "More");
        Visit(_stage.OpenArmory, "armory");
        ShowProvided("provided");

        ShowCallout("callout", [new(new GoldDetails(40), 40), new(Item("MAT_IRON"), 3), new(Item(Usual[^1]), 1)],
            [new(Item("CSM_PLUM"), 1)]);

        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = true;
        GameData.Game.ActivePlayers.AddRange(GameData.Game.AllPlayers);
        GameData.Game.UnlockedSkills.AddRange(["SKILL_PELLAM_1", "SKILL_TESSALY_1"]);
        GameData.Game.AllPlayers[0].EquippedTrinketId = "TRINKET6_ID";
        UIGame.Instance.InventoryProvidedDialog.SyncTo(completionRequired: true, null, isPartyChosen: true);
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(
            new MessageRequest("Odo counts it out on the table, and then once more."),
            new StoryMessageSettings { BackgroundType = StoryMessageBackgroundType.House }, isVirtue: false);
        Save("provided-story");
    }

    [Fact]
    public void Just_made()
    {
        Give(Usual);
        _stage.OpenWorkshop();
        _stage.Click("Second Clapper");
        // Clicked through Player without settling, so that the picture 40 frames later catches the
        // effect in motion. The second picture shows the finished piece.
        _stage.Player.Click("Craft");
        SaveInMotion("workshop-sparks", frames: 40);
        Save("workshop-made");
    }

    [Fact]
    public void Trading()
    {
        Give(Usual);
        GameData.Game.Gold = 85;
        _stage.OpenShop();
        _stage.Click("River Iron", "More");
        _stage.Player.Click("Purchase");
        SaveInMotion("shop-bought", frames: 22);
        _stage.Click("TabSell", "River Iron", "More");
        _stage.Player.Click("Sell");
        SaveInMotion("shop-sold", frames: 22);
        _stage.Player.PointAt("Reach");
        Save("shop-purse");

        ItemModel part = Item("WEAPON_PART_B_SWORD_1");
        WorldMapSceneController.Instance.ShopController.FeaturedItems[part] = 1;
        // Exactly the price of the part, so the purchase goes through and leads to the offer to
        // fit it.
        GameData.Game.Gold = part.GetValue(false);
        _stage.OpenShop();
        _stage.Click(OrvikLocalization.Get(part.Id), "Purchase");
        _stage.Player.WaitFor("Equip");
        Save("shop-fitting");
    }

    [Theory, MemberData(nameof(Languages))]
    public void Overfull(string language, string code)
    {
        _stage.SwitchLanguage(language, _language = code);
        Give(UserCollectionManager.GetRecipes(true).Union<ItemModel>(UserCollectionManager.GetCraftingMaterials(true))
            .Select(item => $"{item.Id}*128"));
        GameData.Game.UnlockedSkills.AddRange(UserCollectionManager.GetSkills(GameData.Game.AllPlayers[0].Model!, true)
            .Select(card => card.Id));
        GameData.Game.UnlockedLegends.AddRange(UserCollectionManager.GetLegends(GameData.Game.AllPlayers[0].Model!, true)
            .Select(card => card.Id));
        GameData.Game.Gold = 12345;
        GameData.Game.UnavailableHeroes.Clear();
        Visit(_stage.OpenWorkshop, "workshop-full", OrvikLocalization.Get("WEAPON_PART_B_KNIVES_1_UPGRADED"));
        // Recipes are left out here because they were given above, 128 of each.
        Give(UserCollectionManager.GetAllItemModels(isOwned: true).Where(item => item is not RecipeModel).Select(item => item.Id));
        Visit(_stage.OpenInventory, "inventory-full", OrvikLocalization.Get("TRINKET9_ID_PLUS"));
        Visit(_stage.OpenShop, "shop-full", "TabSell", OrvikLocalization.Get("MAT_WITNESS_SCALE"), "More");
        Visit(_stage.OpenArmory, "armory-full", "NextPart", "NextWeapon");
        ShowProvided("provided-full");
        GameData.Game.AddConsumable((ConsumableModel)Item("CSM_WHISTLE"), 2);
        UIGame.Instance.InventoryProvidedDialog.SyncTo(completionRequired: false, null);
        UIGame.Instance.InventoryProvidedDialog.OnCoreCategoryTabClicked((int)InventoryTabPage.Consumables);
        Save("provided-consumables");
        UIGame.Instance.InventoryProvidedDialog.Hide(tween: false);

        // Seven things of 128 each. The gained side also gets the gold, which makes eight rows
        // against seven.
        InventoryChange[] many = [.. Usual[..7].Select(thing => new InventoryChange(Item(thing.Split('*')[0]), 128))];
        ShowCallout("callout-full", [new(new GoldDetails(12345), 12345), .. many], many);
    }

    [Theory, MemberData(nameof(Languages))]
    public void The_longest_texts(string language, string code)
    {
        _stage.SwitchLanguage(language, _language = code);
        GameData.Game.UnavailableHeroes.Clear();
        ItemModel[] items = [.. UserCollectionManager.GetAllItemModels(isOwned: true)];
        Give(items.Select(item => item.Id));
        GameData.Game.Gold = 12345;
        // One picture for each type of item, showing the item of that type with the longest texts.
        foreach (IGrouping<Type, ItemModel> kind in items.GroupBy(item => item.GetType()))
        {
            _stage.OpenInventory();
            UIGame.Instance.InventoryDialog.SelectItem(kind.MaxBy(LengthOfTexts));
            Save($"inventory-longest-{kind.Key.Name}");
            _stage.Click(OrvikLocalization.Get("UI_BACK"));
        }

        RecipeModel recipe = items.OfType<RecipeModel>().MaxBy(LengthOfTexts)!;
        WorldMapSceneController.Instance.ShopController.FeaturedItems[recipe] = 1;
        // The recipe was given with everything else above, so it is made unknown again before the
        // shop offers it.
        GameData.Game.DiscoveredRecipes.RemoveAll(known => known.Model == recipe);
        Visit(_stage.OpenShop, "shop-longest", OrvikLocalization.Get(recipe.CraftedItemId));

        SerializedPlayer hero = GameData.Game.AllPlayers[0];
        // Shortest first: a later part replaces an earlier one in the same slot, so the longest
        // one is left in place. Parts of other heroes are skipped, as the picture shows the first
        // hero.
        foreach (WeaponPartsModel part in items.OfType<WeaponPartsModel>().OrderBy(LengthOfTexts))
            if (UserCollectionManager.GetHeroId(part.GetHero()) == hero.HeroId) GameData.Game.FindWeaponFor(part)?.SetWeaponPart(part);
        Visit(_stage.OpenArmory, "armory-longest");
    }

    /// <summary>
    /// Tags are removed because they take up no room on screen. A letter of the name counts three
    /// times: a description of 120 with a name of 10 gives 150 and beats 130 with 5, which gives
    /// 145.
    /// </summary>
    private static int LengthOfTexts(ItemModel item) =>
        OrvikTools.StripHTMLTags(ItemTexts.Describe(item)).Length + 3 * ItemTexts.NameOf(item).Length;

    /// <summary>
    /// Leaves by the Back button so that the next visit does not start on top of this screen. The
    /// button is found by its text in the current language, so the language must be switched before
    /// the visit.
    /// </summary>
    private void Visit(Action open, string name, params string[] clicks)
    {
        open();
        _stage.Click(clicks);
        Save(name);
        _stage.Click(OrvikLocalization.Get("UI_BACK"));
    }

    private void ShowCallout(string name, InventoryChange[] gained, InventoryChange[] lost)
    {
        UIInventoryChangedCallout callout = UIGame.Instance.InventoryChangedCallout;
        callout.SyncTo(gained, lost);
        // Switched on directly, so the callout appears without a real change to the inventory. It
        // is closed after the picture, or it would cover the following ones.
        callout.Object.IsSwitchedOn = true;
        Save(name);
        callout.CloseCallout();
    }

    private void ShowProvided(string name)
    {
        UIGame.Instance.InventoryProvidedDialog.SyncTo(completionRequired: false, null);
        _stage.Settle();
        _stage.Click("TessalyPage");
        Save(name);
        _stage.Click("Close");
    }

    private void Save(string name) => _gallery.Save($"{name}-{_language}");

    private void SaveInMotion(string name, int frames) => _gallery.SaveInMotion($"{name}-{_language}", frames);
}
