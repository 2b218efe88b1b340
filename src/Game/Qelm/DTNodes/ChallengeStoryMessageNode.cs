namespace Orvik.Qelm;

/// <summary>Asks for the players' successes in the course of the story. They enter the final number, charms included.</summary>
public sealed class ChallengeStoryMessageNode : ChallengeMessageNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override int DrawCharm(SerializedPlayer? player) => NoCharm;

    protected override void Display()
    {
        TryFocusCamera();
        StoryScreen.Show(this, _message, _settings);
    }
}
