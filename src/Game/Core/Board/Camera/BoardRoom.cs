namespace Orvik.Core;

/// <summary>What panels leave to the board, in pixels: all but two corners.</summary>
/// <param name="Whole">With the corners.</param>
/// <param name="UpperLeft">The corner of the panel there that points at the board.</param>
/// <param name="LowerRight">The same for the other.</param>
internal readonly record struct BoardRoom(Area Whole, Vector2 UpperLeft, Vector2 LowerRight);
