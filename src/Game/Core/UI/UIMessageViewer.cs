namespace Orvik.Core;

/// <summary>The message box of a quest.</summary>
public partial class UIMessageViewer : Component, IUIMessageViewer
{
    public virtual void LoadMessage(string? text) { }

    public virtual void LoadTitle(string? text) { }

    public virtual void LoadPortrait(Texture? sprite) { }

    public virtual void LoadOptions(string?[] texts, bool[] enabled, bool hideIneligible, MessageTypes type) { }

    public virtual void LoadVirtueNames(string[] names) { }

    public virtual void LoadSettings(MessageSettings settings) { }

    public virtual void ShowLuckyCharm(int value) { }

    public virtual void Show(MessageTypes type, bool tween) { }

    /// <summary>Shows beside the text whom it is about.</summary>
    /// <param name="enemies">None hides them.</param>
    /// <param name="healthChange">What happens to each of them; 0 when it is nothing.</param>
    public virtual void SetEnemyMiniTabs(IReadOnlyList<SerializedEnemy> enemies, int healthChange) { }

    /// <summary>Shows beside the text what factions think of the party.</summary>
    public virtual void SetFactionMiniViews(string[] nameKeys, int[] statuses) { }
}
