/*
 * Drives a StateMachine by hand and compares the log that its enter, update and leave actions
 * write into _done.
 */
namespace ZorvathNet.Tests;

public sealed class StateMachineTests
{
    private readonly StateMachine _machine = new("Door");
    private readonly List<string> _done = [];

    [Fact]
    public void One_transition_fires_in_an_update_and_the_first_added_wins()
    {
        ActionState open = Add("open"), shut = Add("shut"), locked = Add("locked");
        _machine.CurrentState = open;
        // Both conditions hold at once, so only the order of adding decides. The second transition
        // names no source and fires from any state, after which PreviousState is null.
        _machine.AddTransition(open, shut, () => true);
        _machine.AddTransition(locked, () => true);

        _machine.Update();
        // No "enter open" comes first: setting CurrentState directly runs no enter action and does
        // not count as a first update.
        Assert.Equal(["update open False", "leave open", "enter shut"], _done);
        Assert.Equal(open, _machine.PreviousState);

        _done.Clear();
        _machine.Update();
        Assert.Equal(["update shut True", "leave shut", "enter locked"], _done);
        Assert.Null(_machine.PreviousState);

        // The transition to locked still holds, but must not enter the state again; that would set
        // FirstUpdate.
        _machine.Update();
        Assert.Equal(locked, _machine.CurrentState);
        Assert.False(_machine.FirstUpdate);
    }

    [Fact]
    public void A_transition_with_a_duration_waits_for_it()
    {
        using var engine = new Headless();
        ActionState open = Add("open"), shut = Add("shut");
        _machine.CurrentState = open;
        _machine.AddTransition(open, shut, 0.5f);

        engine.Step(25);
        _machine.Update();
        Assert.Equal(open, _machine.CurrentState);
        engine.Step(10);
        _machine.Update();
        Assert.Equal(shut, _machine.CurrentState);
    }

    private ActionState Add(string name) => _machine.AddActionState(name, () => _done.Add($"enter {name}"),
        () => _done.Add($"update {name} {_machine.FirstUpdate}"), () => _done.Add($"leave {name}"));
}
