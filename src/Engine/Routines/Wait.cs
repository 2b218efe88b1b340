namespace Rendmark.Engine.Routines;

/// <summary>
/// What a routine can yield, besides another routine, a task and anything pending. Waits keep no state: make one
/// once and yield it as often as you like.
/// </summary>
public abstract class Wait
{
    /// <summary>Until the next frame.</summary>
    public static readonly Wait Frame = new FrameWait();

    /// <summary>Until this frame's updates and layout are done, so that sizes are valid.</summary>
    public static readonly Wait EndOfFrame = new FrameWait();

    public static Wait Seconds(float seconds) => new TimeWait(seconds, isReal: false);

    public static Wait RealSeconds(float seconds) => new TimeWait(seconds, isReal: true);

    /// <summary>Until the condition holds; it is asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    /// <summary>Asked from the next frame on.</summary>
    internal abstract bool IsOver(float since, float realSince);

    private sealed class FrameWait : Wait
    {
        internal override bool IsOver(float since, float realSince) => true;
    }

    private sealed class TimeWait(float seconds, bool isReal) : Wait
    {
        internal override bool IsOver(float since, float realSince) =>
            (isReal ? Clock.RealNow - realSince : Clock.Now - since) >= seconds;
    }

    private sealed class ConditionWait(Func<bool> condition) : Wait
    {
        internal override bool IsOver(float since, float realSince) => condition();
    }
}
