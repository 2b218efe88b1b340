using System.Globalization;
using System.Text.RegularExpressions;
using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Composition;

/// <summary>One player or section with all its notes.</summary>
public sealed partial class Part(Piece piece, Instrument instrument, double level, string layer)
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
            Match m = Word().Match(word);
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

    [GeneratedRegex(@"^(r|[a-g][#b]?\d(?:\+[a-g][#b]?\d)*)([\^']*)(?::([\d.]+))?$")]
    private static partial Regex Word();
}
