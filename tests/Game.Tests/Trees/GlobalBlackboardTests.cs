/*
 * Checks how the global blackboard of an act keeps its variables across scenes, how undo restores
 * them and how conditions read from JSON compare them. Read builds the board from XML, and
 * GameData.Act1BB is where the game finds it afterwards. The headless engine supplies the frames
 * and the log.
 */
namespace Rendmark.Game.Tests.Trees;

public sealed class GlobalBlackboardTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    private static GlobalBlackboard Read() => Content.TestContent.ReadObject("""
        <GlobalBlackboard name="@Act_1" dontDestroy="true">
          <Variable name="Quest_1" type="string" value="UNPLAYED"/>
          <Variable name="Sticks" type="int" value="2"/>
        </GlobalBlackboard>
        """).Get<GlobalBlackboard>()!;

    [Fact]
    public void The_story_so_far_outlives_the_scenes_that_would_begin_it_anew()
    {
        GlobalBlackboard act = Read();
        act.SetValue("Quest_1", "WIN");
        Stage.Replace("next", []);
        // The new scene brings the same board again with its first values. The earlier board must
        // keep its place, so WIN survives and the newcomer does not reset it.
        Read();
        _engine.Step();
        Assert.Same(act, GameData.Act1BB);
        Assert.Equal("WIN", GameData.Act1BB!.GetValue<string>("Quest_1"));

        act.Object.Destroy();
        // Destroying takes effect at once, with no frame in between, and the next reading then
        // begins afresh.
        Assert.Null(GameData.Act1BB);
        Assert.Equal("UNPLAYED", Read().GetValue<string>("Quest_1"));
    }

    [Fact]
    public void Undo_gives_a_variable_its_own_record_back_and_a_list_its_earlier_items()
    {
        GlobalBlackboard act = Read();
        var record = new SerializedStorySlot();
        List<string> names = ["Odo"];
        act.Source.AddVariable(new Variable("Record", record.GetType(), record));
        act.Source.AddVariable(new Variable("Names", names.GetType(), names));
        var history = new VariableHistory();
        history.Capture(act.Source);
        history.Record();
        // Changes the list in place after it was recorded. Undo can give back "Odo" alone only if
        // the history holds its own copy of the items, whereas the record must come back as the
        // very same instance.
        names.Add("Hesper");

        var restored = new Dictionary<string, object?>();
        history.Undo(act.Source, act, (name, value) => restored[name] = value);
        Assert.Same(record, restored["Record"]);
        Assert.Equal(["Odo"], (List<string>)restored["Names"]!);
    }

    [Theory]
    [InlineData("Quest_1", 0, true, 0)]
    [InlineData("Sticks", 2, true, 0)]
    [InlineData("Sticks", 1, false, 1)]     // another type than expected
    [InlineData("Quest_9", 0, false, 0)]    // the act knows nothing of it yet
    public void Content_asks_an_act_what_it_remembers(string key, int type, bool isMet, int warnings)
    {
        Read();
        // Both expected values are in the JSON, and the type decides which one is compared:
        // Quest_1 holds UNPLAYED and Sticks holds 2, so these two are met.
        var condition = Json.Read<ActBlackboardCondition>(
            $$"""{"_bbKey":"{{key}}","_bbValueType":{{type}},"_bbStringValue":"UNPLAYED","_bbIntValue":2}""");
        Assert.Equal(isMet, condition.IsConditionMet());
        Assert.Equal(warnings, _engine.Entries.Count(entry => entry.Severity == LogSeverity.Warning));
    }

    [Fact]
    public void A_text_that_an_older_save_lacks_counts_as_empty()
    {
        // The variable exists but holds null, and the condition names no expected text; the two
        // must count as equal.
        Read().Source.AddVariable(new Variable("Slept", typeof(string), null));
        Assert.True(Json.Read<ActBlackboardCondition>("""{"_bbKey":"Slept"}""").IsConditionMet());
    }
}
