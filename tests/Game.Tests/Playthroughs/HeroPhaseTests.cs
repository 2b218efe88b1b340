/*
 * Plays the first quest with two heroes and checks the heroes' pages, messages, attacks, action
 * prices, cell names and news as players would see them. The tests share one pattern: bring the
 * game into a state through QuestStage, GameData or a controller, act through the table or the
 * test player, step the engine, then read the screen or the saved game. The quest and the player
 * are fields made anew for each test, and the quest is settled in the constructor, so every test
 * begins at a table that waits for input. Engine and Table are both taken from that one quest.
 */
using Orvik.Qelm.UI;
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The heroes' cards and pages over the first quest, and what players are told of their heroes' actions.</summary>
[Trait("Category", "Slow")]
public sealed class HeroPhaseTests : IDisposable
{
    private readonly ShippedQuest _quest = new("STORY_QUEST_1", heroCount: 2);
    private readonly TestPlayer _player;

    public HeroPhaseTests()
    {
        // Engine is reached through _quest, which its field initializer has made before this body
        // runs. Settling comes last, so that no test starts in the middle of the quest's opening.
        _player = new TestPlayer(Engine);
        Table.Settle();
    }

    private static UIGame Hub => UIGame.Instance;

    private Headless Engine => _quest.Engine;

    private TablePlayer Table => _quest.Table;

    public void Dispose() => _quest.Dispose();

    [Fact]
    public void A_hero_is_drawn_only_while_the_details_are_open()
    {
        GameSceneController board = GameSceneController.Instance;
        Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Engine.Step(30);
        Assert.True(board.CameraHeroAnimated!.Enabled);

        _player.Press(Key.Escape);
        Engine.StepUntil(() => !Hub.HeroMenu.DialogHeroView.IsVisible);
        Assert.False(board.CameraHeroAnimated.Enabled);
        // The camera being off is not enough: the cached figures outlive the page, so each of them
        // has to be switched off too.
        Assert.DoesNotContain(board.CachedAnimatedPrefabs.Values, figure => figure.IsActive);
    }

    [Fact]
    public void A_pressed_weapon_tells_how_to_attack_and_its_heros_page_closes_with_the_round()
    {
        Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Engine.Step(30);
        string answer = OrvikLocalization.Get("UI_HOW_TO_ATTACK");
        // Pressed twice on purpose. The check below wants exactly one active label with the
        // answer, so a second press may neither add another nor take the first away.
        for (int press = 0; press < 2; press++)
            _player.ClickAt(ScreenWatch.PlaceOf(Hub.HeroMenu.FirstWeaponMiniView.TextWeaponName.Object));
        Engine.Step(30);
        Assert.Single(Stage.FindAll<Label>(), label => label.Text == answer && label.Object.IsActive);

        // Ends the round with both the page and the answer still open. Two steps later both must
        // be gone without any press by the player.
        GameController.Instance.EndRound();
        Engine.Step(2);
        Assert.False(Hub.HeroMenu.DialogHeroView.IsVisible);
        Assert.False(_player.Sees(answer));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_drags_a_hero_or_an_open_message_over_the_board_leaves_it_where_it_is(bool isMessage)
    {
        QuestStage.ReadTree("<MessageNode key='UI_YES' focusOn='Self' anchor='Bottom'/>").Run();
        Engine.StepUntil(() => Hub.MessageDialog.CoveredArea != null);
        // The camera's place is recorded after this wait. A movement still under way from the
        // message would otherwise be taken for the effect of the drag.
        Engine.Step(120);
        Transform eye = GameSceneController.Instance.CameraEncounter.Transform;
        Vector3 place = eye.Position;
        Vector2 start = ScreenWatch.PlaceOf(isMessage ? Hub.MessageDialog.TextMessage.Object : Hub.HeroMenu.MiniViews[0].Object);
        Vector2 end = Screen.Size * 0.7f;
        _player.DragBetween(start, end);
        // The same way is gone a second time by touch, after the player's own drag. Each phase
        // gets an engine step of its own, so that the start and the move are handled one after the
        // other.
        foreach ((TouchPhase phase, Vector2 finger) in ((TouchPhase, Vector2)[])[(TouchPhase.Began, start), (TouchPhase.Moved, end)])
        {
            TouchScreen.Put(0, phase, finger);
            Engine.Step();
        }
        Engine.Step(30);
        Assert.Equal(place, eye.Position);
    }

    [Fact]
    public void A_message_waits_while_players_look_at_a_hero()
    {
        QuestStage.ReadTree("<MessageNode key='Q01_LADDER_HINT' focusOn='Self' anchor='Bottom'/>").Run();
        Engine.StepUntil(() => Hub.MessageDialog.CoveredArea != null);
        Engine.Step(60);
        Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Engine.Step(30);
        Button wound = Hub.HeroMenu.ButtonInjury;
        // Asks what lies foremost at the middle of the injury button. Anything of the waiting
        // message still lying over the hero's page would be found instead, and the button could
        // not be pressed.
        Assert.Same(wound, HitTest.Foremost(ScreenWatch.PlaceOf(wound.Object))?.Object.FindAbove<Button>());
        // The key that could pass a message on must not do so while the page hides it: the message
        // has to count as showing afterwards, still unread.
        _player.Press(Key.Return);
        Engine.Step(30);
        Assert.True(PersistentGameObject.Instance.Messages.IsShowingMessage);

        // The way back has to bring the text into view again before it can be continued, hence the
        // wait for a covered area between the two clicks.
        _player.Click("To the text");
        Engine.StepUntil(() => Hub.MessageDialog.CoveredArea != null);
        Engine.Step(10);
        _player.Click("Continue");
        Engine.StepUntil(() => !PersistentGameObject.Instance.Messages.IsShowingMessage);
    }

    [Fact]
    public void A_question_waits_while_players_find_out_who_is_in_sight()
    {
        QuestStage.ReadTree("<MultipleChoiceMessageNode key='UI_YES' focusOn='Self' anchor='Bottom'><MessageChoice key='UI_NO'/>"
            + "</MultipleChoiceMessageNode>").Run();
        // Both ways back are tried on the same question. It must come back unanswered after the
        // first, or the second pass would wait for it in vain, and after the second, so that the
        // answer can still be clicked at the end.
        foreach (string wayBack in (string[])["To the text", "Done"])
        {
            Engine.StepUntil(() => Hub.MessageDialog.CoveredArea != null);
            Engine.Step(60);
            Table.Press(Hub.OptionsMenu.Button.Object);
            Engine.Step(30);
            _player.Click("Line of sight");
            Engine.Step(30);
            Assert.True(GameSceneController.Instance.IsLosEnabled);
            Assert.False(_player.Sees("No"));
            _player.Click(wayBack);
            Engine.Step(30);
            Assert.False(GameSceneController.Instance.IsLosEnabled);
        }
        _player.Click("No");
        Engine.StepUntil(() => !PersistentGameObject.Instance.Messages.IsShowingMessage);
    }

    [Fact]
    public void Line_of_sight_leads_from_the_enemies_back_to_the_board()
    {
        GameSceneController board = GameSceneController.Instance;
        // Starts in the enemies' view, because line of sight has to lead out of it: the view must
        // be Normal once a cell has been pressed.
        board.View = GameView.Enemy;
        Table.Press(Hub.OptionsMenu.Button.Object);
        Engine.Step(30);
        _player.Click("Line of sight");
        Engine.Step(30);
        // Cells count from zero and names from A and 1, so column 7 is H and row 1 is 2. Pressing
        // cell (7, 0, 1) therefore has to mark H2.
        Vector3 cell = board.CameraEncounter.Camera.ToScreen(new Cell3(7, 0, 1).ToVector());
        _player.ClickAt(new Vector2(cell.X, cell.Y));
        Engine.Step(2);
        Assert.Equal((GameView.Normal, true), (board.View, Hub.QuestControls.LosEnabled.IsActive));
        Assert.Contains(board.PoolGridHighlights!, mark => mark.FindBelow<WorldText>() is { Enabled: true, Text: "H2" });
    }

    [Fact]
    public void A_resistance_stands_on_its_own_line_and_each_attack_names_its_place_and_price()
    {
        QuestStage.ReadTree("<SpawnEnemy key='UI_YES' model='ENEMY_ZEALOT_CORE' tier='1'/>").Run();
        Table.Settle();
        SerializedEnemy enemy = GameData.Game.Enemies[0];
        // Enough health to outlive three attacks. Were the enemy beaten by the first or second,
        // the later prices could not be read.
        enemy.Health = enemy.StartingHealth = 99;
        UIAttackSum sum = Hub.HeroAttackDialog.Object.FindBelow<UIAttackSum>(includeInactive: true)!;
        int slasher = GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: true)!.Index;
        var seen = new List<(string Traits, bool HasExtras)>();
        string price = "", priceAtDice = "";
        // The dialogs come and go while Attack runs, so their texts are caught here and checked
        // after it has returned. What was seen last stands; a hidden price at the weapon choice
        // counts as an empty text.
        Table.Looking = () =>
        {
            if (Hub.HeroAttackDialog.IsVisible) priceAtDice = Hub.HeroAttackDialog.TextPrice.Text;
            if (ScreenWatch.Find("Finish") != null) seen.Add((sum.Traits.Amount.Text, sum.Extras.Object.IsSwitchedOn));
            UIWeaponChoiceDialog choice = Hub.HeroWeaponSelectDialog;
            if (choice.IsVisible) price = choice.TextPrice.Object.IsActive ? choice.TextPrice.Text : "";
        };

        // One entry for each of three attacks in a row by the same hero. The first is simply the
        // first action, the second is both a further action and the same one again, and the third
        // is one too many.
        string[][] notes = [["UI_FIRST_ACTION"], ["UI_SECOND_ACTION_OR_THIRD", "UI_SAME_ACTION_TWICE"], ["UI_ONE_ACTION_TOO_MANY"]];
        foreach (string[] keys in notes)
        {
            string expected = string.Join('\n', keys.Select(key => OrvikLocalization.Format(key, "Tessaly", 2, "Cancel")));
            Table.Attack(slasher);
            Assert.Equal(expected, price);
            // Only the second attack repeats the price beside the dice. On the first and third the
            // text there has to be empty, so a price left over from the attack before would be
            // noticed.
            Assert.Equal(keys.Contains("UI_SAME_ACTION_TWICE") ? OrvikLocalization.Get("UI_SAME_ATTACK_AGAIN") : "", priceAtDice);
            Engine.Step(10);
            // The price belongs in the dialogs alone: ten steps later no notification may be
            // telling it again.
            Assert.Empty(Hub.Find<UINotifications>().PoolNotifications);
        }
        Assert.Contains(seen, lines => lines.Traits != "0");
        Assert.DoesNotContain(seen, lines => lines.HasExtras);
    }

    [Fact]
    public void A_miscounted_blow_is_corrected_and_the_same_hits_do_the_same()
    {
        QuestStage.ReadTree("<SpawnEnemy key='UI_YES' model='ENEMY_ZEALOT_CORE' tier='2'/>").Run();
        Table.Settle();
        GameData.Game.UnlockedSkills.Add("SKILL_PELLAM_1");
        GameController.Instance.PerformHeroAttack(GameData.Game.GetPlayer("HERO_PELLAM", activeOnly: true)!.Index, Enemy());
        UIHeroAttackDialog dialog = Hub.HeroAttackDialog;
        // The condition also acts: it picks the first weapon whenever that choice is on screen,
        // and goes on until the strike can be made. It works whether or not a choice of weapon
        // comes up.
        Engine.StepUntil(() =>
        {
            if (_player.Sees("Weapon0")) _player.Click("Weapon0");
            return _player.Sees("Strike");
        });
        Engine.Step(30);
        _player.Click("Condition from a Card");
        _player.Click("Slowed (Footnote)");
        _player.Click("Done");
        for (int hit = 0; hit < 4; hit++) _player.Click("More");
        string first = Strike();

        _player.Click("Correct");
        // Going back to correct keeps the 4 hits and the chosen condition in the dialog, while the
        // enemy itself is not slowed yet. A strike is thus only a reckoning until Finish.
        Assert.Equal(("4", false, EnemyConditions.Slowed), (dialog.TextHitCount.Text, Enemy().IsSlowed, dialog.GetEnemyConditions()));
        // Escape must not close the dialog here, since the attack has been struck but not
        // finished.
        _player.Press(Key.Escape);
        Assert.True(dialog.IsVisible);
        // Three fewer leaves 1 of the 4 hits, which must give another remaining health. The three
        // added again below make 4, and the first result has to return; effects piling up from
        // strike to strike would spoil that.
        for (int hit = 0; hit < 3; hit++) _player.Click("Fewer");
        Assert.NotEqual(first, Strike());
        _player.Click("Correct");
        for (int hit = 0; hit < 3; hit++) _player.Click("More");
        Assert.Equal(first, Strike());
        (int health, int damage) = (Enemy().Health, int.Parse(dialog.TextDamageToApply.Text));
        _player.Click("Finish");
        Table.Settle();
        // Finish applies the damage once, although Strike was pressed three times, and only now
        // slows the enemy. A single action is noted for the whole attack.
        Assert.Equal((health - damage, true), (Enemy().Health, Enemy().IsSlowed));
        Assert.Single(GameData.Game.SavedActionIcons);

        static SerializedEnemy Enemy() => GameData.Game.Enemies[0];

        // Strikes with the hits as they stand and returns the health the dialog says is left. The
        // 60 steps after Finish appears let the numbers come to rest before they are read.
        string Strike()
        {
            _player.Click("Strike");
            _player.WaitFor("Finish");
            Engine.Step(60);
            return dialog.TextHealthLeft.Text;
        }
    }

    [Fact]
    public void A_second_attack_is_free_only_with_the_card_for_it_and_the_other_weapon()
    {
        SerializedPlayer meruvel = GameData.Game.GetPlayer("HERO_MERUVEL", activeOnly: false)!;
        (SerializedWeapon first, SerializedWeapon other) = (meruvel.EquippedWeapons[0], meruvel.EquippedWeapons[1]);
        // An attack has two records: the noted Combat action and the weapon used against an enemy.
        // Both are needed here, as the price of a second attack depends on whether the same weapon
        // is used again.
        GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Combat, meruvel.HeroId));
        GameData.Game.FeatsData.AddEnemyAttackedByHero(meruvel.HeroId, first.Id, "wolf");
        string paid = OrvikLocalization.Get("UI_SAME_ATTACK_AGAIN");
        Assert.Equal(paid, ActionPrice.TellRepeated(meruvel, other));
        Assert.DoesNotContain("Even Hands", ActionPrice.Tell(meruvel.HeroId, ActionIconType.Combat));
        GameData.Game.UnlockedSkills.Add("SKILL_MERUVEL_7");
        Assert.Contains("Even Hands", ActionPrice.Tell(meruvel.HeroId, ActionIconType.Combat));
        // Even with the card the weapon already used has its price; only the other one is let off,
        // and the text then names the card.
        Assert.Equal(paid, ActionPrice.TellRepeated(meruvel, first));
        Assert.Contains("Even Hands", ActionPrice.TellRepeated(meruvel, other));
    }

    [Fact]
    public void A_second_use_tells_its_place_and_price_before_it_is_made_unless_it_is_free()
    {
        SerializedPlayer tessaly = GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: true)!;
        // Notes one Interact beforehand, so that using the wheel is the hero's second action and
        // the same action twice. This is why two notes are expected at the end.
        Hub.HeroMenu.OnMiniViewActionIconChange(ActionIconType.Interact, tessaly.Model!);
        // The wheel turns in vain, and for nothing, until somebody has talked to Odo.
        string?[] prices = Array.ConvertAll([false, true], hasTalked =>
        {
            GameController.Instance.QuestBB!.SetValue("HasChosen", hasTalked);
            // Declared anew for each run, so null afterwards means that no price was shown in this
            // run, and a price from the run before cannot be mistaken for it.
            string? price = null;
            Table.Looking = () =>
            {
                if (Hub.MessageDialog.IsVisible && Hub.MessageDialog.TextPrice.Object.IsActive) price = Hub.MessageDialog.TextPrice.Text;
            };
            Table.Use(tessaly.Index, "Q01_WHEEL");
            return price;
        });
        Assert.Null(prices[0]);
        string[] notes = ["UI_SECOND_ACTION_OR_THIRD", "UI_SAME_ACTION_TWICE"];
        Assert.Equal(string.Join('\n', notes.Select(key => OrvikLocalization.Format(key, "Tessaly", 2, "Back"))), prices[1]);
    }

    /// <summary>
    /// Each case meets just one of the two conditions: a quest in the log in round 1, or an empty
    /// log in round 5, when four rounds have been played.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 5)]
    public void Who_has_played_a_quest_or_four_rounds_is_told_only_what_an_action_costs(bool hasPlayedQuest, int round)
    {
        SerializedPlayer tessaly = GameData.Game.GetPlayer("HERO_TESSALY", activeOnly: true)!;
        if (hasPlayedQuest) GameData.Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_2", LogEntryType.Quest));
        GameController.Instance.QuestBB!.SetValue("Round", round);
        // Nothing is noted yet, so there is no price to tell. After one Interact only the line
        // about the same action twice is left, without the one that counts actions, which
        // beginners get as well.
        Assert.Equal("", ActionPrice.Announce(tessaly.HeroId, ActionIconType.Interact));
        GameData.Game.AddSavedAction(new SerializedActionIcon(ActionIconType.Interact, tessaly.HeroId));
        Assert.Equal(OrvikLocalization.Format("UI_SAME_ACTION_TWICE", "Tessaly", 2),
            ActionPrice.Announce(tessaly.HeroId, ActionIconType.Interact));
    }

    [Fact]
    public void A_later_quest_begins_with_the_price_that_only_the_first_one_teaches()
    {
        GameData.Game.CampaignLogEntries.Add(new SerializedCampaignLogEntry("STORY_QUEST_2", LogEntryType.Quest));
        // The shadow phase goes first so that the hero phase is really entered, with its dialog,
        // and not merely set again.
        foreach (GamePhase phase in (GamePhase[])[GamePhase.Shadow, GamePhase.Hero])
            Hub.SetGamePhase(phase, displayDialog: true, recordChange: true, fromUndo: false);
        // The term carries bold tags that are not part of the text as it is seen, so they are
        // taken out before the search.
        _player.WaitFor(OrvikLocalization.Get("TERM_ACTIONS_TWICE").Replace("<b>", "").Replace("</b>", ""));
    }

    [Fact]
    public void The_button_that_notes_a_Move_tells_what_the_same_again_costs()
    {
        Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Engine.Step(30);
        // The label shows the state: noting the action turns it into the offer to do the same
        // again, and taking the note back has to restore the first wording.
        _player.Click(OrvikLocalization.Get("UI_OTHER_ACTION"));
        _player.WaitFor(OrvikLocalization.Get("UI_OTHER_ACTION_AGAIN"));
        _player.Click(OrvikLocalization.Get("UI_TAKE_BACK_NOTED"));
        _player.WaitFor(OrvikLocalization.Get("UI_OTHER_ACTION"));
    }

    [Fact]
    public void A_hero_whose_use_is_still_being_told_is_acting_and_not_idle()
    {
        GameController.Instance.QuestBB!.SetValue("HasChosen", true);
        Table.BeginToUse(0, TablePlayer.Thing("Q01_WHEEL"));
        // Ten steps without settling leave the use half told, which is the state between idle and
        // noted that this test is about.
        Engine.Step(10);
        UIHeroTurn[] turns = [.. Hub.HeroMenu.MiniViews.Take(2).Select(card => card.Get<UIHeroTurn>()!)];
        Assert.Equal(["UI_ACTING", "UI_NO_ACTION_NOTED"], NotesOnCards());
        // The action under way is announced in exactly one free slot of the acting hero and in
        // none of the other's. Once it is noted, no free slot may keep such a detail.
        Assert.Equal([1, 0], turns.Select(turn => turn.FreeSlots.Count(slot => slot.Detail != "")));
        Table.Settle();
        Engine.Step(10);
        Assert.Equal(["UI_ONE_ACTION_NOTED", "UI_NO_ACTION_NOTED"], NotesOnCards());
        Assert.All(turns, turn => Assert.All(turn.FreeSlots, slot => Assert.Equal("", slot.Detail)));

        IEnumerable<string?> NotesOnCards() => turns.Select(turn => turn.TextNoted.Term);
    }

    [Fact]
    public void A_press_on_the_ground_names_its_cell_for_a_moment()
    {
        GameSceneController board = GameSceneController.Instance;
        // The names of all cells are shown from the start. This press puts them away, so that any
        // name found below comes from a press on the ground.
        PressCellNames();
        foreach (Cell3 cell in (Cell3[])[new(2, 0, 0), new(9, 0, 1)])
        {
            Vector3 ground = board.GetGameGridTransform(cell)!.Position;
            _player.ClickAt(board.CameraEncounter.Camera.ToScreen(ground).AsVector2());
            // The whole list is compared, so after the second press the first cell's name must be
            // gone.
            Assert.Equal([CellNames.Of(cell)], Names());
        }
        board.IsLosEnabled = true;
        Assert.Equal(["A1", "A2", "A3", "B1"], Names().Order().Take(4));   // beyond A3 is water
        // Line of sight brings the names of the cells with it, and as players had put the names
        // away, they must vanish again with it.
        board.IsLosEnabled = false;
        Assert.Empty(Names());
    }

    [Fact]
    public void The_names_of_all_cells_lie_on_top_of_the_board_until_players_press_them_away()
    {
        GameSceneController board = GameSceneController.Instance;
        Assert.Contains("C1", Names());
        board.IsLosEnabled = true;
        board.IsLosEnabled = false;
        // Cell (2, 0, 0) is C1, since columns and rows count from zero. Blocking it has to take
        // away its name alone of the two checked, while B1 beside it stays.
        board.AddDynamicBlockingPosition(board.GetGameGridTransform(new Cell3(2, 0, 0))!.Position);
        Engine.Step(2);
        Assert.Contains("B1", Names());
        Assert.DoesNotContain("C1", Names());

        // Remembered so that changing the view twice can be shown to restore the same layers; a
        // layer lost or left on would hide or add something on the board.
        int floor = board.CameraEncounter.Camera.Layers;
        Hub.QuestControls.OnViewToggleButtonClicked();
        Engine.Step(1);
        Assert.False(Hub.QuestControls.ButtonCellNames.Object.IsActive);
        Hub.QuestControls.OnViewToggleButtonClicked();
        Engine.Step(1);
        Assert.Equal(floor, board.CameraEncounter.Camera.Layers);
        PressCellNames();
        Assert.Empty(Names());
    }

    [Fact]
    public void What_a_hero_has_just_done_is_no_news_in_the_enemies_phase_but_gains_are()
    {
        // The first is on screen when the phase changes, and the other two still wait. Of all
        // three only the gain, given as AfterStory, may be told afterwards.
        string[] news = ["Attacked twice.", "Feat done.", "Feat 2 of 3."];
        Hub.ShowNotification(news[0], NewsTiming.InHeroPhase);
        Hub.ShowNotification(news[1], NewsTiming.AfterStory);
        Hub.ShowNotification(news[2], NewsTiming.InHeroPhase);
        _player.WaitFor(news[0]);
        Hub.SetGamePhase(GamePhase.Shadow, displayDialog: true, recordChange: true, fromUndo: false);
        // This step lets the change of phase clear what was on screen. The gathering below starts
        // after it and would otherwise count the first piece as told.
        Engine.Step(1);
        HashSet<string> told = [];
        // The screen is read at each check, because pieces come and go one after another, and the
        // gathering ends once no notification is left.
        Engine.StepUntil(() =>
        {
            told.UnionWith(news.Where(text => ScreenWatch.Find(text) != null));
            return Hub.Find<UINotifications>().PoolNotifications.Count == 0;
        });
        Assert.Equal([news[1]], told);
    }

    [Theory]
    [InlineData(NewsTiming.AfterStory, false)]
    [InlineData(NewsTiming.InHeroPhase, true)]
    public void Whoever_goes_on_has_read_of_a_gain_but_a_price_stays(NewsTiming timing, bool stays)
    {
        const string News = "Feat done.";
        Hub.ShowNotification(News, timing);
        _player.WaitFor(News);
        // Shows that the news outlasts 60 steps untouched, so if it is gone after the press below,
        // the press and not the passing of time has removed it.
        Engine.Step(60);
        Assert.True(_player.Sees(News));
        Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Engine.Step(2);
        Assert.Equal(stays, _player.Sees(News));
    }

    [Theory]
    [InlineData(1280, 720, false)]
    [InlineData(1280, 720, true)]
    [InlineData(720, 1280, false)]
    public void News_cover_neither_the_round_nor_anything_else_over_the_board(int width, int height, bool isHeroOpen)
    {
        Screen.Resize(width, height);
        // The hint about the camera appears only after a while. Without this wait it would be
        // inactive and left out of the comparison.
        Engine.StepUntil(() => Hub.QuestControls.CameraControlsNotification.IsActive);
        if (isHeroOpen) Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Hub.ShowNotification("Pellam’s feat is done: For the Record. Claim it under the party button.", NewsTiming.AfterStory);
        UINotifications news = Hub.Find<UINotifications>();
        Engine.StepUntil(() => news.PoolNotifications.Any(piece => piece.IsActive));
        Engine.Step(30);
        Area text = ScreenSpace.Cover((LayoutRect)news.PoolNotifications.Single().Transform);
        SceneObject[] controls =
        [
            Hub.Find<UIRoundRibbon>().Object, Hub.QuestControls.CameraControlsNotification, Hub.QuestControls.ViewToggleParent,
            Hub.QuestControls.ButtonCellNames.Object, Hub.Objective.Object, Hub.EnemyMenu.Object,
            Hub.HeroMenu.MiniViews[0].Object, Hub.HeroMenu.DialogHeroView.Object,
        ];
        // Guards the next check: news without any width or height would overlap nothing and pass
        // unseen.
        Assert.True(text is { Width: > 0, Height: > 0 });
        // Inactive controls are passed over. Two areas that merely touch have an intersection
        // without width or height, which does not count as covering.
        Assert.DoesNotContain(controls, control =>
            control.IsActive && text.Intersect(ScreenSpace.Cover((LayoutRect)control.Transform)) is { Width: > 0, Height: > 0 });
    }

    [Fact]
    public void Whoever_drops_a_hero_on_the_gantry_is_told_how_a_Move_is_noted()
    {
        // Projects a point of the gantry to the screen and keeps only x and y, the place where the
        // hero's card is let go.
        Vector3 gantry = GameSceneController.Instance.CameraEncounter.Camera.ToScreen(new(6.5f, 1, 2.5f));
        _player.DragTo(Hub.HeroMenu.MiniViews[0].Object, new Vector2(gantry.X, gantry.Y));
        _player.WaitFor(OrvikLocalization.Get("UI_NOTHING_TO_DROP_ON"));
    }

    /// <summary>
    /// Works as a switch: it puts the names away when they are shown, as they are at the start.
    /// </summary>
    private void PressCellNames() => _player.Click(OrvikLocalization.Get("UI_CELL_NAMES"));

    /// <summary>
    /// Marks can be in the pool without a name, and these are left out. An empty result therefore
    /// means that no cell is named, not that no cell is marked.
    /// </summary>
    private static IEnumerable<string> Names() =>
        GameSceneController.Instance.PoolGridHighlights!.Select(mark => mark.FindBelow<WorldText>()!.Text).Where(name => name != "");
}
