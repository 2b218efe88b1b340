namespace Rendmark.SoundForge.Composition;

/// <summary>Note names: "c4" is 60, "f#3", "bb5".</summary>
public static class Pitch
{
    /// <summary>Each letter stands as many half steps above C as its place.</summary>
    private const string Letters = "c d ef g a b";

    /// <summary>The note in any octave, from 0 for C to 11.</summary>
    public static int Class(string name) => (HalfSteps(name) + 12) % 12;

    public static int Key(string name) => 12 * (name[^1] - '0' + 1) + HalfSteps(name[..^1]);

    private static int HalfSteps(string name)
    {
        int letter = Letters.IndexOf(char.ToLowerInvariant(name[0]));
        if (letter < 0) throw new FormatException($"'{name}' is no note name");
        return letter + name.Skip(1).Sum(sign => sign == '#' ? 1 : sign == 'b' ? -1 : 0);
    }
}
