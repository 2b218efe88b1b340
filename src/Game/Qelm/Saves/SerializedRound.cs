namespace Orvik.Qelm;

/// <summary>The part of a save file that tells in which round of which quest it was made. It can be read on any thread.</summary>
public sealed class SerializedRound
{
    public int SceneType;
    public int RoundNumber;
    public SerializedStorySlot StorySlot = new();

    /// <summary>Empty outside of a quest's rounds.</summary>
    public override string ToString() =>
        SceneType == (int)Scene.Game && RoundNumber > 0 ? $"{StorySlot.LastKnownLocation} {RoundNumber}" : "";
}
