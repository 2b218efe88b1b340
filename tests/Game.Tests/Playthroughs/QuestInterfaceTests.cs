/*
 * Plays the first quest with two heroes on a headless engine and checks how the interface behaves
 * when a menu, message, card, language switch or load cuts into something else. A test acts
 * through _player, which clicks and presses keys, or through Table, which presses objects and
 * settles the game. It then steps the engine and reads the result from the static singletons
 * behind Hub, Root and Enemies. Input and animation need steps to take effect, so a check that
 * follows a press without a Step or StepUntil would usually see the old state. Play,
 * SwitchLanguage and SpawnHand hold the set-up that several tests share.
 */
using Orvik.Qelm.Glossary;
using Orvik.Qelm.UI;
using Orvik.Qelm.WorldMap;
using Rendmark.Game.Tests.Quests;
using Rendmark.Game.Tests.Saves;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The shipped hub over the first quest, when one thing happens in the middle of another.</summary>
[Trait("Category", "Slow")]
public sealed class QuestInterfaceTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so Engine and Table, which both come
    /// from this object, can be used there. xUnit builds a new instance for every test case, so no
    /// case inherits another's quest, and Dispose ends this one.
    /// </summary>
    private readonly ShippedQuest _quest = new("STORY_QUEST_1", heroCount: 2);
    private readonly TestPlayer _player;

    public QuestInterfaceTests()
    {
        // The player needs the engine of the quest, so it comes second, and the settling comes
        // last so that no test body starts in the middle of the quest's opening.
        _player = new TestPlayer(Engine);
        Table.Settle();
    }

    /// <summary>
    /// Looked up at every use and not kept in a field, because a test may load another scene and
    /// must then see the instance of that moment.
    /// </summary>
    private static UIGame Hub => UIGame.Instance;

    private static PersistentGameObject Root => PersistentGameObject.Instance;

    /// <summary>
    /// The list itself in its current order, not a copy. Tests rely on positions in it: Enemies[^1]
    /// is the newest after a spawn, and Enemies[0] is the one moved to the front.
    /// </summary>
    private static List<SerializedEnemy> Enemies => GameData.Game.Enemies;

    private Headless Engine => _quest.Engine;

    private TablePlayer Table => _quest.Table;

    public void Dispose() => _quest.Dispose();

    /// <summary>
    /// Each row gives the button that opens a menu, the entry to click in it, and the exact dialog
    /// class that must then be showing.
    /// </summary>
    [Theory]
    [InlineData("SubmenuOptionsButton", "Log", typeof(UIQuestLog))]
    [InlineData("SubmenuOptionsButton", "CampaignLog", typeof(UICampaignLog))]
    [InlineData("SubmenuOptionsButton", "Glossary", typeof(GlossaryController))]
    [InlineData("SubmenuOptionsButton", "Settings", typeof(UIGameSettings))]
    [InlineData("SubmenuPartyButton", "Inventory", typeof(UIInventoryDialog))]
    [InlineData("SubmenuPartyButton", "Feats", typeof(UIFeatsDialog))]
    [InlineData("SubmenuPartyButton", "Skills", typeof(UIHeroXPCardDialog))]
    public void A_menu_entry_opens_its_screen_and_Escape_leads_back(string menu, string entry, Type screen)
    {
        _player.Click(menu);
        Engine.Step(30);
        _player.Click(entry);
        Engine.Step(60);
        // The types are compared for equality, so a visible dialog of a derived class would not
        // count as the screen.
        Assert.Contains(Stage.FindAll<UIDialogBase>(), dialog => dialog.GetType() == screen && dialog.IsVisible);

        _player.Press(Key.Escape);
        Engine.Step(60);
        // An alpha of 1 shows that the hero views are fully opaque again. With the flag alone, a
        // hub that stayed faded after the dialog closed would pass.
        Assert.Equal((false, 1f), (Hub.IsDialogOpen, Hub.HeroMenu.HeroMiniViewContent.Alpha));
        Assert.Empty(_quest.Complaints);
    }

    [Fact]
    public void The_inventory_opens_with_no_tab_lit_and_narrows_pieces_only_to_heroes_of_the_party()
    {
        UIInventoryDialog bag = Hub.InventoryDialog;
        bag.Open();
        Engine.Step(60);
        // Inactive groups are searched too, so a lit tab in a hidden part of the bag also fails
        // the test.
        Assert.DoesNotContain(bag.Object.FindAllBelow<UIListGroup>(includeInactive: true), group => group.Tab!.IsOn);
        // Sequences are compared in order and length, so exactly two hero views may be active,
        // with Tessaly before Pellam.
        Assert.Equal(["HERO_TESSALY", "HERO_PELLAM"],
            bag.HeroMiniViews.Where(hero => hero.Object.IsActive).Select(hero => hero.GetHeroId()));
    }

    [Fact]
    public void A_page_of_the_story_has_the_menu_too_and_gives_it_back_to_the_board()
    {
        // The parent is noted before the page opens, so that the end of the test can tell whether
        // the options menu hangs under the very same object again.
        SceneObject home = Hub.OptionsMenu.Object.Parent!;
        Root.StoryMessages.DisplayMessage(new MessageRequest("There is a door in the hill."),
            new StoryMessageSettings { CloseOnFinish = true }, isVirtue: false);
        // Its backdrop comes from the disk.
        Engine.StepUntil(() => Hub.StoryMessageDialog.IsVisible);
        _player.WaitFor("Continue");
        // This Escape brings up the menu over the story page, where the rule book is picked. The
        // second one closes only the rule book, and the page must still be visible after it.
        _player.Press(Key.Escape);
        Engine.Step(30);
        _player.Click("Rule book");
        Engine.Step(60);
        _player.Press(Key.Escape);
        Engine.Step(60);
        Assert.Equal((false, true), (Hub.Glossary.IsVisible, Hub.StoryMessageDialog.IsVisible));

        // The message has a single page and CloseOnFinish is set, so one Return is enough to close
        // it.
        _player.Press(Key.Return);
        _player.WaitUntil(() => !Hub.StoryMessageDialog.IsVisible, "the page to close");
        Assert.Same(home, Hub.OptionsMenu.Object.Parent);
        Assert.Empty(_quest.Complaints);
    }

    [Fact]
    public void A_press_that_closes_an_explanation_leaves_the_page_below_it()
    {
        Root.StoryMessages.DisplayMessage(new MessageRequest("There is a door in the hill."),
            new StoryMessageSettings { CloseOnFinish = true }, isVirtue: false);
        Engine.StepUntil(() => Hub.StoryMessageDialog.IsVisible);
        _player.WaitFor("Continue");
        Engine.Step(120);
        var tip = Hub.Find<Orvik.Qelm.Glossary.UIGlossaryTip>();
        // A point in the middle of the width and at four fifths of the height, (640, 576) in a
        // window of 1280 by 720. It lies far from the small area at the origin that is handed to
        // the tip.
        var sky = new Vector2(Screen.Width / 2f, Screen.Height * 0.8f);
        tip.Show(UserCollectionManager.GetGlossaryTerm("TERM_MOVE")!, Hub.StoryMessageDialog.TextMessage, new Area(0, 0, 9, 9));
        Engine.Step(2);
        _player.ClickAt(sky);
        Engine.Step(60);
        // Both values matter: a press that closed the tip and also reached the page below would
        // give false for the second.
        Assert.Equal((false, true), (tip.Object.IsActive, Hub.StoryMessageDialog.IsVisible));

        // The page has to answer its own button still, so the swallowed press has not left it
        // blocked.
        _player.Click("Continue");
        _player.WaitUntil(() => !Hub.StoryMessageDialog.IsVisible, "the page to close");
    }

    [Fact]
    public void Escape_closes_a_text_and_opens_no_options()
    {
        PersistentGameObject.Instance.Messages.DisplayQuickMessage("UI_YES", startRunning: true);
        Engine.Step(30);
        // Without this check the last assertion would also hold if the message had never opened.
        Assert.True(Hub.IsMessageOpen);

        _player.Press(Key.Escape);
        Engine.Step(60);
        // With nothing open, Escape opens the options, as another test here relies on. The second
        // value catches a press that closes the message and is then used again for that.
        Assert.Equal((false, false), (Hub.IsMessageOpen, Hub.SettingsDialog.IsVisible));
    }

    [Fact]
    public void Escape_turns_no_page_that_has_no_way_back()
    {
        // Run directly and not through Play, which would go on to settle the table while this page
        // has to stay open.
        QuestStage.ReadTree("<MessageNode key='UI_YES' backDisabled='true'/>").Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        Engine.Step(60);
        // Checked after each of three presses, so a page that withstands the first Escape and
        // gives way to a later one fails as well.
        for (int press = 0; press < 3; press++)
        {
            _player.Press(Key.Escape);
            Engine.Step(60);
            Assert.True(Hub.IsMessageOpen);
        }
    }

    [Fact]
    public void Escape_goes_back_to_the_page_before()
    {
        QuestStage.ReadTree("<MessageNode key='UI_YES'/><MessageNode key='UI_NO'/>").Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        Engine.Step(60);
        // The shown text is remembered instead of a literal, so the test does not depend on the
        // wording of the key.
        string first = Hub.MessageDialog.TextMessage.Text;
        _player.Press(Key.Return);
        Engine.Step(60);
        // Proves that Return really turned the page. Otherwise the first text would still be there
        // at the end without Escape having done anything.
        Assert.NotEqual(first, Hub.MessageDialog.TextMessage.Text);

        _player.Press(Key.Escape);
        Engine.Step(60);
        Assert.Equal((true, first, false), (Hub.IsMessageOpen, Hub.MessageDialog.TextMessage.Text, Hub.SettingsDialog.IsVisible));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Answers_beside_the_board_stay_on_the_screen(int count)
    {
        // Repeats the same choice, so a count of 3 puts three MessageChoice elements inside one
        // node.
        string answers = string.Concat(Enumerable.Repeat("<MessageChoice key='UI_YES'/>", count));
        QuestStage.ReadTree($"<MultipleChoiceMessageNode key='UI_YES' focusOn='Other' anchor='Bottom'>{answers}</MultipleChoiceMessageNode>")
            .Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        Engine.Step(60);
        // The area is nullable, and Value throws if the message covers nothing, which fails the
        // test instead of letting it pass unmeasured.
        Area covered = Hub.MessageDialog.CoveredArea!.Value;
        // Only the left and right edges are checked. The area is the failure message, so a failing
        // count shows by how much it sticks out.
        Assert.True(covered.X >= 0 && covered.Right <= Screen.Width, $"{covered}");
    }

    [Fact]
    public void The_menu_behind_the_cog_lies_over_a_message_that_leaves_the_board_in_sight()
    {
        // The sentence has 18 characters with its last space, so forty of them make a text of 720,
        // enough for a large message box.
        string longText = string.Concat(Enumerable.Repeat("They are on time. ", 40));
        QuestStage.ReadTree($"<MessageNode key='{longText}' focusOn='Other' anchor='Bottom'/>").Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        Engine.Step(30);
        _player.Click("SubmenuOptionsButton");
        Engine.Step(30);
        // Takes whatever lies foremost at the place of the save button and climbs to the options
        // menu above it. If the message covers the button, the climb ends elsewhere or in null,
        // and Same fails.
        Assert.Same(Hub.OptionsMenu, HitTest.Foremost(ScreenWatch.PlaceOf(Hub.OptionsMenu.SaveAndQuitButton.Object))
            ?.Object.FindAbove<UIOptionsMenu>());
    }

    [Fact]
    public void A_new_language_reaches_all_that_shows_but_no_objective_that_was_taken_back()
    {
        SpawnHand();
        // This objective is settled first, so it is the one to return to when the next is taken
        // back.
        Play("<SetObjective key='UI_YES'/>");
        QuestStage.ReadTree("<SetObjective key='UI_NO'/><MessageNode key='UI_DONE'/>").Run();
        // Going back from the message also undoes the SetObjective step before it, so UI_YES is in
        // force again when the language changes.
        Table.Press(Hub.MessageDialog.ButtonBack.Object);
        Table.Settle();
        Label[] labels =
        [
            Hub.Objective.LabelCurrentObjectiveTitle, Hub.Find<UIRoundRibbon>().LabelRound, Hub.HeroMenu.MiniViews[0].HeroName,
        ];
        // The texts are copied out now because the labels themselves are about to change. Later
        // the same label objects are compared with these strings.
        string[] english = Array.ConvertAll(labels, label => label.Text);

        SwitchLanguage("Russian", "ru");
        // This is the Russian for "Yes". The word for "No" here would mean that the switch had
        // revived the objective that was taken back.
        Assert.Equal("Да", Hub.Objective.LabelCurrentObjective.Text);
        Assert.DoesNotContain(labels, label => english.Contains(label.Text));

        QuestStage.ReadTree("<SetObjective key='UI_NO'/><MessageNode key='UI_DONE'/>").Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        // This time the switch falls between setting the second objective and taking it back. The
        // undo must bring back the first objective in English, and not the Russian text that was
        // showing when the second replaced it.
        SwitchLanguage("English", "en");
        Table.Press(Hub.MessageDialog.ButtonBack.Object);
        Table.Settle();
        Assert.Equal("Yes", Hub.Objective.LabelCurrentObjective.Text);
    }

    [Fact]
    public void A_card_that_was_put_aside_comes_back_in_the_new_language()
    {
        SerializedEnemy hand = SpawnHand();
        UIEnemyActivationDialog card = Hub.EnemyActivationDialog;
        GameController.Instance.PerformEnemyActivation(hand);
        // Waits until the card is open and at rest, so the English texts are read from a finished
        // card.
        Engine.StepUntil(() => card is { IsVisible: true, IsTweening: false });
        Label[] labels = [card.TextTarget, card.TextActivation, card.Duel.TextEnemyName, card.Order.TextOrder];
        string[] english = Array.ConvertAll(labels, label => label.Text);
        card.SetMinimized(true, tween: true);
        Engine.StepUntil(() => !card.IsVisible);

        // The language changes while the card is hidden, so its labels must be brought up to date
        // although nobody sees them.
        SwitchLanguage("Russian", "ru");
        card.SetMinimized(false, tween: true);
        // No step lies between restoring the card and this check, so the old language may not show
        // even for a moment.
        Assert.DoesNotContain(labels, label => english.Contains(label.Text));
    }

    [Fact]
    public void A_banner_does_not_outlast_a_load()
    {
        Table.Press(Hub.ButtonEnd.Object);
        // The reload has to strike while the banner is up. Reloading before or after it would
        // prove nothing.
        Engine.StepUntil(() => Hub.PhaseTransition.IsDisplayingPhase);
        _quest.Reload();
        Assert.False(Hub.PhaseTransition.IsDisplayingPhase);
    }

    [Fact]
    public void Nothing_is_pressed_past_the_options_when_a_card_opens_behind_them()
    {
        SerializedEnemy hand = SpawnHand();
        // Nothing else is open, so this Escape opens the options. The activation card then comes
        // up behind them.
        _player.Press(Key.Escape);
        Engine.Step(30);
        GameController.Instance.PerformEnemyActivation(hand);
        Engine.StepUntil(() => Hub.EnemyActivationDialog is { IsVisible: true, IsTweening: false });

        Assert.True(Hub.SettingsDialog.IsVisible);
        // Looks 20 pixels inside two opposite corners, (20, 20) and (1260, 700) at 1280 by 720. A
        // hit on anything but the options, or on nothing, fails.
        foreach (Vector2 corner in (Vector2[])[new(20, 20), new(Screen.Width - 20, Screen.Height - 20)])
            Assert.Same(Hub.SettingsDialog, HitTest.Foremost(corner)?.Object.FindAbove<UIGameSettings>());
    }

    [Fact]
    public void Tabs_keep_to_their_enemies_in_a_new_order_and_after_an_interrupted_treasure()
    {
        SpawnHand();
        SerializedEnemy second = SpawnHand();
        // Setting the index to 0 moves the newest enemy to the front of the list, and the tabs
        // must follow.
        SerializedEnemy.SetIntField(second, SerializedEnemy.IntFields.Index, 0);
        Assert.Same(second, Enemies[0]);
        // Compared by reference, so two hands spawned by the same step cannot stand in for one
        // another.
        Assert.Equal(Enemies, Hub.EnemyMenu.MiniTabs.Select(tab => tab.Enemy), ReferenceEqualityComparer.Instance);

        QuestStage.ReadTree("<GiveTreasure isGoldEnabled='true' explicitGold='5'/>").Run();
        Engine.StepUntil(() => Hub.IsMessageOpen);
        // Runs other steps while the treasure's message is still open, which is the interruption
        // the test is named for.
        Play("<MessageNode key='UI_YES'/>");
        // Makes sure the order has changed again. Otherwise the comparison below would only repeat
        // the earlier one.
        Assert.NotSame(second, Enemies[0]);
        Assert.Equal(Enemies, Hub.EnemyMenu.MiniTabs.Select(tab => tab.Enemy), ReferenceEqualityComparer.Instance);
    }

    [Fact]
    public void The_reward_says_what_its_things_do_and_Return_leads_on_to_a_summary_that_names_them()
    {
        GameController.Instance.EndQuest(isVictory: true);
        Table.SettleUntil(() => Hub.IsMessageOpen);
        bool isExplained = false;
        // The limit of 16 pages ends the loop even if the quest is never over, and the assertions
        // after it then report what is missing.
        for (int pages = 0; pages < 16 && !TablePlayer.IsOver; pages++)
        {
            Engine.Step(90);
            // Gathered over all pages, since the description appears on one of them and is gone
            // once Return leads on.
            isExplained |= Hub.MessageDialog.TextMessage.Text.Contains(OrvikLocalization.Get("CSM_DRY_SOCKS_DESC"));
            _player.Press(Key.Return);
            Engine.Step(90);
            // The backdrop of the next page may still be on its way from the disk.
            Engine.StepUntil(() => TablePlayer.IsOver || Hub.MessageDialog.IsVisible || Hub.StoryMessageDialog.IsVisible);
        }
        Assert.True(isExplained);
        Assert.Contains("Hot Soup, Dry Socks", Hub.QuestSummaryDialog.TextHint.Text);
    }

    [Fact]
    public void R_and_the_boards_button_bring_a_strayed_board_back_and_an_open_view_stays_open()
    {
        GameSceneController board = GameSceneController.Instance;
        Transform eye = board.CameraEncounter.Transform, place = board.DefaultEncounterCameraTransformNormalView!;
        foreach (Action bringBack in (Action[])[() => _player.Press(Key.R), () => Table.Press("BoardButton")])
        {
            // Moves the camera about 5.1 units away, the root of 16 + 1 + 9. It happens before
            // each of the two ways back, so the second has something to do too.
            eye.Position += new Vector3(4, 1, -3);
            bringBack();
            Engine.Step(60);
            Assert.InRange(Vector3.Distance(place.Position, eye.Position), 0, 0.01f);
        }

        (string, GameView)[] views = [("BoardButton", GameView.Normal), ("EnemiesButton", GameView.Enemy)];
        // Each button is pressed twice, because a second press must keep its view and not toggle
        // it off. The enemies come last, so that the Escape after the loop has a view to leave.
        foreach ((string view, GameView open) in views)
        {
            Table.Press(view);
            Engine.Step(60);
            Table.Press(view);
            Engine.Step(60);
            Assert.Equal(open, board.View);
        }
        _player.Press(Key.Escape);
        Engine.Step(60);
        Assert.Equal((GameView.Normal, false), (board.View, Hub.SettingsDialog.IsVisible));
    }

    [Fact]
    public void A_message_of_usual_length_leaves_every_hero_and_every_enemys_health_and_defence_in_sight()
    {
        while (Enemies.Count < 7) SpawnHand();
        // Switches on every hero view, whether or not this party of two uses it, so the whole row
        // is tested against the message.
        foreach (UIHeroMiniView card in Hub.HeroMenu.MiniViews) card.Object.IsSwitchedOn = true;
        Engine.Step(60);
        // A function and not a value, because the last health bar is measured three times: before
        // the message, beside it and after it.
        Area LastBar() => ScreenSpace.Cover((LayoutRect)Hub.EnemyMenu.MiniTabs[^1].SliderHealth.Transform);
        Area before = LastBar();
        QuestStage.ReadTree("<MessageNode key='Q01_LADDER_HINT' focusOn='Self' anchor='Bottom'/>").Run();
        // Waits for the covered area itself and not just for an open message, since Value below
        // would throw on null.
        Engine.StepUntil(() => Hub.MessageDialog.CoveredArea != null);
        Engine.Step(60);
        Area covered = Hub.MessageDialog.CoveredArea!.Value;
        float box = covered.Top;
        Assert.All(Hub.HeroMenu.MiniViews, hero =>
            Assert.True(ScreenSpace.Cover((LayoutRect)hero.Transform).Intersect(covered) is { Width: 0 } or { Height: 0 }));
        // Y grows upwards. The first half proves that the bar would have been hidden below the top
        // of the message, so the second shows that the tabs really moved out of its way.
        Assert.True(before.Y < box && LastBar().Y >= box, $"{before.Y} and {LastBar().Y} beside {box}");
        UIEnemyMiniTab[] tabs = [.. Hub.EnemyMenu.MiniTabs];
        // A second column would cover the board.
        Assert.Single(tabs.Select(tab => ScreenSpace.Cover((LayoutRect)tab.Transform).X).Distinct());
        // The bar, the number and the notes of each tab must lie above the message, with one pixel
        // of tolerance. No later tab may overlap them by more than 1 in width and 2 in height. For
        // the last tab the slice is empty.
        for (int i = 0; i < tabs.Length; i++)
            foreach (Component part in (Component[])[tabs[i].SliderHealth, tabs[i].LabelHealth!, tabs[i].Notes!])
            {
                Area seen = ScreenSpace.Cover((LayoutRect)part.Transform);
                Assert.InRange(seen.Y, box - 1, Screen.Height);
                Assert.DoesNotContain(tabs[(i + 1)..], later =>
                    ScreenSpace.Cover((LayoutRect)later.Transform).Intersect(seen) is { Width: > 1, Height: > 2 });
            }

        _player.Press(Key.Return);
        Engine.Step(60);
        // The areas must be equal exactly, so the column may not creep a little with each message.
        Assert.Equal(before, LastBar());
    }

    [Fact]
    public void Eight_enemies_stand_above_the_end_of_the_round()
    {
        while (Enemies.Count < 8) SpawnHand();
        Engine.Step(60);
        // The lower edge of each tab must reach at least the top of this button, since Y grows
        // upwards.
        float edge = ScreenSpace.Cover((LayoutRect)Hub.ButtonEnd.Transform).Top;
        Assert.All(Hub.EnemyMenu.MiniTabs, tab => Assert.InRange(ScreenSpace.Cover((LayoutRect)tab.Transform).Y, edge, Screen.Height));
    }

    [Fact]
    public void A_tall_window_shows_eight_enemies_side_by_side_and_a_wide_one_its_column_again()
    {
        UIEnemyMenu menu = Hub.EnemyMenu;
        while (Enemies.Count < 7) SpawnHand();
        Engine.Step(60);
        // The layout of seven tabs in the wide window, kept to compare with after the detour
        // through a tall one.
        Area[] before = FindTabs();
        Screen.Resize(720, 1280);
        SpawnHand();
        Engine.Step(60);
        // A second, slightly different tall size makes the tabs be laid out again while they
        // already stand side by side.
        Screen.Resize(720, 1300);
        Engine.Step(60);
        Area[] tabs = FindTabs();
        Area heroes = ScreenSpace.Cover((LayoutRect)Hub.HeroMenu.MiniViews[0].Transform);
        for (int i = 0; i < tabs.Length; i++)
        {
            // A tab that equals its own intersection with the region above the heroes lies wholly
            // inside it.
            Assert.Equal(tabs[i], tabs[i].Intersect(new Area(0, heroes.Top, Screen.Width, Screen.Height)));
            Assert.DoesNotContain(tabs[(i + 1)..], later => later.Intersect(tabs[i]) is { Width: > 1, Height: > 1 });
        }

        // Removes the eighth enemy, so that seven tabs are compared with seven.
        GameController.Instance.RemoveEnemy(Enemies[^1]);
        Screen.Resize(1280, 720);
        Engine.Step(60);
        Assert.Equal(before, FindTabs());

        Area[] FindTabs() => [.. menu.MiniTabs.Select(tab => ScreenSpace.Cover((LayoutRect)tab.Transform))];
    }

    [Fact]
    public void A_round_begins_with_the_board_even_if_players_looked_at_enemies_last()
    {
        GameSceneController.Instance.View = GameView.Enemy;
        GamePhases.Change(GamePhase.Shadow, displayDialog: false, recordChange: true, fromUndo: false);
        // The change to the Shadow phase must leave the view alone, so it is the Hero phase that
        // resets it and not just any change. No step is taken, so both effects must come within
        // the call.
        Assert.Equal(GameView.Enemy, GameSceneController.Instance.View);
        GamePhases.Change(GamePhase.Hero, displayDialog: false, recordChange: true, fromUndo: false);
        Assert.Equal(GameView.Normal, GameSceneController.Instance.View);
    }

    [Fact]
    public void An_enemy_that_is_shown_alone_stays_before_the_camera_when_another_is_defeated()
    {
        SerializedEnemy first = SpawnHand(), last = SpawnHand();
        GameSceneController board = GameSceneController.Instance;
        board.View = GameView.Enemy;
        Table.Press(Hub.EnemyMenu.GetMiniTab(last)!.Object);
        // Measured as the distance along X between preview and camera, so it holds even if both of
        // them move together.
        float before = FindWayAside();
        GameController.Instance.RemoveEnemy(first);
        Assert.Equal(before, FindWayAside(), 0.01f);

        float FindWayAside()
        {
            // Lets 120 steps pass before measuring, so that a movement begun by the press or the
            // removal can come to rest.
            Engine.Step(120);
            return EnemyView.Instance.GetPreview(last)!.Transform.Position.X - board.CameraEncounter.Transform.Position.X;
        }
    }

    [Fact]
    public void Continue_on_the_title_leads_back_into_the_quest()
    {
        // Sets the save slot and a party name before the round ends, because the title screen is
        // later recognised by that name.
        GameData.Instance.CurrentSaveIndex = DataConstants.FIRST_SAVE_INDEX;
        GameData.Game.PartyName = "The Late Ones";
        Table.EndRound();
        // Taken after the round has ended, so it is the state that Continue must restore.
        string before = ShippedQuest.Situation;
        LevelLoader.Instance.LoadTitlescreen(isFirstStartup: false, displayFacts: false, enableCredits: false);
        Engine.StepUntil(() => _player.Sees("The Late Ones"));
        Table.Press("Continue");
        Engine.StepUntil(() => Hub.LoadingScreen.IsWaitingForInput);
        Table.Press(Hub.LoadingScreen.ButtonLoadingContinue.Object);
        Engine.StepUntil(() => !SaveLoadController.Instance.IsLoading);
        Table.Settle();
        Assert.Equal(before, ShippedQuest.Situation);
    }

    [Fact]
    public void An_act_whose_end_cannot_be_saved_goes_on_in_the_city_where_it_can_be_saved_later()
    {
        UserCollectionManager.GetQuest(GameData.Game.QuestId, true)!.RequireWin = true;
        GameController.Instance.EndQuest(isVictory: true);
        Table.SettleUntil(() => TablePlayer.IsOver);
        // The disk fails only inside this block. Leaving it ends the failure, so the save at the
        // end of the test can succeed.
        using (FailingDisk.Always())
        {
            Table.Press(Hub.QuestSummaryDialog.ButtonContinue.Object);
            // Waits for the notice of the failed save and for the end of the transition, so that
            // the city is checked only once it can be seen.
            Engine.StepUntil(() => _player.Sees(OrvikLocalization.Get("UI_SAVE_FAILED")) && !Hub.TransitionerParent.IsActive);
        }
        Assert.True(WorldMapSceneController.Instance.IsCityVisible);

        Table.SettleUntil(() => !Root.ProcessStack.IsProcessing && TablePlayer.TakesClicks(Hub.OptionsMenu.Button.Object));
        Assert.NotEmpty(GameData.Game.ActiveDestinationIds);
        _player.Click("SubmenuOptionsButton");
        Engine.Step(30);
        _player.Click("SaveAndQuit");
        Engine.StepUntil(() => LevelLoader.CurrentScene == Scene.Titlescene && Hub.LoadingScreen.IsWaitingForInput);
        // Reads the save back from the slot instead of looking at the running game. If nothing had
        // been written, the chain would throw on null.
        SerializedGame saved = SaveLoadController.GetMostRecentSaveData(DataConstants.FIRST_SAVE_INDEX)!.GameSceneData!.GameState!;
        Assert.Contains("STORY_QUEST_1", saved.CompletedDestinationIds);
    }

    private void Play(string steps)
    {
        // Runs the steps and settles, so it suits set-up that must be over when it returns. A test
        // that needs a page to stay open calls ReadTree and Run itself.
        QuestStage.ReadTree(steps).Run();
        Table.Settle();
    }

    private void SwitchLanguage(string language, string code)
    {
        Root.SwitchLanguage(language, code);
        // The switch takes several steps. After the flag falls, two more pass before a caller
        // reads any label.
        Engine.StepUntil(() => !Root.IsSwitchingLanguage);
        Engine.Step(2);
    }

    private SerializedEnemy SpawnHand()
    {
        Play("<SpawnEnemy key='UI_YES' model='ENEMY_REANIMATE_CORE' tier='1'/>");
        // Relies on a new enemy being added at the end of the list. Every call spawns the same
        // model and tier, so callers tell their hands apart by reference.
        return Enemies[^1];
    }
}
