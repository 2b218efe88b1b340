using SkiaSharp;

namespace Rendmark.Engine.Interface;

/// <summary>Pieces of four corners each that are drawn in one go.</summary>
/// <param name="Texture">Null for plain colour.</param>
/// <param name="Repeats">Whether the texture goes on beyond its edges.</param>
/// <param name="Clip">In pixels, y down; nothing is drawn outside.</param>
internal readonly record struct DrawRun(Texture? Texture, bool Repeats, SKRectI Clip, int First, int Count);
