namespace Orvik.Qelm;

/// <summary>
/// The part of a save file that tells in which round of which quest it was made, or that it was between quests. It can be read on
/// any thread.
/// </summary>
public sealed class SerializedRound
{
    public int SceneType;
    public SaveOccasion Occasion;
    public long LeftBehindTicks;
    public int RoundNumber;
    public SerializedStorySlot StorySlot = new();

    public bool IsBetweenQuests => (Scene)SceneType is Scene.Worldmap or Scene.City;

    /// <summary>Empty while a quest is told and laid out.</summary>
    public override string ToString() => IsBetweenQuests ? "between quests"
        : (Scene)SceneType == Scene.Game && RoundNumber > 0 ? $"{StorySlot.LastKnownLocation} {RoundNumber}" : "";
}
