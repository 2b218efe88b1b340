namespace Orvik.Qelm;

/// <summary>Tells the story on the whole screen: a place, its speakers, a text and the players' answers.</summary>
public partial class UIStoryMessageDialog : Component
{
    public bool IsMultipleChoiceMessage { get; set; }

    public bool IsVirtueChoiceMessage { get; set; }

    public bool IsChallengeMessage { get; set; }

    /// <summary>The dialog pages through the things that the party is given.</summary>
    public bool IsInventoryProvided { get; set; }

    public virtual bool IsVisible => false;

    public virtual void Initialize(string? text, StoryMessageSettings settings, bool backEnabled, bool reset) { }

    public virtual void SetOptions(string?[] texts, bool[] enabled, bool hideIneligible, bool virtueChoice) { }

    public virtual void SetVirtueNames(string[] names) { }

    public virtual void RevealMessage() { }

    public virtual void Show(bool tween) { }
}
