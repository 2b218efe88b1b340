namespace Orvik.Qelm.Developer;

/// <summary>Plays any film that is owned.</summary>
public sealed class DebugCutscenes : SingletonBehaviour<DebugCutscenes>
{
    private const string CutsceneVariable = "Cutscene";

    public DropDown DebugCutsceneDropdown = null!;

    /// <summary>All but the one button, which stays in front of the film to stop it.</summary>
    public SceneObject Page = null!;
    public Label ButtonText = null!;

    /// <summary>Plays the film whose id stands in its variable.</summary>
    public DialogueTreeController DebugCutsceneDTC = null!;

    private IReadOnlyList<CutsceneModel> _availableCutscenes = [];

    protected override void OnEnabled()
    {
        _availableCutscenes = UserCollectionManager.GetCutscenes(ownedOnly: true);
        DebugCutsceneDropdown.Fill(_availableCutscenes.Select(cutscene => $"{cutscene.SubtitlesKeyBase} ({cutscene.Id})"));
    }

    private bool IsPlaying => PersistentGameObject.Instance.IsPlayingCutscene || DebugCutsceneDTC.IsUnderWay;

    protected override void OnLateUpdate()
    {
        Page.IsSwitchedOn = !UIGame.Instance.Cutscene.Object.IsActive;
        ButtonText.Text = IsPlaying ? "Stop" : "Play";
    }

    /// <summary>Plays the chosen film, or stops the one that plays or loads.</summary>
    public void DebugPlayCutscene()
    {
        bool wasListening = UndoController.Instance.IsListening;
        UndoController.Instance.IsListening = true;
        if (IsPlaying) PersistentGameObject.Instance.ProcessStack.Clear();
        else if (_availableCutscenes.ElementAtOrDefault(DebugCutsceneDropdown.Index) is { } cutscene)
        {
            DebugCutsceneDTC.Blackboard!.SetValue(CutsceneVariable, cutscene.Id);
            DebugCutsceneDTC.Run();
        }
        UndoController.Instance.IsListening = wasListening;
    }

    public void OnBackButtonClicked() => DebugPanels.Instance.OnDebugCutsceneSelectBackButtonClicked();
}
