/*
 * Writes one faulty step into the short form of a quest, builds it and looks for a problem on the
 * step's own line. Each case gives the step and some words that the message must contain. A second
 * mistake in the board, the same in every case, shows that both places are reported in one run.
 */
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.PackBuilding;

public sealed class ShorthandTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>The board comes first here and last in the scene that is written out, so lines go back and forth.</summary>
    [Theory]
    [InlineData("<Lay what='#yrad' key='A'/>", "\"#yrad\" is no Piece or Thing")]
    [InlineData("<Spawn key='A' points='2X' grid='#gate' types='Wolf'/>", "\"2X\" is no number")]
    [InlineData("<Spawn key='A' points='H' grid='#gate' types='Wulf'/>", "Wulf")]
    [InlineData("<Spawn key='A, B' points='H' grid='#gate' types='Wolf'/><Spawn key='A, C' points='H' grid='#gate' types='Wolf'/>",
        "lists other lines")]
    [InlineData("<Stages variable='{Quest_BB/Round}' what='#yard, #lawn'/>", "\"#lawn\" is no Piece or Thing")]
    [InlineData("<Tick/>", "needs a Countdown")]
    [InlineData("<Goal kye='A'/>", "no attribute kye")]
    [InlineData("<Rule key='A' actor='Odo'/>", "No Speaker")]
    [InlineData("<SetVariable variabel='{A}'/>", "no field variabel")]
    [InlineData("<UseUp/>", "needs the attribute what")]
    public void A_mistake_in_a_step_is_reported_on_its_line(string step, string words)
    {
        // IsWhole stays false, so the build treats this as an excerpt and the quest can do without
        // the rest of its content.
        var content = new ContentFolder();
        content.Write("qelm/act1.pack/Well.scene.xml", $"""
            <Quest code="WELL" size="2 2">
              <Piece id="yard"><Tile flor="Slate"/></Piece>
              <GameGrid id="gate" cells="0 0 0"/>
              <Setup>
                {step}
              </Setup>
            </Quest>
            """);
        IReadOnlyList<ContentProblem> problems = content.TryBuild().Problems;
        Assert.Contains(problems, problem => problem.Line == 5 && problem.Message.Contains(words));
        Assert.Contains(problems, problem => problem.Line == 2 && problem.Message.Contains("flor"));
    }
}
