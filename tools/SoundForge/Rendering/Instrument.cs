using System.Collections.Concurrent;
using MeltySynth;

namespace Rendmark.SoundForge.Rendering;

/// <summary>Something that can play one note, and its place on the stage.</summary>
public abstract class Instrument(string name, int low, int high)
{
    public string Name => name;
    public int Low => low;
    public int High => high;
    /// <summary>-1 is left, 1 is right.</summary>
    public double Pan { get; init; }
    /// <summary>0 is near, 1 is at the far wall: duller, and more of the hall.</summary>
    public double Depth { get; init; } = 0.4;
    /// <summary>How far in seconds single notes stray from the beat.</summary>
    public double Looseness { get; init; } = 0.006;
    /// <summary>Delay between the notes of a chord, from the lowest up.</summary>
    public double Roll { get; init; }
    /// <summary>Notes that sound as long as they are held (bowed or blown), as against plucked and struck ones.</summary>
    public bool Sustains { get; init; }

    /// <summary>Time from the start of the sound until it's clearly heard.</summary>
    public virtual double Onset(int key) => 0;
    /// <summary>The key that stands for a drum stroke's letter.</summary>
    public virtual int Stroke(char letter) => throw new InvalidOperationException($"{name} has no strokes");
    /// <summary>Plays a note held for some seconds; force is 0 to 1.</summary>
    public abstract Signal Play(int key, double seconds, double force, Random chance);
}

/// <summary>An instrument of the sound font. Level and onset of each key are measured, so that uneven recordings come out even.</summary>
public sealed class Sampled(string name, int bank, int program, int low, int high) : Instrument(name, low, high)
{
    private static SoundFont? font;
    private readonly ConcurrentDictionary<int, (double Gain, double Onset)> measured = new();

    public static void Load(string path) => font = new SoundFont(path);

    public int Channel { get; init; }
    /// <summary>Correction of the recording's tuning.</summary>
    public double Cents { get; init; }
    /// <summary>Length of the fade after a held note.</summary>
    public double Release { get; init; } = 2.5;
    public string Strokes { get; init; } = "";
    public int[] StrokeKeys { get; init; } = [];

    public override int Stroke(char letter)
    {
        int at = Strokes.IndexOf(char.ToLowerInvariant(letter));
        return at >= 0 ? StrokeKeys[at] : base.Stroke(letter);
    }

    public override double Onset(int key) => Measure(key).Onset;

    public override Signal Play(int key, double seconds, double force, Random chance)
    {
        int velocity = Math.Clamp((int)(30 + 90 * force + chance.Next(-3, 4)), 12, 127);
        Signal sound = Sound(key, velocity, seconds, Release);
        double brightness = 5500 + 16000 * force * force;                                  // softly played is darker
        Filter left = Filter.Low(brightness, 0.6), right = Filter.Low(brightness, 0.6);
        double gain = Measure(key).Gain;
        bool swells = Sustains && seconds > 1.1;
        for (int i = 0; i < sound.Length; i++)
        {
            double g = gain;
            if (swells) g *= 0.84 + 0.3 * Math.Sin(Math.PI * Math.Min(1, i / (seconds * Signal.Rate)));
            sound.Left[i] = (float)(left.Next(sound.Left[i]) * g);
            sound.Right[i] = (float)(right.Next(sound.Right[i]) * g);
        }
        return sound;
    }

    private Signal Sound(int key, int velocity, double seconds, double release)
    {
        var synthesizer = new Synthesizer(font ?? throw new InvalidOperationException("Load a sound font first"),
            new SynthesizerSettings(Signal.Rate) { EnableReverbAndChorus = false, MaximumPolyphony = 8 });
        void Control(int number, int value) => synthesizer.ProcessMidiMessage(Channel, 0xB0, number, value);
        Control(0, bank);
        synthesizer.ProcessMidiMessage(Channel, 0xC0, program, 0);
        Control(7, 127);
        if (Cents != 0)
        {
            int tune = (int)(8192 + Cents / 100 * 8192);
            Control(101, 0); Control(100, 1); Control(6, tune >> 7); Control(38, tune & 127);
        }
        int held = Signal.Samples(seconds);
        var sound = new Signal(held + Signal.Samples(release));
        synthesizer.NoteOn(Channel, key, velocity);
        synthesizer.Render(sound.Left.AsSpan(0, held), sound.Right.AsSpan(0, held));
        synthesizer.NoteOff(Channel, key);
        synthesizer.Render(sound.Left.AsSpan(held), sound.Right.AsSpan(held));
        return sound;
    }

    private (double Gain, double Onset) Measure(int key) => measured.GetOrAdd(key, k =>
    {
        Signal sound = Sound(k, 90, 1, 0);
        int step = Signal.Rate / 200;
        var level = new double[sound.Length / step];
        for (int i = 0; i < level.Length * step; i++)
            level[i / step] += (sound.Left[i] * sound.Left[i] + sound.Right[i] * sound.Right[i]) / step;
        double peak = level.Max();
        if (peak < 1e-9) throw new InvalidOperationException($"{Name} has no sound for key {k}");
        double decibels = 10 * Math.Log10(peak);
        int onset = Array.FindIndex(level, l => l > peak * 0.2);
        return (Math.Pow(10, Math.Clamp((-27 - decibels) * 0.7, -9, 9) / 20), onset / 200.0);
    });
}

/// <summary>
/// A hand-beaten frame drum, made from the tones of a round skin: d the middle, t the rim, k a light finger.
/// </summary>
public sealed class FrameDrum(string name, double pitch) : Instrument(name, 0, 2)
{
    private static readonly double[] Modes = [1, 1.593, 2.136, 2.296, 2.653, 2.917, 3.156, 3.5, 3.6, 4.06];

    public override int Stroke(char letter) => "dtk".IndexOf(char.ToLowerInvariant(letter)) is >= 0 and var at ? at : base.Stroke(letter);

    public override Signal Play(int key, double seconds, double force, Random chance)
    {
        var sound = new Signal(Signal.Samples(1.4));
        double tune = pitch * (1 + 0.012 * (chance.NextDouble() - 0.5)) * (key == 0 ? 1 : 1.04);
        for (int m = 0; m < Modes.Length; m++)
        {
            double rim = key == 0 ? Math.Exp(-0.75 * m) : 0.28 * Math.Exp(-0.12 * m);
            double level = rim * (0.8 + 0.4 * chance.NextDouble()) * (m == 0 ? 1 : 0.4 + 0.9 * force);
            double fade = (key == 0 ? 0.34 : 0.16) / (1 + 0.55 * m), phase = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                double t = (double)i / Signal.Rate;
                phase += 2 * Math.PI * tune * Modes[m] * (1 + 0.05 * force * Math.Exp(-t / 0.03)) / Signal.Rate;   // the skin slackens
                float v = (float)(level * Math.Sin(phase) * Math.Exp(-t / fade) * Math.Min(1, t / 0.0012));
                sound.Left[i] += v;
                sound.Right[i] += v;
            }
        }
        Filter slap = Filter.Band(key == 0 ? 900 : 2600 + 500 * chance.NextDouble(), 0.7);
        for (int i = 0; i < Signal.Samples(0.08); i++)
        {
            double t = (double)i / Signal.Rate;
            float v = (float)(slap.Next(chance.NextDouble() * 2 - 1) * Math.Exp(-t / (key == 0 ? 0.006 : 0.012)) * (0.5 + force));
            sound.Left[i] += v;
            sound.Right[i] += v;
        }
        return sound.Scale((key == 2 ? 0.25 : 0.5) * force * force);
    }
}
