/// <summary>The curves along which <see cref="ZorvathNet.Utils.Easing"/> moves things.</summary>
public static class Ease
{
    private const float ElasticPeriod = 0.3f;

    public static readonly Easer Linear = t => t;
    public static readonly Easer QuadIn = t => Curve.InQuad.At(t);
    public static readonly Easer QuadOut = Reverse(QuadIn);
    public static readonly Easer QuadInOut = Join(QuadIn, QuadOut);
    public static readonly Easer CubeIn = t => Curve.InCubic.At(t);
    public static readonly Easer CubeOut = Reverse(CubeIn);
    public static readonly Easer CubeInOut = Join(CubeIn, CubeOut);
    public static readonly Easer BackIn = t => Curve.InBack.At(t);
    public static readonly Easer BackOut = Reverse(BackIn);
    public static readonly Easer BackInOut = Join(BackIn, BackOut);
    public static readonly Easer ExpoIn = t => MathF.Pow(2, 10 * (t - 1));
    public static readonly Easer ExpoOut = Reverse(ExpoIn);
    public static readonly Easer ExpoInOut = t => t < 0.5f ? ExpoIn(2 * t) / 2 : ExpoOut(2 * t - 1) / 2 + 0.5f;
    public static readonly Easer SineIn = t => Curve.InSine.At(t);
    public static readonly Easer SineOut = t => Curve.OutSine.At(t);
    public static readonly Easer SineInOut = t => Curve.InOutSine.At(t);
    public static readonly Easer ElasticOut =
        t => MathF.Pow(2, -10 * t) * MathF.Sin((t - ElasticPeriod / 4) * MathF.Tau / ElasticPeriod) + 1;
    public static readonly Easer ElasticIn = Reverse(ElasticOut);
    public static readonly Easer ElasticInOut = Join(ElasticIn, ElasticOut);

    /// <summary>An unknown type counts as linear.</summary>
    public static Easer FromType(EaseType type) => type switch
    {
        EaseType.QuadIn => QuadIn,
        EaseType.QuadOut => QuadOut,
        EaseType.QuadInOut => QuadInOut,
        EaseType.CubeIn => CubeIn,
        EaseType.CubeOut => CubeOut,
        EaseType.CubeInOut => CubeInOut,
        EaseType.BackIn => BackIn,
        EaseType.BackOut => BackOut,
        EaseType.BackInOut => BackInOut,
        EaseType.ExpoIn => ExpoIn,
        EaseType.ExpoOut => ExpoOut,
        EaseType.ExpoInOut => ExpoInOut,
        EaseType.SineIn => SineIn,
        EaseType.SineOut => SineOut,
        EaseType.SineInOut => SineInOut,
        EaseType.ElasticIn => ElasticIn,
        EaseType.ElasticOut => ElasticOut,
        EaseType.ElasticInOut => ElasticInOut,
        _ => Linear,
    };

    private static Easer Reverse(Easer ease) => t => 1 - ease(1 - t);

    private static Easer Join(Easer first, Easer second) =>
        t => t <= 0.5f ? first(2 * t) / 2 : second(2 * t - 1) / 2 + 0.5f;
}
