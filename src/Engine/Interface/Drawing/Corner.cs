namespace Rendmark.Engine.Interface;

/// <summary>One corner of a textured piece.</summary>
/// <param name="Place">In layout units from the pivot, y up.</param>
/// <param name="Texture">The point of the texture that lies here, in fractions from its upper left corner.</param>
/// <param name="Color">Multiplied with the texture.</param>
public record struct Corner(Vector2 Place, Vector2 Texture, Color Color);
