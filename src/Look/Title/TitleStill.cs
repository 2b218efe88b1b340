using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The title's picture in one piece, for the start screen, which has to be there at once.</summary>
public sealed class TitleStill : IPainter
{
    private static readonly string[] Layers =
    [
        PartStyles.TitleSky, PartStyles.TitleHazel, PartStyles.TitleHills, PartStyles.TitleFarCity, PartStyles.TitleNearCity,
        PartStyles.TitleCompany, PartStyles.TitleShade,
    ];

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        foreach (string layer in Layers)
        {
            canvas.Save();
            Painters.Find(layer)!.Paint(canvas, job);
            canvas.Restore();
        }
    }
}
