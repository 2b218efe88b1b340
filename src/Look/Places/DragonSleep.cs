namespace Rendmark.Look;

/// <summary>How it stands with Dravmir, and so with her valley.</summary>
public enum DragonSleep
{
    Asleep,
    Awake,

    /// <summary>She has turned her face to the mountain.</summary>
    Cold,
}
