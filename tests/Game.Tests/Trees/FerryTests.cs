/*
 * Plays the dialogue tree in Trees/Ferry.scene.xml through the game's dialogs, with a TestPlayer
 * pressing the buttons. ReadFerry loads the product and the scene; Play then alternates between
 * Read, which waits for a text that can be answered, and Answer, which picks the press for it,
 * until the last question. The test goes back to the first text, plays again and ends the story,
 * comparing texts, blackboard values and what remains on the stack and screen.
 */
using Rendmark.Engine.Notation;
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Trees;

/// <summary>
/// Plays the story that shows every kind of message, as content files write it, by pressing what players press.
/// </summary>
public sealed class FerryTests : IDisposable
{
    private const string LastQuestion = "What does Ostra value?";

    private readonly StoryStage _stage = new(isOnScreen: true);
    private readonly TestPlayer _player;

    /// <summary>
    /// Types must be registered before ReadFerry parses any XML, those of the game as well as those
    /// of this assembly, such as Door.
    /// </summary>
    static FerryTests()
    {
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(Door).Assembly);
    }

    public FerryTests() => _player = new TestPlayer(_stage.Engine);

    private static UIMessageViewer Box => UIGame.Instance.MessageDialog;

    private static UIStoryMessageDialog Story => UIGame.Instance.StoryMessageDialog;

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The purse starts at 5. The toll leaves 2 and no strokes; rowing leaves the purse alone and
    /// takes the 4 strokes that Answer enters.
    /// </summary>
    [Theory]
    [InlineData("Pay the toll", "The ferryman bites each coin.", 2, 0)]
    [InlineData("Row", "You arrive wet.", 5, 4)]
    public void The_whole_story_plays_goes_back_and_plays_again(string crossing, string told, int purse, int strokes)
    {
        DialogueTreeController ferry = ReadFerry();
        BlackboardSource board = ferry.Tree!.LocalBlackboard;
        _stage.Stack.Schedule(ferry, ferry, startRunning: true);
        List<string> first = Play(crossing);
        Assert.Contains(told, first);
        Assert.Contains("Sparks everywhere.", first);
        Assert.Equal((purse, strokes), (board.GetValue<int>("Purse"), board.GetValue<int>("Strokes")));
        Assert.Contains("Music_Quest_Mystery", Sounds.PostedEvents);

        // Walks back from the last text, checking each before leaving it. The first is checked
        // after the loop, as nothing lies before it and UI_BACK must be gone.
        for (int i = first.Count - 1; i > 0; i--)
        {
            Assert.Equal(first[i], Read());
            _player.Click("UI_BACK");
        }
        // Going back also has to restore the blackboard, not only the texts.
        Assert.Equal((first[0], 5, 0), (Read(), board.GetValue<int>("Purse"), board.GetValue<int>("Strokes")));
        Assert.False(_player.Sees("UI_BACK"));

        Assert.Equal(first, Play(crossing));
        // Play stops at the last question without answering it, so the story ends only with this
        // press.
        _player.Click("That it is fair");
        _player.WaitUntil(() => !Box.IsVisible, "the story to end");
        // One more frame lets the stack drop the finished process before it is counted.
        _stage.Engine.Step();
        Assert.Equal((0, false, 2), (_stage.Stack.NumProcesses, ferry.IsRunning, _stage.Game.AllPlayers[0].VirtueTwoValue));
        Assert.False(Story.IsVisible || UIGame.Instance.FullscreenDarknening.Enabled);
    }

    private DialogueTreeController ReadFerry()
    {
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Heroes><HeroModel id="HERO_OSTRA" virtueOneKey="Craft" virtueTwoKey="Fairness"/></Heroes>
              <StoryCharacters><StoryCharacterModel id="BERRIT" keyName="Berrit"/></StoryCharacters>
            </ProductModel>
            """);
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        _stage.Gather(box.Heroes);
        _stage.AddBoard();

        // Any problem in the file throws, so a faulty scene fails here and not later as a text
        // that never comes.
        var reader = new ContentReader((_, _) => null, problem => throw new FormatException(problem.ToString()));
        using FileStream file = File.OpenRead("Trees/Ferry.scene.xml");
        foreach (SceneObject root in reader.ReadObjects("Ferry", reader.Parse("Ferry", file)!)) Stage.Add(root);
        return Stage.FindObject("Ferry")!.Get<DialogueTreeController>()!;
    }

    /// <summary>Every text up to the last question.</summary>
    private List<string> Play(string crossing)
    {
        List<string> told = [Read()];
        while (told[^1] != LastQuestion)
        {
            Answer(told[^1], crossing);
            string next = Read();
            // The same text twice means that the press had no effect; without this check the loop
            // could run forever.
            Assert.NotEqual(told[^1], next);
            told.Add(next);
        }
        return told;
    }

    /// <summary>The text on the screen, when the players can do something about it.</summary>
    private string Read()
    {
        // A choice takes a moment to reach the story.
        _stage.Engine.Step(5);
        // Either dialog may carry the next text: the plain message box or the story dialog.
        _player.WaitUntil(() => IsReady(Box, IsAsking) || IsReady(Story, IsStoryTold), "a message");
        if (!IsStoryTold) return Box.TextMessage.Text;
        // Nobody has to wait for the letters.
        if (!Story.ParentArrow.IsRunning || Story.ParentArrow.Alpha == 0) _player.Click("Anywhere");
        // Waiting for the shield to go lets the caller press an answer right away.
        _player.WaitUntil(() => !Story.DoubleClickShield.Object.IsActive, "the answers to take presses");
        return Story.TextMessage.Text;
    }

    /// <summary>
    /// The box's shield belongs to its readiness. The story's shield is awaited in Read instead,
    /// after the press that skips the letters.
    /// </summary>
    private bool IsAsking => _stage.Messages.IsShowingMessage && !Box.DoubleClickShield.Object.IsActive;

    private static bool IsStoryTold => PersistentGameObject.Instance.StoryMessages.IsShowingMessage;

    /// <summary>
    /// A dialog still in motion does not count, even if its message is already set.
    /// </summary>
    private static bool IsReady(UIDialogBase dialog, bool isTold) => isTold && dialog.IsVisible && !dialog.IsTweening;

    private void Answer(string question, string crossing)
    {
        switch (question)
        {
            // Matched by its end, so other text may precede the question.
            case var ask when ask.EndsWith("How do you cross?"): _player.Click(crossing); break;
            case "How many strokes?":
                // Four presses make the 4 strokes that the rowing case expects.
                for (int i = 0; i < 4; i++) _player.Click("+");
                _player.Click("UI_CONTINUE");
                break;
            case "How many halves do you carry?": _player.Click("UI_CONTINUE"); break;
            case "Did anyone sing?": _player.Click("UI_YES"); break;
            // Answered on the board, by touching the place where the Smithy stands, and not with a
            // button.
            case "Two doors. Which one?": _stage.Touch(Stage.FindObject("Smithy")!.Transform.Position); break;
            case "Whom do you warn?": _player.Click("UI_SKIP"); break;
            case "Berrit has read the wording. Do you ask?": _player.Click("Ask"); break;
            // Texts without a choice go on with Return. A new question that Return does not answer
            // needs its own case, or Play fails on the repeated text.
            default: _player.Press(Key.Return); break;
        }
    }
}
