/*
 * Rewrites a page and a preferences file round after round, in a form that lets a reader tell from
 * the content alone whether a file is whole.
 */
using Rendmark.Engine.Storage;

namespace Rendmark.Engine.Tests.Storage;

/// <summary>A program of its own that writes without an end, until a test kills it.</summary>
public static class Scribbler
{
    public const int Length = 300_000;

    public static void Scribble(string folder)
    {
        var preferences = new PreferenceStore(PreferencesIn(folder));
        for (int round = 0; ; round++)
        {
            char letter = (char)('a' + round % 26);
            // The page is written before the preferences, so after a kill it may be one round
            // ahead of them. A reader can compare the page only with itself.
            Files.Write(PageIn(folder), new string(letter, Length));
            preferences.Set("round", round);
            preferences.Set("letters", new string(letter, Length));
            preferences.Save();
        }
    }

    public static string PageIn(string folder) => Path.Combine(folder, "page.txt");

    public static string PreferencesIn(string folder) => Path.Combine(folder, "preferences.txt");
}
