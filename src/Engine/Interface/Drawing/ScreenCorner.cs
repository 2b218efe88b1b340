namespace Rendmark.Engine.Interface;

/// <summary>A corner as it is drawn: its place in pixels from the screen's upper left corner, y down.</summary>
internal readonly record struct ScreenCorner(Vector2 Place, Vector2 Texture, Color Color);
