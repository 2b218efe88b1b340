namespace ZorvathNet.Utils.Extensions;

public static class DateTimeExtension
{
    /// <summary>The local time so many milliseconds after the start of 1970 in UTC.</summary>
    public static DateTime UnixTimeStampToDateTime(double milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds).ToLocalTime();
}
