using System.Globalization;
using System.Text.RegularExpressions;
using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Composition;

/// <summary>One note; times in beats, weight 0 to 1 (how strongly it's played).</summary>
public readonly record struct Note(double Start, double Length, int Key, double Weight = 0.7, bool Detached = false)
{
    public double End => Start + Length;
}

/// <summary>One player or section with all its notes.</summary>
public sealed class Part(Piece piece, Instrument instrument, double level, string layer)
{
    public Instrument Instrument => instrument;
    /// <summary>Loudness against the mix's reference, in LU, measured while the part plays.</summary>
    public double Level => level;
    public string Layer => layer;
    /// <summary>Parts at -2 and above carry the tune; the others make room for them.</summary>
    public bool Leads => level >= -2;
    public List<Note> Notes { get; } = [];

    /// <summary>
    /// Writes a line from a bar on. "d4 a4:2 g4" are pitches with beats (1 unless told), r rests, "d4+f4" sounds together,
    /// ^ accents, ' shortens; strokes between bars are checked.
    /// </summary>
    public Part Sing(int bar, string line, int transpose = 0, double weight = 0.7)
    {
        double at = (bar - 1) * piece.BeatsPerBar;
        foreach (string word in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (Math.Abs(at / piece.BeatsPerBar - Math.Round(at / piece.BeatsPerBar)) > 1e-6)
                    throw new FormatException($"{piece.Name}: a bar of '{line}' doesn't add up near beat {at}");
                continue;
            }
            Match m = Score.Word().Match(word);
            if (!m.Success) throw new FormatException($"{piece.Name}: '{word}' is no note");
            double beats = m.Groups[3].Success ? double.Parse(m.Groups[3].Value, CultureInfo.InvariantCulture) : 1;
            if (m.Groups[1].Value != "r")
                foreach (string pitch in m.Groups[1].Value.Split('+'))
                    Notes.Add(new Note(at, beats, Pitch.Key(pitch) + transpose,
                        weight + (m.Groups[2].Value.Contains('^') ? 0.2 : 0), m.Groups[2].Value.Contains('\'')));
            at += beats;
        }
        return this;
    }

    /// <summary>Holds one voice of the harmony; a tone that stays is held on, at most for <paramref name="breath"/> beats.</summary>
    public Part Hold(int voice, int fromBar, int toBar, double weight = 0.6, double breath = 8, int transpose = 0)
    {
        double from = (fromBar - 1) * piece.BeatsPerBar, to = toBar * piece.BeatsPerBar;
        Note? open = null;
        for (int i = 0; i < piece.Chords.Count; i++)
        {
            Chord chord = piece.Chords[i];
            if (chord.Start < from || chord.Start >= to) continue;
            int key = piece.Voices[i][voice] + transpose;
            while (key < instrument.Low) key += 12;                      // a double bass has no note below its lowest string
            if (open is { } o && o.Key == key && o.Length + chord.Length <= breath)
            { open = o with { Length = o.Length + chord.Length }; continue; }
            if (open is { } done) Notes.Add(done);
            open = new Note(chord.Start, chord.Length, key, weight);
        }
        if (open is { } last) Notes.Add(last);
        return this;
    }

    /// <summary>
    /// Breaks the chords by a pattern: one sign per step, digits climb the chord from its bass (0 = bass), "." rests, "-" holds.
    /// With several patterns each bar takes one of them by chance, never the same twice in a row.
    /// </summary>
    public Part Break(int fromBar, int toBar, double step, int lowest, double weight, params string[] patterns)
    {
        int last = -1;
        for (int bar = fromBar; bar <= toBar; bar++)
        {
            int pick = patterns.Length == 1 ? 0 : piece.Chance.Next(patterns.Length - (last < 0 ? 0 : 1));
            if (patterns.Length > 1 && last >= 0 && pick >= last) pick++;
            last = pick;
            string pattern = patterns[pick].Replace(" ", "");
            for (int i = 0; i < pattern.Length; i++)
            {
                if (!char.IsAsciiLetterOrDigit(pattern[i])) continue;
                int hold = 1;
                while (i + hold < pattern.Length && pattern[i + hold] == '-') hold++;
                double at = (bar - 1) * piece.BeatsPerBar + i * step;
                int rung = char.IsDigit(pattern[i]) ? pattern[i] - '0' : char.ToLowerInvariant(pattern[i]) - 'a' + 10;
                double accent = i == 0 ? 0.12 : i * step % 1 == 0 ? 0.04 : 0;
                Notes.Add(new Note(at, hold * step, piece.Rung(at, rung, lowest), weight + accent));
            }
        }
        return this;
    }

    /// <summary>Beats a drum: one sign per step; capitals are accents. The letters are the instrument's own strokes.</summary>
    public Part Beat(int fromBar, int toBar, double step, double weight, params string[] patterns)
    {
        for (int bar = fromBar; bar <= toBar; bar++)
        {
            string pattern = patterns[(bar - fromBar) % patterns.Length].Replace(" ", "");
            for (int i = 0; i < pattern.Length; i++)
                if (char.IsLetter(pattern[i]))
                    Notes.Add(new Note((bar - 1) * piece.BeatsPerBar + i * step, step, instrument.Stroke(pattern[i]),
                        weight + (char.IsUpper(pattern[i]) ? 0.25 : 0)));
        }
        return this;
    }
}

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

    private int[][]? voices;
    /// <summary>The keys of the voices, lowest first, for each chord.</summary>
    public int[][] Voices => voices ??= VoiceLeading.Solve(Chords, Ranges, LidOf);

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

internal static partial class Score
{
    [GeneratedRegex(@"^(r|[a-g][#b]?\d(?:\+[a-g][#b]?\d)*)([\^']*)(?::([\d.]+))?$")]
    public static partial Regex Word();
}
