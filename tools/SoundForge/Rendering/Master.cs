namespace Rendmark.SoundForge.Rendering;

/// <summary>
/// Tone, glue and peak control, worked out on the full mix and then laid on each layer alike,
/// so that the layers played together are exactly the mastered mix.
/// </summary>
public sealed class Master
{
    // A calm orchestral balance in octaves from 31 Hz to 16 kHz; only half of the difference is corrected, and 4 dB at most (6 in
    // the treble).
    private static readonly double[] Target = [-14, -4, 0, 0, -2, -6, -11, -17, -25, -37];
    private readonly double[] _tone;
    private readonly float[] _gain;
    private readonly bool _circle;

    public Master(Signal mix, double loudness, bool circle, double ceiling = -1.8)
    {
        _circle = circle;
        _tone = Kernel(Octaves(mix));
        Signal toned = Convolver.Run(mix, _tone, _circle, _tone.Length / 2);
        float[] glue = Glue(toned);
        _gain = glue;
        double level = 1;
        for (int round = 0; round < 3; round++)              // the limiter takes a little loudness: give it back
        {
            level *= Math.Pow(10, (loudness - Loudness.Of(Times(toned, _gain))) / 20);
            _gain = [.. glue.Select(g => (float)(g * level))];
            Limit(toned, _gain, Math.Pow(10, ceiling / 20));
        }
    }

    public Signal Apply(Signal layer) => Times(Convolver.Run(layer, _tone, _circle, _tone.Length / 2), _gain);

    private static Signal Times(Signal signal, float[] curve)
    {
        var result = new Signal(signal.Length);
        for (int i = 0; i < signal.Length; i++)
        {
            result.Left[i] = signal.Left[i] * curve[i];
            result.Right[i] = signal.Right[i] * curve[i];
        }
        return result;
    }

    /// <summary>Levels of the octaves in dB against the loudest of 125 and 250 Hz.</summary>
    private static double[] Octaves(Signal signal)
    {
        var levels = new double[10];
        Parallel.For(0, 10, o =>
        {
            double centre = 31.25 * Math.Pow(2, o), sum = 0;
            Filter[] chain = [Filter.High(centre * 0.7071), Filter.High(centre * 0.7071), Filter.Low(centre * 1.4142),
                Filter.Low(centre * 1.4142)];
            for (int i = 0; i < signal.Length; i++)
            {
                double v = signal.Left[i] + signal.Right[i];
                foreach (Filter f in chain) v = f.Next(v);
                sum += v * v;
            }
            levels[o] = 10 * Math.Log10(sum / signal.Length + 1e-14);
        });
        double reference = Math.Max(levels[2], levels[3]);
        return [.. levels.Select(l => l - reference)];
    }

    private static double[] Kernel(double[] balance)
    {
        const int size = 8192;
        double[] re = new double[size], im = new double[size];
        for (int i = 0; i <= size / 2; i++)
        {
            double frequency = (double)i * Signal.Rate / size;
            double place = Math.Clamp(Math.Log2(Math.Max(frequency, 1) / 31.25), 0, 8.999);
            int o = (int)place;
            double Step(int n) => Math.Clamp((Target[n] - balance[n]) / 2, -4, n < 7 ? 4 : 6);
            double db = Step(o) + (place - o) * (Step(o + 1) - Step(o));
            if (frequency < 30) db -= 24 * Math.Log2(30 / Math.Max(frequency, 4));
            re[i] = re[(size - i) % size] = Math.Pow(10, db / 20);
        }
        new Fft(size).Inverse(re, im);
        var kernel = new double[size];
        for (int i = 0; i < size; i++)
            kernel[i] = re[(i + size / 2) % size] * (0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size));
        return kernel;
    }

    /// <summary>Takes up to 3 dB from the loudest passages, slowly.</summary>
    private float[] Glue(Signal mix)
    {
        double[] power = new double[mix.Length];
        for (int i = 0; i < mix.Length; i++) power[i] = mix.Left[i] * mix.Left[i] + mix.Right[i] * mix.Right[i];
        power = Smooth(power, Signal.Samples(0.25));
        double mean = 10 * Math.Log10(power.Average() + 1e-12);
        double[] reduction = [.. power.Select(p => -Math.Clamp((10 * Math.Log10(p + 1e-12) - mean - 1) / 2, 0, 3))];
        return [.. Smooth(reduction, Signal.Samples(0.15)).Select(db => (float)Math.Pow(10, db / 20))];
    }

    /// <summary>Lowers the gain around each peak that would pass the ceiling, without ever letting one through.</summary>
    private void Limit(Signal signal, float[] open, double ceiling)
    {
        int reach = Signal.Samples(0.006), n = signal.Length;
        double[] need = new double[n];
        for (int i = 0; i < n; i++)
        {
            double peak = Math.Max(Math.Abs(signal.Left[i]), Math.Abs(signal.Right[i])) * open[i];
            need[i] = peak > ceiling ? ceiling / peak : 1;
        }
        double[] held = [.. Enumerable.Repeat(1.0, n)];
        for (int i = 0; i < n; i++)
            if (need[i] < 1)
                for (int j = -reach; j <= reach; j++)
                {
                    int at = _circle ? (i + j + n) % n : Math.Clamp(i + j, 0, n - 1);
                    held[at] = Math.Min(held[at], need[i]);
                }
        held = Smooth(held, 2 * reach - 1);
        for (int i = 0; i < n; i++) open[i] *= (float)held[i];
    }

    private double[] Smooth(double[] values, int width)
    {
        int n = values.Length, half = width / 2;
        width = 2 * half + 1;
        double At(long i) => values[_circle ? (i % n + n) % n : Math.Clamp(i, 0, n - 1)];
        double sum = 0;
        for (int i = -half; i <= half; i++) sum += At(i);
        var result = new double[n];
        for (int i = 0; i < n; i++)
        {
            result[i] = sum / width;
            sum += At((long)i + half + 1) - At((long)i - half);
        }
        return result;
    }
}
