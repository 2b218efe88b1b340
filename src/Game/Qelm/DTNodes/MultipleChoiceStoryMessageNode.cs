namespace Orvik.Qelm;

/// <summary>Asks a question of the story.</summary>
public sealed class MultipleChoiceStoryMessageNode : MultipleChoiceMessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display() => StoryScreen.Show(this, _message, _settings);
}
