/*
 * Expands a quest in short form into a dialogue tree, runs it on a stage and reads which messages
 * the player sees. The constructor begins an encounter and sets the numbers on the blackboard
 * before it reads the tree. Play starts the tree and answers every message, so the result is the
 * list of lines told in one run. The stage keeps its enemies and numbers between runs, which is
 * why the order of the plays in the test matters.
 */
using System.Text;
using Rendmark.Engine.Notation;
using Rendmark.Game.Tests.Content;
using Rendmark.Game.Tests.Quests;
using Rendmark.PackBuilder.Shorthand;

namespace Rendmark.Game.Tests.PackBuilding;

/// <summary>Plays what a Spawn is written out as that shares the lines of another one.</summary>
public sealed class SpawnShorthandTests : IDisposable
{
    private readonly QuestStage _stage = new();
    private readonly QuestPlayer _players;
    private readonly DialogueTreeController _tree;

    public SpawnShorthandTests()
    {
        _stage.AddEncounter();
        _stage.Quest.BeginEncounter(isResuming: false, 0);
        // These have to be on Quest_BB before the tree runs. The last one is named after First.,
        // the line with which both Spawns begin.
        foreach (string number in (string[])["EnemyPointBank", "SpawnPoints", "EnemiesBefore", "First._TURN"])
            _stage.Quest.QuestBB!.SetValue(number, 0);
        _players = new QuestPlayer(_stage);
        // The Round is not among the steps that are played, but the shorthand sees the whole
        // quest. So the Spawn that names only First. goes on with Second. and Last. from the list
        // in the Round.
        _tree = ReadTree("""
            <Quest code="WELL">
              <MessageNode key="Listen."/>
              <Spawn key="First." points="1" grid="#gate" types="Reanimate"/>
              <MessageNode key="Now."/>
              <GameGrid id="gate" cells="0 0 0, 1 0 0, 2 0 0, 3 0 0"/>
              <Round number="9"><Spawn key="First., Second., Last." points="1" grid="#gate" types="Reanimate"/></Round>
            </Quest>
            """);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>One comes each time, and the box has two figures.</summary>
    [Fact]
    public void Enemies_who_come_again_say_the_next_line_and_none_is_lost()
    {
        Begin();
        _players.Answer();
        _players.Answer();
        Assert.Equal("Now.", _players.Question);
        // Two steps back lead from "Now." to "Listen.". Reading on must tell First. again: going
        // back also takes back the step to the next line.
        _players.Back();
        _players.Back();
        Assert.Equal("Listen. First. Now.", ReadOn());

        Assert.Equal("Listen. Second. Now.", Play());
        // Both figures are on the board, so nobody comes and no line is told. Last. isn't used up
        // by that and follows once the enemies are removed. With the list at its end, the last
        // line is repeated.
        Assert.Equal("Listen. Now.", Play());
        foreach (SerializedEnemy enemy in _stage.Game.Enemies.ToArray()) _stage.Quest.RemoveEnemy(enemy);
        Assert.Equal("Listen. Last. Now.", Play());
        Assert.Equal("Listen. Last. Now.", Play());
    }

    /// <summary>
    /// Takes the way of a real quest: the short form is parsed, its steps become a controller in
    /// the first Slot and the grid goes into the second, then the result is written out as markup
    /// and read back as an object. Any complaint on the way fails the test.
    /// </summary>
    private static DialogueTreeController ReadTree(string text)
    {
        Markup quest = Markup.Parse(new MemoryStream(Encoding.UTF8.GetBytes(text)));
        var steps = new StepShorthand(quest, new Complaints("test", problem => Assert.Fail($"{problem}")));
        Markup place = quest.Write($"<Object id='rig'><Slot/><Slot/></Object>",
            steps.Controller(quest, quest.Children.Where(step => step.Name is not ("GameGrid" or "Round"))), quest.Named("GameGrid"))[0];
        return TestContent.ReadObject(MarkupWriter.Write(SceneShorthand.Expand("test", place, _ => { }))).Get<DialogueTreeController>()!;
    }

    private void Begin()
    {
        _tree.Run(null);
        // Lets the tree come to its first message. ReadOn stops as soon as there is no question
        // and would otherwise return nothing.
        _stage.Campaign.Engine.Step(20);
    }

    private string Play()
    {
        Begin();
        return ReadOn();
    }

    /// <summary>The first line of each message; what follows says where the enemies stand.</summary>
    private string ReadOn()
    {
        var told = new List<string>();
        for (; _players.Question is { } question; _players.Answer()) told.Add(question.Split('\n')[0]);
        return string.Join(' ', told);
    }
}
