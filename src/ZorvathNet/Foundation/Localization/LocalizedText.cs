/*
 * Shows the text for a key in the object's label, looking it up again when the key is set, the
 * component is enabled or the language changes. It listens only while enabled, so enabling also
 * catches up on changes missed before.
 */
namespace ZorvathNet.Foundation.Localization;

/// <summary>Keeps one of the online services' texts in the label on its object, in the current language.</summary>
public sealed class LocalizedText : Component
{
    private const string _kModuleName = "LocalizedText";

    [Saved] private string _key = "";

    /// <summary>
    /// Remembered so that OnDisabled unsubscribes from the same manager that OnEnabled subscribed
    /// to.
    /// </summary>
    private LocalizationManager? _followed;

    public string Key
    {
        get => _key;
        set
        {
            _key = value;
            _OnLanguageChanged(CoreApplication.Instance.LocalizationManager);
        }
    }

    protected override void OnCreated()
    {
        if (Get<Label>() == null) ZorvLogger.Error(_kModuleName, $"{Object.Name} has no text or rich-text label");
    }

    protected override void OnEnabled()
    {
        _followed = CoreApplication.Instance.LocalizationManager;
        _followed.OnLanguageChanged += _OnLanguageChanged;
        _OnLanguageChanged(_followed);
    }

    protected override void OnDisabled() => _followed?.OnLanguageChanged -= _OnLanguageChanged;

    private void _OnLanguageChanged(LocalizationManager texts) => Get<Label>()?.Text = _key == "" ? "" : texts.GetLocalizedText(_key);
}
