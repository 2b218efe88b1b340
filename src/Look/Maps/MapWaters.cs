/*
 * Draws brooks, lakes and river as strokes of falling width: a pale wash, the ink of the banks,
 * then the water. PaintCourses lays one such layer over all courses, so the order of the calls
 * makes the banks. The river's depth and the insides of the lakes follow on top.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The rivers and lakes of a map.</summary>
internal static class MapWaters
{
    private const float RiverWidth = 32, BrookWidth = 8, Bank = 5;

    public static void Paint(SKCanvas canvas, Land land)
    {
        // All banks come first, so that the waters run into each other.
        PaintCourses(canvas, land, MapInk.Water.Fade(0.22f), Bank * 4);
        // The margin is shared by both sides: the river is inked 37 wide and covered 32 wide,
        // which leaves 2.5 of bank on each.
        PaintCourses(canvas, land, MapInk.Line, Bank);
        PaintCourses(canvas, land, MapInk.Water, 0);
        using SKPath river = Outlines.Shape(land.River);
        canvas.Pen(river, MapInk.DeepWater.Fade(0.3f), RiverWidth * 0.7f);
        canvas.Pen(river, MapInk.DeepWater.Fade(0.4f), RiverWidth * 0.4f);
        foreach (string shore in land.Lakes) PaintLake(canvas, shore);
    }

    private static void PaintCourses(SKCanvas canvas, Land land, SKColor color, float margin)
    {
        foreach (string course in land.Brooks.Concat(land.Lakes).Append(land.River))
        {
            using SKPath path = Outlines.Shape(course);
            canvas.Pen(path, color, (course == land.River ? RiverWidth : BrookWidth) + margin);
        }
    }

    private static void PaintLake(SKCanvas canvas, string shore)
    {
        using SKPath lake = Outlines.Shape(shore);
        SKRect r = lake.TightBounds;
        canvas.Fill(lake, Gradients.Radial(r.MidX, r.MidY, r.Width * 0.55f, MapInk.DeepWater, MapInk.Water));
        for (int i = 1; i < 5; i++)
        {
            using SKPath ring = lake.Transformed(SKMatrix.CreateScale(1.04f - i * 0.17f, 1.04f - i * 0.17f, r.MidX, r.MidY));
            canvas.Pen(ring, MapInk.Foam.Fade(0.5f - i * 0.07f), 1.4f);
        }
    }
}
