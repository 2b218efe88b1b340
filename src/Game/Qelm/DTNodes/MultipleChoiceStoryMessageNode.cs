namespace Orvik.Qelm;

/// <summary>Asks a question of the story.</summary>
public sealed class MultipleChoiceStoryMessageNode : MultipleChoiceMessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display() => StoryScreen.Show(this, _message, _settings);

    /// <summary>The pages of a story aren't logged, but players look up what they have decided, and what they were told.</summary>
    protected override void OnChoice(int index)
    {
        MessageController.AddToLog(_message, index, IsInLog());
        base.OnChoice(index);
    }

    /// <summary>Whoever asks about one thing after the other returns to the same question.</summary>
    private bool IsInLog() => GameData.Current?.MessageCache.GetEntriesForRound(MasterMessageCache.GetCurrentRoundId())
        ?.Any(entry => entry.MessageKey == _message.Key) ?? false;
}
