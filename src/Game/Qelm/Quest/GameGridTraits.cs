namespace Orvik.Qelm;

/// <summary>Says what a part of the board is like, for authors; no rule reads it.</summary>
public sealed class GameGridTraits : Component
{
    public GridTraits Traits;
}
