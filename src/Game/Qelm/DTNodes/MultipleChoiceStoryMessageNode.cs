namespace Orvik.Qelm;

/// <summary>Asks a question of the story.</summary>
public sealed class MultipleChoiceStoryMessageNode : MultipleChoiceMessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display() => StoryScreen.Show(this, _message, _settings);

    /// <summary>The pages of a story aren't logged, but players look up what they have decided.</summary>
    protected override void OnChoice(int index)
    {
        MessageController.AddToLog(_message, index);
        base.OnChoice(index);
    }
}
