/*
 * Works the game's own screen with a simulated pointer: heroes are dragged onto enemies or the
 * round button, tabs and menus are clicked, and the controls are read afterwards. The constructor
 * loads the Skirmish scene, resets the hub, answers the opening and enters the phase of the
 * heroes. _hand moves the pointer, while _people answers the story and steps back. Controls follow
 * the game over some frames, so the engine is often stepped before a check, and a shorter wait
 * could miss the change.
 */
namespace Rendmark.Game.Tests.Quests;

/// <summary>Plays a small quest with nothing but the pointer, on the controls that ship.</summary>
public sealed class QuestHudTests : IDisposable
{
    private readonly QuestStage _stage = new("Quests/Skirmish.scene.xml");
    private readonly QuestPlayer _people;
    private readonly TestPlayer _hand;

    public QuestHudTests()
    {
        // The hub is one shared instance, so it is reset before the quest says anything on it.
        Hub.ResetForScene(UIScene.Game);
        _people = new QuestPlayer(_stage);
        _hand = new TestPlayer(_stage.Campaign.Engine);
        _people.Begin();
        _people.AnswerAll();
        // The phase is set without a dialog or a recorded change, so that a test starts with no
        // message open and nothing of this to step back over.
        Hub.SetGamePhase(GamePhase.Hero, displayDialog: false, recordChange: false, fromUndo: false);
    }

    private static UIGame Hub => UIGame.Instance;

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_attacks_the_enemy_on_whom_it_is_dropped(bool isAnotherHerosSheetOpen)
    {
        if (isAnotherHerosSheetOpen) _hand.Click("Pellam");
        _stage.Campaign.Engine.Step(30);
        Assert.Equal(isAnotherHerosSheetOpen, Hub.HeroMenu.DialogHeroView.IsVisible);
        // The assignment names the tab and passes that name on at once, because Drag finds its
        // target by name.
        _hand.Drag("Ostra", onto: Hub.EnemyMenu.MiniTabs[1].Object.Name = "Second enemy");
        Assert.True(Hub.HeroWeaponSelectDialog.IsVisible);
        BlackboardSource attack = _stage.Quest.CurrentEncounter!.HeroAttackTree!.Blackboard!.Source;
        // Player 0 is Ostra, who was dragged, even when the sheet of another hero was open.
        Assert.Equal((0, _stage.Game.Enemies[1].GUID), (attack.GetValue<int>("PlayerIndex"), attack.GetValue<string>("EnemyGUID")));
        Assert.False(Hub.ButtonEnd.Interactable);
        Assert.Equal((-1, false), (Hub.HeroMenu.SelectedIndex, Hub.GenericActionTab.Object.IsActive));
    }

    [Fact]
    public void Whoever_lies_under_a_dragged_hero_lights_up()
    {
        // The pointer is pressed once and stays down, so the hero is carried from tab to tab
        // without a drop.
        _hand.PointAt("Ostra");
        Pointer.Press(0);
        _stage.Campaign.Engine.Step();
        foreach (UIEnemyMiniTab tab in Hub.EnemyMenu.MiniTabs)
        {
            Pointer.MoveTo(ScreenSpace.Cover((LayoutRect)tab.Transform).Center);
            _stage.Campaign.Engine.Step(2);
            Assert.Equal([tab], Hub.EnemyMenu.MiniTabs.Where(other => other.ImageHighlight.IsActive));
        }
        Pointer.MoveTo(Screen.Size / 2);
        _stage.Campaign.Engine.Step(2);
        Assert.DoesNotContain(Hub.EnemyMenu.MiniTabs, tab => tab.ImageHighlight.IsActive);
        Pointer.Release(0);
    }

    [Fact]
    public void Only_who_drops_a_hero_on_an_empty_place_is_told_what_takes_heroes()
    {
        Vector2 card = ScreenWatch.PlaceOf(Hub.HeroMenu.MiniViews[0].Object);
        // A move of one unit from the middle of the card ends on the card itself and gives no
        // message, while one to the middle of the screen does.
        foreach ((Vector2 place, bool isTold) in ((Vector2, bool)[])[(card + Vector2.One, false), (Screen.Size / 2, true)])
        {
            _hand.DragBetween(card, place);
            _stage.Campaign.Engine.Step(10);
            Assert.Equal(isTold, ScreenWatch.Find(OrvikLocalization.Get("UI_NOTHING_TO_DROP_ON")) != null);
        }
        Assert.Equal(-1, Hub.HeroMenu.SelectedIndex);
    }

    [Fact]
    public void Other_actions_are_noted_on_the_portrait_until_the_next_phase_of_the_heroes()
    {
        // Their tab lies over the button for the round while a hero is dragged.
        _hand.Drag("Ostra", onto: "ButtonEnd");
        // The second drag raises the same icon to x2, while the save keeps one entry for each
        // action.
        _hand.Drag("Ostra", onto: "ButtonEnd");
        UIHeroActionIcon icon = Array.Find(Hub.HeroMenu.MiniViews[0].ActionIcons, icon => icon.ActionType == ActionIconType.Generic)!;
        Assert.Equal((2, "x2", 2), (icon.ActionTotal, icon.ActionTotalText.Text, _stage.Game.SavedActionIcons.Count));

        // The count survives the change to the shadows, and the return to the heroes clears it
        // along with the saved entries.
        Hub.SetGamePhase(GamePhase.Shadow, displayDialog: true, recordChange: true, fromUndo: false);
        Assert.Equal((2, false), (icon.ActionTotal, Hub.ButtonEnd.Object.IsActive));
        Hub.SetGamePhase(GamePhase.Hero, displayDialog: true, recordChange: true, fromUndo: false);
        Assert.Equal((0, 0, true), (icon.ActionTotal, _stage.Game.SavedActionIcons.Count, Hub.ButtonEnd.Object.IsActive));
    }

    [Fact]
    public void A_noted_action_is_taken_back_on_the_page_of_its_hero_together_with_its_price()
    {
        UIHeroMiniView card = Hub.HeroMenu.MiniViews[0];
        int before = _stage.Game.QuestSummary.ActionsPerformed[(int)ActionIconType.Generic];
        _hand.Click("Ostra");
        _stage.Campaign.Engine.Step(60);
        // Nothing has been noted yet, so the page of the hero offers nothing to take back.
        Assert.Null(ScreenWatch.Find("TakeBack"));
        Hub.HeroMenu.Hide();
        _stage.Campaign.Engine.Step(60);

        string[] prices = ["UI_SAME_NOTED_TWICE", "UI_ONE_NOTED_TOO_MANY"];
        string[] inWords = ["UI_ONE_ACTION_NOTED", "UI_TWO_ACTIONS_NOTED", "UI_MORE_THAN_TWO_ACTIONS"];
        for (int i = 0; i < inWords.Length; i++)
        {
            // The last one on the page, which is as good as the tab.
            if (i < 2) _hand.Drag("Ostra", onto: "ButtonEnd");
            else
            {
                _hand.Click("Ostra");
                _stage.Campaign.Engine.Step(60);
                _hand.Click("Note");
            }
            _stage.Campaign.Engine.Step(10);
            Assert.Equal(inWords[i], card.Get<UIHeroTurn>()!.TextNoted.Term);
            // The price lags one behind the words: none for the first action, UI_SAME_NOTED_TWICE
            // for the second and UI_ONE_NOTED_TOO_MANY for the third, where i is 2 and only price
            // 1 equals i - 1.
            for (int price = 0; price < prices.Length; price++)
                Assert.Equal(price == i - 1, ScreenWatch.Find(OrvikLocalization.Format(prices[price], "Ostra", 2)) != null);
        }

        // Three actions are noted, so the presses leave 2, 1 and 0. Icons, saved entries and the
        // summary must fall together, or the game would count an action that the portrait no
        // longer shows.
        for (int noted = 2; noted >= 0; noted--)
        {
            _stage.Campaign.Engine.Step(60);
            _hand.Click("TakeBack");
            _stage.Campaign.Engine.Step(10);
            Assert.Equal((noted, noted, noted + before),
                (card.ActionIcons.Sum(icon => icon.ActionTotal), _stage.Game.SavedActionIcons.Count,
                _stage.Game.QuestSummary.ActionsPerformed[(int)ActionIconType.Generic]));
            Assert.Empty(Hub.Find<UINotifications>().PoolNotifications);
        }
        Assert.Null(ScreenWatch.Find("TakeBack"));
    }

    [Fact]
    public void Rested_heroes_have_three_actions_in_the_first_round_only()
    {
        GlobalBlackboard quest = GameController.Instance.QuestBB!;
        quest.SetValue("FirstRoundActions", 3);
        UIHeroTurn turn = Hub.HeroMenu.MiniViews[0].Get<UIHeroTurn>()!;
        var seen = new List<(string? Noted, int Free, bool IsDone)>();
        Look();
        for (int i = 0; i < 3; i++)
        {
            _hand.Drag("Ostra", onto: "ButtonEnd");
            Look();
        }
        // The noted actions stay while the round goes to 2, so the same three that were just
        // allowed now read as too many.
        quest.SetValue("Round", 2);
        Look();
        Assert.Equal(
            [
                ("UI_NO_ACTION_NOTED", 3, false), ("UI_ONE_ACTION_NOTED", 2, false), ("UI_TWO_ACTIONS_NOTED", 1, false),
                ("UI_THREE_ACTIONS_NOTED", 0, true), ("UI_MORE_THAN_TWO_ACTIONS", 0, true),
            ],
            seen);

        void Look()
        {
            _stage.Campaign.Engine.Step(10);
            seen.Add((turn.TextNoted.Term, turn.FreeSlots.Count(slot => slot.Object.IsSwitchedOn), turn.Done.IsSwitchedOn));
        }
    }

    [Fact]
    public void The_name_and_the_signs_of_three_actions_lie_side_by_side()
    {
        UIHeroMiniView card = Hub.HeroMenu.MiniViews[0];
        // One action of one type and two of another fill two icons, as the second Generic only
        // raises the count.
        foreach (ActionIconType type in (ActionIconType[])[ActionIconType.Interact, ActionIconType.Generic, ActionIconType.Generic])
            card.SetActionIcon(type, animate: false);
        _stage.Campaign.Engine.Step(10);
        UIHeroActionIcon once = card.ActionIcons[1], twice = card.ActionIcons[0];
        // From left to right the single sign comes before the doubled one, although their places
        // in ActionIcons are the other way round.
        Component[] inOrder = [card.HeroName, once.IconImage, twice.ActionTotalText, twice.IconImage];
        Area[] places = Array.ConvertAll(inOrder, part => ScreenSpace.Cover((LayoutRect)part.Transform));
        for (int i = 1; i < places.Length; i++)
        {
            float end = places[i - 1].X + places[i - 1].Width;
            // Parts may touch but not overlap, and the 0.01 allows for the rounding of floats.
            Assert.True(places[i].X >= end - 0.01f, $"{inOrder[i].Object.Name} lies on what is before it");
        }
    }

    [Fact]
    public void A_mark_keeps_the_first_place_when_the_cards_are_filled_anew()
    {
        _hand.Drag("Ostra", onto: "ButtonEnd");
        Hub.HeroMenu.SyncTo(_stage.Game.ActivePlayers);
        _stage.Campaign.Engine.Step();
        UIHeroMiniView card = Hub.HeroMenu.MiniViews[0];
        SceneObject firstFree = card.Get<UIHeroTurn>()!.FreeSlots[0].Object;
        // A lower sibling index means an earlier place in the row, so a noted action stands before
        // the slots that are still free.
        Assert.All(card.ActionIcons, icon => Assert.True(icon.Object.SiblingIndex < firstFree.SiblingIndex));
    }

    [Fact]
    public void The_list_of_enemies_follows_their_defence()
    {
        UIEnemyMiniTab tab = Hub.EnemyMenu.MiniTabs[0];
        (tab.Enemy!.Defense, tab.Enemy.TemporaryRoundDefense) = (1, 6);
        // The step lets the tab catch up with the enemy. The label then shows the lasting defence
        // and that of the round together, 1 + 6 = 7.
        _stage.Campaign.Engine.Step();
        Assert.Equal("7", tab.Notes!.LabelDefence.Text);
    }

    [Fact]
    public void A_tap_on_the_objective_tells_the_rules_again_and_nothing_else()
    {
        // Of the two messages only the Instruction counts as a rule, so the log shows it after the
        // basics and leaves the Standard one out.
        _stage.Game.MessageCache.AddMessage("UI_WOUND", QuestEntryType.Instruction, null, null);
        _stage.Game.MessageCache.AddMessage("UI_UNHURT", QuestEntryType.Standard, null, null);
        Hub.SetObjectiveText("Find Odo.", false, "ODO", []);
        _stage.Campaign.Engine.Step();
        _hand.Click("Rules");
        _stage.Campaign.Engine.Step();
        Assert.Equal(["UI_RULES_BASICS", "UI_WOUND"], Hub.QuestLog.Object.FindAllBelow<UILogTextObject>()
            .Select(line => line.Get<RichLabel>()!.Text));
        Assert.Single(_stage.Game.MessageCache.GetRules());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_end_of_a_round_can_be_pressed_and_taken_back(bool haveActed)
    {
        // A second press on what closed the last message must not end the round.
        _hand.Click("ButtonEnd");
        Assert.False(_stage.Quest.IsEndingRound);
        // The button does not take presses at first, which is why the click above had no effect
        // and the test has to wait.
        WaitForEnd();
        foreach (string hero in (string[])(haveActed ? ["Ostra", "Pellam"] : [])) _hand.Drag(hero, onto: "ButtonEnd");
        // The moment is noted after the drags, so the step back has to undo the end of the round
        // but keep the actions.
        string before = _people.Moment;
        _hand.Click("ButtonEnd");
        // When no hero has acted, the press brings up a question first, and choice 1 confirms the
        // end of the round.
        if (!haveActed) _people.Answer(choice: 1);
        Assert.True(_stage.Quest.IsEndingRound);
        _hand.WaitUntil(() => _people.Question != null, "a question");
        _people.Back();
        Assert.Equal(before, _people.Moment);
        WaitForEnd();

        void WaitForEnd() => _hand.WaitUntil(() => Hub.ButtonEnd.Interactable, "the end of the round to take presses");
    }

    [Fact]
    public void A_step_back_restores_the_objective_and_hidden_controls()
    {
        Hub.SetObjectiveText("Find Odo.", false, "ODO", []);
        // This sets the point to which the undo returns, so it has to stand between the two
        // objectives.
        Hub.SetDirty();
        Hub.SetObjectiveText("Turn the wheel.", true, "WHEEL", []);
        Hub.SetGlobalVisibility(UIElement.MSG_Continue, false);
        Assert.Equal((true, "UI_FINAL_OBJECTIVE"),
            (Hub.IsGlobalHidden(UIElement.MSG_Continue), Hub.Objective.LabelCurrentObjectiveTitle.Text));

        UndoController.Instance.PerformUndo();
        Assert.Equal((false, "Find Odo."), (Hub.IsGlobalHidden(UIElement.MSG_Continue), Hub.Objective.LabelCurrentObjective.Text));
    }

    /// <summary>
    /// The saved argument is 6, which fits a text with {0}. A text that also asks for {1}, or a
    /// table without GOAL, leaves the old words standing.
    /// </summary>
    [Theory]
    [InlineData("GOAL,Сумерки: {0}", "Сумерки: 6")]
    [InlineData("GOAL,Dusk {0} and toll {1}", "Dusk 6")]
    [InlineData("OTHER_GOAL,Dawn", "Dusk 6")]
    public void An_objective_is_told_anew_unless_its_save_lacks_what_the_text_needs(string term, string expected)
    {
        var terms = new TermSource("Goals", isGlobal: false);
        terms.Import($"Key,English [en]\n{term}", ImportMode.Merge);
        TermTables.Add(terms);
        Hub.SetObjectiveText("Dusk 6", false, "GOAL", [new(MessageArgumentTypes.VariableInt, new Parameter<int>(6))]);
        Hub.LocalizeObjectiveText();
        Assert.Equal(expected, Hub.Objective.LabelCurrentObjective.Text);
    }

    [Fact]
    public void The_bar_below_the_objective_has_the_name_of_what_it_counts()
    {
        var terms = new TermSource("Dykes", isGlobal: false);
        terms.Import("Key,English [en]\nWEST,Velmorand\nEAST,Barley", ImportMode.Merge);
        TermTables.Add(terms);
        Hub.SetObjectiveText("Hold both dykes.", false, "ODO", []);
        UICountdownBar bar = Hub.Objective.Object.FindBelow<UICountdownBar>()!;
        string? NameWith(string variable, object value)
        {
            _stage.Quest.QuestBB!.Source.AddVariable(new Variable(variable, value.GetType(), value));
            _stage.Campaign.Engine.Step();
            return bar.Bar.IsSwitchedOn ? bar.LabelName.Text : null;
        }

        // A key without a ClockLimit shows no bar. With a limit of 9 the bar appears under the
        // name for WEST, and a new key changes that name.
        Assert.Null(NameWith("KeyOfBar", "WEST"));
        Assert.Equal("Velmorand", NameWith("ClockLimit", 9));
        Assert.Equal("Barley", NameWith("KeyOfBar", "EAST"));
    }

    [Fact]
    public void The_button_for_the_round_can_stand_in_for_another_one()
    {
        // Default cannot be given another meaning. HUD_End can, and repeating the same target is
        // accepted, but a different one is refused while the first holds.
        Assert.False(Hub.Remap(UIElement.Default, UIElement.HUD_End));
        Assert.True(Hub.Remap(UIElement.HUD_End, UIElement.MSG_Continue));
        Assert.True(Hub.Remap(UIElement.HUD_End, UIElement.MSG_Continue));
        Assert.False(Hub.Remap(UIElement.HUD_End, UIElement.HUD_Valor));
        // The press counts for MSG_Continue now, so the round does not end.
        _hand.Click("ButtonEnd");
        Assert.False(_stage.Quest.IsEndingRound);
        Hub.ClearRemapping(UIElement.HUD_End);
        Assert.False(Hub.IsRemapped(UIElement.HUD_End));
    }

    [Fact]
    public void Saving_waits_for_the_heroes_and_a_second_press_for_the_end_of_the_first()
    {
        // With animations on the menu takes time to open, and the second press falls into that
        // time.
        Settings.SkipAnimations = false;
        _hand.Click("SubmenuOptionsButton");
        Assert.True(Hub.OptionsMenu.SaveButton.Interactable);
        // This press must not close the menu that is still opening.
        _hand.Click("SubmenuOptionsButton");
        _hand.WaitUntil(() => !Tween.IsAnyRunning(Hub.OptionsMenu.Menu.Object), "the menu to open");
        _hand.PointAt("Save");

        Hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        _hand.WaitUntil(() => !Tween.IsAnyRunning(Hub.OptionsMenu.Menu.Object), "the menu to close");
        // Outside the phase of the heroes the menu opens with its save button locked.
        _stage.Game.CurrentGamePhase = GamePhase.Shadow;
        _hand.Click("SubmenuOptionsButton");
        Assert.False(Hub.OptionsMenu.SaveButton.Interactable);
    }

    [Fact]
    public void The_column_of_enemies_follows_the_game()
    {
        UIEnemyMenu menu = Hub.EnemyMenu;
        while (_stage.Game.Enemies.Count < 8) _stage.AddHand();
        Assert.Equal(_stage.Game.Enemies, menu.MiniTabs.Select(tab => tab.Enemy));
        // Eight tabs need scrolling, and with one fewer the scroller is switched off again.
        Assert.True(menu.EnemyScroller.ScrollView.Enabled);

        _stage.Quest.RemoveEnemy(_stage.Game.Enemies[3]);
        Assert.Equal(_stage.Game.Enemies, menu.MiniTabs.Select(tab => tab.Enemy));
        Assert.False(menu.EnemyScroller.ScrollView.Enabled);
    }

    [Theory]
    [InlineData(PlasticIds.Purple, 4)]
    [InlineData(PlasticIds.Orange, 1)]
    [InlineData(PlasticIds.Unique, 0)]
    public void A_tab_shows_the_base_and_what_a_message_will_do_to_the_health(PlasticIds plastic, int notches)
    {
        SerializedEnemy enemy = _stage.Game.Enemies[0];
        (enemy.PlasticId, enemy.StartingHealth, enemy.Health) = (plastic, 10, 3);
        UIEnemyMiniTab tab = Hub.EnemyMenu.MiniTabs[0];
        tab.SyncTo(enemy);
        // A unique enemy has no notch and gets the border instead, while the others show notches
        // by their plastic, 4 for purple and 1 for orange.
        Assert.Equal((notches, notches == 0),
            (tab.ChipNotches.Count(notch => notch.IsActive), tab.ImageUniqueEnemyBorder!.Object.IsActive));
        tab.SetHealthChangeForecast(2);
        tab.SetHealthChangeForecast(-2);
        // Health 3 of 10 with 2 more gives 0.5. With 2 less, 1 is left and 9 of 10 are missing,
        // which gives 0.9. The second forecast leaves the first one standing.
        Assert.Equal((0.5f, 0.9f), (tab.ImageHealForecast.FillAmount, tab.ImageDamageForecast.FillAmount));
    }
}
