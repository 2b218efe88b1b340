/*
 * Paints the laid table from back to front: quay, lamplight, chairs, clothed table, and then what
 * stands on it. The lamplight comes before the chairs and the table, so it falls only on what is
 * behind them. The internal members also build the picture of TitleMorning, so their numbers
 * cannot be changed for this one alone.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The quay after the city has left: a table laid for nine, its lamps lit, and one chair pushed back by a guest.</summary>
public sealed class TitleSupper : TitleLayer
{
    internal const int Places = 9;
    internal const float TableTop = 892;
    internal const float Floor = 980;

    private const float FirstPlace = 1010;
    private const float PlaceWidth = 92;

    protected override void Paint(SKCanvas canvas)
    {
        PaintQuay(canvas);
        for (int i = 0; i < Places; i++) PaintLamplight(canvas, i);
        for (int i = 0; i < Places; i++) Silhouettes.PaintLit(canvas, Chair(i), Palette.EmberHigh, 1.8f);
        using SKPath table = Table();
        Silhouettes.PaintLit(canvas, table, Palette.EmberHigh, 2.4f);
        for (int i = 0; i < Places; i++) PaintPlace(canvas, i);
    }

    internal static void PaintQuay(SKCanvas canvas)
    {
        using SKPath quay = Shapes.Poly((786, 1280), (800, 1018), (826, 1012), (832, 990), (890, Floor), (2100, Floor), (2100, 1280));
        Silhouettes.PaintLit(canvas, quay, Palette.Ember, 2.6f);
    }

    /// <summary>
    /// Counts from 0, so the nine places run from 1010 to 1746.
    /// </summary>
    internal static float MiddleOf(int place) => FirstPlace + place * PlaceWidth;

    /// <summary>
    /// Places 0, 2, 4, 6 and 8 have a lamp. PaintLamplight and PaintPlace both ask here, so glow
    /// and candle stay together.
    /// </summary>
    private static bool HasLamp(int place) => place % 2 == 0;

    /// <summary>The cloth hangs down in folds, and hides most of the legs.</summary>
    private static SKPath Table()
    {
        float left = MiddleOf(0) - 62, right = MiddleOf(Places - 1) + 62, hem = TableTop + 52;
        using var builder = new SKPathBuilder();
        builder.MoveTo(left, TableTop);
        builder.LineTo(right, TableTop);
        builder.LineTo(right, hem);
        // Folds are 46 wide and run from right to left. The width of 860 holds 18 of them with 32
        // left over, so Max ends the nineteenth at the left edge. The + 1 keeps a rounding error
        // from adding a fold of almost no width.
        for (float x = right; x > left + 1; x -= PlaceWidth / 2)
            builder.QuadTo(x - PlaceWidth / 4, hem + 13, MathF.Max(left, x - PlaceWidth / 2), hem);
        builder.Close();
        SKPath table = builder.Detach();
        foreach (float x in (float[])[left + 24, (left + right) / 2, right - 24])
            table = table.With(Box(x - 6, TableTop, x + 6, Floor + 2));
        return table;
    }

    /// <summary>
    /// Drawn around the point between its feet, with up as negative y, so that At can stand it on
    /// any floor height.
    /// </summary>
    internal static SKPath Chair() => Line("M-23 0 L-22 -176 M23 0 L22 -176", 7).With(
        Line("M-26 -172 C-14 -184 14 -184 26 -172", 10), Line("M-22 -146 L22 -146", 5),
        Line("M-9 -146 L-9 -92 M9 -146 L9 -92", 5), Line("M-24 -88 L24 -88", 8));

    /// <summary>
    /// The last place has the chair that is pushed back: 30 further right, 4 higher and at a tilt.
    /// </summary>
    private static SKPath Chair(int place) => place == Places - 1
        ? Chair().At(MiddleOf(place) + 30, Floor - 4, 1, 13)
        : Chair().At(MiddleOf(place), Floor, 1);

    private static void PaintPlace(SKCanvas canvas, int place)
    {
        float x = MiddleOf(place);
        using SKPath setting = Shape("M-26 0 L-20 -6 L20 -6 L26 0 Z").With(Shape("M30 0 L33 -15 L30 -31 L42 -31 L39 -15 L42 0 Z"))
            .At(x, TableTop, 1);
        Silhouettes.PaintLit(canvas, setting, Palette.EmberHigh, 1.6f);
        if (!HasLamp(place)) return;
        using SKPath candle = Box(x - 45, TableTop - 40, x - 38, TableTop),
        flame = Shape("M0 -16 C7 -7 6 2 0 4 C-6 2 -7 -7 0 -16 Z").At(x - 41.5f, TableTop - 43, 1);
        Silhouettes.PaintLit(canvas, candle, Palette.EmberHigh, 1.6f);
        Light.Glow(canvas, flame, Palette.Ember, 6);
        canvas.Fill(flame, Palette.EmberHigh);
    }

    private static void PaintLamplight(SKCanvas canvas, int place)
    {
        if (!HasLamp(place)) return;
        // Must follow the candle in PaintPlace, which spans 45 to 38 left of the middle and has
        // its flame about 43 above the table.
        float x = MiddleOf(place) - 41, y = TableTop - 50;
        using SKPath air = Shapes.Disc(x, y, 120);
        canvas.Fill(air, Gradients.Radial(x, y, 120, Palette.Ember.Fade(0.55f), Palette.Ember.Fade(0.16f), Palette.Ember.Fade(0)));
    }
}
