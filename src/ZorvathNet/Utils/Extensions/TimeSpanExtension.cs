/*
 * Spells out a span in words: each unit, from weeks down, takes as many whole lengths as fit and
 * leaves the rest to the next.
 */
namespace ZorvathNet.Utils.Extensions;

public static class TimeSpanExtension
{
    /// <summary>
    /// Longest first: with seconds at the front, an hour would read "3600 seconds".
    /// </summary>
    private static readonly (string Name, TimeSpan Length)[] Units =
    [
        ("week", TimeSpan.FromDays(7)),
        ("day", TimeSpan.FromDays(1)),
        ("hour", TimeSpan.FromHours(1)),
        ("minute", TimeSpan.FromMinutes(1)),
        ("second", TimeSpan.FromSeconds(1)),
    ];

    /// <summary>Such as "2 days 1 hour"; empty below a second.</summary>
    public static string ToStringExtended(this TimeSpan span)
    {
        // Rounded first, so that 59.9996 seconds reads "1 minute", not "59 seconds".
        var left = TimeSpan.FromMilliseconds(Math.Round(span.TotalMilliseconds));
        var parts = new List<string>();
        foreach ((string name, TimeSpan length) in Units)
        {
            long count = left.Ticks / length.Ticks;
            if (count < 1) continue;
            parts.Add($"{count} {name}{(count > 1 ? "s" : "")}");
            left -= count * length;
        }
        return string.Join(' ', parts);
    }
}
