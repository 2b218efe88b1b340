namespace Orvik.Qelm;

/// <summary>Asks a hero for a virtue in the course of the story.</summary>
public sealed class StoryVirtueChoiceNode : VirtueChoiceNode
{
    [Saved, Inlined] private StoryMessageSettings _settings = new();

    protected override void Display() => StoryScreen.Show(this, _message, _settings, isVirtue: true);
}
