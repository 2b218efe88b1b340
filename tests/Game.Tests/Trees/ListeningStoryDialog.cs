/*
 * Keeps the text, settings, back flag and options that the dialog is given, so that a test can
 * read them, and leaves revealing and tweening empty.
 */
namespace Rendmark.Game.Tests.Trees;

/// <summary>Stands in for the story dialog.</summary>
public sealed class ListeningStoryDialog : UIStoryMessageDialog
{
    public List<string?> Shown { get; set; } = [];

    public StoryMessageSettings? Settings { get; private set; }

    public string?[] Options { get; private set; } = [];

    public bool IsBackEnabled { get; private set; }

    public override void Initialize(string? text, StoryMessageSettings settings, bool backEnabled, bool reset)
    {
        Shown.Add(text);
        (Settings, IsBackEnabled) = (settings, backEnabled);
    }

    /// <summary>
    /// Copies the texts, so later changes to the caller's array do not show. Initialize does not
    /// clear them; they last until the next call.
    /// </summary>
    public override void SetOptions(string?[] texts, bool[] enabled, bool hideIneligible, bool virtueChoice) =>
        Options = [.. texts];

    public override void SetVirtueNames(string[] names) { }

    public override void RevealMessage() { }

    protected override void OnTweenShowStart() { }

    protected override void OnTweenHideStart() { }

    /// <summary>
    /// Ignores the tween and switches the object at once, so no frames have to pass.
    /// </summary>
    protected override void Internal_Show(bool tween) => Object.IsSwitchedOn = true;

    protected override void Internal_Hide(bool tween) => Object.IsSwitchedOn = false;
}
