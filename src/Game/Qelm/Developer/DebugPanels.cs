/*
 * Switches the three developers' panels on and off, each by a pair of button handlers that go
 * through Switch for the click sound. A change of scene sets all three at once and without a
 * sound. It also takes screenshots on a key press, and gives other panels one way to report a
 * refusal.
 */
namespace Orvik.Qelm.Developer;

/// <summary>Opens and closes the developers' panels.</summary>
public sealed class DebugPanels : Component, IHubPart
{
    public SceneObject DebugEncounterSelectParent = null!;
    public SceneObject DebugStorySelectParent = null!;
    public SceneObject DebugCutsceneSelectParent = null!;

    public static DebugPanels Instance => UIGame.Instance.Find<DebugPanels>();

    protected override void OnUpdate()
    {
        // Control may be held for long, but P counts only in the frame it goes down, so one press
        // starts one capture.
        if (DeveloperMode.IsOn && Keyboard.IsHeld(Key.Control) && Keyboard.WentDown(Key.P)) Start(CaptureScreenRoutine());
    }

    public void ResetForScene(UIScene scene)
    {
        DebugEncounterSelectParent.IsSwitchedOn = scene == UIScene.DebugEncounterSelect;
        // The story and cutscene panels belong to no scene of their own, so every change of scene
        // closes them.
        DebugStorySelectParent.IsSwitchedOn = DebugCutsceneSelectParent.IsSwitchedOn = false;
    }

    public void OnDebugQuestSelectButtonClicked() => Switch(DebugEncounterSelectParent, true);

    public void OnDebugQuestSelectBackButtonClicked() => Switch(DebugEncounterSelectParent, false);

    public void OnDebugStorySelectButtonClicked() => Switch(DebugStorySelectParent, true);

    public void OnDebugStorySelectBackButtonClicked() => Switch(DebugStorySelectParent, false);

    public void OnDebugCutsceneSelectButtonClicked() => Switch(DebugCutsceneSelectParent, true);

    public void OnDebugCutsceneSelectBackButtonClicked() => Switch(DebugCutsceneSelectParent, false);

    /// <summary>Says why a button does nothing, in the log and on the screen.</summary>
    public static void Refuse(string reason)
    {
        OrvikDebug.LogError(reason);
        UIGame.Instance.ShowNotification(reason);
    }

    private static IEnumerator CaptureScreenRoutine()
    {
        // Waits until the frame is finished before capturing; the notice follows the capture so
        // that it does not get in its way.
        yield return Wait.EndOfFrame;
        OrvikTools.OrvikScreenCapture();
        UIGame.Instance.ShowNotification("Screenshot captured.");
    }

    private static void Switch(SceneObject panel, bool isOn)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        panel.IsSwitchedOn = isOn;
    }
}
