/*
 * Shows the developers' dialog in the options and passes its toggles on to the settings and the
 * log. Opening copies the current values into the toggles, and each change is written back at
 * once. The switches for the single log sources are built from a table when the dialog first
 * opens, and turning one on also turns on debug output as a whole.
 */
using Orvik.Qelm.DTNodes;
using ZorvathNet.Utils;

namespace Orvik.Qelm.Developer;

/// <summary>The developers' page of the options: short cuts through the story, and who writes to the log.</summary>
public sealed class DebugSettings : Component
{
    /// <summary>
    /// Each entry becomes one switch, labelled with its name. The last sets a level instead of a
    /// flag, and null takes that level away again.
    /// </summary>
    private static readonly (string Name, Action<bool> Switch)[] Speakers =
    [
        ("Saves", isOn => SaveLoadController.IsLoggingEnabled = isOn),
        ("Packs", isOn => AssetBundleLoader.IsLoggingEnabled = isOn),
        ("Undo", isOn => UndoController.IsLoggingEnabled = isOn),
        ("Entities", isOn => GameEntity.IsLoggingEnabled = isOn),
        ("Trees", isOn => DialogueTree.IsLoggingEnabled = isOn),
        ("Feats", isOn => FeatsController.IsLoggingEnabled = isOn),
        ("Travel", isOn => StartTravelEvent.IsLoggingEnabled = isOn),
        ("Sounds", isOn => AudioController.IsLoggingEnabled = isOn),
        ("Accounts", isOn => ZorvLogger.GlobalLogLevel = isOn ? ZorvLogger.Severity.Debug : null),
    ];

    public SceneObject DialogDebugSettings = null!;
    public Toggle ToggleShowDebugInfo = null!;
    public Toggle ToggleAutoContinue = null!;
    public Toggle ToggleSkipIntroSequences = null!;
    public Toggle ToggleShowMissingKeys = null!;
    public PrefabPool LogSwitches = null!;

    /// <summary>The options always open on the players' page.</summary>
    protected override void OnEnabled() => OnCloseClicked();

    public void OnOpenClicked()
    {
        DialogDebugSettings.IsSwitchedOn = true;
        // Set silently, since OnSettingChanged reads all three setting toggles at once and would
        // store those not filled in yet.
        ToggleShowDebugInfo.SetSilently(OrvikDebug.LogFilter == LogSeverity.Log);
        ToggleAutoContinue.SetSilently(Settings.AutoContinue);
        ToggleSkipIntroSequences.SetSilently(Settings.SkipIntroSequences);
        ToggleShowMissingKeys.SetSilently(Settings.ShowMissingKeys);
        // The pool keeps its switches when the dialog closes; building them again would double
        // them.
        if (LogSwitches.Count == 0) AddLogSwitches();
    }

    public void OnCloseClicked() => DialogDebugSettings.IsSwitchedOn = false;

    /// <summary>
    /// Switched off, the log still lets warnings through.
    /// </summary>
    public void OnShowDebugInfoValueChanged(bool isOn) => OrvikDebug.LogFilter = isOn ? LogSeverity.Log : LogSeverity.Warning;

    /// <summary>The options save them when they close.</summary>
    public void OnSettingChanged()
    {
        Settings.AutoContinue = ToggleAutoContinue.IsOn;
        Settings.SkipIntroSequences = ToggleSkipIntroSequences.IsOn;
        Settings.ShowMissingKeys = ToggleShowMissingKeys.IsOn;
    }

    private void AddLogSwitches()
    {
        foreach ((string name, Action<bool> switchLogging) in Speakers)
        {
            Label label = LogSwitches.SpawnLast<Label>();
            label.Text = name;
            // Each handler keeps the switch of its own entry, as the loop variables are new in
            // every round.
            label.Object.FindBelow<Toggle>()!.Changed.Add(isOn =>
            {
                // Turning a source off leaves the debug output on, because other sources may still
                // need it.
                switchLogging(isOn);
                // What they write is of the least weight, which the log otherwise drops.
                if (isOn) ToggleShowDebugInfo.IsOn = true;
            });
        }
    }
}
