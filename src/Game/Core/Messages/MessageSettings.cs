namespace Orvik.Core;

/// <summary>How a message is shown.</summary>
public sealed class MessageSettings
{
    public UIDepths Depth = UIDepths.Game_Normal;
    public MessageAnchors Anchor = MessageAnchors.Top;

    /// <summary>The players can't go back from here.</summary>
    public bool BackDisabled;

    /// <summary>Nothing goes on because of it, so Escape may put it away.</summary>
    [NotSaved] public bool IsNews;

    /// <summary>Keeps the text area small, so that a long text scrolls.</summary>
    public bool ForceScroll;
    public bool ShowContinue = true;
    public bool CanSkip;
    public bool IsTutorial;

    /// <summary>The rules that were told before this one hold no longer, so the log's page of rules begins with it.</summary>
    public bool ReplacesRules;

    public MessageCameraFocus FocusOn = MessageCameraFocus.None;

    /// <summary>The author chose no focus, and the node has turned the camera to a place of its own.</summary>
    [NotSaved] public bool HasDefaultFocus;

    /// <summary>What the camera looks at when the focus is on something other than the speaker.</summary>
    public Parameter<Transform> FocusTargetParam = new();
}
