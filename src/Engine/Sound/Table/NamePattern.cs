namespace Rendmark.Engine.Sound;

/// <summary>Names as the table of events writes them: a star at the end of one stands for anything.</summary>
internal static class NamePattern
{
    public static bool Fits(string[] patterns, string name)
    {
        foreach (string pattern in patterns)
            if (Fits(pattern, name)) return true;
        return false;
    }

    public static bool Fits(string pattern, string name) =>
        pattern == name || (pattern.EndsWith('*') && name.AsSpan().StartsWith(pattern.AsSpan(0, pattern.Length - 1)));
}
