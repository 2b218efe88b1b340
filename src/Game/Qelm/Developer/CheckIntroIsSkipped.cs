namespace Orvik.Qelm.Developer;

/// <summary>Asks whether a developer skips this tree's introduction, or only a film of it where one is named.</summary>
public sealed class CheckIntroIsSkipped : ConditionTask
{
    [Saved] private CutsceneModel? _cutscene;

    protected override bool OnCheck() => DebugIntroSkip.IsWanted && (_cutscene != null
        ? DebugIntroSkip.CheckDebugSkipIntroCutsceneIsSkippable(_cutscene)
        : Owner is DialogueTreeController tree && DebugIntroSkip.CheckDebugSkipIntroDialogueTreeIsSkippable(tree));
}
