namespace Rendmark.SoundForge.Composition;

/// <summary>Note names: "c4" is 60, "f#3", "bb5".</summary>
public static class Pitch
{
    private const string Letters = "c d ef g a b";

    public static int Class(string name)
    {
        int value = Letters.IndexOf(char.ToLowerInvariant(name[0]));
        if (value < 0) throw new FormatException($"'{name}' is no note name");
        foreach (char c in name.AsSpan(1)) value += c == '#' ? 1 : c == 'b' ? -1 : 0;
        return (value + 12) % 12;
    }

    public static int Key(string name)
    {
        int octave = name[^1] - '0';
        string letter = name[..^1];
        int raw = Letters.IndexOf(letter[0]) + letter.Count(c => c == '#') - letter.Skip(1).Count(c => c == 'b');
        return 12 * (octave + 1) + raw;
    }
}
