using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A face that can be shown: plates from back to front, a sign behind them, and a pigment.</summary>
public sealed class Figure
{
    private readonly Lazy<Plate[]> _plates;

    internal Figure(string id, string sign, uint pigment, Func<SKColor, Plate[]> make)
    {
        Id = id;
        Sign = sign;
        Pigment = new SKColor(0xFF000000 | pigment);
        _plates = new(() => make(Pigment));
    }

    public string Id { get; }

    public string Sign { get; }

    public SKColor Pigment { get; }

    internal IReadOnlyList<Plate> Plates => _plates.Value;
}
