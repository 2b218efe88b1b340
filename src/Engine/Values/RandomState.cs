namespace Rendmark.Engine.Values;

/// <summary>Everything a generator knows: set it again, and all later draws repeat.</summary>
public readonly record struct RandomState(ulong Bits);
