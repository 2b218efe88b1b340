namespace ZorvathNet.UserInterface;

/// <summary>Names the signs of a tab, by whether it is in front.</summary>
public sealed class TabIcons
{
    public string spriteOff = "";
    public string spriteOn = "";

    /// <summary>For a tab that is never in front.</summary>
    public static TabIcons Always(string sign) => new() { spriteOff = sign, spriteOn = sign };

    public string For(bool isOn) => isOn ? spriteOn : spriteOff;
}
