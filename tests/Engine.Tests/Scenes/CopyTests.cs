/*
 * Checks that copying a tree of scene objects also moves the links inside it. A template with two
 * Bell components, one below the other, gets references and signal bindings; the test then raises
 * the copy's signals and compares the counts of both trees. Links to objects inside the template
 * must lead to their copies, links to outside objects must stay as they are.
 */
using Rendmark.Engine.Scenes;

namespace Rendmark.Engine.Tests.Scenes;

public sealed class CopyTests : IDisposable
{
    private readonly Headless _engine = new();

    public void Dispose() => _engine.Dispose();

    public sealed class Bell : Component
    {
        public Signal Rung = new();
        public Signal<int> Counted = new();
        public Bell? Neighbour;
        public SceneObject? Outside;
        public int[] Tones = [];
        public int Heard;

        public void Hear() => Heard++;
        public void HearMany(int times) => Heard += times;
    }

    [Fact]
    public void References_and_bindings_inside_a_template_point_into_the_copy()
    {
        SceneObject outside = Stage.Create("outside");
        var template = new SceneObject("tower") { IsSwitchedOn = false };
        Bell low = template.Add<Bell>();
        var top = new SceneObject("top");
        Bell high = top.Add<Bell>();
        top.SetParent(template);
        (low.Neighbour, low.Outside, low.Tones) = (high, outside, [1, 2]);
        low.Rung.Bind(BoundCall.Find(high, nameof(Bell.Hear), null, null)!);
        // No argument is fixed here, so HearMany gets the number that Raise passes on; the binding
        // below fixes 10 for a signal that carries none.
        low.Counted.Bind(BoundCall.Find(high, nameof(Bell.HearMany), null, typeof(int))!);
        low.Rung.Bind(BoundCall.Find(high, nameof(Bell.HearMany), 10, null)!);

        SceneObject copy = template.Copy();
        Bell copiedLow = copy.Get<Bell>()!;
        Bell copiedHigh = copy.Children[0].Get<Bell>()!;
        copiedLow.Rung.Raise();
        copiedLow.Counted.Raise(5);

        Assert.Equal("tower(Clone)", copy.Name);
        // The template was switched off, and the copy takes that over.
        Assert.False(copy.IsActive);
        Assert.Same(copiedHigh, copiedLow.Neighbour);
        Assert.Same(outside, copiedLow.Outside);
        Assert.Equal([1, 2], copiedLow.Tones);
        Assert.NotSame(low.Tones, copiedLow.Tones);
        // Rung adds 1 through Hear and 10 through HearMany, Counted adds 5: 16 in the copy. The
        // template's bell must stay at 0.
        Assert.Equal((0, 16), (high.Heard, copiedHigh.Heard));
    }
}
