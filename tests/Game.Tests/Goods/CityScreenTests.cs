/*
 * Players' use of the shop, the workshop and the armory is played through a GoodsStage, and the
 * results are read from the party's data as well as from the screens. A test sets up gold, stock
 * or goods, usually before it opens a screen, since what the screen shows rests on them. It then
 * clicks, presses keys or calls a handler directly, lets the stage settle, and compares gold,
 * holdings, stock and focus. Party and stock are reached through static instances, so xUnit's new
 * object for each case, with its own stage that Dispose closes, is what separates the tests.
 */
using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Content;
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

/// <summary>The shop, the workshop and the armory, as players use them.</summary>
public sealed class CityScreenTests : IDisposable
{
    private readonly GoodsStage _stage = new();

    private static SerializedGame Party => GameData.Game;

    /// <summary>
    /// Looked up anew at each use, so assertions read the hero's present state. With activeOnly
    /// false she is found whether or not she is among the active players; if she were missing, the
    /// use of the result would throw.
    /// </summary>
    private static SerializedPlayer Tessaly => Party.GetPlayer("HERO_TESSALY", activeOnly: false)!;

    private static ShopController Stock => WorldMapSceneController.Instance.ShopController;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Buying the bow part must bring its recipe's stock to 0 along with its own and take the
    /// recipe out of AvailableRecipeIds. The validator then returns 0 for that recipe, which means
    /// that a load finds nothing to correct.
    /// </summary>
    [Fact]
    public void A_finished_thing_takes_its_recipe_off_the_market_and_leaves_a_load_nothing_to_repair()
    {
        ItemModel part = Item("WEAPON_PART_B_BOW_2"), recipe = Item("RECIPE_WEAPON_PART_B_BOW_2");
        ShopController shop = WorldMapSceneController.Instance.ShopController;
        // The stock is emptied first so that the two entries below are its whole content. The
        // later comparison with [0, 0] relies on this, and shows that sold-out things stay as
        // entries with the count 0.
        shop.FeaturedItems.Clear();
        (shop.FeaturedItems[recipe], shop.FeaturedItems[part], GameData.Game.Gold) = (1, 1, 100);
        _stage.OpenShop();
        _stage.Player.Click(_stage.Shop.FeaturedItems.Find(part)!.Object);
        _stage.Settle();
        _stage.Click("Purchase");
        Assert.Equal([0, 0], shop.FeaturedItems.Values);
        Assert.DoesNotContain(recipe.Id, GameData.Game.AvailableRecipeIds);
        Assert.Equal(0, DataValidator.ValidateListAgainstDiscoveredRecipes(GameData.Game, [recipe.Id]));
    }

    /// <summary>
    /// Iron costs 4 and the number chosen starts at 0. With 10 gold, the third More would need 12,
    /// so it stays at 2: 8 gold are paid, 2 remain, and the stock falls from 10 to 8.
    /// </summary>
    [Fact]
    public void Plus_stops_where_the_gold_ends_and_a_double_click_pays_once()
    {
        Party.Gold = 10;
        _stage.OpenShop();
        _stage.Click("River Iron", "More", "More", "More");
        // The first click goes through Player with no Settle after it, so the second reaches the
        // shop while the first purchase is still being shown. If both counted, the party would
        // hold more than 2 pieces or have less than 2 gold.
        _stage.Player.Click("Purchase");
        _stage.Click("Purchase");
        Assert.Equal((2, 2, 8), (Party.Gold, Held("MAT_IRON"), Stock.Materials[(CraftingMaterialModel)Item("MAT_IRON")]));
        Assert.Equal("8", _stage.Shop.MaterialsBuy.Find(Item("MAT_IRON"))!.TextQty!.Text);
        Assert.False(_stage.Shop.PanelItemDetails.IsOpen);
    }

    /// <summary>
    /// Three sales of one iron at 3 gold each must add up to 9, even though each starts before the
    /// display of the one before has come to rest.
    /// </summary>
    [Fact]
    public void Quick_sales_all_count_and_the_gold_keeps_no_tint()
    {
        Party.Gold = 0;
        Give("MAT_IRON*3");
        _stage.OpenShop();
        // The purse's own colour is taken before any sale, because a sale may tint the text for a
        // while and a later sale could mistake that tint for the colour to go back to.
        Color own = _stage.Shop.Purse.TextGold.Color;
        _stage.Click("TabSell", "River Iron");
        for (int sale = 0; sale < 3; sale++)
        {
            _stage.Player.Click("More");
            _stage.Player.Click("Sell");
            // A short fixed step is used in place of Settle, so that the sales overlap on screen.
            _stage.Engine.Step(15);
        }
        _stage.Settle();
        // The handler is called directly, past the button, when no iron is left. Gold must still
        // be 9 afterwards, so a sale of nothing has to change nothing.
        _stage.Shop.ItemSelected.OnSellButtonClicked();
        Assert.Equal((9, 0, "9"), (Party.Gold, Held("MAT_IRON"), _stage.Shop.Purse.TextGold.Text));
        Assert.Equal(own, _stage.Shop.Purse.TextGold.Color);
        Assert.Empty(_stage.Shop.MaterialsSell.Views);
    }

    /// <summary>
    /// The last material is whatever the shop lists at the end, so the number owned is counted
    /// beforehand and compared as held + 1, not with a fixed number.
    /// </summary>
    [Fact]
    public void Return_and_arrows_alone_buy_the_last_material_and_find_the_way_back()
    {
        Party.Gold = 20;
        _stage.OpenShop();
        UIItemMiniView last = _stage.Shop.MaterialsBuy.Views[^1];
        int held = UICraftingComponentMiniView.CountOwned((ItemModel)last.Details!);
        _stage.PressByKeys(last.Object);
        foreach (Key key in (Key[])[Key.Return, Key.Return, Key.Down, Key.Return])
        {
            _stage.Player.Press(key);
            _stage.Settle();
        }
        Assert.Equal(held + 1, UICraftingComponentMiniView.CountOwned((ItemModel)last.Details!));
        // Focus returns to the list some time after the purchase, hence the wait. Pressing Down
        // earlier would move from another control, and the check for Back would say nothing about
        // the end of the list.
        _stage.Player.WaitUntil(() => EventSystem.Current!.Selected == last.Object, "the keys to be back in the list");
        _stage.Player.Press(Key.Down);
        Assert.Equal("Back", EventSystem.Current!.Selected!.Name);
    }

    /// <summary>
    /// Four Returns with no Settle between them may move the focus as far as the purchase button
    /// but must not spend gold. Once the stage has settled, a single Return buys, which proves that
    /// the button was merely held back and not dead.
    /// </summary>
    [Fact]
    public void Quick_Returns_choose_a_thing_but_do_not_buy_it_unread()
    {
        Party.Gold = 500;
        _stage.OpenShop();
        EventSystem.Current!.Focus(_stage.Shop.FeaturedItems.Views[0].Object);
        for (int i = 0; i < 4; i++) _stage.Player.Press(Key.Return);
        Assert.Equal((500, _stage.Shop.ItemSelected.ButtonPurchase.Object), (Party.Gold, EventSystem.Current.Selected));
        _stage.Settle();
        _stage.Player.Press(Key.Return);
        Assert.NotEqual(500, Party.Gold);
    }

    /// <summary>
    /// One press and nine repeats make ten steps from 0, all before the engine steps once, so no
    /// repeat may be lost when several arrive within the same step. Twelve pieces are given so that
    /// the holdings do not cap the number at ten.
    /// </summary>
    [Fact]
    public void A_held_Return_chooses_ten_to_sell()
    {
        Give("MAT_IRON*12");
        _stage.OpenShop();
        _stage.Click("TabSell", "River Iron");
        EventSystem.Current!.Focus(_stage.Shop.ItemSelected.ButtonQtyPlus.Object);
        Keyboard.Press(Key.Return);
        for (int i = 1; i < 10; i++) Keyboard.Repeat(Key.Return);
        _stage.Engine.Step();
        Assert.Equal("10", _stage.Shop.ItemSelected.TextQtySelected.Text);
    }

    /// <summary>
    /// After the second of three recipes is made by keys, the focus must be on what was the third.
    /// </summary>
    [Fact]
    public void Whoever_makes_something_by_keys_goes_on_at_the_next_recipe()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "RECIPE_WEAPON_PART_B_BOW_1", "RECIPE_WEAPON_PART_B_BOW_2");
        Give(UserCollectionManager.GetCraftingMaterials(true).Select(material => $"{material.Id}*9"));
        _stage.OpenWorkshop();
        UIItemMiniView[] recipes = [.. _stage.Crafting.GroupWeaponParts.Views];
        // The details are remembered, not the tile or its index, because a finished recipe leaves
        // the list and the ones after it move up.
        IItemDetails next = recipes[2].Details!;
        _stage.PressByKeys(recipes[1].Object);
        _stage.PressByKeys(_stage.Crafting.ButtonCraft.Object);
        _stage.Player.WaitFor("Dismiss");
        _stage.PressByKeys(ScreenWatch.Find("Dismiss")!);
        _stage.Player.WaitUntilGone("CraftingFX");
        _stage.Settle();
        Assert.Equal(next, EventSystem.Current!.Listening?.Get<UIItemMiniView>()?.Details);
    }

    /// <summary>
    /// The number to sell starts at 0, so one Plus means one piece: 3 gold come in and one of the
    /// two irons stays. Escape must then close the shop.
    /// </summary>
    [Fact]
    public void Keys_alone_sell_and_leave()
    {
        Give("MAT_IRON*2");
        _stage.OpenShop();
        _stage.PressByKeys(_stage.Shop.SellToggle.Object);
        _stage.PressByKeys(_stage.Shop.MaterialsSell.Find(Item("MAT_IRON"))!.Object);
        _stage.PressByKeys(_stage.Shop.ItemSelected.ButtonQtyPlus.Object);
        _stage.PressByKeys(_stage.Shop.ItemSelected.ButtonSell.Object);
        _stage.Player.Press(Key.Escape);
        _stage.Settle();
        Assert.Equal((3, 1, false), (Party.Gold, Held("MAT_IRON"), _stage.Shop.IsVisible));
    }

    /// <summary>
    /// The potion costs 8. With 7 gold the shop reports 1 gold short and the party keeps its one
    /// potion; with 20 gold, 12 remain and the party has two. A row whose left equals its gold is
    /// the refused case, and the test branches on that.
    /// </summary>
    [Theory]
    [InlineData(7, 7, 1)]
    [InlineData(20, 12, 2)]
    public void A_consumable_that_the_party_has_is_bought_by_keys_if_the_gold_suffices(int gold, int left, int soups)
    {
        var soup = (ConsumableModel)Item("CSM_VIGOR_POTION");
        Party.Gold = gold;
        Party.AddConsumable(soup, 1);
        Stock.FeaturedItems[soup] = 1;
        _stage.OpenShop();
        _stage.PressByKeys(_stage.Shop.FeaturedItems.Find(soup)!.Object);
        if (left == gold) Assert.True(_stage.Player.Sees("You are 1 gold short."));
        else _stage.PressByKeys(_stage.Shop.ItemSelected.ButtonPurchase.Object);
        // Single also checks that the bought potion joins the existing entry: a second entry for
        // the same consumable would make it throw.
        Assert.Equal((left, soups, left != gold), (Party.Gold, Party.QuestConsumables.Single().Qty, _stage.Player.Sees("Sold")));
    }

    /// <summary>
    /// The recipe takes 3 hazel, 2 cord and 1 cold wage, and exactly twice that is given. Half must
    /// remain whichever answer is chosen, and the new part goes into the inventory in both cases;
    /// the answer decides just which part sits in Tessaly's sword.
    /// </summary>
    [Theory]
    [InlineData("Equip", "WEAPON_PART_B_SWORD_1")]
    [InlineData("Dismiss", "WEAPON_PART_B_SWORD_0")]
    public void A_part_is_made_once_and_fitted_if_the_players_say_so(string answer, string fitted)
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*6", "MAT_CORD*4", "MAT_COLD_WAGE*2");
        _stage.OpenWorkshop();
        _stage.PressByKeys(_stage.Crafting.GroupWeaponParts.Views[0].Object);
        _stage.PressByKeys(_stage.Crafting.ButtonCraft.Object);
        // A second craft follows at once by direct call. There are materials for it, so if it
        // counted, the remainders checked below would be 0, 0 and 0 instead of 3, 2 and 1.
        _stage.Crafting.OnCraftButtonClicked();
        _stage.Player.WaitFor(answer);
        Assert.Contains(ItemTexts.NameOf(Item("WEAPON_PART_B_SWORD_0")), _stage.Crafting.CraftingFX.LabelReplaced.Text);
        // A Return the moment it appears is not meant for it.
        _stage.Settle();
        _stage.PressByKeys(ScreenWatch.Find(answer)!);
        _stage.Player.WaitUntilGone("CraftingFX");
        Assert.Equal((3, 2, 1), (Held("MAT_HAZEL"), Held("MAT_CORD"), Held("MAT_COLD_WAGE")));
        Assert.Single(Party.ItemInventory, item => item.Id == "WEAPON_PART_B_SWORD_1");
        Assert.Equal(fitted, Tessaly.FindWeapon(WeaponClasses.Sword)!.PartBId);
        // Once its piece exists the recipe is no longer listed, and as it was the sole recipe
        // given, the group is empty.
        Assert.Empty(_stage.Crafting.GroupWeaponParts.Views);
        Assert.True(_stage.Crafting.IsVisible);
    }

    [Fact]
    public void The_workshop_says_who_is_away()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1");
        Party.UnavailableHeroes.Add(Tessaly.HeroId);
        _stage.OpenWorkshop();
        Assert.True(_stage.Player.Sees("Tessaly (away)"));
    }

    /// <summary>
    /// After Dismiss the input blocker goes off before the crafting effect ends. Back is clicked in
    /// that interval and must still close the workshop.
    /// </summary>
    [Fact]
    public void The_workshop_can_be_left_while_it_still_grows_light()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*6", "MAT_CORD*4", "MAT_COLD_WAGE*2");
        _stage.OpenWorkshop();
        _stage.Crafting.SelectItem(_stage.Crafting.GroupWeaponParts.Views.Single().Details);
        _stage.Crafting.OnCraftButtonClicked();
        _stage.Player.WaitFor("Dismiss");
        _stage.Settle();
        _stage.Player.Click("Dismiss");
        _stage.Player.WaitUntil(() => !_stage.Crafting.CraftingFX.InputBlocker.IsSwitchedOn, "the workshop to show again");
        // Guards the test itself: if the effect were already over, Back would be clicked at rest
        // and the case in question would not be tried.
        Assert.True(_stage.Crafting.CraftingFX.Object.IsActive);
        _stage.Player.Click("Back");
        _stage.Player.WaitUntil(() => !_stage.Crafting.IsVisible, "the workshop to close");
    }

    /// <summary>
    /// Uses the same interval as the test before, but to choose another recipe. The end of the
    /// effect must not close the details panel that the player has just opened.
    /// </summary>
    [Fact]
    public void A_recipe_chosen_while_the_workshop_grows_light_stays_chosen()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "RECIPE_WEAPON_PART_B_BOW_1", "MAT_HAZEL*6", "MAT_CORD*4", "MAT_COLD_WAGE*2");
        _stage.OpenWorkshop();
        _stage.Crafting.SelectItem(_stage.Crafting.GroupWeaponParts.Views[0].Details);
        _stage.Crafting.OnCraftButtonClicked();
        _stage.Player.WaitFor("Dismiss");
        _stage.Settle();
        _stage.Player.Click("Dismiss");
        _stage.Player.WaitUntil(() => !_stage.Crafting.CraftingFX.InputBlocker.IsSwitchedOn, "the workshop to show again");
        // Two recipes were given and one has been used up, so a tile is still there to click.
        _stage.Player.Click(_stage.Crafting.GroupWeaponParts.Views[0].Object);
        Assert.True(_stage.Crafting.CraftingFX.Object.IsActive);
        _stage.Player.WaitUntilGone("CraftingFX");
        _stage.Settle();
        Assert.True(_stage.Crafting.PanelItemDetails.IsOpen);
    }

    /// <summary>
    /// Choosing the first hero narrows the group to one recipe, which Single confirms by throwing
    /// otherwise. Making it would leave that hero's list empty, so the bow recipe of another hero
    /// has to appear without a further click.
    /// </summary>
    [Fact]
    public void Who_makes_the_last_recipe_of_the_only_hero_shown_sees_those_of_the_others_again()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "RECIPE_WEAPON_PART_B_BOW_1", "MAT_HAZEL*6", "MAT_CORD*4", "MAT_COLD_WAGE*2");
        _stage.OpenWorkshop();
        _stage.Crafting.OnMiniViewClicked(_stage.Crafting.HeroMiniViews[0]);
        _stage.Crafting.SelectItem(_stage.Crafting.GroupWeaponParts.Views.Single().Details);
        _stage.Crafting.OnCraftButtonClicked();
        _stage.Player.WaitFor("Dismiss");
        _stage.Click("Dismiss");
        _stage.Player.WaitUntilGone("CraftingFX");
        _stage.Settle();
        Assert.Equal("RECIPE_WEAPON_PART_B_BOW_1", ((RecipeModel)_stage.Crafting.GroupWeaponParts.Views.Single().Details!).Id);
    }

    /// <summary>
    /// With 99 of everything, the last recipe that can be made lies far down the list, and the
    /// scroll position must survive the crafting.
    /// </summary>
    [Fact]
    public void Whoever_makes_something_far_down_the_list_goes_on_from_there()
    {
        Give(UserCollectionManager.GetRecipes(true).Union<ItemModel>(UserCollectionManager.GetCraftingMaterials(true))
            .Select(item => $"{item.Id}*99"));
        _stage.OpenWorkshop();
        _stage.Crafting.SelectItem(_stage.Crafting.GroupWeaponParts.Views.Select(tile => tile.Details)
            .Last(recipe => Party.GetDiscoveredRecipe((RecipeModel)recipe!) is { CanCraftQty: > 0 }));
        _stage.Settle();
        float passed = _stage.Crafting.ScrollRectInventory.Passed;
        // Without this check the test could pass on a list that had hardly scrolled, where a jump
        // back to the top would go unnoticed.
        Assert.True(passed > 500);
        _stage.Click("Craft");
        _stage.Player.WaitFor("Dismiss");
        _stage.Click("Dismiss");
        _stage.Player.WaitUntilGone("CraftingFX");
        _stage.Settle();
        // The list may slip up by as much as 200, as the finished recipe leaves it, but not go
        // further down. If 900 had been passed before, 700 to 901 is accepted.
        Assert.InRange(_stage.Crafting.ScrollRectInventory.Passed, passed - 200, passed + 1);
    }

    /// <summary>
    /// Gold is set to the part's exact price, so 0 must be left, and the offer to fit it works as
    /// it does after crafting. The shop has to stay open behind the offer.
    /// </summary>
    [Theory]
    [InlineData("Equip", "WEAPON_PART_B_SWORD_1")]
    [InlineData("Dismiss", "WEAPON_PART_B_SWORD_0")]
    public void A_part_that_was_bought_is_fitted_if_the_players_say_so(string answer, string fitted)
    {
        ItemModel part = Item("WEAPON_PART_B_SWORD_1");
        Party.Gold = part.GetValue(false);
        Stock.FeaturedItems[part] = 1;
        _stage.OpenShop();
        _stage.PressByKeys(_stage.Shop.FeaturedItems.Find(part)!.Object);
        _stage.PressByKeys(_stage.Shop.ItemSelected.ButtonPurchase.Object);
        _stage.Player.WaitFor(answer);
        // A Return the moment it appears is not meant for it.
        _stage.Settle();
        _stage.PressByKeys(ScreenWatch.Find(answer)!);
        _stage.Player.WaitUntilGone("CraftingFX");
        Assert.Equal((0, fitted), (Party.Gold, Tessaly.FindWeapon(WeaponClasses.Sword)!.PartBId));
        Assert.True(_stage.Shop.IsVisible);
    }

    /// <summary>
    /// The counts read owned/needed: 9 cords for 3, 2 irons for 2, 1 cold wage for 1. Nailed Grip
    /// needs that same cold wage, yet the hint names both, because each recipe is judged by itself
    /// and not against what the others would use up.
    /// </summary>
    [Fact]
    public void Shop_and_workshop_agree_on_what_can_be_made()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*3", "MAT_CORD*9", "MAT_IRON*2", "MAT_COLD_WAGE");
        ItemModel chain = Item("RECIPE_WEAPON_PART_B_GAUNTLET_2");
        (Party.Gold, Stock.FeaturedItems[chain]) = (100, 1);
        _stage.OpenShop();
        _stage.Click("Door Chain");
        Assert.All((string[])["9/3", "2/2", "1/1"], count => Assert.True(_stage.Player.Sees(count), count));
        _stage.Click("Purchase");
        // The no-break space ties the dot to the name before it, so a line cannot begin with the
        // dot. The expected text has to contain that character and not an ordinary space.
        Assert.Contains("can make now:</b> Nailed Grip\u00A0· Door Chain.", _stage.Shop.TextHint.Text);

        _stage.Player.Press(Key.Escape);
        _stage.Settle();
        _stage.OpenWorkshop();
        _stage.Click("Door Chain");
        Assert.True(_stage.Crafting.ButtonCraft.Interactable);
    }

    /// <summary>
    /// The party owns both the recipe and its piece. Opening the shop, with no purchase, must drop
    /// the piece's stock from 1 to 0 and leave it out of the hint, and the workshop must not list
    /// the recipe either.
    /// </summary>
    [Fact]
    public void Nobody_is_led_to_make_a_piece_that_the_party_has_bought()
    {
        const string Grip = "WEAPON_PART_B_SWORD_1";
        Give($"RECIPE_{Grip}", Grip);
        (Stock.FeaturedItems[Item(Grip)], Party.Gold) = (1, 100);
        _stage.OpenShop();
        Assert.DoesNotContain("Nailed Grip", _stage.Shop.TextHint.Text);
        Assert.Equal(0, Stock.FeaturedItems[Item(Grip)]);
        _stage.Player.Press(Key.Escape);
        _stage.Settle();
        _stage.OpenWorkshop();
        Assert.Empty(_stage.Crafting.GroupWeaponParts.Views);
    }

    /// <summary>
    /// Armour differs from weapon parts here: owning the result brings a remark but does not hide
    /// the recipe or block the button. The plain oilskin is given too, because the better form is
    /// made from it.
    /// </summary>
    [Fact]
    public void A_second_piece_of_armour_can_be_made_by_those_who_are_told_that_they_have_one()
    {
        Give("RECIPE_ARMOR_OILSKIN_UPGRADED", "ARMOR_OILSKIN", "ARMOR_OILSKIN_UPGRADED", "MAT_HAZEL*9", "MAT_CORD*9", "MAT_FOG_THREAD*9");
        _stage.OpenWorkshop();
        Assert.True(_stage.Player.Sees("You have one already."));
        _stage.Click("Mended Oilskin");
        Assert.Contains("You have one already.", _stage.Crafting.Details.TextSelectedItemDescription.Text);
        Assert.True(_stage.Crafting.ButtonCraft.Interactable);
    }

    /// <summary>
    /// A dialogue tree is attached to the recipe before the workshop opens. It must start after the
    /// result is dismissed, with the recipe's id in its blackboard and the workshop hidden.
    /// </summary>
    [Fact]
    public void A_recipe_with_a_story_closes_the_workshop_and_tells_it()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*3", "MAT_CORD*2", "MAT_COLD_WAGE");
        var recipe = (RecipeModel)Item("RECIPE_WEAPON_PART_B_SWORD_1");
        recipe.PostCraftingDT = TestContent.ReadObject("""
            <Object name="Made">
              <DialogueTreeController><Tree><MessageNode key="It fits the hand."/></Tree></DialogueTreeController>
            </Object>
            """).Get<DialogueTreeController>();
        _stage.OpenWorkshop();
        _stage.Click("Nailed Grip", "Craft");
        _stage.Player.WaitFor("Dismiss");
        _stage.Click("Dismiss");
        _stage.Player.WaitFor("It fits the hand.");
        var running = (DialogueTreeController)PersistentGameObject.Instance.ProcessStack.CurrentProcess!;
        Assert.Equal(recipe.Id, running.Blackboard!.Source.GetVariable("RecipeId")!.Value);
        Assert.False(_stage.Crafting.IsVisible);
    }

    /// <summary>
    /// Materials are plentiful, so the missing plain oilskin, shown as 0/1, is the one thing that
    /// can keep the button off.
    /// </summary>
    [Fact]
    public void A_better_form_cannot_be_made_without_the_plain_one()
    {
        Give("RECIPE_ARMOR_OILSKIN_UPGRADED", "MAT_HAZEL*9", "MAT_CORD*9", "MAT_FOG_THREAD*9");
        _stage.OpenWorkshop();
        _stage.Click("Mended Oilskin");
        Assert.True(_stage.Player.Sees("0/1"));
        Assert.False(_stage.Crafting.ButtonCraft.Interactable);
    }

    /// <summary>
    /// The same weapon is looked at twice, and the armory is opened anew each time so that the
    /// picture is chosen under the current setting.
    /// </summary>
    [Fact]
    public void Promotional_art_shows_on_the_weapons_that_heroes_begin_with()
    {
        Texture? plain = ShowSword();
        Assert.NotNull(plain);
        UserCollectionManager.PromoArtEnabled = true;
        try
        {
            Texture? art = ShowSword();
            Assert.True(art != null && art != plain);
        }
        finally
        {
            // The setting is static and would outlive this test, so it is switched off again even
            // if an assertion fails.
            UserCollectionManager.PromoArtEnabled = false;
        }

        Texture? ShowSword()
        {
            _stage.OpenArmory();
            return _stage.Armory.WeaponViews[0].Object.FindAllBelow<UIWeaponArtDisplay>().Single().PartA.Texture;
        }
    }

    /// <summary>
    /// Follows one sword through a change of part, a swap for the rune weapon, a look at another
    /// hero and the way back. The new part must stay with the sword while it is out of the hand.
    /// </summary>
    [Fact]
    public void A_new_first_part_changes_the_blow_and_the_picture_and_stays_with_a_weapon_that_rests()
    {
        Give("WEAPON_PART_A_SWORD_2", "WEAPON_PART_A_ICE_STORM");
        _stage.OpenArmory();
        UIWeaponArmoryView hand = _stage.Armory.WeaponViews[0];
        _stage.PressByKeys(((UIWeaponComponentSelector)hand.ComponentA).ButtonArrowRight.Object);
        Assert.Equal(["Slash", "Noctar"], hand.ImageWeaponTraits.Where(sign => sign.Object.IsActive).Select(sign => sign.Detail));
        Assert.Same(((WeaponPartsModel)Item("WEAPON_PART_A_SWORD_2")).GetArmoryTexture(),
            hand.Object.FindAllBelow<UIWeaponArtDisplay>().Single().PartA.Texture);

        _stage.PressByKeys(hand.ButtonArrowRight.Object);
        _stage.Click("Pellam");
        Assert.Equal("WEAPON_RUNE_ICE_STORM", Tessaly.EquippedWeapons[0].Id);
        Assert.Equal("WEAPON_PART_A_SWORD_2", Tessaly.FindWeapon(WeaponClasses.Sword)!.PartAId);
        // Tessaly holds the rune weapon, so Pellam has nothing to switch to and the arrow must not
        // show.
        Assert.False(_stage.Player.Sees("NextWeapon"));

        _stage.Click("Tessaly");
        _stage.PressByKeys(hand.ButtonArrowLeft.Object);
        _stage.Player.Press(Key.Escape);
        Assert.Equal("WEAPON_PART_A_SWORD_2", Tessaly.EquippedWeapons[0].PartAId);
        // With the sword back in hand, the rune weapon has to lie among the shared weapons, and
        // exactly once.
        Assert.Equal(["WEAPON_RUNE_ICE_STORM"], Party.SharedWeaponIds);
    }

    /// <summary>
    /// The first arrow takes up the rune weapon, which is saved, and the second returns to the
    /// sword. What is then added in bulk must neither replace the sword in hand nor list a weapon
    /// twice.
    /// </summary>
    [Fact]
    public void What_developers_add_to_the_armory_leaves_alone_what_lies_on_the_bench()
    {
        Give("WEAPON_PART_A_ICE_STORM");
        _stage.OpenArmory();
        _stage.PressByKeys(_stage.Armory.WeaponViews[0].ButtonArrowRight.Object);
        UIArmoryDialog.SaveCurrentPlayerWeapons();
        string sword = Tessaly.DefaultWeaponsBuild[0].Id, rune = "WEAPON_RUNE_ICE_STORM";
        _stage.PressByKeys(_stage.Armory.WeaponViews[0].ButtonArrowRight.Object);
        _stage.Armory.OnAddAllWeaponPartsClicked();
        _stage.Armory.OnAddAllRuneWeaponsClicked();

        ArmoryController bench = WorldMapSceneController.Instance.ArmoryController;
        string?[] weapons =
            [.. bench.WeaponsData.Select(hand => hand.Model?.Id), .. bench.GetAvailableWeapons().Select(weapon => weapon.Id)];
        // Weapons in hand and weapons available are joined into one list, so an id that stood in
        // both, or twice in either, would make the list differ from its distinct form.
        Assert.Equal(weapons.Distinct(), weapons);
        Assert.Equal((sword, true, true), (weapons[0], weapons.Contains(rune), weapons.Length > 3));
        Assert.True(bench.WeaponsData[0].HasAvailableParts(WeaponPartSlots.A));
        _stage.Player.Press(Key.Escape);
        Assert.Equal((sword, true), (Tessaly.EquippedWeapons[0].Id, Party.SharedWeaponIds.Contains(rune)));
    }

    /// <summary>
    /// Saving while the armory is open has to carry the part from the bench to the hero.
    /// </summary>
    [Fact]
    public void A_save_from_within_the_armory_has_the_new_part_and_a_later_one_does_not_bring_the_old_back()
    {
        Give("WEAPON_PART_A_SWORD_2");
        _stage.OpenArmory();
        _stage.PressByKeys(((UIWeaponComponentSelector)_stage.Armory.WeaponViews[0].ComponentA).ButtonArrowRight.Object);
        WorldMapSceneController.Instance.SaveCity();
        Assert.Equal("WEAPON_PART_A_SWORD_2", Tessaly.EquippedWeapons[0].PartAId);

        _stage.Player.Press(Key.Escape);
        _stage.Settle();
        var part = (WeaponPartsModel)Item("WEAPON_PART_B_SWORD_1");
        // This change is made outside the armory, after it was left. If the second save still
        // copied from the bench, the part just fitted would be overwritten with the one from
        // before.
        Party.FindWeaponFor(part)!.SetWeaponPart(part);
        WorldMapSceneController.Instance.SaveCity();
        Assert.Equal(part.Id, Tessaly.EquippedWeapons[0].PartBId);
    }

    /// <summary>
    /// A reason is planted as if an earlier attempt to save had been refused. Opening the menu must
    /// work it out afresh: the button is usable and the hint empty.
    /// </summary>
    [Fact]
    public void The_menu_forgets_why_nobody_could_save_a_moment_ago()
    {
        UIOptionsMenu menu = UIGame.Instance.OptionsMenu;
        menu.SaveHint.Term = "UI_SAVE_NOT_IN_MESSAGE";
        menu.OnButtonClicked();
        Assert.Equal((true, ""), (menu.SaveButton.Interactable, menu.SaveHint.Text));
    }

    /// <summary>
    /// The cast throws if the id belongs to an item that is not a crafting material, so a wrong id
    /// fails loudly instead of counting as 0.
    /// </summary>
    private static int Held(string material) => Party.GetCraftingMaterialAmount((CraftingMaterialModel)Item(material));
}
