/*
 * Checks that dialogue trees written as markup are read correctly and then run. Read turns a text
 * into one object on the stage and returns the wanted component, while complaints of the reader
 * gather in _problems. Tests of good markup expect that list to be empty before they start the
 * tree and compare Say.Diary; the test of mistakes expects exactly one entry.
 */
using System.Text;
using Rendmark.Engine.Graphs;
using Rendmark.Engine.Notation;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Graphs;

public sealed class ScriptTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly List<string> _problems = [];

    /// <summary>
    /// Makes the probe types of this assembly known by their names, so that elements such as Say
    /// and TreeHolder can be read. A static constructor runs once, before the first test.
    /// </summary>
    static ScriptTests() => ContentTypes.Register(typeof(ScriptTests).Assembly);

    public ScriptTests() => Say.Diary.Clear();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// Works on text in memory under the name "tale.xml", which is what the problems then quote.
    /// The object is put on the stage before its component is handed out. A text that yields no
    /// object, or more than one, fails here.
    /// </summary>
    private T Read<T>(string text) where T : Component
    {
        var reader = new ContentReader((_, _) => null, problem => _problems.Add(problem.ToString()));
        Markup root = reader.Parse("tale.xml", new MemoryStream(Encoding.UTF8.GetBytes(text)))!;
        SceneObject made = Assert.Single(reader.ReadObjects("tale.xml", root));
        Stage.Add(made);
        return made.Get<T>()!;
    }

    /// <summary>
    /// References begin with "#" and may point forward: "#goodbye" names a later step, and "#boat"
    /// an object that stands after the whole tree. Braces, as in {IsRich}, bind a value to a
    /// variable of the tree.
    /// </summary>
    private const string Tale = """
        <Object name="Ferry">
          <TreeHolder>
            <Tree>
              <Variable name="IsRich" type="bool" value="true"/>
              <Variable name="Purse" type="int" value="12"/>
              <Variable name="Friends" type="string[]" value="Ostra, Pellam"/>
              <Variable name="Place" type="Vector3" value="1 0 2"/>
              <Variable name="Boat" type="Transform" value="#boat"/>

              <Say word="hello"/>
              <ConditionNode>
                <Branch>
                  <Holds value="{IsRich}"/>
                  <Say word="rich"/>
                </Branch>
                <Branch next="#goodbye"/>
              </ConditionNode>
              <Say word="and generous"/>
              <Say id="goodbye" word="goodbye"/>
            </Tree>
          </TreeHolder>
          <Object id="boat" name="Boat"/>
        </Object>
        """;

    /// <summary>
    /// With IsRich true the first branch tells "rich" and falls through to "and generous". With
    /// false the second branch, which has no condition, jumps to "goodbye" and skips that line.
    /// </summary>
    [Theory]
    [InlineData(true, "hello, rich, and generous, goodbye")]
    [InlineData(false, "hello, goodbye")]
    public void A_tree_reads_like_a_story(bool isRich, string told)
    {
        TreeHolder ferry = Read<TreeHolder>(Tale);
        Assert.Empty(_problems);
        // Replaces the value true from the markup, so the test also shows that a variable is
        // looked up when the tree runs.
        ferry.Tree!.LocalBlackboard.SetValue("IsRich", isRich);
        ferry.Tree.Start(ferry);
        Assert.Equal(told, string.Join(", ", Say.Diary));
    }

    /// <summary>
    /// Count has no value and starts at 0. The step raises it to 1 and then 2, and each time the
    /// branch says "again" and jumps back. At 3 the condition is closed, and with no open branch
    /// the node leads on to "enough".
    /// </summary>
    [Fact]
    public void An_action_stands_as_a_step_and_a_closed_condition_leads_on()
    {
        TreeHolder counter = Read<TreeHolder>("""
            <Object><TreeHolder><Tree>
              <Variable name="Count" type="int"/>
              <SetVariable id="count" variable="{Count}" operation="Add" value="1"/>
              <ConditionNode>
                <Branch next="#count"><CheckVariable variable="{Count}" comparison="Less" value="3"/><Say word="again"/></Branch>
              </ConditionNode>
              <Say word="enough"/>
            </Tree></TreeHolder></Object>
            """);
        Assert.Empty(_problems);
        counter.Tree!.Start(counter);
        Assert.Equal(["again", "again", "enough"], Say.Diary);
    }

    [Fact]
    public void Variables_have_types_and_point_into_the_copy_of_their_scene()
    {
        TreeHolder ferry = Read<TreeHolder>(Tale);
        TreeHolder copy = ferry.Object.Copy().Get<TreeHolder>()!;
        BlackboardSource board = copy.Tree!.LocalBlackboard;

        Assert.Equal(12, board.GetValue<int>("Purse"));
        Assert.Equal(["Ostra", "Pellam"], board.GetValue<List<string>>("Friends")!);
        Assert.Equal(new Vector3(1, 0, 2), board.GetValue<Vector3>("Place"));
        // The variable must point to the boat inside the copy, not to the one in the scene it was
        // copied from.
        Assert.Same(copy.Object.Children[0].Transform, board.GetValue<Transform>("Boat"));
        // Lists are references, so a shared one would let a change in one scene show up in the
        // other.
        Assert.NotSame(ferry.Tree!.LocalBlackboard.GetValue<List<string>>("Friends"), board.GetValue<List<string>>("Friends"));
    }

    [Theory]
    [InlineData("<Sya word='a'/>", "no field or part Sya")]
    [InlineData("<Say word='a'><Branch/><Branch/></Say>", "A Say can have 1 ways on, not more")]
    [InlineData("<Variable name='a' type='nit'/>", "\"nit\" is not a Type")]
    [InlineData("<Variable name='a' type='int' value='many'/>", "whole number")]
    public void Mistakes_have_a_line(string step, string message)
    {
        Read<TreeHolder>($"<TreeHolder>\n<Tree>\n{step}\n</Tree></TreeHolder>");
        string problem = Assert.Single(_problems);
        Assert.Matches("^tale.xml:[23]: ", problem);
        Assert.Contains(message, problem);
    }
}
