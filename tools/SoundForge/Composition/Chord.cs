using System.Text.RegularExpressions;

namespace Rendmark.SoundForge.Composition;

/// <summary>A chord symbol: "Dm", "Bbmaj7", "F/A", "Asus4".</summary>
public sealed partial record Chord(string Name, int Root, int[] Tones, int Bass, double Start, double Length)
{
    private static readonly Dictionary<string, int[]> Qualities = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["add9"] = [0, 4, 7, 2],
        ["madd9"] = [0, 3, 7, 2],
        ["m9"] = [0, 3, 7, 10, 2],
        ["6"] = [0, 4, 7, 9],
        ["5"] = [0, 7],
        ["dim"] = [0, 3, 6],
    };

    /// <summary>The tone that gives the chord its colour and may not be missing (third, or the fourth of a sus chord).</summary>
    public int Colour => Tones.Length > 2 ? Tones[1] : Tones[0];
    public double End => Start + Length;
    public bool Has(int key) => Tones.Contains(key % 12) || Bass == key % 12;

    /// <summary>Reads "Dm | Bb C | F/A": bars between strokes, chords of one bar share it evenly.</summary>
    public static List<Chord> Read(string text, int beatsPerBar)
    {
        var result = new List<Chord>();
        string[] bars = text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        for (int bar = 0; bar < bars.Length; bar++)
        {
            string[] names = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            double length = (double)beatsPerBar / names.Length;
            for (int i = 0; i < names.Length; i++) result.Add(Single(names[i], bar * beatsPerBar + i * length, length));
        }
        return result;
    }

    private static Chord Single(string name, double start, double length)
    {
        Match m = Symbol().Match(name);
        if (!m.Success || !Qualities.TryGetValue(m.Groups[2].Value, out int[]? steps)) throw new FormatException($"Unknown chord '{name}'");
        int root = Pitch.Class(m.Groups[1].Value);
        int bass = m.Groups[3].Success ? Pitch.Class(m.Groups[3].Value) : root;
        return new Chord(name, root, [.. steps.Select(s => (root + s) % 12)], bass, start, length);
    }

    [GeneratedRegex("^([A-G][#b]?)([a-z0-9]*)(?:/([A-G][#b]?))?$")]
    private static partial Regex Symbol();
}
