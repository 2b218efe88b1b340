using System.Globalization;

namespace ZorvathNet.UserInterface;

/// <summary>The short way to the texts of the online services' screens.</summary>
internal static class KitText
{
    public static string ErrorTitle => Of("Standard.Error.Title");

    public static string UnableToConnect => Of("SSO.Error.UnableToConnect");

    public static string Of(string key) => CoreApplication.Instance.LocalizationManager.GetLocalizedText(key);

    /// <summary>One of the texts that the game words itself.</summary>
    public static string FromGame(string key) =>
        CoreApplication.Instance.LocalizationManager.GetLocalizedText(key, getOrvikLocalization: true);

    public static string Error(object what) => string.Format(CultureInfo.CurrentCulture, Of("Standard.Error.MessageFormat"), what);

    /// <summary>Shows the label with the text, or hides it when there is none.</summary>
    public static void ShowIfAny(this Label label, string? text)
    {
        label.Text = text ?? "";
        label.Object.IsSwitchedOn = !string.IsNullOrEmpty(text);
    }
}
