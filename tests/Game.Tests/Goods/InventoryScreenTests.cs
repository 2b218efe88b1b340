/*
 * Drives the inventory screen, the callout for new gains, the workshop's details and the notes on
 * items as a player would, and checks what is shown. Each test gets its own stage, puts things
 * into the bags with Give, opens a screen and then clicks, presses keys or turns the wheel. Some
 * tests read the dialogs' views directly, and a few count what a frame draws or paints. Things
 * must be given before the screen opens in these tests, as they check the tiles that opening
 * brings.
 */
using Orvik.Qelm.Glossary;
using Rendmark.Game.Tests.Playthroughs;
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

public sealed class InventoryScreenTests : IDisposable
{
    private readonly GoodsStage _stage = new();

    private static UIInventoryDialog Inventory => UIGame.Instance.InventoryDialog;

    private static UIInventoryChangedCallout Callout => UIGame.Instance.InventoryChangedCallout;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_hero_narrows_only_the_weapon_parts_and_only_until_the_screen_closes()
    {
        // Two materials, a piece of armour, a weapon part and a recipe are given, so that several
        // groups hold something when the hero is clicked. The materials and the armour must stay
        // listed after the click, and only the weapon parts may shrink.
        Give("MAT_IRON", "MAT_BELL_DUST", "ARMOR_OILSKIN", "WEAPON_PART_A_ICE_STORM", "RECIPE_WEAPON_PART_B_BOW_2");
        _stage.OpenInventory();
        _stage.Click("Meruvel");
        Assert.Equal(["Paired Billhooks", "Yew Bow", "The Hard Winter", "Barbed Quills"], Names(Inventory.GroupWeaponParts));
        Assert.Equal(["Bell Dust", "River Iron"], Names(Inventory.GroupMaterials!));
        Assert.Equal(["Oilskin"], Names(Inventory.GroupArmor));
        Assert.True(Inventory.GroupTrinkets.NoneHeader.IsActive);
        _stage.Settle();
        Assert.All(Inventory.GroupWeaponParts.Views, tile => Assert.True(TablePlayer.TakesClicks(tile.Object)));

        _stage.Click("By name");
        // The same four names in another order show that sorting keeps the hero's filter.
        // Boathook, which is not among them, is back once the screen has been closed and opened
        // again.
        Assert.Equal(["Barbed Quills", "Paired Billhooks", "The Hard Winter", "Yew Bow"], Names(Inventory.GroupWeaponParts));
        _stage.Click("Back");
        _stage.OpenInventory();
        Assert.Contains("Boathook", Names(Inventory.GroupWeaponParts));
        // He has not joined yet, though the title behind the screen may show him.
        Assert.DoesNotContain(Inventory.Object.FindAllBelow<Label>(), label => label.Text is "Dorrin" or "Doorman’s Glove");
    }

    [Fact]
    public void A_recipe_shows_what_it_takes_or_the_part_that_it_would_replace()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*3", "MAT_CORD");
        _stage.OpenInventory();
        _stage.Click("Nailed Grip");
        // Three hazel and one cord were given, so the tiles read 3 of 3 in green, 1 of 2 in red
        // and, for the material that was not given, 0 of 1 in red.
        Assert.Equal(["<color=green>3</color>/3", "<color=red>1</color>/2", "<color=red>0</color>/1"],
            Inventory.Details.Object.FindAllBelow<UICraftingComponentMiniView>().Select(tile => tile.TextQtyRequired.Text));
        _stage.Click("Compare");
        Assert.True(_stage.Player.Sees("Rope Grip"));
        // The costs must give way to the part, so the text "3/3" may no longer be on the screen.
        Assert.False(_stage.Player.Sees("3/3"));
    }

    [Fact]
    public void A_part_whose_hero_has_no_such_weapon_is_shown_without_a_comparison()
    {
        Give("WEAPON_PART_B_SWORD_1");
        SerializedPlayer tessaly = GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: false)!;
        // Both lists are emptied, so that neither what she carries nor her default build offers a
        // weapon to compare the part with.
        tessaly.EquippedWeapons.Clear();
        tessaly.DefaultWeaponsBuild.Clear();
        _stage.OpenInventory();
        _stage.Click("Nailed Grip");
        Assert.True(Inventory.PanelItemDetails.IsOpen);
        Assert.False(Inventory.PanelCurrentEquipment.Object.IsActive);
    }

    [Fact]
    public void What_the_city_sells_for_the_next_quest_can_not_be_marked_as_used_up_before_it()
    {
        GameData.Game.AddConsumable((ConsumableModel)Item("CSM_VIGOR_POTION"), 1);
        _stage.OpenInventory();
        _stage.Click("Hot Soup");
        Assert.True(Inventory.PanelItemDetails.IsOpen);
        Assert.DoesNotContain(Inventory.UsedUp, mark => mark.Object.IsActive);
    }

    [Fact]
    public void A_frame_draws_only_the_tiles_that_can_be_seen()
    {
        // Everything is given twice to fill the bag; the check for 200 tiles below guards against
        // a list so short that the limit on drawing would prove little.
        for (int times = 0; times < 2; times++) Give(UserCollectionManager.GetAllItemModels(isOwned: true).Select(item => item.Id));
        _stage.OpenInventory();
        int tiles = Inventory.Object.FindAllBelow<UIItemMiniView>().Count;
        Assert.True(tiles >= 200, $"{tiles} tiles are no full bag.");
        ScrollView list = Inventory.ScrollRectInventory.View;
        int parts = list.Object.FindAllBelow<Graphic>().Count;
        var drawn = new DrawList();
        // Takes 21 positions from the top, 1, down to the bottom, 0. Dividing by 20f keeps the
        // fractions: step 5 gives 0.75, where whole numbers would give 0 until the last step.
        for (int step = 0; step <= 20; step++)
        {
            list.Position = new(0, 1 - step / 20f);
            _stage.Engine.Step();
            // What is not painted yet would not count.
            PaintShop.Finish();
            _stage.Engine.Step();
            new Composer(drawn).Compose();
            // Four corners make one drawn rectangle. At least one must be drawn, so an empty frame
            // fails too, and at most a quarter as many as the list has graphics.
            Assert.InRange(drawn.Corners.Length / 4, 1, parts / 4);
        }
    }

    [Fact]
    public void Keys_alone_reach_a_tile_below_the_window_choose_it_let_go_of_it_and_leave()
    {
        Give(UserCollectionManager.GetTrinkets(true).Select(trinket => trinket.Id));
        _stage.OpenInventory();
        // The last weapon part stands for a tile that the list must first scroll to.
        _stage.PressByKeys(Inventory.GroupWeaponParts.Views[^1].Object);
        Assert.Equal("Boathook", Inventory.Details.TextSelectedItemName.Text);
        // Return on the tile that is already chosen lets go of it, which closes the details but
        // not the screen. Escape then closes the screen itself.
        _stage.Player.Press(Key.Return);
        Assert.False(Inventory.PanelItemDetails.IsOpen);
        _stage.Player.Press(Key.Escape);
        _stage.Settle();
        Assert.False(Inventory.IsVisible);
    }

    [Fact]
    public void Down_from_a_tab_leads_to_the_first_tiles_in_view()
    {
        Give("ARMOR_OILSKIN");
        _stage.OpenInventory();
        _stage.PressByKeys(Inventory.GroupArmor.Tab!.Object);
        _stage.Settle();
        _stage.Player.Press(Key.Down);
        Assert.Equal(Inventory.GroupArmor.Views[0].Object, EventSystem.Current!.Selected);
    }

    [Fact]
    public void Down_leads_through_all_rows_of_the_list_before_it_leaves_it()
    {
        Give([.. UserCollectionManager.GetTrinkets(true).Take(4).Select(trinket => trinket.Id), "WEAPON_PART_B_SWORD_1"]);
        _stage.OpenInventory();
        EventSystem keys = EventSystem.Current!;
        // The walk begins on the fourth trinket, so Down has to cross from this group into the
        // weapon parts below it.
        keys.Focus(Inventory.GroupTrinkets.Views[3].Object);
        SceneObject? last = null;
        while (keys.Selected!.FindAbove<UIListGroup>() != null)
        {
            last = keys.Selected;
            _stage.Player.Press(Key.Down);
            // Without this check a press that leaves the focus where it is would keep the loop
            // running for ever. When the loop ends, last still holds the final tile that was
            // inside a group.
            Assert.NotEqual(last, keys.Selected);
        }
        Assert.Contains(Inventory.GroupWeaponParts.Views, tile => tile.Object == last);
    }

    [Fact]
    public void Return_on_an_explained_word_tells_its_gist_and_then_opens_its_entry()
    {
        Give("RECIPE_WEAPON_PART_B_SWORD_1");
        _stage.OpenInventory();
        _stage.PressByKeys(Inventory.GroupWeaponParts.Views[0].Object);
        _stage.Settle();
        // Takes the first text whose layout has at least one link, as a label can carry the
        // component without any explained word in it.
        SceneObject text = Inventory.Details.Object.FindAllBelow<GlossaryLink>()
            .First(link => link.Get<Label>()!.Layout.Links.Count > 0).Object;
        while (EventSystem.Current!.Selected != text) _stage.Player.Press(Key.Tab);
        // The same key does two things in turn: the first Return shows the tip, and the second,
        // with the tip open, opens the glossary.
        _stage.Player.Press(Key.Return);
        Assert.True(UIGame.Instance.Find<UIGlossaryTip>().Object.IsActive);
        _stage.Player.Press(Key.Return);
        _stage.Settle();
        Assert.True(UIGame.Instance.Glossary.IsVisible);
    }

    [Fact]
    public void The_gist_of_a_word_goes_when_its_text_is_scrolled_away()
    {
        ChooseDetailsThatDoNotFit();
        ScrollView body = _stage.Crafting.Details.Body;
        UIGlossaryTip tip = UIGame.Instance.Find<UIGlossaryTip>();
        // The tip is shown directly, without hovering over a word, so that only the scrolling is
        // under test.
        tip.Show(UserCollectionManager.GetGlossaryTerm("TERM_MOVE")!, body.Object.FindBelow<Label>()!, ScreenSpace.Cover(body.Rect));
        _stage.Settle();
        Assert.True(tip.Object.IsActive);
        Pointer.MoveTo(ScreenWatch.PlaceOf(body.Object));
        Pointer.TurnWheel(-Pointer.WheelNotch);
        _stage.Settle();
        // Both facts are compared together. The position below 1 proves that the text really
        // moved, so a tip that closed for another reason would not be enough.
        Assert.Equal((true, false), (body.Position.Y < 1, tip.Object.IsActive));
    }

    [Fact]
    public void The_keys_scroll_details_that_do_not_fit()
    {
        ChooseDetailsThatDoNotFit();
        _stage.PressByKeys(_stage.Crafting.Details.Object.FindBelow<ScrollBar>()!.Object);
        _stage.Player.Press(Key.Down);
        float first = _stage.Crafting.Details.Body.Position.Y;
        Assert.True(first < 1);
        _stage.Player.Press(Key.Down);
        // One press may already reach the end, at 0, and the second then has nowhere to go.
        // Otherwise it must move the text further down.
        Assert.True(first == 0 || _stage.Crafting.Details.Body.Position.Y < first);
    }

    [Fact]
    public void A_gain_leads_to_its_tile_in_the_inventory_and_then_flies_into_the_bag()
    {
        // With the bag full of other things, the new gain's tile has to be brought into view,
        // which the check of the viewport below relies on.
        Give(UserCollectionManager.GetAllItemModels(isOwned: true).Select(item => item.Id));
        ItemModel gain = Item("WEAPON_PART_B_SPEAR_3");
        Callout.SyncTo([new(gain, 1)], null);
        Callout.Object.IsSwitchedOn = true;
        _stage.Settle();
        _stage.Click("Gain(Clone)");
        Assert.Equal("Rowlock Guard", Inventory.Details.TextSelectedItemName.Text);
        // The middle of the tile's place is not enough by name alone: the tile is looked up by its
        // model, and its place must lie inside the visible part of the list.
        Assert.True(ScreenSpace.Cover(Inventory.ScrollRectInventory.View.Viewport)
            .Contains(ScreenWatch.PlaceOf(Inventory.GroupWeaponParts.Find(gain)!.Object)));

        _stage.Click("Back");
        Callout.CloseCallout();
        Assert.True(_stage.Player.Sees("FlyingItem(Clone)"));
        // The flight must end by itself within this second, and the callout must then be switched
        // off.
        _stage.Settle();
        Assert.False(_stage.Player.Sees("FlyingItem(Clone)") || Callout.Object.IsSwitchedOn);
    }

    [Fact]
    public void A_reward_that_follows_at_once_is_not_closed_with_the_one_before()
    {
        Callout.SyncTo([new(Item("MAT_IRON"), 1)], null);
        Callout.Object.IsSwitchedOn = true;
        _stage.Settle();
        Callout.CloseCallout();
        // The second reward comes with no frame between it and the closing of the first, so the
        // closing is still under way when the new content arrives.
        Callout.SyncTo([.. UserCollectionManager.GetCraftingMaterials(true).Select(material => new InventoryChange(material, 2))], null);
        // Two seconds are long enough for the first closing to end. If it still took hold of the
        // callout, the five tiles would not all be fully opaque.
        _stage.Engine.Step(120);
        Assert.Equal([1, 1, 1, 1, 1], Callout.Object.FindAllBelow<UIItemMiniView>().Select(tile => tile.Get<OpacityGroup>()!.Alpha));
        Assert.True(_stage.Player.Sees("Overflow"));
    }

    [Fact]
    public void Every_item_has_a_picture_and_says_what_it_does_in_both_languages()
    {
        // Each language brings a pattern for its own small letters, so a Russian name or
        // description without a single Cyrillic letter fails.
        foreach ((string language, string code, string letters) in new[] { ("English", "en", "[a-z]"), ("Russian", "ru", "[а-я]") })
        {
            _stage.SwitchLanguage(language, code);
            Assert.All(UserCollectionManager.GetAllItemModels(isOwned: true).Union(UserCollectionManager.GetCraftingMaterials(true)),
                item =>
            {
                Assert.NotNull(ItemLooks.PictureOf(item));
                Assert.Matches(letters, ItemTexts.NameOf(item));
                Assert.Matches(letters, ItemTexts.Describe(item));
                // Finds raw keys left in a text, such as MAT_IRON. A key straight after an equals
                // sign, as in "=TERM_MOVE", is let through, because there it belongs to a tag and
                // not to the words.
                Assert.DoesNotMatch("(?<!=)\\b[A-Z0-9]+_[A-Z0-9_]+", ItemTexts.Describe(item));
            });
        }
    }

    [Fact]
    public void Hundreds_of_items_scroll_by_without_a_frame_that_paints_them_all()
    {
        Give(UserCollectionManager.GetAllItemModels(isOwned: true).Union(UserCollectionManager.GetRecipes(true)).Select(item => item.Id));
        // The inner brackets copy the list before AddRange starts, as a list can't be read through
        // while it is being added to. The bag then holds each entry twice.
        GameData.Game.ItemInventory.AddRange([.. GameData.Game.ItemInventory]);
        // No other test has painted in this size.
        Screen.Resize(2880, 1620);
        // The dialog is opened directly, because OpenInventory would let 60 steps go by and tiles
        // could be painted before the counting starts.
        UIGame.Instance.InventoryDialog.Open();
        List<int> painted = [];
        int tiles = Inventory.Object.FindAllBelow<UIItemMiniView>().Count;
        ScrollView list = Inventory.GroupArmor.Object.FindAbove<ScrollView>()!;
        Pointer.MoveTo(ScreenWatch.PlaceOf(list.Object));
        // The condition also does the work of each step: it composes a frame, notes how many
        // pictures that painted and turns the wheel one notch. It ends the run when the list is at
        // its bottom.
        _stage.Engine.StepUntil(() =>
        {
            int before = PaintShop.PictureCount;
            Drawing.Compose();
            painted.Add(PaintShop.PictureCount - before);
            Pointer.TurnWheel(-Pointer.WheelNotch);
            return list.Position.Y <= 0;
        });
        Assert.InRange(tiles, 200, int.MaxValue);
        // A highest count of 0 would mean that nothing was painted while counting, so that fails
        // as well. The upper limit is half the tiles in a single frame.
        Assert.InRange(painted.Max(), 1, tiles / 2);
    }

    [Theory]
    [InlineData("MAT_CORD", "Your recipes take <b>2</b> for Barbed Quills.")]
    [InlineData("WEAPON_PART_B_BOW_2", "in place of <b>Goose Quills</b>")]
    [InlineData("RECIPE_WEAPON_PART_B_BOW_2", "in place of <b>Goose Quills</b>")]
    [InlineData("WEAPON_PART_B_BOW_2", "You have its recipe")]
    [InlineData("RECIPE_WEAPON_PART_B_BOW_2", "The shop sells ")]
    [InlineData("RECIPE_ARMOR_OILSKIN_UPGRADED", "It improves Oilskin, which you don’t have.")]
    public void An_item_says_what_it_means_to_the_party(string id, string note)
    {
        // The recipe is given in each case, whatever item is asked about. That is why the cord is
        // wanted for Barbed Quills and the bow part counts as one whose recipe the party has.
        Give("RECIPE_WEAPON_PART_B_BOW_2");
        // The notes for owners and for buyers are joined into one text, so a case does not tell
        // which of the two lists its note came from.
        Assert.Contains(note, string.Concat(ItemNotes.About(Item(id)).Concat(ItemNotes.ForBuyers(Item(id)))));
    }

    [Fact]
    public void What_is_enough_for_each_recipe_but_not_for_all_is_told_in_words()
    {
        // There is one Cold Wage, and each of the two recipes needs it. The other materials are
        // enough for both.
        const string Contest = "<b>Cold Wage</b>: enough for Door Chain or Nailed Grip, but not for both.";
        Give("RECIPE_WEAPON_PART_B_SWORD_1", "MAT_HAZEL*3", "MAT_CORD*9", "MAT_IRON*2", "MAT_COLD_WAGE");
        var chain = (RecipeModel)Item("RECIPE_WEAPON_PART_B_GAUNTLET_2");
        Assert.Equal(["Goes into <b>Doorman’s Glove</b>, in place of <b>Knuckle Plate</b>.", Contest], ItemNotes.About(chain));
        // The party has only the recipe for Nailed Grip so far. Asking about Door Chain already
        // warns of the contest, but the list of contested materials stays empty until both recipes
        // are owned.
        Assert.Empty(ItemNotes.ListContested());

        Give(chain.Id);
        // Each recipe can be made when taken alone, so both are listed, nothing has to be bought,
        // and the one Cold Wage is the single contested material.
        Assert.Equal(["Nailed Grip", "Door Chain"], ItemNotes.ListMakeable());
        Assert.Equal("", ItemNotes.TellShopping());
        Assert.Single(ItemNotes.ListContested());
    }

    [Fact]
    public void An_unused_piece_that_is_no_better_is_still_told_about()
    {
        SerializedPlayer ostra = GameData.Game.GetPlayer("HERO_OSTRA", activeOnly: false)!;
        Give("WEAPON_PART_C_HAMMER_1", "WEAPON_PART_C_HAMMER_2");
        Assert.Empty(SpareParts.FindAlternatives(ostra));

        WeaponModel hammer = ostra.FindWeapon(WeaponClasses.Hammer)!.Model!;
        // The new hammer keeps the starting parts in slots A and B and has the second of the given
        // parts in slot C, so that the first one is left over.
        var keeper = new SerializedWeapon(hammer, hammer.GetStartingPart(WeaponPartSlots.A), hammer.GetStartingPart(WeaponPartSlots.B),
            (WeaponPartsModel)Item("WEAPON_PART_C_HAMMER_2"));
        // The hammer must be among the equipped weapons: FindIndex gives -1 when it is not, and
        // the assignment would then throw.
        ostra.EquippedWeapons[ostra.EquippedWeapons.FindIndex(weapon => weapon.Model == hammer)] = keeper;
        // The two questions differ. ExistFor says no for the left-over Keystone, while
        // FindAlternatives still lists it.
        Assert.False(SpareParts.ExistFor(ostra));
        Assert.Equal(["Keystone"], SpareParts.FindAlternatives(ostra).Select(ItemTexts.NameOf));
    }

    /// <summary>A tall window leaves them less height.</summary>
    private void ChooseDetailsThatDoNotFit()
    {
        // The window is resized before the workshop opens, so the details are laid out in the new
        // size from the start.
        Screen.Resize(720, 1280);
        Give("RECIPE_TRINKET9_ID_PLUS");
        _stage.OpenWorkshop();
        _stage.Click("Jar of Bad Weather");
    }

    /// <summary>
    /// The names come in the order in which the tiles are found below the grid, which is what lets
    /// the tests check sorting by comparing lists.
    /// </summary>
    private static IEnumerable<string> Names(UIListGroup group) =>
        group.Grid.FindAllBelow<UIItemMiniView>().Select(tile => tile.GetItemName());
}
