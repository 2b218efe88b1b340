/*
 * Plays story messages in the shipped hub and presses where impatient players would, to see which
 * presses count as answers. Tell hands a request to StoryMessages, the engine steps until the
 * dialog reaches a certain state, and TestPlayer then clicks or types. The callbacks of the
 * requests change _answers, which shows whether a press got through. Other tests look at where
 * speakers and page stand, and at who is chosen to speak. The exact numbers of frames matter, as
 * they place a press inside or outside the time in which the dialog ignores it.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.UI;

/// <summary>Tells stories on the whole screen.</summary>
public sealed class StoryDialogTests : IDisposable
{
    private const string Text = "Nine places are laid, and somebody has lit the candles.";

    private readonly Headless _engine = new();
    private readonly TestPlayer _player;
    private readonly UIStoryMessageDialog _dialog;
    /// <summary>
    /// Counts the answers that came through; in the test with the entered number it adds up the
    /// numbers instead.
    /// </summary>
    private int _answers;

    /// <summary>
    /// Screen and Settings are static and some tests resize the screen, so size and animations are
    /// set again for each test. The campaign's data is in place before the hub is created.
    /// </summary>
    public StoryDialogTests()
    {
        Screen.Resize(1280, 720);
        Settings.SkipAnimations = false;
        GameRoot.Create().Add<GameData>().SetData(new SerializedGame("Campaign_1"), isLoading: false);
        ShippedHub.ImportTerms();
        _dialog = ShippedHub.Create().StoryMessageDialog;
        _player = new TestPlayer(_engine);
    }

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(20)]        // while the bars come in
    [InlineData(100)]       // while the page does
    [InlineData(130)]       // while the text appears
    public void Whoever_is_in_a_hurry_sees_the_whole_text_first_and_answers_with_the_next_press(int frames)
    {
        Tell(new MessageRequest(Text, () => _answers++), new StoryMessageSettings { CloseOnFinish = true });
        // Counting starts when the opening is over, so that the frames of each case fall into the
        // phase noted beside it.
        _player.WaitUntil(() => _dialog.IsVisible && !_dialog.IsTweening, "the story");
        _engine.Step(frames);
        _player.Click("Anywhere");
        _engine.Step(40);
        // The first press completed the text and did nothing else.
        Assert.Equal(0, _answers);
        Assert.True(_player.Sees(Text) && IsWholeTextThere());

        _player.Click("Continue");
        _player.WaitUntil(() => !_dialog.IsVisible, "the story to end");
        Assert.Equal(1, _answers);
    }

    /// <summary>
    /// The text completes by itself, and a press ten frames later was still meant to hurry it. Even
    /// on the arrow it must not turn the page; after 40 more frames a press there counts.
    /// </summary>
    [Fact]
    public void Whoever_hurries_a_text_that_has_just_ended_stays_on_its_page()
    {
        Tell(new MessageRequest(Text, () => _answers++), new StoryMessageSettings());
        _player.WaitUntil(() => _dialog.ParentMessage.IsRunning && _dialog.TextMessage.Opacity == 1 && IsWholeTextThere(), "the text");
        _engine.Step(10);
        _player.ClickAt(ScreenWatch.PlaceOf(_dialog.ParentArrow.Object));
        _engine.Step(40);
        Assert.Equal(0, _answers);
        _player.Click("Continue");
        _player.WaitUntil(() => _answers == 1, "the next page");
    }

    [Fact]
    public void A_press_beside_a_text_that_has_ended_does_not_turn_its_page()
    {
        Tell(new MessageRequest(Text, () => _answers++), new StoryMessageSettings());
        // A fully visible arrow and 300 frames more rule out that the press is dropped for coming
        // too early. It is dropped because it misses the arrow.
        _player.WaitUntil(() => _dialog.ParentArrow.Alpha == 1, "the whole text");
        _engine.Step(300);
        _player.Click("Anywhere");
        _engine.Step(40);
        Assert.Equal(0, _answers);
    }

    [Fact]
    public void A_press_that_only_hurried_the_text_along_chooses_no_answer_with_the_next()
    {
        var question = new MultipleChoiceMessageRequest(Text) { Choices = [new("UI_NO"), new("UI_YES")], CallbackChoice = _ => _answers++ };
        Tell(question, new StoryMessageSettings());
        _player.WaitUntil(() => _dialog.IsVisible && !_dialog.IsTweening, "the story");
        _player.Click("Anywhere");
        _engine.Step(20);
        // This press hits an answer, but only 20 frames after the one that hurried the text, while
        // DoubleClickShield still lies over the answers.
        _player.ClickAt(ScreenWatch.PlaceOf(_dialog.ButtonChoices[1].Object));
        _engine.Step(20);
        Assert.Equal(0, _answers);

        // Once the shield is gone, the same press on the same button is an answer.
        _engine.StepUntil(() => !_dialog.DoubleClickShield.Object.IsActive);
        _player.ClickAt(ScreenWatch.PlaceOf(_dialog.ButtonChoices[1].Object));
        _player.WaitUntil(() => _answers == 1, "the answer");
    }

    [Fact]
    public void Whoever_taps_on_in_one_place_answers_only_the_question_that_was_there()
    {
        MultipleChoiceMessageRequest question = new(Text) { Choices = [new("UI_NO"), new("UI_YES")] };
        // The callback asks the same question again, so a new answer appears where the old one was
        // pressed. It is set in a step of its own because it uses the variable question, which is
        // not yet assigned inside its own initializer.
        question.CallbackChoice = _ =>
        {
            _answers++;
            Tell(question, new StoryMessageSettings());
        };
        Tell(question, new StoryMessageSettings());
        // The shield has to be seen first: before it comes up it is inactive too, and the next
        // wait would end too early.
        _player.WaitUntil(() => _dialog.DoubleClickShield.Object.IsActive, "the answers");
        _engine.StepUntil(() => !_dialog.DoubleClickShield.Object.IsActive);
        Vector2 place = ScreenWatch.PlaceOf(_dialog.ButtonChoices[1].Object);
        for (int press = 0; press < 5; press++)
        {
            // Each press lies one unit further right, as a finger does not hit the same spot
            // twice. The first one answers; the others follow 30 frames apart and must not reach
            // the question that has come back.
            _player.ClickAt(place + new Vector2(press, 0));
            _engine.Step(30);
        }
        Assert.Equal(1, _answers);

        // With the 30 frames after the last press this makes a pause of 90, after which a press
        // counts again.
        _engine.Step(60);
        _player.ClickAt(place);
        _player.WaitUntil(() => _answers == 2, "the second answer");
    }

    [Theory]
    [InlineData(2, false, 1280, 720)]
    [InlineData(5, false, 1280, 720)]
    [InlineData(2, true, 1280, 720)]
    [InlineData(2, false, 720, 1280)]
    [InlineData(2, true, 720, 1280)]
    public void Whoever_keeps_pressing_Continue_answers_nothing(int count, bool isVirtue, int width, int height)
    {
        Screen.Resize(width, height);
        var question = new MultipleChoiceMessageRequest(Text)
        {
            Choices = [.. Enumerable.Repeat(new MessageChoice("UI_YES"), count)], CallbackChoice = _ => _answers++,
        };
        // The question comes up from the callback of the first page, so it opens under a player
        // who is still pressing.
        Tell(new MessageRequest(Text, () => Tell(question, new StoryMessageSettings(), isVirtue)), new StoryMessageSettings());
        _player.WaitFor("Continue");
        _engine.Step(60);
        // Measured while the arrow is on the screen and kept for all presses, even after the
        // answers have taken the place of the page.
        Vector2 place = ScreenWatch.PlaceOf(_dialog.ParentArrow.Object);
        for (int press = 0; press < 5; press++)
        {
            _player.ClickAt(place);
            _player.Press(Key.Return);
            // Long enough for each page to settle, so the answers have to lie elsewhere and Return
            // must not pick one; a short lock after the page turn would not do.
            _engine.Step(120);
        }
        // Shows that the question was reached. Without this, a story stuck on its first page would
        // pass as well.
        Assert.True(_player.Sees("Yes"));
        Assert.Equal(0, _answers);
    }

    [Fact]
    public void A_press_beside_the_number_does_not_answer_a_challenge()
    {
        Tell(new ChallengeMessageRequest(Text) { CallbackSubmitResult = _ => _answers++ }, new StoryMessageSettings());
        _player.WaitFor("Continue");
        _engine.Step(60);
        // The middle of the width at 0.8 of the height, which is (640, 576) here, away from the
        // controls of the challenge.
        _player.ClickAt(new Vector2(Screen.Width / 2f, Screen.Height * 0.8f));
        _engine.Step(40);
        Assert.Equal(0, _answers);
        _player.Click("Continue");
        _player.WaitUntil(() => _answers == 1, "the answer");
    }

    [Fact]
    public void Return_answers_a_challenge_once_a_number_was_entered()
    {
        Tell(new ChallengeMessageRequest(Text) { CallbackSubmitResult = entered => _answers += entered }, new StoryMessageSettings());
        _player.WaitFor("Continue");
        _engine.Step(60);
        // No number has been entered yet, so Return leaves the challenge open.
        _player.Press(Key.Return);
        _engine.Step(40);
        Assert.True(_player.Sees("Continue"));

        // One press on plus enters 1, and the callback adds that number to _answers.
        _player.Click("+");
        _player.Press(Key.Return);
        _player.WaitUntil(() => _answers == 1, "the answer");
    }

    [Fact]
    public void Speakers_stand_still_while_their_text_turns_its_pages()
    {
        // Tells the text so many times over in one message, lets the page settle, and returns the
        // screen areas of the parts that stand above it.
        Area[] TurnTo(int sentences)
        {
            Tell(new MessageRequest(string.Concat(Enumerable.Repeat(Text + " ", sentences))), new StoryMessageSettings());
            _player.WaitFor("Continue");
            _engine.Step(240);
            return [.. Stage.FindAll<AboveStoryPage>().Select(part => ScreenSpace.Cover((LayoutRect)part.Transform))];
        }
        Area[] beside = TurnTo(1);
        // Two empty lists would be equal too, so there must be something to compare.
        Assert.NotEmpty(beside);
        Assert.Equal(beside, TurnTo(6));
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Four_answers_leave_whoever_asks_in_sight(int width, int height)
    {
        Screen.Resize(width, height);
        Tell(new MultipleChoiceMessageRequest(Text) { Choices = [.. Enumerable.Repeat(new MessageChoice("UI_YES"), 4)] },
            new StoryMessageSettings());
        _player.WaitFor("Yes");
        _engine.Step(240);
        // The upper edge of the page, against which the portraits are measured.
        float page = ScreenSpace.Cover(_dialog.Sheet).Top;
        Assert.All(Stage.FindAll<AboveStoryPage>().Where(part => part.Object.FindAbove<UIStoryMessageCharacter>() != null), part =>
        {
            // Below a chin there is little more than a collar.
            Area portrait = ScreenSpace.Cover((LayoutRect)part.Transform);
            // The page may reach over the lower end of a portrait by 6 percent of its height at
            // most: 18 for a portrait of 300. The open lower bound allows portraits that stand
            // clear of the page.
            Assert.InRange(page - portrait.Y, float.MinValue, portrait.Height * 0.06f);
            Assert.InRange(portrait.Height, Screen.Height * 0.25f, Screen.Height);
        });
    }

    [Fact]
    public void What_stands_over_a_long_page_comes_to_rest()
    {
        Tell(new MultipleChoiceMessageRequest(string.Concat(Enumerable.Repeat(Text, 12)))
        {
            Choices = [.. Enumerable.Repeat(new MessageChoice("UI_YES"), 4)],
        }, new StoryMessageSettings());
        _player.WaitUntil(() => _dialog.ParentMessage.IsRunning, "the page");
        _engine.Step(240);
        // Compares versions and not places, so a part that is set again and again also shows up.
        int[] Moves() => [.. Stage.FindAll<AboveStoryPage>().Select(part => part.Transform.Version)];
        int[] before = Moves();
        _engine.Step(10);
        Assert.NotEmpty(before);
        Assert.Equal(before, Moves());
    }

    [Fact]
    public void The_next_message_starts_at_once_in_the_open_dialog()
    {
        // The second message is told from within the callback of the first, while the dialog is
        // still open.
        Tell(new MessageRequest(Text, () => Tell(new MessageRequest("And then?"), new StoryMessageSettings())), new StoryMessageSettings());
        _player.WaitFor("Continue");
        _player.Click("Continue");
        // The short limit of 0.3 leaves no time for the dialog to close and open again.
        _player.WaitFor("And then?", 0.3f);
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity == LogSeverity.Exception);
    }

    [Fact]
    public void A_speaker_who_stayed_behind_is_replaced_by_one_who_is_not_on_the_stage_yet()
    {
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Heroes><HeroModel id="OSTRA" keyName="OSTRA"/><HeroModel id="PELLAM" keyName="PELLAM"/></Heroes>
              <StoryCharacters>
                <StoryCharacterModel id="C_OSTRA" keyName="OSTRA"/><StoryCharacterModel id="C_PELLAM" keyName="PELLAM"/>
                <StoryCharacterModel id="C_DORRIN" keyName="DORRIN"/>
              </StoryCharacters>
            </ProductModel>
            """);
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        // Both heroes of the box play, so both could step in for a missing speaker.
        GameData.Current!.ActivePlayers.AddRange(box.Heroes.Select((hero, place) => new SerializedPlayer(hero, place)));

        var settings = new StoryMessageSettings();
        settings.Character_1.Character = box.StoryCharacters[0];
        // DORRIN is a story character but no hero of the party. As an optional hero he is
        // replaced: OSTRA already stands in the first place, which leaves PELLAM.
        settings.Character_2.Character = box.StoryCharacters[2];
        (settings.Character_2.IsSpeaking, settings.Character_2.IsOptionalHero) = (true, true);
        Tell(new MessageRequest(Text), settings);
        _player.WaitFor("Continue");
        // The replacement is written into the settings that were passed in, so a caller sees it
        // there.
        Assert.Equal("C_PELLAM", settings.Character_2.Character!.Id);
    }

    /// <summary>
    /// A character has four corners, so corner 9 belongs to character 2. Characters without a
    /// visible shape are left out, as their corners say nothing. A layout without visible
    /// characters counts as complete, which is why one caller also checks that the page is running.
    /// </summary>
    private bool IsWholeTextThere() => _dialog.TextMessage.Corners.Where((_, i) =>
        _dialog.TextMessage.Layout.Characters[i / 4].IsVisible).All(color => color.A == 1);

    private static void Tell(IMessageRequest request, StoryMessageSettings settings, bool isVirtue = false) =>
        PersistentGameObject.Instance.StoryMessages.DisplayMessage(request, settings, isVirtue);
}
