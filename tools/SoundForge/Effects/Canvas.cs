using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Effects;

/// <summary>A place in time on which an effect is painted in layers.</summary>
public sealed class Canvas(double seconds, int seed = 1)
{
    private readonly Signal _dry = new(Signal.Samples(seconds));
    public Random Chance { get; } = new(seed);

    /// <summary>Rises within <paramref name="attack"/> seconds, then falls by 60 dB in <paramref name="fade"/> seconds.</summary>
    public static Func<double, double> Fall(double attack, double fade) =>
        t => (t < attack ? t / attack : 1) * Math.Pow(10, -3 * Math.Max(0, t - attack) / fade);

    /// <summary>Rises to the peak and falls again, both rounded.</summary>
    public static Func<double, double> Swell(double peak, double end) =>
        t => t >= end ? 0 : Math.Pow(Math.Sin(Math.PI / 2 * (t < peak ? t / peak : (end - t) / (end - peak))), 2);

    /// <summary>Slides from one value to another, fast at first.</summary>
    public static Func<double, double> Slide(double from, double to, double seconds) =>
        t => to + (from - to) * Math.Exp(-3 * t / seconds);

    /// <summary>Any sound given as a function of time.</summary>
    public Canvas Paint(double at, double level, double pan, double length, Func<double, double> sound)
    {
        int start = Signal.Samples(at), end = Math.Min(_dry.Length, start + Signal.Samples(length));
        (double left, double right) = Signal.Sides(pan);
        for (int i = start; i < end; i++)
        {
            double v = sound((double)(i - start) / Signal.Rate);
            _dry.Left[i] += (float)(v * (left * level));
            _dry.Right[i] += (float)(v * (right * level));
        }
        return this;
    }

    /// <summary>Noise through a band that may move.</summary>
    public Canvas Noise(double at, double level, Func<double, double> envelope, Func<double, double> frequency,
        double width = 1, double pan = 0, double length = 4)
    {
        Filter one = new(), two = new();
        int tick = 0;
        return Paint(at, level, pan, length, t =>
        {
            if (tick++ % 32 == 0) { double f = frequency(t); one.MoveBand(f, width); two.MoveBand(f, width * 0.7); }
            return two.Next(one.Next(Chance.NextDouble() * 2 - 1)) * envelope(t) * 3;
        });
    }

    /// <summary>
    /// Something struck: resonances as (ratio, level, fade); each is a little off, as in real things, and hard strokes wake the high ones.
    /// </summary>
    public Canvas Strike(double at, double level, double pitch, Material material, double hardness = 0.7, double pan = 0, double fade = 1)
    {
        foreach (var (ratio, strength, ring) in material.Modes)
        {
            double f = pitch * ratio * (1 + 0.006 * (Chance.NextDouble() - 0.5)), phase = 6.28 * Chance.NextDouble();
            if (f > 20000) continue;
            double amount = strength * Math.Pow(hardness, Math.Log2(ratio + 0.01) * 0.8) * (0.85 + 0.3 * Chance.NextDouble());
            Func<double, double> envelope = Fall(0.0006, ring * fade);
            Paint(at, level * amount, pan + 0.3 * (Chance.NextDouble() - 0.5), ring * fade * 1.2, t =>
                Math.Sin(2 * Math.PI * f * t + phase) * envelope(t));
        }
        return this;
    }

    /// <summary>A tone with some harmonics whose pitch may move.</summary>
    public Canvas Tone(double at, double level, Func<double, double> frequency, Func<double, double> envelope,
        double[]? harmonics = null, double pan = 0, double length = 4)
    {
        double phase = 0;
        harmonics ??= [1];
        return Paint(at, level, pan, length, t =>
        {
            phase += 2 * Math.PI * frequency(t) / Signal.Rate;
            double v = 0;
            for (int h = 0; h < harmonics.Length; h++) if (harmonics[h] != 0) v += harmonics[h] * Math.Sin(phase * (h + 1));
            return v * envelope(t);
        });
    }

    /// <summary>A note of the orchestra.</summary>
    public Canvas Play(double at, double level, Instrument player, int key, double seconds, double force = 0.7)
    {
        Signal note = player.Play(key, seconds, force, Chance);
        double peak = note.Peak() + 1e-9;
        _dry.Add(note, Signal.Samples(at) - Signal.Samples(player.Onset(key) * 0.5), level / peak, level / peak, false);
        return this;
    }

    /// <summary>Adds the hall, warms the peaks, cuts the end and brings the loudest tenth of a second to a level in LUFS.</summary>
    public Signal Finish(double hall, double loudness, double warmth = 1.2)
    {
        var wet = new Signal(_dry.Length + (hall > 0 ? Signal.Samples(2.5) : 0));
        int fade = _dry.Length / 4;
        // nothing may be cut off at the edge of the canvas
        for (int i = 0; i < _dry.Length; i++)
        {
            float gain = i < _dry.Length - fade ? 1 : (float)Math.Pow((double)(_dry.Length - i) / fade, 2);
            wet.Left[i] = _dry.Left[i] * gain;
            wet.Right[i] = _dry.Right[i] * gain;
        }
        if (hall > 0) wet.Add(Hall.Answer(wet, false), 0, hall, hall, false);
        double scale = warmth / (wet.Peak() + 1e-9);
        Filter left = Filter.High(35), right = Filter.High(35);
        for (int i = 0; i < wet.Length; i++)
        {
            wet.Left[i] = (float)left.Next(Math.Tanh(wet.Left[i] * scale));
            wet.Right[i] = (float)right.Next(Math.Tanh(wet.Right[i] * scale));
        }
        double level = Math.Min(Math.Pow(10, (loudness - Loudness.Loudest(wet)) / 20), 0.8 / wet.Peak());
        return wet.Scale(level).Trimmed(wet.Peak() * 0.005, 0.12);
    }
}
