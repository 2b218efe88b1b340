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
        Read();
        _engine.Step();
        Assert.Same(act, GameData.Act1BB);
        Assert.Equal("WIN", GameData.Act1BB!.GetValue<string>("Quest_1"));

        act.Object.Destroy();
        Assert.Null(GameData.Act1BB);
        Assert.Equal("UNPLAYED", Read().GetValue<string>("Quest_1"));
    }

    [Theory]
    [InlineData("Quest_1", 0, true, 0)]
    [InlineData("Sticks", 2, true, 0)]
    [InlineData("Sticks", 1, false, 1)]     // another type than expected
    [InlineData("Quest_9", 0, false, 0)]    // the act knows nothing of it yet
    public void Content_asks_an_act_what_it_remembers(string key, int type, bool isMet, int warnings)
    {
        Read();
        var condition = Json.Read<ActBlackboardCondition>(
            $$"""{"_bbKey":"{{key}}","_bbValueType":{{type}},"_bbStringValue":"UNPLAYED","_bbIntValue":2}""");
        Assert.Equal(isMet, condition.IsConditionMet());
        Assert.Equal(warnings, _engine.Entries.Count(entry => entry.Severity == LogSeverity.Warning));
    }
}
