/*
 * Checks the easing curves by single values, and the routines built on them by their effect on one
 * transform. Most of these routines run through RoutineRunner while the engine is stepped; those
 * without a duration are advanced by hand.
 */
namespace ZorvathNet.Tests;

public sealed class EasingTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly Transform _thing = Stage.Create("Thing").Transform;

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// The expected parts follow from the usual formulas: QuadInOut at 0.75 gives 1 - 2 * 0.25² =
    /// 0.875, and ExpoIn at 0 gives 2^-10 rather than 0. An undefined type such as 42 leaves the
    /// time as it is.
    /// </summary>
    [Theory]
    [InlineData(EaseType.QuadInOut, 0.75f, 0.875f)]
    [InlineData(EaseType.CubeOut, 0.5f, 0.875f)]
    [InlineData(EaseType.BackIn, 0.5f, -0.0876975f)]
    [InlineData(EaseType.ExpoIn, 0, 1 / 1024f)]
    [InlineData(EaseType.ExpoInOut, 0.5f, 0.5f)]
    [InlineData(EaseType.SineInOut, 0.5f, 0.5f)]
    [InlineData(EaseType.ElasticOut, 0.15f, 1.3535534f)]
    [InlineData(EaseType.ElasticIn, 0.85f, -0.3535534f)]
    [InlineData((EaseType)42, 0.3f, 0.3f)]
    public void Curves_follow_their_formulas(EaseType type, float time, float part) =>
        Assert.Equal(part, Ease.FromType(type)(time), 1e-4f);

    [Fact]
    public void Things_overshoot_on_the_way_and_end_exactly_on_the_target()
    {
        bool isDone = false;
        float largest = 0;
        // BackOut overshoots by about a tenth of the way. From 1 to 3 that is some 0.2, so the
        // peak lies near 3.2.
        RoutineRunner.Start(Easing.ScaleTo(_thing, new Vector3(3), 0.2f, EaseType.BackOut, () => isDone = true));
        for (int frame = 0; frame < 20; frame++)
        {
            _engine.Step();
            largest = MathF.Max(largest, _thing.LocalScale.X);
        }
        Assert.True(isDone);
        Assert.InRange(largest, 3.05f, 3.5f);
        Assert.Equal(new Vector3(3), _thing.LocalScale);
    }

    [Fact]
    public void Without_a_duration_everything_happens_in_the_first_step()
    {
        bool isDone = false;
        // MoveNext returns false on the first call, so the routine ends without waiting for a
        // frame.
        Assert.False(Easing.MoveTo(_thing, Vector3.One, 0, Ease.Linear, () => isDone = true).MoveNext());
        Assert.False(Easing.Shake(_thing, 5, 0).MoveNext());
        Assert.True(isDone);
        Assert.Equal(Vector3.One, _thing.LocalPosition);
    }

    [Fact]
    public void A_thing_destroyed_on_the_way_is_left_alone()
    {
        bool isDone = false;
        RoutineRunner.Start(Easing.MoveTo(_thing, Vector3.One, 0.1f, Ease.Linear, () => isDone = true));
        _thing.Object.DestroyNow();
        Vector3 place = _thing.LocalPosition;
        _engine.Step(10);
        Assert.True(isDone);
        Assert.Equal(place, _thing.LocalPosition);
    }
}
