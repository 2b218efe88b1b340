namespace Orvik.Qelm.Developer;

/// <summary>Opens and closes the developers' panels. They lie behind all dialogs, so that a story plays in front of them.</summary>
public sealed class DebugPanels : Component, IHubPart
{
    public SceneObject DebugEncounterSelectParent = null!;

    public static DebugPanels Instance => UIGame.Instance.Find<DebugPanels>();

    public void ResetForScene(UIScene scene)
    {
        DebugEncounterSelectParent.IsSwitchedOn = scene == UIScene.DebugEncounterSelect;
    }

    public void OnDebugQuestSelectButtonClicked() => Switch(DebugEncounterSelectParent, true);

    public void OnDebugQuestSelectBackButtonClicked() => Switch(DebugEncounterSelectParent, false);

    /// <summary>Says why a button does nothing, in the log and on the screen.</summary>
    public static void Refuse(string reason)
    {
        OrvikDebug.LogError(reason);
        UIGame.Instance.ShowNotification(reason);
    }

    private static void Switch(SceneObject panel, bool isOn)
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        panel.IsSwitchedOn = isOn;
    }
}
