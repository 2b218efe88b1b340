/*
 * Walks over a bent grid of cells, drops those whose middle isn't farmland, and paints the rest as
 * fields. Corner places the grid, IsFarmed asks the land and the points of water, and PaintField
 * draws. One seeded generator serves the whole walk, so a change to the land also changes the
 * colours of fields that come later.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The patchwork of a map: each field has its hedge, its colour and its furrows. The grid is bent, so no two are alike.</summary>
internal static class MapFields
{
    private const int Columns = 66, Rows = 62, Furrows = 7;

    private static readonly SKColor Hedge = new(0x4E, 0x5C, 0x34, 210);

    private static readonly SKColor[] Crops =
    [
        new(0xE0, 0xBC, 0x62), new(0x9C, 0xB0, 0x58), new(0xC2, 0xC6, 0x76), new(0x80, 0x9E, 0x52), new(0xD2, 0xA6, 0x58),
        new(0xB2, 0x8A, 0x58),
    ];

    public static void Paint(SKCanvas canvas, Land land, Vector2[] water)
    {
        var random = new RandomGenerator(31);
        for (int i = 0; i < Columns; i++)
        {
            for (int j = 0; j < Rows; j++)
            {
                Vector2[] corners = [Corner(i, j), Corner(i + 1, j), Corner(i + 1, j + 1), Corner(i, j + 1)];
                Vector2 middle = (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
                // The fray is drawn for each cell and makes the farms' edges ragged. Of the cells
                // that pass, about one in twelve stays bare.
                if (!IsFarmed(land, water, middle, random.Float(0.8f, 1.1f)) || random.Int(0, 12) == 0) continue;
                // For about one field in three the corners shift by one, which turns its furrows
                // the other way. The pull of 0.06 towards the middle leaves a gap between
                // neighbours.
                int turn = random.Int(0, 3) == 0 ? 1 : 0;
                PaintField(canvas, [.. corners.Select((_, k) => Vector2.Lerp(corners[(k + turn) % 4], middle, 0.06f))],
                    Crops[random.Int(0, Crops.Length)]);
            }
        }
    }

    /// <summary>
    /// The shifts hang on i and j alone, not on the generator, so cells that share a corner agree
    /// on it.
    /// </summary>
    private static Vector2 Corner(int i, int j)
    {
        float u = (i - 12) * 46 + (Noise.Hash(i, j, 1) - 0.5f) * 18, v = (j - 6) * 37 + (Noise.Hash(i, j, 2) - 0.5f) * 14;
        return new(u * 0.93f + v * 0.36f + 24 * MathF.Sin(v * 0.011f), v * 0.93f - u * 0.36f + 400 + 26 * MathF.Sin(u * 0.009f));
    }

    /// <summary>
    /// The comparison relies on the order of the enum: BridgeCity and Citadel come first and keep
    /// 185 clear, the others 56.
    /// </summary>
    private static bool IsFarmed(Land land, Vector2[] water, Vector2 place, float fray) =>
        land.Farms.Any(farm => Distance(farm.X, farm.Y, place) < farm.Reach * fray)
        && !land.Landmarks.Any(mark => Distance(mark.X, mark.Y, place) < (mark.Kind <= Landmark.Citadel ? 185 : 56))
        && !land.Villages.Any(village => Distance(village.X, village.Y, place) < 46)
        && !land.Woods.Any(wood => ((place - new Vector2(wood.X, wood.Y)) / new Vector2(wood.Across + 20, wood.Down + 24)).Length() < 1)
        && !water.Any(point => Vector2.Distance(point, place) < 30);

    private static float Distance(float x, float y, Vector2 place) => Vector2.Distance(new(x, y), place);

    private static void PaintField(SKCanvas canvas, Vector2[] corners, SKColor crop)
    {
        using SKPath field = Shapes.Poly([.. corners.Select(corner => (SKPoint)corner)]);
        canvas.Fill(field, crop.Fade(0.74f));
        SKColor furrow = Palette.Mix(crop, MapInk.Line, 0.55f).Fade(0.42f);
        for (int i = 0; i < Furrows; i++)
        {
            // The half step keeps furrows off the hedges: they run from 0.5 / 7 to 6.5 / 7 of the
            // side.
            float part = (i + 0.5f) / Furrows;
            Vector2 from = Vector2.Lerp(corners[0], corners[1], part), to = Vector2.Lerp(corners[3], corners[2], part);
            canvas.Line(from.X, from.Y, to.X, to.Y, furrow, 1.1f);
        }
        canvas.Pen(field, Hedge, 2);
    }
}
