/*
 * Reads the available languages from a bundle, lists them and carries out a change. Names and
 * codes are two lists joined by index, so they must keep the same order. A change starts the
 * switch in PersistentGameObject, and a coroutine then waits for its end and refills the lists.
 */
namespace Orvik.Qelm.UI;

// The language, which takes a while to change.
public sealed partial class UIGameSettings
{
    private const string LanguagePack = "localization";
    private const string LanguageListPath = "Qelm/Localization/AvailableLanguages.asset";

    private static readonly Wait ToRead = Wait.Seconds(1);

    public DropDown Dd_Language = null!;

    /// <summary>Asks the players to wait.</summary>
    public UIDialogAlpha LanguageSwitchLoading = null!;

    private List<string> _availableLanguages = [];
    private List<string> _availableLanguageCodes = [];

    public void OnLanguageChanged(int index)
    {
        string language = _availableLanguages[index];
        if (OrvikLocalization.GetCurrentLanguage() == language) return;
        Dd_Language.Clear();
        PersistentGameObject.Instance.SwitchLanguage(language, _availableLanguageCodes[index]);
        Start(WaitForLanguage());
    }

    private void LoadLanguages()
    {
        // Without the bundle or its asset both lists stay as they were, which is empty on the
        // first call.
        if (PersistentGameObject.Instance.ABLoader.GetBundle(LanguagePack)?.Load<LocalizationUtils>(LanguageListPath) is not { } languages)
            return;
        _availableLanguages = [.. languages.AvailableLanguages];
        _availableLanguageCodes = [.. languages.AvailableLanguageCodes];
    }

    private void FillLanguages()
    {
        Dd_Language.Clear();
        Dd_Language.Add(_availableLanguages.Select(OrvikLocalization.GetLocalizedLanguageName));
        Dd_Language.SetSilently(_availableLanguages.IndexOf(OrvikLocalization.GetCurrentLanguage()));
    }

    private IEnumerator WaitForLanguage()
    {
        LanguageSwitchLoading.Show(tween: true, blur: true);
        yield return Wait.Frame;
        while (PersistentGameObject.Instance.IsSwitchingLanguage) yield return Wait.Frame;
        yield return ToRead;
        FillLanguages();
        // Framerate and quality lines are localized as well, so they are rebuilt in the new
        // language before the notice goes.
        FillFramerate();
        FillResolutionsAndQuality();
        LanguageSwitchLoading.Hide();
    }
}
