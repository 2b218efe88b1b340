namespace Rendmark.SoundForge.Rendering;

/// <summary>A concert hall made of noise: each band of it fades at its own speed, high tones first.</summary>
public static class Hall
{
    private static readonly Lazy<(double[] Left, double[] Right)> Echo = new(() => (Impulse(1, 3.2), Impulse(2, 3.2)));

    public static Signal Answer(Signal send, bool circle)
    {
        Signal left = Convolver.Run(send, Echo.Value.Left, circle), right = Convolver.Run(send, Echo.Value.Right, circle);
        var result = new Signal(send.Length);
        for (int i = 0; i < send.Length; i++)
        {
            result.Left[i] = left.Left[i] + 0.35f * right.Right[i];
            result.Right[i] = right.Right[i] + 0.35f * left.Left[i];
        }
        return result;
    }

    private static double[] Impulse(int seed, double seconds)
    {
        (double Frequency, double Fade, double Level)[] bands =
            [(90, 2.3, 0.55), (250, 2.5, 0.9), (700, 2.3, 1), (1800, 1.9, 0.9), (4200, 1.3, 0.6), (9000, 0.7, 0.3)];
        var chance = new Random(seed);
        var impulse = new double[Signal.Samples(seconds)];
        int predelay = Signal.Samples(0.019);
        foreach (var band in bands)
        {
            var filter = Filter.Band(band.Frequency, 0.75);
            for (int i = predelay; i < impulse.Length; i++)
            {
                double t = (double)(i - predelay) / Signal.Rate;
                double build = 1 - Math.Exp(-t / 0.018);
                impulse[i] += filter.Next(chance.NextDouble() * 2 - 1) * build * Math.Pow(10, -3 * t / band.Fade) * band.Level;
            }
        }
        double wall = 0.011;
        for (int n = 0; n < 14; n++, wall += 0.002 + 0.006 * chance.NextDouble())            // the first walls
            impulse[Signal.Samples(wall)] += (chance.Next(2) * 2 - 1) * 1.4 * Math.Exp(-wall / 0.04);
        double energy = Math.Sqrt(impulse.Sum(v => v * v));
        for (int i = 0; i < impulse.Length; i++) impulse[i] /= energy;
        return impulse;
    }
}
