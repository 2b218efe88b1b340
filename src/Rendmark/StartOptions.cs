namespace Rendmark;

/// <summary>What the command line asks for.</summary>
/// <param name="Picture">Where to save what the window shows, before the program ends by itself.</param>
/// <param name="After">How many seconds to run before that.</param>
/// <param name="Size">The window's size; null for the player's own.</param>
/// <param name="NewGame">A preset from which to start a game that is only written out, as JSON.</param>
public sealed record StartOptions(string? Picture, float After, Cell? Size, string? NewGame)
{
    public const string Usage = "Usage: play [--developer] [--picture FILE [--after SECONDS]] [--size WIDTHxHEIGHT] | --new-game PRESET";

    private const string DeveloperSwitch = "--developer";

    /// <summary>Shows the developers' tools.</summary>
    public bool IsDeveloper { get; init; }

    /// <summary>Null when the words make no sense.</summary>
    public static StartOptions? Parse(string[] words)
    {
        var options = new StartOptions(null, 10, null, null) { IsDeveloper = words.Contains(DeveloperSwitch) };
        words = Array.FindAll(words, word => word != DeveloperSwitch);
        for (int i = 0; i < words.Length; i += 2)
        {
            string value = i + 1 < words.Length ? words[i + 1] : "";
            StartOptions? next = (words[i], value) switch
            {
                (_, "") => null,
                ("--picture", _) => options with { Picture = value },
                ("--after", _) when float.TryParse(value, CultureInfo.InvariantCulture, out float seconds) =>
                    options with { After = seconds },
                ("--new-game", _) => options with { NewGame = value },
                ("--size", _) when ParseSize(value) is { } size => options with { Size = size },
                _ => null,
            };
            if (next == null) return null;
            options = next;
        }
        return options;
    }

    private static Cell? ParseSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out int x) && int.TryParse(height, out int y)
            ? new Cell(x, y)
            : null;
}
