namespace Orvik.Qelm;

/// <summary>
/// Saves games to numbered slots and brings them back. It also answers which slots and saves there are; those questions
/// look at the disk each time they are asked.
/// </summary>
public sealed partial class SaveLoadController : SingletonBehaviour<SaveLoadController>
{
    private const string SaveTag = DebugConstants.TAG_LOG_SAVE_CONTROLLER;
    private const string LoadTag = DebugConstants.TAG_LOG_LEVEL_LOADER;

    private bool _isSaving;
    private bool _isLoading;
    private bool _errorOccurred;

    public SaveLoadController() => AutoSave = new AutoSave(this);

    /// <summary>Whether each step of saving and loading is logged.</summary>
    public static bool IsLoggingEnabled { get; set; }

    /// <summary>Who has asked for a save waits until this is false again.</summary>
    public bool IsSaving => _isSaving;

    public bool IsLoading => _isLoading;

    /// <summary>Whether the last load broke off.</summary>
    public bool ErrorOccurred => _errorOccurred;

    public AutoSave AutoSave { get; }

    internal static void LogStep(string text)
    {
        if (IsLoggingEnabled) OrvikDebug.Log(text, SaveTag);
    }

    internal static void BlockInput(bool isBlocked)
    {
        if (UIGame.IsInitialized) UIGame.Instance.FullscreenBlocker.IsSwitchedOn = isBlocked;
    }

    private static void Notify(string key) => UIGame.Instance.ShowNotification(OrvikLocalization.Get(key));
}
