namespace Orvik.Core;

/// <summary>Brings story messages to the story dialog and their answers back.</summary>
public sealed class StoryMessageController
{
    public bool IsShowingMessage => false;

    public void Update(float deltaTime) { }

    public void Reset() { }
}
