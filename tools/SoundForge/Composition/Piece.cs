using System.Globalization;
using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Composition;

/// <summary>A piece of music: metre, harmony and parts.</summary>
public sealed class Piece
{
    public required string Name { get; init; }
    public required double Tempo { get; init; }
    public int BeatsPerBar { get; init; } = 4;
    /// <summary>False for a sting that plays once and rings out.</summary>
    public bool Loops { get; init; } = true;
    public double Loudness { get; init; } = -18;
    /// <summary>How far (in seconds) the beat may lean forwards and back within a phrase of four bars.</summary>
    public double Rubato { get; init; }
    /// <summary>How strongly the hall answers, 1 is usual.</summary>
    public double Hall { get; init; } = 1;
    /// <summary>Dynamics as "bar:level", for example "1:0.5 9:0.8"; straight lines between.</summary>
    public string Dynamics { get; init; } = "1:0.7";
    public required string Harmony { init => Chords = Chord.Read(value, BeatsPerBar); }
    public List<Chord> Chords { get; private init; } = [];
    public Range[] Ranges { get; init; } = [new(36, 52), new(48, 64), new(55, 71), new(60, 77)];
    public Random Chance { get; } = new(20);
    public List<Part> Parts { get; } = [];
    public double Beats => Chords[^1].End;
    public int Bars => (int)Math.Round(Beats / BeatsPerBar);

    private int[][]? _voices;
    /// <summary>The keys of the voices, lowest first, for each chord.</summary>
    public int[][] Voices => _voices ??= VoiceLeading.Solve(Chords, Ranges, LidOf);

    public Part Add(Instrument instrument, double level, string layer = "")
    {
        var part = new Part(this, instrument, level, layer);
        Parts.Add(part);
        return part;
    }

    /// <summary>The melody that the harmony must stay below; set it before the voices are used.</summary>
    public Part? Tune { get; set; }

    private int LidOf(Chord chord)
    {
        var above = Tune?.Notes.Where(n => n.Start < chord.End && n.End > chord.Start).Select(n => n.Key).ToList();
        return above is { Count: > 0 } ? Math.Max(above.Min(), Ranges[^1].Low + 9) : 127;
    }

    public Chord ChordAt(double beat) => Chords.Last(c => c.Start <= beat + 1e-6);

    /// <summary>The n-th step of the ladder of chord tones that starts with the bass at or above a key.</summary>
    public int Rung(double beat, int rung, int lowest)
    {
        Chord chord = ChordAt(beat);
        int key = lowest;
        while (key % 12 != chord.Bass) key++;
        while (rung > 0) { key++; if (chord.Tones.Contains(key % 12)) rung--; }
        return key;
    }

    public double DynamicAt(double beat)
    {
        double bar = beat / BeatsPerBar + 1;
        (double At, double Level)[] marks = [.. Dynamics.Split(' ').Select(m => m.Split(':')).Select(m =>
            (double.Parse(m[0], CultureInfo.InvariantCulture), double.Parse(m[1], CultureInfo.InvariantCulture)))];
        if (Loops) marks = [.. marks, (Bars + 1, marks[0].Level)];
        int next = Array.FindIndex(marks, m => m.At > bar);
        if (next <= 0) return marks[next < 0 ? ^1 : 0].Level;
        double t = (bar - marks[next - 1].At) / (marks[next].At - marks[next - 1].At);
        return marks[next - 1].Level + t * (marks[next].Level - marks[next - 1].Level);
    }

    public double SecondsAt(double beat) => beat * 60 / Tempo + Rubato * Math.Sin(2 * Math.PI * beat / (4 * BeatsPerBar));
}
