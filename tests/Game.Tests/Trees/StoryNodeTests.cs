/*
 * Plays small dialogue trees written as XML and checks what the story dialog shows, what goes into
 * the message cache and who stands in the picture. A test builds its tree with Read and starts it
 * with Play. Then it moves on by Answer and Back, which wait for the current text before they
 * submit. xUnit makes a new instance for each test, so no test sees the log, variables or players
 * of another.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Trees;

public sealed class StoryNodeTests : IDisposable
{
    private readonly StoryStage _stage = new();

    public StoryNodeTests()
    {
        // Heroes and story characters are separate models that share only their key names, and the
        // tests compare these. The third character has no name: it is a place that a hero of the
        // party has to fill.
        ProductModel box = TestContent.Read<ProductModel>("""
            <ProductModel id="CORE">
              <Heroes><HeroModel id="HERO_OSTRA" keyName="Ostra"/><HeroModel id="HERO_PELLAM" keyName="Pellam"/></Heroes>
              <StoryCharacters>
                <StoryCharacterModel id="OSTRA" keyName="Ostra"/>
                <StoryCharacterModel id="PELLAM" keyName="Pellam"/>
                <StoryCharacterModel id="STORY_CHARACTER_VARIABLE_HERO2"/>
              </StoryCharacters>
            </ProductModel>
            """);
        UserCollectionManager.SetIsOwned(box, true);
        UserCollectionManager.Initialize([box]);
        // Replaces the stage's one nameless player, so Ostra has index 0 and Pellam index 1 in
        // AllPlayers.
        _stage.Gather(box.Heroes);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// Takes the bare steps and puts the root element round them. AddTree makes an empty tree
    /// first, which the parsed one then replaces.
    /// </summary>
    private DialogueTreeController Read(string steps)
    {
        DialogueTreeController controller = _stage.AddTree("story");
        controller.Tree = TestContent.Read<DialogueTree>($"<DialogueTree>{steps}</DialogueTree>");
        return controller;
    }

    /// <summary>
    /// Turns the cache's order round so that the oldest entry comes first, and writes each as its
    /// key followed by its arguments: UI_LOG_ANSWER with the argument "no" reads "UI_LOG_ANSWER
    /// no". An entry without arguments is its key alone.
    /// </summary>
    private IEnumerable<string> ReadLog() => _stage.Game.MessageCache.GetRounds().Values.SelectMany(round => round).Reverse()
        .Select(entry => string.Join(' ', (entry.ExtraArgs ?? []).Prepend(entry.MessageKey)));

    private void Play(DialogueTreeController tree) => _stage.Stack.Schedule(tree, tree, startRunning: true);

    /// <summary>
    /// The plain message a goes to the other viewer, so b is the first that the story dialog sees
    /// and has nothing to return to. From c the way leads back to b.
    /// </summary>
    [Fact]
    public void The_first_story_message_offers_no_way_back()
    {
        Play(Read("<MessageNode key='a'/><StoryMessageNode key='b'/><StoryMessageNode key='c'/>"));
        _stage.Answer();
        Assert.Equal(("b", false), (_stage.ReadText(), _stage.StoryDialog.IsBackEnabled));
        _stage.Answer();
        Assert.Equal(("c", true), (_stage.ReadText(), _stage.StoryDialog.IsBackEnabled));
        Assert.Single(_stage.Engine.Entries, entry => entry.Text.StartsWith("The first story message in a DT"));
    }

    /// <summary>
    /// Answer(1) takes the second choice, "no". Neither a nor c is logged, as they belong to no
    /// choice. Going back from c removes the question together with its answer.
    /// </summary>
    [Fact]
    public void A_decision_stands_in_the_log_until_it_is_taken_back()
    {
        Play(Read("""
            <StoryMessageNode key='a'/>
            <MultipleChoiceStoryMessageNode key='b'><MessageChoice key='yes'/><MessageChoice key='no'/></MultipleChoiceStoryMessageNode>
            <StoryMessageNode key='c'/>
            """));
        _stage.Answer();
        _stage.Answer(1);
        Assert.Equal(["b", "UI_LOG_ANSWER no"], ReadLog());
        _stage.Back();
        Assert.Empty(ReadLog());
    }

    /// <summary>
    /// After "why" the reply jumps back to the question, so b is shown twice but logged once. The
    /// four calls answer a, "why", "because" and "go".
    /// </summary>
    [Fact]
    public void A_question_that_waits_behind_its_answers_stands_in_the_log_once_with_all_replies()
    {
        Play(Read("""
            <StoryMessageNode key='a'/>
            <MultipleChoiceStoryMessageNode id='ask' key='b'>
              <MessageChoice key='why'>
                <SetVariable variable='{Asked}' value='true'/>
                <StoryMessageNode key='because' next='#ask'/>
              </MessageChoice>
              <MessageChoice key='go'/>
            </MultipleChoiceStoryMessageNode>
            <MessageNode key='c'/>
            """));
        _stage.Answer();
        _stage.Answer(0);
        _stage.Answer();
        _stage.Answer(1);
        Assert.Equal(["b", "UI_LOG_ANSWER why", "because", "UI_LOG_ANSWER go"], ReadLog());
    }

    [Fact]
    public void A_reply_stands_in_the_log_also_if_it_is_another_the_second_time()
    {
        Play(Read("""
            <Variable name='Asked' type='bool'/>
            <StoryMessageNode key='a'/>
            <MultipleChoiceStoryMessageNode id='ask' key='b'>
              <MessageChoice key='why'>
                <ConditionNode>
                  <Branch><CheckVariable variable='{Asked}' value='true'/><StoryMessageNode key='as I said' next='#ask'/></Branch>
                </ConditionNode>
                <SetVariable variable='{Asked}' value='true'/>
                <StoryMessageNode key='because' next='#ask'/>
              </MessageChoice>
            </MultipleChoiceStoryMessageNode>
            """));
        for (int i = 0; i < 5; i++) _stage.Answer();
        Assert.Equal(["b", "UI_LOG_ANSWER why", "because", "UI_LOG_ANSWER why", "as I said"], ReadLog());
    }

    /// <summary>
    /// The choice "yes" holds only a variable and no page, so c comes after either choice. It is
    /// answered here like a reply, yet stays out of the log because it stands outside the choices.
    /// </summary>
    [Fact]
    public void A_page_that_follows_whatever_was_answered_is_no_reply()
    {
        Play(Read("""
            <StoryMessageNode key='a'/>
            <MultipleChoiceStoryMessageNode key='b'>
              <MessageChoice key='yes'><SetVariable variable='{Agreed}' value='true'/></MessageChoice>
              <MessageChoice key='no'/>
            </MultipleChoiceStoryMessageNode>
            <StoryMessageNode key='c'/>
            <MessageNode key='d'/>
            """));
        for (int i = 0; i < 3; i++) _stage.Answer();
        Assert.Equal(["b", "UI_LOG_ANSWER yes"], ReadLog());
    }

    [Fact]
    public void An_answer_that_names_a_hero_names_them_in_the_log_too()
    {
        // Merges in two terms: the answer uses {1}, the second argument, and the log line wraps
        // whatever answer it gets as {0}.
        OrvikLocalization.ImportLanguageCSV(
            "x/en/MainLocalization.csv", "Key,English [en]\nON_SECOND,{1} has it on.\nUI_LOG_ANSWER,› {0}", ImportMode.Merge);
        Play(Read("""
            <StoryMessageNode key='a'/>
            <MultipleChoiceStoryMessageNode key='b'>
              <MessageArgument argType='RawText' data='Ostra'/>
              <MessageArgument argType='RawText' data='Pellam'/>
              <MessageChoice key='ON_SECOND'/>
            </MultipleChoiceStoryMessageNode>
            <MessageNode key='c'/>
            """));
        _stage.Answer();
        _stage.Answer(0);
        // The entry goes through its compressed text and back, so this also checks that the hero's
        // name survives in that form: {1} gives "Pellam has it on.", and the log term puts the
        // mark before it.
        string line = _stage.Game.MessageCache.Newest!.GetCompressedMessage().TrimEnd();
        Assert.Equal("› Pellam has it on.", QuestLogEntry.DecompressMessage(line)!.GetResolvedDisplayMessage());
    }

    /// <summary>
    /// The variable place normally takes the second hero, Pellam. If Pellam already stands in the
    /// first place, it takes Ostra instead.
    /// </summary>
    [Theory]
    [InlineData("PELLAM", "Ostra")]     // the second hero would stand there twice
    [InlineData("OSTRA", "Pellam")]
    public void A_place_for_the_second_hero_shows_nobody_twice(string first, string second)
    {
        Play(Read($"""
            <StoryMessageNode key='a'>
              <Character_1 characterId='{first}'/><Character_2 characterId='STORY_CHARACTER_VARIABLE_HERO2'/>
            </StoryMessageNode>
            """));
        // Called for its waiting, not its result: the settings are read only once the dialog has
        // shown its text.
        _stage.ReadText();
        Assert.Equal(second, _stage.StoryDialog.Settings!.Character_2.GetNameKey());
    }

    [Fact]
    public void The_hero_of_the_tree_takes_the_place_kept_for_it_and_a_virtue_grows()
    {
        DialogueTreeController tree = Read("""
            <StoryVirtueChoiceNode key='a' heroKeyName='Pellam' virtueWeight='2'><Character_1 playerContext='true'/></StoryVirtueChoiceNode>
            """);
        // Pellam becomes the tree's hero before the tree is scheduled, so the place marked
        // playerContext can be filled when the node is shown.
        tree.Context = _stage.Game.AllPlayers[1];
        Play(tree);
        _stage.ReadText();
        Assert.Equal(("Pellam", true), (_stage.StoryDialog.Settings!.Character_1.GetNameKey(), _stage.StoryDialog.IsVirtueChoiceMessage));
        // The second answer feeds the second virtue with the node's weight, so the values go from
        // (0, 0) to (0, 2). A virtue choice leaves nothing in the log.
        _stage.Answer(1);
        Assert.Equal((0, 2), (_stage.Game.AllPlayers[1].VirtueOneValue, _stage.Game.AllPlayers[1].VirtueTwoValue));
        Assert.Empty(_stage.Game.MessageCache.GetRounds());
    }
}
