/*
 * Checks that a blackboard variable keeps the type of its first value, and that a parameter reads
 * and writes a variable by name, on the blackboard it is bound to or, with a path such as
 * Quest_BB/Round, on a global one. Global blackboards outlive a test, so each one added has to be
 * removed again; Dispose does this for _board, even in tests that never added it.
 */
using Rendmark.Engine.Graphs;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Graphs;

public sealed class BlackboardTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly BlackboardSource _board = new() { Name = "Quest_BB" };

    public void Dispose()
    {
        GlobalBlackboards.Remove(_board);
        _engine.Dispose();
    }

    private enum Mood { Calm, Angry }

    public static TheoryData<object?, object, object> Fitting => new()
    {
        { 1, 2.5f, 2 },          // half to even, as everywhere
        { 1, "12", 12 },
        { 1f, 3, 3f },
        { "a", 7, "7" },
        { Mood.Calm, 1, Mood.Angry },
        { Mood.Calm, "Angry", Mood.Angry },
        { new List<string>(), new[] { "a", "b" }, new List<string> { "a", "b" } },
        { Vector3.Zero, "1 0 2.5", new Vector3(1, 0, 2.5f) },
    };

    [Theory]
    [MemberData(nameof(Fitting))]
    public void A_written_value_takes_the_type_of_its_variable(object? first, object written, object kept)
    {
        _board.SetValue("x", first);
        // The first call has set the type and this one is converted to it: 2.5f becomes 2 in an
        // int variable, and 1 becomes Angry in a Mood.
        _board.SetValue("x", written);
        Assert.Equal(kept, _board.GetVariable("x")!.Value);
    }

    [Theory]
    [InlineData(1, "many")]
    [InlineData(1, null)]
    [InlineData(true, "perhaps")]
    public void A_value_that_does_not_fit_is_refused_with_an_error(object first, object? written)
    {
        _board.SetValue("x", first);
        // A refusal shows as null in place of the variable, and the old value stays. When null
        // itself is written, the quotes in the message are empty.
        Assert.Null(_board.SetValue("x", written));
        Assert.Equal(first, _board.GetVariable("x")!.Value);
        Assert.Equal(
            $"<b>Blackboard:</b> Can't cast value '{written}' to blackboard variable of name 'x' and type '{first.GetType().Name}'",
            _engine.Entries.Single(entry => entry.Severity == LogSeverity.Error).Text);
    }

    [Fact]
    public void A_parameter_is_a_value_a_variable_here_or_elsewhere_or_nothing()
    {
        // Quest_BB/Round is looked up by this board's name, so the board has to be global first.
        GlobalBlackboards.Add(_board);
        var own = new BlackboardSource();
        Parameter<int> value = 5, here = Parameter<int>.Of("Sticks"), there = Parameter<int>.Of("Quest_BB/Round"),
        none = Parameter<int>.Of("");
        foreach (Parameter<int> parameter in new[] { value, here, there, none }) parameter.Bind(own);

        // Missing are the two that name a variable not yet there. A plain value and an empty name
        // count as present.
        Assert.Equal((false, true, true, false), (value.IsMissing, here.IsMissing, there.IsMissing, none.IsMissing));
        value.Value++;
        here.Value++;
        there.Value++;
        none.Value++;
        // The first write creates a missing variable, so here and there go from 0 to 1. The
        // parameter without a name drops its write and stays at 0.
        Assert.Equal((6, 1, 1, 0), (value.Value, here.Value, there.Value, none.Value));
        Assert.Equal((1, 1), (own.GetValue<int>("Sticks"), _board.GetValue<int>("Round")));
        // Only Sticks came to this board; Round went to the global one.
        Assert.Single(own.Variables);
    }

    private sealed class Board : Component, IBlackboard
    {
        /// <summary>
        /// Both boards in the test below share this name, so a path to it can mean either.
        /// </summary>
        public string Name => "Act";
        public BlackboardSource Source { get; } = new();
        public Variable? SetValue(string name, object? value) => Source.SetValue(name, value);
    }

    [Fact]
    public void A_destroyed_global_blackboard_swallows_no_writes_of_the_next_one()
    {
        Board old = Stage.Create("old").Add<Board>();
        GlobalBlackboards.Add(old);
        Parameter<int> progress = Parameter<int>.Of("Act/Progress");
        progress.Value = 1;

        // The parameter has already used the old board, which is still registered when the next
        // one comes. Its write of 2 must nevertheless reach the next board and leave the old one
        // at 1.
        old.Object.Destroy();
        Board next = Stage.Create("next").Add<Board>();
        GlobalBlackboards.Add(next);
        progress.Value = 2;

        Assert.Equal((1, 2), (old.Source.GetValue<int>("Progress"), next.Source.GetValue<int>("Progress")));
        GlobalBlackboards.Remove(old);
        GlobalBlackboards.Remove(next);
    }
}
