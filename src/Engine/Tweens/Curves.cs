namespace Rendmark.Engine.Tweens;

/// <summary>The formulas of the curves. The ones named "back" leave the range from 0 to 1 on purpose.</summary>
public static class Curves
{
    private const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after a part of the time; both run from 0 to 1.</summary>
    public static float At(this Curve curve, float time) => curve switch
    {
        Curve.InQuad => time * time,
        Curve.InOutQuad => InOut(time, 2),
        Curve.InCubic => time * time * time,
        Curve.OutCubic => 1 - MathF.Pow(1 - time, 3),
        Curve.InOutCubic => InOut(time, 3),
        Curve.OutQuint => 1 - MathF.Pow(1 - time, 5),
        Curve.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Curve.OutSine => MathF.Sin(time * MathF.PI / 2),
        Curve.InOutSine => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Curve.InBack => Back(time),
        Curve.OutBack => 1 - Back(1 - time),
        _ => time,
    };

    private static float InOut(float time, float power) =>
        time < 0.5f ? MathF.Pow(2 * time, power) / 2 : 1 - MathF.Pow(2 - 2 * time, power) / 2;

    private static float Back(float time) => time * time * ((Overshoot + 1) * time - Overshoot);
}
