namespace ZorvathNet.Utils.Extensions;

/// <summary>The real size of the window.</summary>
public static class ScreenExtension
{
    private const float UsualDotsPerInch = 150;

    /// <summary>A guess when the system tells no believable density.</summary>
    public static float DiagonalLengthInch =>
        Screen.Size.Length() / (Screen.DotsPerInch is >= 25 and <= 1000 ? Screen.DotsPerInch : UsualDotsPerInch);
}
