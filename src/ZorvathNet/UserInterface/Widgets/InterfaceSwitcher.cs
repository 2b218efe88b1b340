namespace ZorvathNet.UserInterface;

/// <summary>
/// For testers: with Control and Alt held, S, R and B choose the display mode, and F1 to F9 the language of the online
/// services.
/// </summary>
public sealed class InterfaceSwitcher : Component
{
    protected override void OnUpdate()
    {
        if (!KeyCombinationChecker.IsDebugKeyCombination) return;
        Preferences preferences = CoreApplication.Instance.Preferences;
        if (Keyboard.WentDown(Key.S)) preferences.InterfaceDisplayMode = Preferences.DisplayMode.Small;
        else if (Keyboard.WentDown(Key.R)) preferences.InterfaceDisplayMode = Preferences.DisplayMode.Regular;
        else if (Keyboard.WentDown(Key.B)) preferences.InterfaceDisplayMode = Preferences.DisplayMode.Big;
        else
            for (Key key = Key.F1; key <= Key.F9; key++)
                if (Keyboard.WentDown(key)) ChooseLanguage(key - Key.F1);
    }

    private static void ChooseLanguage(int index)
    {
        LocalizationManager texts = CoreApplication.Instance.LocalizationManager;
        var languages = texts.xliffFiles.Select(file => XliffUtility.GetXliffTargetLangFromXml(file.Text)).Distinct().ToList();
        if (languages.Count > 0) texts.CurrentLanguage = languages[Math.Min(index, languages.Count - 1)];
    }
}
