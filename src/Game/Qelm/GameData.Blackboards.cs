namespace Orvik.Qelm;

// The blackboards on which the campaign's story is kept. Each is null while no scene has brought it.
public sealed partial class GameData
{
    public static GlobalBlackboard? GlobalBB => GlobalBlackboard.Find(DataConstants.BB_GLOBAL);

    public static GlobalBlackboard? GlobalTimingBB => GlobalBlackboard.Find(DataConstants.BB_GLOBAL_TIMING);

    public static GlobalBlackboard? Act1BB => GlobalBlackboard.Find(DataConstants.BB_ACT_1);

    public static GlobalBlackboard? Act2BB => GlobalBlackboard.Find(DataConstants.BB_ACT_2);

    public static GlobalBlackboard? Act3BB => GlobalBlackboard.Find(DataConstants.BB_ACT_3);

    public static GlobalBlackboard? TacticBB => GlobalBlackboard.Find(DataConstants.BB_Tactic);

    /// <summary>The tree of the tutorial, which act one names.</summary>
    public static DialogueTreeController? TutorialDTC
    {
        get
        {
            if (Act1BB?.GetValue<SceneObject>("TutorialDT").OrNone() is { } tutorial) return tutorial.Get<DialogueTreeController>();
            OrvikDebug.LogError("Tutorial DTC is not found");
            return null;
        }
    }
}
