namespace Orvik.Qelm.Developer;

/// <summary>Asks the <see cref="SkipIntroSequenceModel"/> of the act that is being played.</summary>
public static class DebugIntroSkip
{
    /// <summary>The setting outlasts the run, and must not reach players who share the data folder.</summary>
    public static bool IsWanted => DeveloperMode.IsOn && Settings.SkipIntroSequences;

    public static void ActivateDebugSkipIntro() => FindModel("Skip Intro Sequence")
        ?.ActivateDebugSkipIntro(fromDebugLauncher: GameData.Instance.CurrentSaveIndex == DataConstants.DEBUG_SAVE_INDEX);

    public static bool CheckDebugSkipIntroDialogueTreeIsSkippable(DialogueTreeController tree) =>
        FindModel("Check Skip Intro DialgoueTree")?.DialogueTreeIsIntroSkippable(tree) == true;

    public static bool CheckDebugSkipIntroCutsceneIsSkippable(CutsceneModel cutscene) =>
        FindModel("Check Skip Intro Cutscene")?.CutsceneIsIntroSkippable(cutscene) == true;

    private static SkipIntroSequenceModel? FindModel(string purpose)
    {
        SkipIntroSequenceModel? model = PersistentGameObject.Instance.ABLoader
            .LoadAsset<SkipIntroSequenceModel>(DataConstants.DATABASE_AB_NAME, $"DebugSkipIntro{GameData.Game.CurrentAct}.asset");
        if (model == null) OrvikDebug.LogError($"Attempting to call {purpose} with no provided Debug Skip Intro model.");
        return model;
    }
}
