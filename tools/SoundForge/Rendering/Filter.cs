namespace Rendmark.SoundForge.Rendering;

/// <summary>A second-order filter.</summary>
public sealed class Filter
{
    private double b0, b1, b2, a1, a2, z1, z2;

    public static Filter Low(double frequency, double q = 0.707) => new Filter().Set('l', frequency, q);
    public static Filter High(double frequency, double q = 0.707) => new Filter().Set('h', frequency, q);
    public static Filter Band(double frequency, double q) => new Filter().Set('b', frequency, q);

    public static Filter Raw(double b0, double b1, double b2, double a1, double a2) =>
        new() { b0 = b0, b1 = b1, b2 = b2, a1 = a1, a2 = a2 };

    /// <summary>Moves the filter while it runs.</summary>
    public Filter Set(char kind, double frequency, double q)
    {
        (double sin, double cos) = Math.SinCos(2 * Math.PI * Math.Clamp(frequency, 10, Signal.Rate * 0.46) / Signal.Rate);
        double alpha = sin / (2 * q), a0 = 1 + alpha;
        (b0, b1, b2) = kind switch
        {
            'l' => ((1 - cos) / 2, 1 - cos, (1 - cos) / 2),
            'h' => ((1 + cos) / 2, -1 - cos, (1 + cos) / 2),
            _ => (alpha, 0, -alpha),
        };
        (b0, b1, b2, a1, a2) = (b0 / a0, b1 / a0, b2 / a0, -2 * cos / a0, (1 - alpha) / a0);
        return this;
    }

    public double Next(double x)
    {
        double y = b0 * x + z1;
        z1 = b1 * x - a1 * y + z2;
        z2 = b2 * x - a2 * y;
        return y;
    }
}
