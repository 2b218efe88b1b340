namespace Orvik.Qelm;

/// <summary>Asks a question of the story.</summary>
public sealed class MultipleChoiceStoryMessageNode : MultipleChoiceMessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display() => StoryScreen.Show(this, _message, _settings);

    /// <summary>Whether one of the answers begins with this page. What follows the question after any answer is no reply.</summary>
    public bool HasReply(StoryMessageNode page) => _message.Choices.Index()
        .Any(answer => LeadsTo(page, OutConnections[answer.Index].Target, [answer.Item.Next]));

    /// <summary>The pages of a story aren't logged, but players look up what they have decided, and what they were told.</summary>
    protected override void OnChoice(int index)
    {
        MessageController.AddToLog(_message, index, IsInLog());
        base.OnChoice(index);
    }

    /// <summary>Before its page, an answer may note what was asked, or choose between several pages.</summary>
    /// <param name="page">The page.</param>
    /// <param name="step">Where to look from.</param>
    /// <param name="closed">What was looked at, and what doesn't belong to the answer any more.</param>
    private static bool LeadsTo(StoryMessageNode page, DTNode step, HashSet<DTNode?> closed) => closed.Add(step)
        && (step == page || (step is not PlayerMessageNode && step.OutConnections.Any(way => LeadsTo(page, way.Target, closed))));

    /// <summary>Whoever asks about one thing after the other returns to the same question.</summary>
    private bool IsInLog() => GameData.Current?.MessageCache.GetEntriesForRound(MasterMessageCache.GetCurrentRoundId())
        ?.Any(entry => entry.MessageKey == _message.Key) ?? false;
}
