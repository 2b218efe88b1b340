namespace Orvik.Qelm;

/// <summary>Writes when something was played, everywhere in the one way of the players' language.</summary>
public static class PlayedTimes
{
    /// <summary>With seconds, which tell two saves apart.</summary>
    public static string Exact(long ticks) => Write(new DateTime(ticks), "UI_SAVE_TIME");

    /// <summary>The time of day for today, and the day for anything before.</summary>
    public static string Brief(long ticks) =>
        new DateTime(ticks) is var time && time.Date == DateTime.Today ? Write(time, "UI_SAVE_HOUR") : Write(time, "UI_SAVE_DAY");

    public static string Day(DateTime day) => Write(day, "UI_SAVE_DAY");

    private static string Write(DateTime time, string formatTerm) =>
        time.ToString(OrvikLocalization.Get(formatTerm), CultureInfo.InvariantCulture);
}
