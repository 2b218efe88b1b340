/*
 * Checks the timing of tweens: when values change, when callbacks come, and what cancelling,
 * destroying or an exception does. The engine advances frame by frame through Step, so positions
 * can be predicted. The tests share one object, whose Transform is moved, and a list in which
 * callbacks leave their names in order.
 */
using Rendmark.Engine.Platform;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tweens;
using Rendmark.Engine.Values;

namespace Rendmark.Engine.Tests.Tweens;

public sealed class TweenTests : IDisposable
{
    /// <summary>
    /// Slightly shorter than ten frames, so that rounding in the summed frame times cannot push the
    /// end into an eleventh step.
    /// </summary>
    private const float TenFrames = 10 * Headless.Frame - 0.001f;

    private readonly Headless _engine = new();
    private readonly SceneObject _thing = Stage.Create("thing");
    private readonly List<string> _calls = [];

    private Transform Place => _thing.Transform;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void A_cancelled_tween_stays_where_it_is_and_calls_nobody()
    {
        int id = Tween.MoveLocalX(Place, 10, TenFrames).Then(() => _calls.Add("first")).Id;
        _engine.Step(5);
        Assert.True(Tween.IsRunning(id));
        Tween.Cancel(id);
        Assert.False(Tween.IsRunning(id));
        // Halfway to 10, so about 5. The next tween starts from this place, which is why one frame
        // towards 0 may take off no more than a fifth.
        float stopped = Place.LocalPosition.X;
        Assert.InRange(stopped, 4, 6);

        Tween.MoveLocalX(Place, 0, TenFrames).Then(() => _calls.Add("second"));
        _engine.Step(1);
        Assert.InRange(Place.LocalPosition.X, 0.8f * stopped, stopped);
        _engine.Step(10);
        Assert.Equal(["second"], _calls);
        Assert.Equal(0, Place.LocalPosition.X);
    }

    [Fact]
    public void Without_length_the_value_is_set_in_the_call_and_the_callback_comes_later()
    {
        Tween.MoveLocalX(Place, 5, 0).Then(() => _calls.Add("done"));
        // A length of 0 sets the value before the call returns, but the callback waits for the
        // next step, so a caller can still attach it with Then.
        Assert.Equal(5, Place.LocalPosition.X);
        Assert.Empty(_calls);
        _engine.Step();
        Assert.Equal(["done"], _calls);

        // With a delay, even a length of 0 leaves the value alone until the delay is over, here in
        // the tenth step.
        Tween.MoveLocalX(Place, 9, 0).Delay(TenFrames);
        _engine.Step(5);
        Assert.Equal(5, Place.LocalPosition.X);
        _engine.Step(5);
        Assert.Equal(9, Place.LocalPosition.X);
    }

    [Fact]
    public void Tweens_outlive_the_activity_of_their_object_but_not_the_object()
    {
        SceneObject doomed = Stage.Create("doomed");
        Tween.MoveLocalX(Place, 1, TenFrames).Then(() => _calls.Add("inactive"));
        Tween.MoveLocalX(doomed.Transform, 1, TenFrames).Then(() => _calls.Add("destroyed"));
        // Switching an object off does not stop its tween. Destroying it drops the tween without a
        // callback and without a log entry.
        _thing.IsSwitchedOn = false;
        doomed.Destroy();

        _engine.Step(10);
        Assert.Equal(["inactive"], _calls);
        Assert.Empty(_engine.Entries);
    }

    [Fact]
    public void Several_that_end_together_complete_in_the_order_of_their_start()
    {
        Tween.MoveLocalX(Place, 1, TenFrames).Then(() =>
        {
            _calls.Add("a");
            // Started inside a callback with length 0, this tween completes in the following step.
            // It must not slip in between "a" and "b", and it keeps the object busy until then.
            Tween.Number(Place, 0, 1, 0, _ => { }).Then(() => _calls.Add("next step"));
        });
        // Half the time as delay and half as length, so it ends in the same step as its neighbours
        // although it began to move later.
        Tween.Number(Place, 0, 1, TenFrames / 2, _ => { }).Delay(TenFrames / 2).Then(() => _calls.Add("b"));
        Tween.Scale(Place, Vector3.Zero, TenFrames).Then(() => _calls.Add("c"));

        _engine.Step(10);
        Assert.Equal(["a", "b", "c"], _calls);
        Assert.False(Tween.IsAnyRunning(Stage.Create("other")));
        Assert.True(Tween.IsAnyRunning(_thing));
        _engine.Step();
        Assert.Equal("next step", _calls[^1]);
        Assert.False(Tween.IsAnyRunning(_thing));
    }

    [Fact]
    public void There_and_back_once_or_without_end()
    {
        Tween.MoveLocalX(Place, 10, TenFrames).BackAndForth().Then(() => _calls.Add("home"));
        Tween.MoveLocalY(Place, 10, TenFrames).BackAndForth(endless: true).Then(() => _calls.Add("never"));

        _engine.Step(10);
        // The length covers one way. Ten frames are a thousandth of a second more than that, so
        // the tween has just turned and may stand slightly below 10.
        Assert.InRange(Place.LocalPosition.X, 9.8f, 10);
        _engine.Step(10);
        // The callback comes after the way back, not at the turn. The endless tween has been home
        // by now too and has called nobody.
        Assert.Equal((0, "home"), (Place.LocalPosition.X, _calls.Single()));
        _engine.Step(10);
        Assert.InRange(Place.LocalPosition.Y, 9.8f, 10);
        // A tween without end has to be cancelled; it would otherwise run as long as its object.
        Tween.CancelAll(_thing);
        Assert.False(Tween.IsAnyRunning(_thing));
    }

    [Fact]
    public void A_turn_to_360_can_be_seen()
    {
        // 360 degrees is the same rotation as 0, so a blend between two rotations would show no
        // movement. The angle itself has to be counted up, which gives about 180 at half time.
        Tween.Turn(Place, new Vector3(0, 360, 0), TenFrames);
        _engine.Step(5);
        Assert.InRange(Place.WorldAngles.Y, 170, 190);
    }

    [Fact]
    public void A_thing_that_is_punched_twice_keeps_its_size()
    {
        Tween.Punch(Place, new Vector3(1.5f), TenFrames);
        _engine.Step(1);
        Assert.True(Place.LocalScale.X > 1.1f);
        // The second punch starts while the first has the object enlarged. It must return to the
        // size before both, or each repeated punch would leave the object larger.
        Tween.Punch(Place, new Vector3(1.5f), TenFrames);
        _engine.Step(10);
        Assert.Equal(Vector3.One, Place.LocalScale);
    }

    [Fact]
    public void A_failing_step_ends_its_own_tween_only()
    {
        Tween.Number(Place, 0, 1, TenFrames, _ => throw new InvalidOperationException("broken"));
        Tween.MoveLocalX(Place, 1, TenFrames);
        _engine.Step(10);
        Assert.Equal(1, Place.LocalPosition.X);
        // One entry after ten steps shows that the failing tween was ended at its first exception
        // and not tried again, while its neighbour arrived.
        Assert.Equal(LogSeverity.Exception, Assert.Single(_engine.Entries).Severity);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 200; i++) Tween.MoveLocal(Place, Vector3.One * i, 100).Ease(Curve.InOutCubic);
        // The first steps may allocate, for example for compiling or growing lists, so they run
        // before the measuring. A length of 100 keeps the tweens from ending meanwhile.
        _engine.Step(3);
        // This counter covers the current thread, so the check relies on Step doing its work on
        // the calling thread.
        long before = GC.GetAllocatedBytesForCurrentThread();
        _engine.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Every_curve_leads_from_start_to_end()
    {
        foreach (Curve curve in Enum.GetValues<Curve>())
        {
            Assert.Equal(0, curve.At(0), 5);
            Assert.Equal(1, curve.At(1), 5);
        }
        Assert.True(Curve.OutCubic.At(0.5f) > 0.8f && Curve.InCubic.At(0.5f) < 0.2f);
        // The back curves leave the range from 0 to 1 on the way, so code that uses a curve must
        // cope with values outside it.
        Assert.True(Curve.OutBack.At(0.7f) > 1 && Curve.InBack.At(0.3f) < 0);
    }
}
