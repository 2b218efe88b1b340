namespace Orvik.Qelm;

/// <summary>When news is told, and how long it is worth telling.</summary>
public enum NewsTiming
{
    AtOnce,

    /// <summary>
    /// Not worth spoiling a scene or an attack, but still true afterwards. Whoever presses anything has read it and goes on.
    /// </summary>
    AfterStory,

    /// <summary>
    /// Not worth spoiling anything, and over an enemy's card nobody would know any more what it is about. A press doesn't end it.
    /// </summary>
    InHeroPhase,
}
