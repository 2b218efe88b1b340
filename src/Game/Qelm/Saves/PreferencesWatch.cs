namespace Orvik.Qelm;

/// <summary>Tells the players when their settings don't reach the disk.</summary>
public sealed class PreferencesWatch : Component
{
    protected override void OnEnabled() => PreferenceStore.SavingFailed += Tell;

    protected override void OnDisabled() => PreferenceStore.SavingFailed -= Tell;

    private static void Tell()
    {
        if (UIGame.IsInitialized) UIGame.Instance.ShowNotification(OrvikLocalization.Get("UI_SETTINGS_NOT_SAVED"));
    }
}
