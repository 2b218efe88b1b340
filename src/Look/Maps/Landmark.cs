namespace Rendmark.Look;

/// <summary>What a map shows with a drawing of its own.</summary>
internal enum Landmark
{
    /// <summary>Nine bridges, on the stretch of the river that is nearest.</summary>
    BridgeCity,
    Citadel,
    Lock,
    Quarry,
    Mill,
    Tower,
    Kilns,
    Bridge,
}
