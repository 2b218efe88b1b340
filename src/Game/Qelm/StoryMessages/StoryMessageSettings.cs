namespace Orvik.Qelm;

/// <summary>What the story dialog shows around a text.</summary>
public sealed class StoryMessageSettings
{
    public StoryMessageCharacterSettings Character_1 = new();
    public StoryMessageCharacterSettings Character_2 = new();
    public StoryMessageCharacterSettings Character_3 = new();
    public StoryMessageCharacterSettings Character_4 = new();
    public StoryMessageBackgroundType BackgroundType;

    /// <summary>A picture of the quest's own, in place of that of the type.</summary>
    public Texture? Backdrop;

    /// <summary>The dialog closes with the answer instead of waiting for the next message.</summary>
    public bool CloseOnFinish;

    /// <summary>Answers that can't be given are left out, where reading them would give something away.</summary>
    public bool HideIneligible;

    public StoryMessageCharacterSettings[] Characters => [Character_1, Character_2, Character_3, Character_4];
}
