/*
 * Builds small content folders that hold mistakes and compares the reported problems with the
 * expected file, line and message. The constructor writes a base that all tests share: terms, two
 * quests' tables, the scene of one quest and a template with a value left open. It leaves out
 * Mill.scene, which the Mill quest names, so each test must write that scene itself before it
 * builds. Problems are compared as a whole or through Assert.Single, so a needless complaint about
 * the base fails a test just as a missing one does.
 */
using Rendmark.Engine.Notation;
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.PackBuilding;

/// <summary>The mistakes that read well and would show only in play.</summary>
public sealed class AuthorMistakeTests : IDisposable
{
    /// <summary>
    /// Stands before the content, as initializers run in order and a ContentFolder writes its
    /// version file into the engine's data folder as soon as it is made.
    /// </summary>
    private readonly Headless _engine = new();
    private readonly ContentFolder _content = new() { IsWhole = true };

    public AuthorMistakeTests()
    {
        _content.Write("loc/en.pack/Main.csv", "Key,English [en]\nSHARED,Yes");
        _content.Write("qloc/mill.pack/Mill.csv", "Key,English [en]\nMILL_HELLO,Hello");
        _content.Write("qloc/ferry.pack/Ferry.csv", "Key,English [en]\nFERRY_HELLO,Ahoy");
        _content.Write("qelm/data.pack/Mill.asset.xml",
            "<QuestModel id='MILL' sceneAssetPath='Mill.scene' localizationAssetPath='Mill.csv'/>");
        // HasOar is declared, set and read here, so this scene gives no complaint. It is there for
        // Mill.scene, where setting the same Quest_BB/HasOar must fail: the variables of one scene
        // don't count in another.
        _content.Write("qelm/act1.pack/Ferry.scene.xml", $"""
            <Scene>
              <Object name="Quest"><GlobalBlackboard><Variable name="HasOar" type="bool"/></GlobalBlackboard></Object>
              {Use("HasOar", "true")}
            </Scene>
            """);
        // Needed stays open in this template without a complaint. Each Copy of it has to give the
        // value.
        _content.Write("qelm/ui.pack/Open.prefab.xml", "<Object><Needy/></Object>");
    }

    public void Dispose() => _engine.Dispose();

    public sealed class Needy : Component
    {
        /// <summary>
        /// The build demands a value for this field, but none for Optional, whose type allows null.
        /// </summary>
        public SceneObject Needed = null!;
        public SceneObject? Optional;
    }

    private static string Tree(string steps) => $"<Object><DialogueTreeController><Tree>{steps}</Tree></DialogueTreeController></Object>";

    /// <summary>
    /// Three braces give one literal brace around the inserted name: Set("Purse", "1") writes
    /// variable='{Purse}', a reference to a variable and not a plain text.
    /// </summary>
    private static string Set(string variable, string value) =>
        Tree($"<ActionNode><SetVariable variable='{{{variable}}}' value='{value}'/></ActionNode>");

    private static string Compare(string variable, string value) =>
        Tree($"<ConditionNode><Branch><CheckVariable variable='{{{variable}}}' value='{value}'/></Branch></ConditionNode>");

    /// <summary>
    /// Both sets and reads the variable, so that neither "nothing sets it" nor "nothing reads it"
    /// is reported for it.
    /// </summary>
    private static string Use(string variable, string value) => Set($"Quest_BB/{variable}", value) + Compare($"Quest_BB/{variable}", value);

    private static string Say(string key, string argument = "SHARED") =>
        Tree($"<MessageNode key='{key}'><MessageArgument argType='LocalizationKey' data='{argument}'/></MessageNode>");

    /// <summary>
    /// Each entry is one line of Mill.scene.xml, with the complaint expected there or null. Some
    /// complaints depend on other entries: Wine is set but never compared, and Guest is compared
    /// but never set, its starting value not counting as one. Of the two GUIDs "door" the later is
    /// reported. The two GameTiles at the end are shifted by one and lie one above the other, so a
    /// single cell, B1, is covered, and the lower tile gets the complaint.
    /// </summary>
    [Fact]
    public void All_are_reported_with_file_and_line_in_one_run()
    {
        (string Written, string? Complaint)[] lines =
        [
            ("<Object name='Quest'><GlobalBlackboard><Variable name='Water' type='int'/>", null),
            ("<Variable name='Wine' type='int'/>", "Nothing reads Quest_BB/Wine."),
            ("<Variable name='Guest' type='string' value='NONE'/>", "Quest_BB/Guest is read, and nothing sets it."),
            ("<Variable name='KeyOfBar' type='string' value='WATTER'/>", "No English table has the term \"WATTER\"."),
            ("</GlobalBlackboard></Object>", null),
            (Set("Quest_BB/KeyOfBar", "WIEN"), "No English table has the term \"WIEN\"."),
            (Set("Quest_BB/Wine", "1") + Compare("Quest_BB/Guest", "LISLE"), null),
            (Tree("<Variable name='Purse' type='int'/><ActionNode><SetVariable variable='{Purse}' value='1'/></ActionNode>"),
                "Purse is set, and nothing reads it."),
            (Use("Water", "10") + Say("MILL_HELLO") + "<Object><GameEntity guid='door'/></Object>", null),
            ("<Copy of='Open' needed='#this'/>", null),
            (Set("Quest_BB/Watter", "1"), "The blackboard Quest_BB has no variable \"Watter\"."),
            (Set("Quest_BB/HasOar", "true"), "The blackboard Quest_BB has no variable \"HasOar\"."),
            (Set("@Act1_BB/Tide", "1"), "There is no blackboard @Act1_BB."),
            (Set("Purse", "1"), "The tree declares no variable \"Purse\"."),
            (Set("Quest_BB/Water", "1O"), "\"1O\" is no Int32, which Quest_BB/Water holds."),
            ("<Object><GameEntity guid='door'/></Object>", "The GUID \"door\" stands twice in Mill.scene."),
            (Say("FERRY_HELLO"), "The term \"FERRY_HELLO\" stands in Ferry.csv, the table of another quest."),
            (Say("SHARED", "SHARRED"), "No English table has the term \"SHARRED\"."),
            (Tree("<StoryMessageNode key='SHARED' backgroundType='Tomb'/>"),
                "No pack has the asset \"qelm/textures/story message backgrounds/StoryBG_Tomb.png\"."),
            ("<Object><Needy/></Object>", "Needy needs a value for Needed."),
            ("<Object><GameTile size='2 1'/></Object>", "B1 lies below another floor: leave it out of this GameTile."),
            ("<Object at='1 1 0'><GameTile size='2 1'/></Object>", null),
        ];
        _content.Write("qelm/act1.pack/Mill.scene.xml", $"<Scene>{string.Join('\n', lines.Select(line => line.Written))}</Scene>");
        _content.Write("qelm/data.pack/Tomb.asset.xml", "<QuestModel id='TOMB' sceneAssetPath='Tomb.scene'/>");

        IReadOnlyList<ContentProblem> problems = _content.TryBuild().Problems;

        // The index of an entry plus 1 is its line: Wine, at index 1, is expected at
        // Mill.scene.xml:2. The missing scene of the Tomb quest comes last, as the order is
        // compared too.
        string[] expected =
        [
            .. lines.Index().Where(line => line.Item.Complaint != null)
            .Select(line => $"Mill.scene.xml:{line.Index + 1}: {line.Item.Complaint}"),
            "Tomb.asset.xml:1: No pack has the asset \"Tomb.scene\".",
        ];
        Assert.Equal(expected, problems.Select(problem => $"{Path.GetFileName(problem.File)}:{problem.Line}: {problem.Message}"));
    }

    [Theory]
    [InlineData("A_B,\"Well, no\nA_C,\"Yes, yes\"", "A quote stays open, and swallows the row A_C.")]
    [InlineData("A_B,Well, no", "A comma cuts the text of A_B short: put it in quotes.")]
    [InlineData("And then no.", "A line feed cuts the text above short: put it in quotes.")]
    [InlineData("A_A,Again", "The term A_A stands twice.")]
    public void A_table_loses_no_text_unnoticed(string rows, string complaint)
    {
        // Gives the Mill quest its scene, with the open value filled. Otherwise a second problem
        // would break Assert.Single.
        _content.Write("qelm/act1.pack/Mill.scene.xml", "<Scene><Copy of='Open' needed='#this'/></Scene>");
        _content.Write("qloc/mill.pack/Mill.csv", $"Key,English [en]\nA_A,\"Two,\nlines\"\n{rows}");
        ContentProblem problem = Assert.Single(_content.TryBuild().Problems);
        Assert.Equal((4, complaint), (problem.Line, problem.Message));
    }

    [Fact]
    public void A_translation_keeps_every_term_tag_and_placeholder()
    {
        _content.Write("qelm/act1.pack/Mill.scene.xml", "<Scene><Copy of='Open' needed='#this'/></Scene>");
        _content.Write("loc/en.pack/Main.csv", "Key,English [en]\nSHARED,Yes\nHITS,<b>{0}</b> hits\nOF,{0} of {1}");
        _content.Write("loc/ru.pack/Main.csv", "Key,Russian [ru]\nSHARED,Да\nHITS,Попадания: {1}\nOF,\"{1}, из них\n{0}\"");
        _content.Write("qloc/mill.pack/Mill.csv", "Key,English [en],Russian [ru]\nMILL_HELLO,Hello,\nMILL_BYE,Bye,Пока");

        Assert.Equal(
            ["Ferry.csv:1: [ru] lacks 1 of 1 texts: FERRY_HELLO.",
                "Main.csv:3: [ru] HITS and the English differ in <b> {0} </b> {1}.",
                "Mill.csv:1: [ru] lacks 1 of 2 texts: MILL_HELLO."],
            _content.TryBuild().Problems.Select(gap => $"{Path.GetFileName(gap.File)}:{gap.Line}: {gap.Message}").Order());
    }

    [Fact]
    public void A_copy_must_set_what_its_template_leaves_open()
    {
        // The same copy as in the tests above but without needed='#this', so the value that the
        // template left open is still missing.
        _content.Write("qelm/act1.pack/Mill.scene.xml", "<Scene><Copy of='Open'/></Scene>");
        Assert.Equal("Needy in Mill.scene needs a value for Needed.", Assert.Single(_content.TryBuild().Problems).Message);
    }
}
