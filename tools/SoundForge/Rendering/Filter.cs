namespace Rendmark.SoundForge.Rendering;

/// <summary>A second-order filter.</summary>
public sealed class Filter
{
    private double _b0, _b1, _b2, _a1, _a2, _z1, _z2;

    public static Filter Low(double frequency, double q = 0.707)
    {
        (double alpha, double cos) = Angle(frequency, q);
        return new Filter().Set((1 - cos) / 2, 1 - cos, (1 - cos) / 2, alpha, cos);
    }

    public static Filter High(double frequency, double q = 0.707)
    {
        (double alpha, double cos) = Angle(frequency, q);
        return new Filter().Set((1 + cos) / 2, -1 - cos, (1 + cos) / 2, alpha, cos);
    }

    public static Filter Band(double frequency, double q) => new Filter().MoveBand(frequency, q);

    public static Filter Raw(double b0, double b1, double b2, double a1, double a2) =>
        new() { _b0 = b0, _b1 = b1, _b2 = b2, _a1 = a1, _a2 = a2 };

    /// <summary>Lets only a band of tones through, which may be moved while the filter runs.</summary>
    public Filter MoveBand(double frequency, double q)
    {
        (double alpha, double cos) = Angle(frequency, q);
        return Set(alpha, 0, -alpha, alpha, cos);
    }

    public double Next(double x)
    {
        double y = _b0 * x + _z1;
        _z1 = _b1 * x - _a1 * y + _z2;
        _z2 = _b2 * x - _a2 * y;
        return y;
    }

    private static (double Alpha, double Cos) Angle(double frequency, double q)
    {
        (double sin, double cos) = Math.SinCos(2 * Math.PI * Math.Clamp(frequency, 10, Signal.Rate * 0.46) / Signal.Rate);
        return (sin / (2 * q), cos);
    }

    private Filter Set(double b0, double b1, double b2, double alpha, double cos)
    {
        double a0 = 1 + alpha;
        (_b0, _b1, _b2, _a1, _a2) = (b0 / a0, b1 / a0, b2 / a0, -2 * cos / a0, (1 - alpha) / a0);
        return this;
    }
}
