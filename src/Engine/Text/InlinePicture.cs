using SkiaSharp;

namespace Rendmark.Engine.Text;

/// <summary>A picture that stands in a line like a letter.</summary>
/// <param name="Paint">Paints into a square as high as the letters, in white where it takes the text's colour.</param>
public sealed record InlinePicture(Action<SKCanvas, SKRect> Paint, bool TakesColor);
