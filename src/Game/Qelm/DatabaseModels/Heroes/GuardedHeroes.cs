namespace Orvik.Qelm;

/// <summary>Whose rolls of guard dice a card or trinket changes, so that an attack on them can remind of it.</summary>
public enum GuardedHeroes
{
    Nobody,
    Owner,

    /// <summary>Those who stand beside the owner.</summary>
    Neighbours,
    Everybody,
}
