/*
 * Paints a ragged patch pixel by pixel: ColorAt gives a colour from noise and from the distance to
 * the rim, and Paint fades it out towards an ellipse that touches the job's edges. Burnt land gets
 * stumps on top. The number in the detail moves the noise and seeds the stumps, so it changes both
 * together.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>
/// Something with a ragged edge that lies on a map: "Fog", "Cloud", "Burnt" or "Flood", and a number that tears another edge.
/// </summary>
public sealed class MapPatchPainter : IPainter
{
    private const int Stumps = 46;

    /// <summary>
    /// Lends its colour alone: its weight for W is 0 in ColorAt, so the fog keeps its own opacity.
    /// </summary>
    private static readonly Vector4 PaleFog = new(0.7f, 0.78f, 0.77f, 1);

    public float Bleed => 0;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        string kind = job.Word(0);
        if (kind is not ("Fog" or "Cloud" or "Burnt" or "Flood"))
            throw new InvalidDataException($"There is no map patch called \"{kind}\".");
        var shift = new Vector2(job.Number(1) * 370, job.Number(1) * 210);
        MapFog.PaintPixels(canvas, job.Size, 2, place =>
        {
            // 1 in the middle, 0 on the ellipse and negative in the corners. In a patch 200 by 100
            // the place (150, 50) gives 0.5.
            float inside = 1 - (place / job.Size * 2 - Vector2.One).Length();
            Vector4 color = ColorAt(kind, place * 1.6f + shift, inside);
            return color with { W = color.W * Numbers.SmoothStep(0, 0.14f, inside) };
        });
        if (kind == "Burnt") PaintStumps(canvas, job.Size, new RandomGenerator(job.Number(1)));
    }

    private static Vector4 ColorAt(string kind, Vector2 place, float inside)
    {
        // A dark patch among fields would pass for a pond.
        if (kind == "Fog") return Vector4.Lerp(MapFog.At(place, inside * 1.4f), PaleFog, new Vector4(0.55f, 0.55f, 0.55f, 0));
        // A billow of 0.5 changes nothing; more pushes the edge outwards and less pulls it in,
        // which tears the rim.
        float billow = MapFog.Billow(place), depth = inside + (billow - 0.5f) * 0.8f;
        if (kind == "Flood") return FloodAt(depth);
        if (kind == "Cloud") return new(0.96f, 0.97f, 0.93f, Numbers.SmoothStep(0.2f, 1, depth) * 0.6f);
        // Opacity starts at 0.08 but charring at 0.2, so a scorched brown rim shows around the
        // black.
        float charred = Numbers.SmoothStep(0.2f, 0.5f, depth);
        return new(Vector3.Lerp(new(0.62f, 0.26f, 0.1f), new Vector3(0.13f, 0.1f, 0.09f) * (0.6f + billow), charred),
            Numbers.SmoothStep(0.08f, 0.4f, depth) * 0.88f);
    }

    /// <summary>Drawn like the map's other waters, but roofs and fields show through.</summary>
    private static Vector4 FloodAt(float depth)
    {
        const float shore = 0.22f, bank = 0.03f;
        float deep = Numbers.SmoothStep(shore, 0.8f, depth);
        Vector4 water = Vector4.Lerp(ToVector(MapInk.Water), ToVector(MapInk.DeepWater), deep) with { W = 0.78f };
        // From 0.22 to 0.25 the ink line fades in, and from 0.25 to 0.28 it turns to water. At
        // 0.25 the colour is pure ink.
        Vector4 color = Vector4.Lerp(ToVector(MapInk.Line), water, Numbers.SmoothStep(shore + bank, shore + bank * 2, depth));
        return color with { W = color.W * Numbers.SmoothStep(shore, shore + bank, depth) };
    }

    private static Vector4 ToVector(SKColor color) => new Vector4(color.Red, color.Green, color.Blue, color.Alpha) / 255;

    private static void PaintStumps(SKCanvas canvas, Vector2 size, RandomGenerator random)
    {
        using SKPath stump = Outlines.Shape("M0 0 L0 -24 M0 -10 L-7 -18 M0 -14 L6 -23");
        for (int i = 0; i < Stumps; i++)
        {
            // These ranges keep a stump well within the ellipse: the farthest corner, (0.74,
            // 0.74), still has an inside of about 0.32.
            Vector2 place = size * new Vector2(random.Float(0.26f, 0.74f), random.Float(0.32f, 0.74f));
            canvas.At(place.X, place.Y, random.Float(0.7f, 1.4f), () => canvas.Pen(stump, new(0x12, 0x0C, 0x0A), 2.6f));
            using SKPath ember = Shapes.Disc(place.X + 7, place.Y + 2, 1.8f);
            if (i % 2 == 0) canvas.Fill(ember, Palette.Ember);
        }
    }
}
