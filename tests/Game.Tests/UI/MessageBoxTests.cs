/*
 * Puts message requests into the real message box and checks what comes back from simulated clicks
 * and keys. Most tests go through Ask, which ties the request's callback to _answers, displays it
 * and waits until the box takes input. A test then presses something, steps some frames so that
 * the answer can arrive, and compares _answers or the look of the box. Tests about early or
 * doubled presses call Messages.DisplayMessage themselves, because Ask would wait out the very
 * time they are about.
 */
namespace Rendmark.Game.Tests.UI;

/// <summary>Asks players things in the real message box and answers with mouse and keys.</summary>
public sealed class MessageBoxTests : IDisposable
{
    /// <summary>
    /// Ends in a space so that repeated copies join into running text.
    /// </summary>
    private const string Long = "All of it has to be read, word by word, from the first to the last. ";

    private readonly Headless _engine = new();
    private readonly TestPlayer _player;
    private readonly UIGame _hub;
    /// <summary>
    /// Holds answers in the order they arrive: the index of a choice, the number entered or the
    /// enemy picked. Plain messages carry no value, so tests add a marker such as 0 or -1 for them.
    /// </summary>
    private readonly List<int> _answers = [];

    public MessageBoxTests()
    {
        Settings.SkipAnimations = false;
        GameRoot.Create();
        ShippedHub.ImportTerms();
        _hub = ShippedHub.Create();
        Stage.Create("board").Add<InputController>();
        _player = new TestPlayer(_engine);
    }

    private static MessageController Messages => PersistentGameObject.Instance.Messages;

    private UIMessageViewer Box => _hub.MessageDialog;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void The_first_missing_text_ends_the_answers_and_the_keyboard_picks_none_by_itself()
    {
        // A text that is missing in a finished game shows nothing.
        Settings.ShowMissingKeys = false;
        // The third text is missing, so UI_SKIP behind it is dropped too, and two of the five
        // buttons stay active.
        Ask(new MultipleChoiceMessageRequest("UI_YES") { Choices = [new("UI_NO"), new("UI_YES"), new("NO_SUCH_TEXT"), new("UI_SKIP")] });
        Assert.Equal([true, true, false, false, false], Box.ButtonChoices.Select(button => button.Object.IsActive));
        // No button is selected when the box opens, so neither key has anything to trigger.
        _player.Press(Key.Return);
        _player.Press(Key.Space);
        Assert.Empty(_answers);

        // The first Tab selects choice 0 and the second choice 1, which Return then answers.
        _player.Press(Key.Tab);
        _player.Press(Key.Tab);
        _player.Press(Key.Return);
        _engine.Step(20);
        Assert.Equal([1], _answers);
    }

    [Fact]
    public void A_second_press_of_continue_answers_no_question_that_comes_in_its_place()
    {
        // Displayed from the first message's callback and not through Ask, so it has to bring its
        // own link to _answers.
        var question = new MultipleChoiceMessageRequest("UI_YES")
        {
            Choices = [new("UI_NO"), new("UI_YES")],
            CallbackChoice = _answers.Add,
        };
        Ask(new MessageRequest("Read this.", () => Messages.DisplayMessage(question, Box)));
        _player.Click("Continue");
        _engine.Step(30);
        // Clicks at the place of the second answer without waiting for DoubleClickShield to go, as
        // a hasty second press would.
        _player.ClickAt(ScreenWatch.PlaceOf(Box.ButtonChoices[1].Object));
        _engine.Step(20);
        Assert.Empty(_answers);
    }

    /// <summary>On a busy machine the whole fade may fall into one frame.</summary>
    [Theory]
    [InlineData(Headless.Frame)]
    [InlineData(0.15f)]
    [InlineData(2)]
    public void Presses_from_before_a_message_could_be_seen_do_not_answer_it(float frameTime)
    {
        // Shows a first message just to learn where Continue lies, so the pointer already rests
        // there when the next one appears.
        Ask(new MessageRequest("Read this.", () => { }));
        Pointer.MoveTo(ScreenWatch.PlaceOf(Box.ButtonContinue.Object));
        Box.Hide(tween: false);
        _engine.Step(2);

        // Steps the application itself, so that press and release each take a frame of the given
        // length. At 2 seconds a single frame can swallow the whole fade.
        void Click()
        {
            Pointer.Press(0);
            Application.Step(frameTime);
            Pointer.Release(0);
            Application.Step(frameTime);
        }
        Messages.DisplayMessage(new MessageRequest("And this.", () => _answers.Add(0)), Box);
        Click();
        Click();
        _engine.Step(30);
        Assert.Empty(_answers);
        // The same click counts once the message has been on the screen for 30 frames, and the
        // earlier two have left nothing behind.
        Click();
        _engine.Step(30);
        Assert.Equal([0], _answers);
    }

    [Fact]
    public void Digits_choose_the_answers_that_bear_them()
    {
        Ask(new MultipleChoiceMessageRequest("UI_YES") { Choices = [new("UI_NO"), new("UI_YES")] });
        // There are two answers, so 3 chooses nothing and leaves the box open; 2 then gives index
        // 1, as digits count from one.
        _player.Press(Key.Digit3);
        _player.Press(Key.Digit2);
        _engine.Step(20);
        Assert.Equal([1], _answers);
    }

    [Fact]
    public void Keys_answer_the_box_in_front_of_a_story()
    {
        // The story dialog stays open throughout, so both Return and the digit have to reach the
        // box in front of it.
        _hub.StoryMessageDialog.Show(tween: false);
        Ask(new MessageRequest("You have gained 20 gold.", () => _answers.Add(-1)));
        _player.Press(Key.Return);
        _engine.Step(20);
        Ask(new MultipleChoiceMessageRequest("UI_YES") { Choices = [new("UI_NO"), new("UI_YES")] });
        _player.Press(Key.Digit2);
        _engine.Step(20);
        Assert.Equal([-1, 1], _answers);
    }

    /// <summary>
    /// A short press moves by one: 0 becomes 1 with plus, while minus stays at 0, the lower limit.
    /// Held for 7 seconds, plus runs to MostSuccesses, be it 99 or 3.
    /// </summary>
    [Theory]
    [InlineData("+", 0, 99, 1)]
    [InlineData("+", 7, 99, 99)]        // held long enough, it goes to the end
    [InlineData("+", 7, 3, 3)]          // three dice have no fourth success
    [InlineData("−", 0, 99, 0)]
    public void A_number_changes_by_one_or_to_its_limit(string button, float held, int most, int expected)
    {
        // With -1 for the charm a single Continue answers; with 2, as in the charm test, a second
        // one is needed.
        Ask(new ChallengeMessageRequest("How many?") { LuckyCharmAdditionalSuccesses = -1, MostSuccesses = most });
        _player.Hold(button, held);
        _player.Click("Continue");
        _engine.Step(20);
        Assert.Equal([expected], _answers);
    }

    [Fact]
    public void Return_confirms_a_number_that_was_entered_and_no_other()
    {
        // The second round shows that the number entered in the first is not carried over: Return
        // alone leaves the count at 1 until plus has been clicked again.
        for (int roll = 0; roll < 2; roll++)
        {
            Ask(new ChallengeMessageRequest("How many?") { LuckyCharmAdditionalSuccesses = -1 });
            _player.Press(Key.Return);
            _engine.Step(20);
            Assert.Equal(roll, _answers.Count);

            _player.Click("+");
            _player.Press(Key.Return);
            _engine.Step(20);
        }
        Assert.Equal([1, 1], _answers);
    }

    [Fact]
    public void A_charm_shows_the_sum_and_the_answer_stays_what_was_entered()
    {
        Ask(new ChallengeMessageRequest("How many?") { LuckyCharmAdditionalSuccesses = 2 });
        for (int i = 0; i < 3; i++) _player.Click("+");
        _player.Click("Continue");
        // Gives the charm time to add its 2 to the 3 entered, so that the label reads 5. The
        // second Continue still hands back 3, leaving the charm to be counted by whoever asked.
        _engine.Step(115);
        Assert.Equal(("5", "2"), (Box.LabelChallengeNumber.Text, Box.LabelLuckyCharmValue.Text));
        _player.Click("Continue");
        _engine.Step(140);
        Assert.Equal([3], _answers);
        Assert.Equal("LuckyCharm_Sound", Sounds.PostedEvents.Last());
    }

    [Fact]
    public void A_charm_that_is_taken_back_answers_nothing_later()
    {
        int continued = 0;
        var challenge = new ChallengeMessageRequest("How many?") { LuckyCharmAdditionalSuccesses = 2 };
        Ask(challenge);
        // Set after Ask, while the box is already open, so Back has to look the callback up in the
        // request when it is clicked.
        challenge.CallbackUndo = () => Messages.DisplayMessage(new MessageRequest("Before.", () => continued++), Box);
        _player.Click("Continue");
        _player.Click("Back");
        // Far longer than the 255 frames the charm test takes, so a charm still running would have
        // continued the message shown in its place by now.
        _engine.Step(400);
        Assert.Equal(("Before.", 0), (Box.TextMessage.Text, continued));
    }

    [Fact]
    public void Escape_opens_the_options_over_a_question_which_give_it_its_darkening_back()
    {
        Ask(new ChallengeMessageRequest("How many?") { Settings = { BackDisabled = true } });
        // The first Escape opens the options and the second closes them. Both dialogs use the same
        // darkening, which must end up enabled and back under the marker for the question.
        for (int press = 0; press < 2; press++)
        {
            _player.Press(Key.Escape);
            _engine.Step(30);
            Assert.Equal(press == 0, _hub.SettingsDialog.IsVisible);
        }
        Assert.Equal((true, _hub.DepthMarker_GameNormal), (_hub.FullscreenDarknening.Enabled, _hub.FullscreenDarknening.Object.Parent));
    }

    [Fact]
    public void A_message_about_a_place_leaves_the_board_in_sight()
    {
        Ask(new MessageRequest("Put them here.", () => { }) { Settings = { HasDefaultFocus = true } });
        Assert.False(_hub.FullscreenDarknening.Enabled);
        // The left edge of the box lies at 60 percent of the width or further right, which keeps
        // the larger left part for the board.
        Assert.InRange(Box.CoveredArea!.Value.X, Screen.Width * 0.6f, Screen.Width);
    }

    [Fact]
    public void The_question_for_an_enemy_leaves_the_board_in_sight()
    {
        Ask(new EnemySelectMessageRequest("Whom?"));
        Assert.InRange(Box.CoveredArea!.Value.X, Screen.Width * 0.6f, Screen.Width);
    }

    [Fact]
    public void An_answer_that_comes_to_lie_under_the_pointer_lights_up_only_when_it_moves()
    {
        var question = new MultipleChoiceMessageRequest("UI_YES") { Choices = [new("UI_NO"), new("UI_YES")] };
        Ask(question);
        Button answer = Box.ButtonChoices[1];
        _player.PointAt(answer.Object);
        Assert.Equal(WidgetStates.Hover, answer.State);

        // The box goes and comes back while the pointer rests where the answer will be, so the
        // hover must not return by itself.
        Box.Hide(tween: false);
        _engine.Step(2);
        Ask(question);
        Assert.Equal(WidgetStates.Normal, answer.State);
        // Going to the other answer first makes the way back a real movement of the pointer.
        _player.PointAt(Box.ButtonChoices[0].Object);
        _player.PointAt(answer.Object);
        Assert.Equal(WidgetStates.Hover, answer.State);
    }

    [Fact]
    public void In_a_tall_window_a_message_about_a_place_lies_between_the_board_and_the_cards_of_the_heroes()
    {
        Screen.Resize(1080, 1920);
        // The cards have to be switched on, as the box is measured against their upper edge.
        foreach (UIHeroMiniView card in _hub.HeroMenu.MiniViews) card.Object.IsSwitchedOn = true;
        _hub.HeroMenu.SetVisibility(true, tween: false);
        Ask(new MessageRequest(string.Concat(Enumerable.Repeat(Long, 5)), () => { }) { Settings = { HasDefaultFocus = true } });
        Area box = Box.CoveredArea!.Value;
        // Y grows upwards: the box starts above the cards and no higher than 768 of 1920, and its
        // top stays below 1190.
        Assert.InRange(box.Y, ScreenSpace.Cover((LayoutRect)_hub.HeroMenu.MiniViews[0].Transform).Top, Screen.Height * 0.4f);
        Assert.InRange(box.Top, box.Y, Screen.Height * 0.62f);
    }

    [Fact]
    public void Where_the_tabs_of_newcomers_find_no_room_their_own_message_alone_tells_their_health()
    {
        const string InWords = " Late Hand: 6 health.";
        var inPlace = new MessageSettings { HasDefaultFocus = true };
        Ask(new MessageRequest("They come.", () => { }) { Settings = inPlace });
        Box.SetEnemyMiniTabs([], 0);
        // In the first window the tabs have room, so the words are kept out of the text.
        Box.NewcomersInWords = InWords;
        _engine.Step(2);
        Assert.Equal("They come.", Box.TextMessage.Text);

        Screen.Resize(1080, 1920);
        foreach (UIHeroMiniView card in _hub.HeroMenu.MiniViews) card.Object.IsSwitchedOn = true;
        _hub.HeroMenu.SetVisibility(true, tween: false);
        Ask(new MessageRequest("More come.", () => { }) { Settings = inPlace });
        // The words given for the first message must not turn up in the second; they are appended
        // once they are set for it.
        Assert.Equal("More come.", Box.TextMessage.Text);
        Box.NewcomersInWords = InWords;
        _engine.Step(2);
        Assert.Equal("More come." + InWords, Box.TextMessage.Text);
    }

    /// <summary>
    /// One sentence gets the least height of 90, fifteen get as much as the text takes and sixty
    /// stop at 600. ForceScroll holds even sixty at 90. A height of -1 means comparing with the
    /// content itself.
    /// </summary>
    [Theory]
    [InlineData(1, false, 90)]
    [InlineData(15, false, -1)]     // as high as the text
    [InlineData(60, false, 600)]
    [InlineData(60, true, 90)]
    public void The_text_gets_the_room_it_needs_within_limits(int sentences, bool staysSmall, float height)
    {
        Ask(new MessageRequest(string.Concat(Enumerable.Repeat(Long, sentences)), () => { }) { Settings = { ForceScroll = staysSmall } });
        LayoutRect window = Box.TextScroll.Rect;
        Assert.Equal(height < 0 ? Box.TextScroll.Content!.Size.Y : height, window.Size.Y, 0.5f);
        // Text is hidden exactly where the window is shorter than its content: at the 600 limit
        // and with ForceScroll.
        Assert.Equal((height is 600 || staysSmall, 1), (Box.TextScroll.Hidden.Y > 0, Box.TextScroll.Position.Y));
    }

    [Fact]
    public void What_is_answered_elsewhere_leaves_the_rest_of_the_screen_free()
    {
        Ask(new MessageRequest("Read this.", () => { }));
        Assert.True(_hub.FullscreenDarknening.Enabled);
        Ask(new EnemySelectMessageRequest("Whom?"));
        Assert.False(_hub.FullscreenDarknening.Enabled);
        // A point away from the box must no longer count as interface, or clicks on the board
        // would be caught there.
        Assert.False(EventSystem.IsOverInterface(new Vector2(700, 500)));

        // Continue appears after an enemy has been picked from outside the box, and then submits
        // that pick.
        Assert.False(_player.Sees("Continue"));
        Box.OnEnemySelected(2);
        _engine.Step();
        _player.Click("Continue");
        _engine.Step(20);
        Assert.Equal([2], _answers);
    }

    [Fact]
    public void The_cards_of_the_heroes_stay_whole_below_the_question_for_an_enemy()
    {
        ShowHeroes(4);
        Ask(new EnemySelectMessageRequest("Whom?"));
        Assert.DoesNotContain(_hub.HeroMenu.MiniViews, card => card.ShowsOnlyFace);
        Assert.True(Box.CoveredArea!.Value.Y >= ScreenSpace.Cover((LayoutRect)_hub.HeroMenu.HeroMiniViewContent.Transform).Top);
    }

    /// <summary>
    /// The number of heroes decides and not the length of the message: two keep their cards, four
    /// shrink to faces to leave room for the box.
    /// </summary>
    [Theory]
    [InlineData(2, 1, false)]
    [InlineData(2, 4, false)]
    [InlineData(4, 1, true)]
    [InlineData(4, 4, true)]
    public void Beside_a_message_about_a_place_the_heroes_keep_their_cards_or_their_faces(int heroes, int sentences, bool onlyFaces)
    {
        ShowHeroes(heroes);
        Ask(new MessageRequest(string.Concat(Enumerable.Repeat(Long, sentences)), () => { }) { Settings = { HasDefaultFocus = true } });
        UIHeroMiniView last = _hub.HeroMenu.MiniViews[heroes - 1];
        Assert.Equal(onlyFaces, last.ShowsOnlyFace);
        Assert.True(ScreenSpace.Cover((LayoutRect)last.Transform).Right <= Box.CoveredArea!.Value.X);
        _player.Click("Continue");
        _engine.Step(60);
        // The faces are for the time of the message; the cards return when it has gone.
        Assert.False(last.ShowsOnlyFace);
    }

    [Fact]
    public void A_message_on_the_screen_is_told_in_the_new_language_with_the_same_draw()
    {
        var weather = new MessageArgument(MessageArgumentTypes.ListOfKeys);
        ((ArgumentListOfKeysData)weather.Data!).Keys.Value = ["UI_HIGH", "UI_LOW", "UI_MEDIUM"];
        Ask(new ChallengeMessageRequest("{0}", [weather]) { TitleKey = "UI_ROUND" });
        _player.Click("+");
        // The text draws one of three keys when it is displayed. Key and dice are noted after
        // that, so a second draw during translation would show in either.
        string drawn = ((ArgumentListOfKeysData)weather.Data).SelectedKey!;
        RandomState dice = RandomGenerator.Rules.State;

        TermTables.CurrentLanguage = "Russian";
        TermTables.RefreshLabels();
        Messages.Translate();
        // The text is compared with the translation of the key drawn before, and the 1 entered
        // before the change must survive it.
        Assert.Equal((OrvikLocalization.Get(drawn), "Раунд", "1"),
            (Box.TextMessage.Text, Box.TextTitle.Text, Box.LabelChallengeNumber.Text));
        Assert.Equal(dice, RandomGenerator.Rules.State);
        _player.Click("Дальше");
    }

    /// <summary>
    /// Switches on the first count cards and the rest off before the menu is shown, so cards left
    /// on from before don't take part.
    /// </summary>
    private void ShowHeroes(int count)
    {
        for (int i = 0; i < 4; i++) _hub.HeroMenu.MiniViews[i].Object.IsSwitchedOn = i < count;
        _hub.HeroMenu.SetVisibility(true, tween: false);
    }

    /// <summary>
    /// Replaces the callback of choices, numbers and enemy picks with _answers.Add; a plain message
    /// keeps the one it came with. The last wait matters because presses are swallowed while
    /// DoubleClickShield is active.
    /// </summary>
    private void Ask(IMessageRequest request)
    {
        switch (request)
        {
            case MultipleChoiceMessageRequest question: question.CallbackChoice = _answers.Add; break;
            case ChallengeMessageRequest challenge: challenge.CallbackSubmitResult = _answers.Add; break;
            case EnemySelectMessageRequest selection: selection.CallbackSubmitResult = _answers.Add; break;
        }
        Messages.DisplayMessage(request, Box);
        _engine.Step(20);
        _engine.StepUntil(() => !Box.DoubleClickShield.Object.IsActive);
    }
}
