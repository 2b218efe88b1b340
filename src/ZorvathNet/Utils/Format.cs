namespace ZorvathNet.Utils;

/// <summary>Numbers as the services write them: lower-case hexadecimal without leading zeros.</summary>
public static class Format
{
    public static string HexStringFromUInt64(ulong number) => number.ToString("x", CultureInfo.InvariantCulture);

    /// <summary>The text is a decimal number.</summary>
    public static string HexStringFromString(string number) =>
        HexStringFromUInt64(ulong.Parse(number, NumberStyles.None, CultureInfo.InvariantCulture));
}
