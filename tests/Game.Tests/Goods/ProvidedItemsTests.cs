/*
 * Checks the dialog that shows a party what it has been provided with, page by page, both alone
 * and laid over a story message. The tests put items, skills and companions into the game, call
 * SyncTo and then follow the pages, the texts and the callback that hands control back. Others ask
 * ProvidedPages and ConditionCards directly, without opening the dialog. Who is in ActivePlayers
 * matters to several of them, as pages and cards depend on the chosen party.
 */
using static Rendmark.Game.Tests.Goods.GoodsStage;

namespace Rendmark.Game.Tests.Goods;

public sealed class ProvidedItemsTests : IDisposable
{
    private readonly GoodsStage _stage = new();

    private int _callbacks;

    /// <summary>
    /// The field with the stage is set before this body runs, so there is a current game to empty.
    /// Each test then starts without the items that a new game holds.
    /// </summary>
    public ProvidedItemsTests() => GameData.Game.ItemInventory.Clear();

    private static UIInventoryProvidedDialog Dialog => UIGame.Instance.InventoryProvidedDialog;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void With_nothing_to_show_it_hands_back_at_once()
    {
        Give("TRINKET9_ID", "WEAPON_PART_B_SWORD_1");
        Dialog.SyncTo(completionRequired: false, () => _callbacks++);
        // The callback must come during SyncTo itself, as no frame is stepped in between, although
        // the bag holds a trinket and a weapon part.
        Assert.Equal((1, false), (_callbacks, Dialog.IsVisible));
    }

    [Fact]
    public void A_party_without_armour_sees_its_first_page_and_can_close_it_once()
    {
        Give("CSM_PLUM");
        GameData.Game.UnlockedSkills.Add("SKILL_PELLAM_1");
        Dialog.SyncTo(completionRequired: false, () => _callbacks++);
        _stage.Settle();
        Assert.True(_stage.Player.Sees("Thimble of Plum"));
        Assert.False(_stage.Player.Sees("ArmorPage"));
        _stage.PressByKeys(ScreenWatch.Find("PellamPage")!);
        Assert.True(_stage.Player.Sees("Footnote"));
        // This click goes straight to the player and is not followed by a second of waiting, so
        // the next click falls while the dialog is closing. The callback must still have run only
        // once.
        _stage.Player.Click("Close");
        _stage.Click("Close");
        Assert.Equal((1, false), (_callbacks, Dialog.IsVisible));
    }

    [Fact]
    public void Return_turns_the_pages_that_lie_over_a_story_and_whoever_leaves_then_finds_the_next_story_without_them()
    {
        Give("CSM_PLUM");
        GameData.Game.UnlockedSkills.Add("SKILL_PELLAM_1");
        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = true;
        Dialog.SyncTo(completionRequired: true, null);
        _stage.Settle();
        int first = Dialog.PageIndex;
        _stage.Player.Press(Key.Return);
        UIGame.Instance.AnswerStoryByKey();
        // Return and the story's own answer by key both come in while the pages are up, and the
        // page index has to have moved on from where it was.
        Assert.True(Dialog.PageIndex > first);
        // The scene is reset with the pages still open and the flag for provided items set. The
        // story dialog must come out of it as a plain message again.
        UIGame.Instance.ResetForScene(UIScene.Title);
        Assert.True(UIGame.Instance.StoryMessageDialog.IsBasicMessage);
    }

    [Theory]
    [InlineData(0, "2 XP")]
    [InlineData(1, "")]
    public void A_hero_with_more_cards_than_the_party_has_XP_for_must_choose(int partyXP, string limit)
    {
        GameData.Game.PartyXP = partyXP;
        GameData.Game.UnlockedSkills.Add("SKILL_MERUVEL_1");
        GameData.Game.UnlockedCompanions.Add("COMPANION_MERUVEL_1");
        Dialog.SyncTo(completionRequired: false, null);
        // Any text contains the empty string, so for the case with 1 XP this line proves nothing.
        // The next one does, as it demands that the text is empty exactly when no limit is
        // expected.
        Assert.Contains(limit, Dialog.CardLimitText.Text);
        Assert.Equal(limit == "", Dialog.CardLimitText.Text == "");
    }

    [Fact]
    public void Consumables_for_one_quest_are_listed_and_counted()
    {
        // One potion is given here and two more are added below, which makes the 3 that the text
        // must state. Plum is only added, so it reads 2.
        GoodsStage.Give("CSM_VIGOR_POTION");
        foreach (string id in (string[])["CSM_VIGOR_POTION", "CSM_PLUM"])
            GameData.Game.AddConsumable((ConsumableModel)GoodsStage.Item(id), 2);
        // Collection also demands exactly two entries, in this order, so a potion listed once for
        // each source would fail.
        Assert.Collection(ProvidedPages.ItemsOf((int)InventoryTabPage.Consumables).Select(ItemTexts.Describe),
            plum => Assert.Contains("<b>2 in this quest</b>", plum), soup => Assert.Contains("<b>3 in this quest</b>", soup));
    }

    [Fact]
    public void Once_the_party_is_chosen_a_hero_who_stayed_at_home_has_no_page()
    {
        Give("CSM_PLUM");
        GameData.Game.UnavailableHeroes.Clear();
        GameData.Game.UnlockedSkills.Add("SKILL_OSTRA_1");
        // Before the choice there are two pages, one for the plum and one for Ostra's skill.
        // Nobody is added to the active players here, so her page drops out once the party counts
        // as chosen.
        Assert.Equal((2, 1), (ProvidedPages.List(isPartyChosen: false).Length, ProvidedPages.List(isPartyChosen: true).Length));
    }

    [Theory]
    [InlineData("English")]
    [InlineData("Russian")]
    public void The_conditions_that_the_partys_cards_give_are_found_in_their_rules(string language)
    {
        // The code is the first two letters in small print: "English" gives "en" and "Russian"
        // gives "ru".
        _stage.SwitchLanguage(language, language[..2].ToLowerInvariant());
        GameData.Game.UnlockedSkills.AddRange(["SKILL_PELLAM_1", "SKILL_TESSALY_1"]);
        // Two skills are unlocked already, but with no hero active there is nobody to play them,
        // so nothing is found.
        Assert.Empty(ConditionCards.Find());
        GameData.Game.ActivePlayers.AddRange(GameData.Game.AllPlayers);
        ILookup<EnemyConditions, string> cards = ConditionCards.Find();
        Assert.Equal([EnemyConditions.Slowed, EnemyConditions.Exposed], cards.Select(found => found.Key).Order());
        // Both conditions must name Pellam's card alone, although Tessaly's skill is unlocked as
        // well and she is active by now.
        Assert.All(cards, found => Assert.Equal([OrvikLocalization.Get("SKILL_PELLAM_1")], found));
    }

    [Fact]
    public void Four_cards_over_a_story_show_their_rules_at_once()
    {
        Screen.Resize(1280, 720);
        GameData.Game.ActivePlayers.AddRange(GameData.Game.AllPlayers);
        Give("CSM_VIGOR_POTION", "CSM_DRY_SOCKS", "CSM_PLUM", "ARMOR_OILSKIN");
        Dialog.SyncTo(completionRequired: true, null, isPartyChosen: true);
        _stage.Settle();
        // A hidden height of 0 means that nothing has to be scrolled to, even in this small
        // window.
        Assert.Equal((true, 0), (Dialog.GridItemCards.IsSwitchedOn, Dialog.ScrollRectDisplay.Hidden.Y));
    }

    [Theory]
    [InlineData("English", 1280, 720)]
    [InlineData("Russian", 1280, 720)]
    [InlineData("Russian", 720, 1280)]
    public void Ten_cards_over_a_story_are_all_in_sight_and_each_tells_its_rule(string language, int width, int height)
    {
        Screen.Resize(width, height);
        _stage.SwitchLanguage(language, language[..2].ToLowerInvariant());
        GameData.Game.ActivePlayers.AddRange(GameData.Game.AllPlayers);
        // Four heroes with two skills each make 8 cards, and the plum and the oilskin bring them
        // to the 10 that are counted below.
        XPCardModel[] skills =
            [.. GameData.Game.AllPlayers.Take(4).SelectMany(player => UserCollectionManager.GetSkills(player.Model!, true).Take(2))];
        GameData.Game.UnlockedSkills.AddRange(skills.Select(card => card.Id));
        Give("CSM_PLUM", "ARMOR_OILSKIN");
        Dialog.SyncTo(completionRequired: true, null, isPartyChosen: true);
        _stage.Settle();
        Assert.Equal((10, 0), (ProvidedPages.CountCards(ProvidedPages.TABLE_PAGE_INDEX), Dialog.ScrollRectDisplay.Hidden.Y));
        foreach (XPCardModel card in skills)
        {
            _stage.Click(OrvikLocalization.Get(card.KeyName));
            // The rule is looked for without its tags, as the screen shows only the words.
            Assert.True(_stage.Player.Sees(OrvikTools.StripHTMLTags(OrvikLocalization.Get(card.RuleKey))));
        }
    }

    [Fact]
    public void Over_a_story_both_arrows_pass_empty_pages_and_the_last_page_answers()
    {
        Give("CSM_PLUM", "WEAPON_PART_A_BOW_2");
        UIGame.Instance.StoryMessageDialog.IsInventoryProvided = true;
        Dialog.SyncTo(completionRequired: true, null);
        var message = new MessageRequest("Take these.") { CallbackContinue = () => _callbacks++ };
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(message, new StoryMessageSettings(), isVirtue: false);
        // Four seconds go by, so that the message and the pages over it have both come up.
        _stage.Engine.Step(240);
        Assert.False(Dialog.CategoryTabBackwardButton.Interactable);
        // Going forward and back again must end on the page with the plum. The pages between it
        // and the bow are empty, and neither arrow may stop on them.
        _stage.Click("NextPage", "FormerPage");
        Assert.True(_stage.Player.Sees("Thimble of Plum"));
        _stage.Player.Press(Key.Return);
        _stage.Settle();
        Assert.True(_stage.Player.Sees("Grandmother’s Bow"));
        // Turning pages by arrow or by Return must not answer the story. Only the button on the
        // last page does.
        Assert.Equal(0, _callbacks);
        _stage.Click("Choose heroes");
        Assert.Equal(1, _callbacks);
    }
}
