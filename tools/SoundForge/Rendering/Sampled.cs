using System.Collections.Concurrent;
using MeltySynth;

namespace Rendmark.SoundForge.Rendering;

/// <summary>An instrument of the sound font. Level and onset of each key are _measured, so that uneven recordings come out even.</summary>
public sealed class Sampled(string name, int bank, int program, int low, int high) : Instrument(name, low, high)
{
    private static SoundFont? _font;
    private readonly ConcurrentDictionary<int, (double Gain, double Onset)> _measured = new();

    public static void Load(string path) => _font = new SoundFont(path);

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
        var synthesizer = new Synthesizer(_font ?? throw new InvalidOperationException("Load a sound font first"),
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

    private (double Gain, double Onset) Measure(int key) => _measured.GetOrAdd(key, k =>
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
