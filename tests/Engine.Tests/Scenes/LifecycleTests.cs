/*
 * Checks in which order components get their callbacks and when objects appear on and vanish from
 * the stage. Diary components record the calls, and their Deeds let a test act in the middle of
 * one. Building, switching and adding objects call hooks at once, while first-frame and update
 * hooks need a step of the headless engine.
 */
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Scenes;

public sealed class LifecycleTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_component_lives_through_its_hooks_in_order()
    {
        SceneObject thing = Stage.Create("thing");
        Diary diary = thing.Add<Diary>();
        Assert.Equal(["created", "enabled"], diary.Lines);

        _engine.Step(2);
        thing.IsSwitchedOn = false;
        _engine.Step();
        thing.IsSwitchedOn = true;
        // From here on the object counts as gone for Exists and Find, although the diary can still
        // be read and must end with "disabled" and "destroyed".
        thing.Destroy();
        Assert.False(thing.Exists());
        Assert.Null(Stage.Find<Diary>());
        _engine.Step();

        Assert.Equal(
            ["created", "enabled", "first", "update", "late", "update", "late", "disabled", "enabled", "disabled", "destroyed"],
            diary.Lines);
    }

    [Fact]
    public void An_object_built_inactive_is_created_at_its_first_activation()
    {
        SceneObject parent = Stage.Create("parent");
        parent.IsSwitchedOn = false;
        // An object made with new is not on the stage until it gets a parent there. As that parent
        // is switched off, not even "created" is called; switching the parent on brings both
        // hooks, without a step.
        var child = new SceneObject("child");
        Diary diary = child.Add<Diary>();
        child.SetParent(parent);
        Assert.Empty(diary.Lines);

        parent.IsSwitchedOn = true;
        Assert.Equal(["created", "enabled"], diary.Lines);
    }

    [Fact]
    public void In_the_first_callback_of_a_scene_everything_can_be_found()
    {
        var first = new SceneObject("first");
        var second = new SceneObject("second");
        Diary early = first.Add<Diary>();
        Diary late = second.Add<Diary>();
        List<Diary> seen = [];
        // Runs inside the first object's "created" hook. The second object must be found there
        // too, so the whole scene has to be on the stage before any hook is called.
        early.Deeds["created"] = () => seen = Stage.FindAll<Diary>();

        Stage.Replace("scene", [first, second]);
        Assert.Equal([early, late], seen);
    }

    [Fact]
    public void The_old_scene_is_gone_before_the_new_one_is_created()
    {
        List<string> lines = [];
        Stage.Create("old").Add(new Diary { Lines = lines, Word = "old " });
        // Destroy does not call the hooks at once: they are still to come after Clear below, and
        // Replace has to call them before it clears away the old scene.
        Stage.Create("doomed").Add(new Diary { Lines = lines, Word = "doomed " }).Object.Destroy();
        SceneObject kept = Stage.Create("kept");
        kept.Persist();
        // Drops the "created" and "enabled" lines of the old objects, so that the list holds what
        // Replace causes.
        lines.Clear();

        var made = new SceneObject("new");
        made.Add(new Diary { Lines = lines, Word = "new " });
        Stage.Replace("next", [made]);

        Assert.Equal(
            ["doomed disabled", "doomed destroyed", "old disabled", "old destroyed", "new created", "new enabled"], lines);
        Assert.True(kept.Exists());
        Assert.Equal("next", Stage.SceneName);
    }

    [Fact]
    public void A_failing_callback_costs_a_log_line_and_comes_again()
    {
        Diary bad = Stage.Create("bad").Add<Diary>();
        Diary good = Stage.Create("good").Add<Diary>();
        // Throws in both frames. The component is not switched off for it, hence two log entries,
        // and the other diary still gets its two updates.
        bad.Deeds["update"] = () => throw new InvalidOperationException("broken");

        _engine.Step(2);
        Assert.Equal(2, _engine.Entries.Count(entry => entry.Severity == LogSeverity.Exception));
        Assert.Equal(2, good.Lines.Count(line => line == "update"));
    }

    [Fact]
    public void A_component_that_switches_itself_off_while_enabled_is_not_updated()
    {
        SceneObject thing = new("thing");
        Diary diary = thing.Add<Diary>();
        // Switches the object off in the middle of its own enabling. "disabled" follows, and the
        // step must then call neither "first" nor "update".
        diary.Deeds["enabled"] = () => thing.IsSwitchedOn = false;
        Stage.Add(thing);

        _engine.Step();
        Assert.Equal(["created", "enabled", "disabled"], diary.Lines);
    }

    [Fact]
    public void An_idle_frame_allocates_nothing()
    {
        // Every tenth object becomes a root and the nine after it its children: 200 small trees
        // without components.
        for (int i = 0; i < 2000; i++) Stage.Create("still", i % 10 == 0 ? null : Stage.Roots[^1]);
        Stage.Create("busy").Add<Counter>();
        // Lets one-time work, such as compiling methods and growing lists, happen before the
        // measurement.
        _engine.Step(3);

        long before = GC.GetAllocatedBytesForCurrentThread();
        _engine.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Gives the frame a component to update without allocating; a Diary would add strings to its
    /// list.
    /// </summary>
    private sealed class Counter : Component
    {
        private int _frames;

        protected override void OnUpdate() => _frames++;
    }
}
