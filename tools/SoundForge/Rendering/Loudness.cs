namespace Rendmark.SoundForge.Rendering;

/// <summary>Loudness after ITU-R BS.1770 with both gates.</summary>
public static class Loudness
{
    public static double Of(Signal signal)
    {
        double[] energy = Weighted(signal);
        var blocks = new List<double>();
        for (int i = 0; i + 4 <= energy.Length; i++) blocks.Add((energy[i] + energy[i + 1] + energy[i + 2] + energy[i + 3]) / 4);
        if (blocks.Count == 0) blocks.Add(energy.DefaultIfEmpty().Average());
        blocks.RemoveAll(b => Lufs(b) < -70);
        if (blocks.Count == 0) return -100;
        double gate = Lufs(blocks.Average()) - 10;
        return Lufs(blocks.Where(b => Lufs(b) >= gate).Average());
    }

    /// <summary>The loudest tenth of a second: what counts for short sounds.</summary>
    public static double Loudest(Signal signal) => Lufs(Weighted(signal).Max());

    /// <summary>Energy of each tenth of a second as the ear weighs it.</summary>
    private static double[] Weighted(Signal signal)
    {
        int hop = Signal.Rate / 10;
        var energy = new double[Math.Max(1, signal.Length / hop)];
        foreach (float[] channel in new[] { signal.Left, signal.Right })
        {
            Filter head = Filter.Raw(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            Filter low = Filter.Raw(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (int i = 0; i < Math.Min(channel.Length, energy.Length * hop); i++)
            { double v = low.Next(head.Next(channel[i])); energy[i / hop] += v * v / hop; }
        }
        return energy;
    }

    private static double Lufs(double energy) => -0.691 + 10 * Math.Log10(energy + 1e-12);
}
