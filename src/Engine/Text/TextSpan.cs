namespace Rendmark.Engine.Text;

/// <summary>A stretch of characters with one format.</summary>
internal readonly record struct TextSpan(int Start, int Length, TextFormat Format);
