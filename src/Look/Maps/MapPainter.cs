/*
 * Paints a whole land in layers: ground, fields, waters, scenery and, unless the detail ends in
 * "clear", fog. Paint scales the canvas once, so the later layers work in the land's own units.
 * The points along the brooks and the river are gathered once and shared by fields and scenery.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A land in ink and wash on vellum; the detail names it, and "clear" after the name leaves out the fog.</summary>
public sealed class MapPainter : IPainter
{
    private const string Clear = " clear";

    private static readonly SKRect Sheet = SKRect.Create(Land.Width, Land.Height);

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        bool isClear = job.Detail.EndsWith(Clear, StringComparison.Ordinal);
        string name = isClear ? job.Detail[..^Clear.Length] : job.Detail;
        Land land = Land.Find(name) ?? throw new InvalidDataException($"There is no land called \"{name}\".");
        canvas.Scale(job.Size.X / Land.Width, job.Size.Y / Land.Height);
        Vector2[] water = [.. land.Brooks.Append(land.River).SelectMany(course => Land.Follow(course, 10))];
        PaintGround(canvas, land);
        MapFields.Paint(canvas, land, water);
        MapWaters.Paint(canvas, land);
        new MapScenery(land, water).Paint(canvas);
        if (!isClear) MapFog.Paint(canvas, land);
    }

    /// <summary>Washes have nothing sharp in them, so they are painted small.</summary>
    private static void PaintGround(SKCanvas canvas, Land land)
    {
        const int coarse = 4;
        // A quarter of the size each way; the scale below lets the washes keep land units, and
        // drawing the image onto the sheet stretches it back.
        using var small = SKSurface.Create(new SKImageInfo((int)Land.Width / coarse, (int)Land.Height / coarse));
        SKCanvas ground = small.Canvas;
        ground.Scale(1f / coarse);
        ground.Fill(Gradients.Radial(Sheet.MidX, Sheet.MidY, 1400, MapInk.Paper, Palette.Vellum, Palette.VellumShade));
        foreach ((float x, float y, float reach, uint color) in land.Washes)
        {
            var wash = new SKColor(color);
            ground.Fill(Gradients.Radial(x, y, reach, wash.Fade(0.43f), wash.Fade(0.24f), wash.Fade(0)), SKBlendMode.Multiply);
        }
        using SKPath all = Shapes.Cut(Sheet, 0);
        Grain.Cloud.Lay(ground, all, 0.42f, 0.9f, SKBlendMode.SoftLight);
        using SKImage washes = small.Snapshot();
        canvas.DrawImage(washes, Sheet, new SKSamplingOptions(SKFilterMode.Linear));
        // The inverse scale makes one grain pixel one canvas pixel: a map at half size gets 2, and
        // 0.5 * 2 = 1. It goes on the full canvas, as stretching would blur it.
        Grain.Sand.Lay(canvas, all, 0.16f, 1 / canvas.TotalMatrix.ScaleX);
    }
}
