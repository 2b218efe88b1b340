/*
 * Covers the way from a text with placeholders to an answered message. The first tests resolve
 * arguments and draw keys without a tree; the later ones hand requests to the message system and
 * step the engine until delayed answers fall due. Quick questions go over the processing stack,
 * where they wait for one another.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class MessageTests : IDisposable
{
    private readonly StoryStage _stage = new();

    public void Dispose() => _stage.Dispose();

    private static MessageArgument Text(string text) => new(MessageArgumentTypes.RawText, text);

    /// <summary>
    /// A closing brace is looked for from the second letter after the opening one. In "{} and {0}!"
    /// the first brace thus closes behind the 0, the whole stretch counts as one placeholder
    /// without a number, and "!" is left. "{}" finds no closing brace that far on and stays as it
    /// is. Unknown numbers and letters resolve to nothing.
    /// </summary>
    [Theory]
    [InlineData("Hello {0}", "Hello Ostra")]
    [InlineData("{1}, {0}", "Pellam, Ostra")]
    [InlineData("{12}", "Pellam")]                  // one digit counts
    [InlineData("{7}{x}", "")]
    [InlineData("{0", "{0")]
    [InlineData("{}", "{}")]
    [InlineData("{} and {0}!", "!")]                // the first brace two letters on closes
    public void Braces_hold_the_number_of_an_argument(string text, string expected) =>
        Assert.Equal(expected, MessageRequestUtils.ResolveTerm(text, [Text("Ostra"), Text("Pellam")]));

    /// <summary>
    /// Tags are passed over when the start of a sentence is sought: after "Run:" the article is
    /// capital even behind a closing tag, while after "A" it is small. A lone "&gt;" as in "2 &gt;
    /// 1" does not count as the end of a tag.
    /// </summary>
    [Theory]
    [InlineData("{0} attacks.", "The wolf <sprite=0> attacks.")]
    [InlineData("Watch out for {0}!", "Watch out for the wolf <sprite=0>!")]
    [InlineData("Run. {0} is near.", "Run. The wolf <sprite=0> is near.")]
    [InlineData("<b>Run:</b> {0}!", "<b>Run:</b> The wolf <sprite=0>!")]
    [InlineData("<b>A</b> {0}", "<b>A</b> the wolf <sprite=0>")]
    [InlineData("2 > 1 {0}", "2 > 1 the wolf <sprite=0>")]
    public void An_enemy_has_its_article_in_capitals_where_a_sentence_begins(string text, string expected)
    {
        GameEntity.AddEntity(new SerializedEnemy(new EnemyModel()) { GUID = "wolf", KeyName = "wolf" });
        var wolf = new MessageArgument(MessageArgumentTypes.EnemyNameWithArticle, new Parameter<string>("wolf"));
        string? resolved = MessageRequestUtils.ResolveTerm(text, [wolf]);
        // The entities are static, so they are cleared before the assertion, which would leave the
        // wolf behind for other tests if it failed.
        GameEntity.ClearAll();
        Assert.Equal(expected, resolved);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    [InlineData(true, 3)]
    public void A_drawn_text_does_not_come_again_at_once(bool restrictAll, int poolSize)
    {
        var list = new ArgumentListOfKeysData
        {
            Keys = new(new[] { "a", "b", "c" }.Take(poolSize).ToList()),
            IsRestricted = true,
            RestrictAll = restrictAll,
        };
        var drawn = new List<string?>();
        for (int i = 0; i < 30; i++)
        {
            drawn.Add(list.ChooseKey());
            // Tells the list that the key was used; the restriction for the next draw rests on
            // this call.
            list.UpdateRestrictions();
        }
        Assert.DoesNotContain(null, drawn);
        // With a single key repeats cannot be avoided, and it is enough that a key is drawn each
        // time.
        if (poolSize == 1) return;
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
        // When all drawn keys are restricted, three draws from three keys must bring each of them
        // once.
        if (restrictAll) Assert.Equal(3, drawn.Take(3).Distinct().Count());
    }

    [Fact]
    public void An_answer_comes_in_the_frame_in_which_its_time_is_up()
    {
        int answers = 0;
        _stage.Messages.DisplayMessage(new MessageRequest("hello", () => answers++), _stage.Viewer);
        // The answer is due after two and a half frames: two steps are too few, and the five that
        // follow pass the moment once.
        _stage.Messages.SubmitMessageFinish(false, 0, 2.5f * Headless.Frame);
        _stage.Engine.Step(2);
        Assert.Equal(0, answers);
        _stage.Engine.Step(5);
        Assert.Equal(1, answers);
        Assert.Single(_stage.Game.MessageCache.GetRounds());
    }

    [Fact]
    public void A_message_that_takes_the_place_of_another_does_not_get_its_answer()
    {
        int first = 0, second = 0;
        _stage.Messages.DisplayMessage(new MessageRequest("first", () => first++), _stage.Viewer);
        _stage.Messages.SubmitMessageFinish(false, 0, Headless.Frame);
        // Replaces the first message while its answer is still pending. That answer must be
        // dropped, not passed on to the second, which stays open.
        _stage.Messages.DisplayMessage(new MessageRequest("second", () => second++), _stage.Viewer);
        _stage.Engine.Step(5);
        Assert.Equal((0, 0, true), (first, second, _stage.Messages.IsShowingMessage));
    }

    [Fact]
    public void Each_quick_question_is_answered_to_whoever_asked_it()
    {
        var answers = new List<string>();
        _stage.Messages.DisplayQuickBinaryMessage("first?", null, answer => answers.Add($"first {answer}"));
        _stage.Messages.DisplayQuickBinaryMessage("second?", null, answer => answers.Add($"second {answer}"));
        Assert.Equal("first?", _stage.Viewer.Text);
        Assert.Equal("UI_NO, UI_YES, , , ", string.Join(", ", _stage.Viewer.Options));

        // Index 1 is UI_YES and goes to the first asker; the second question appears only then and
        // gets the 0.
        _stage.Answer(1);
        Assert.Equal("second?", _stage.Viewer.Text);
        _stage.Answer(0);
        Assert.Equal(["first 1", "second 0"], answers);
        Assert.Equal(0, _stage.Stack.NumProcesses);
    }
}
