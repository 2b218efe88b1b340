/*
 * Paints a lit silhouette scene from back to front: the quay, then the chairs, the table over
 * them, and last the settings and lamps on top. The places share one grid, where MiddleOf gives
 * the x of a place and Rise the height that the slope adds there. Chair, Table and PaintPlace all
 * subtract Rise from their y, so a change to the slope moves everything together.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The quay after the city has left: a table laid for nine, its lamps lit, and one chair moved back for a guest.</summary>
public sealed class TitleSupper : TitleLayer
{
    private const int Places = 9;
    private const float TableTop = 880;
    private const float FirstPlace = 900;
    private const float PlaceWidth = 108;

    protected override void Paint(SKCanvas canvas)
    {
        using SKPath quay = Shapes.Poly((700, 1280), (716, 1032), (742, 1026), (748, 1006), (806, 1000), (2100, 968), (2100, 1280));
        Silhouettes.PaintLit(canvas, quay, Palette.Ember, 2.6f);
        for (int i = 0; i < Places; i++) Silhouettes.PaintLit(canvas, Chair(i), Palette.EmberHigh, 2.2f);
        using SKPath table = Table();
        Silhouettes.PaintLit(canvas, table, Palette.EmberHigh, 2.6f);
        for (int i = 0; i < Places; i++) PaintPlace(canvas, i);
    }

    /// <summary>
    /// Place 0 stands at 900 and place 8 at 1764.
    /// </summary>
    private static float MiddleOf(int place) => FirstPlace + place * PlaceWidth;

    /// <summary>The ground rises a little to the right, and so does all that stands on it.</summary>
    private static float Rise(float x) => (x - FirstPlace) * 0.024f;

    private static SKPath Table()
    {
        // The cloth overhangs the outer places, from 830 to 1854, and the slope lifts its top from
        // about 882 on the left to 857 on the right.
        float left = FirstPlace - 70, right = MiddleOf(Places - 1) + 90;
        SKPath cloth = Shapes.Poly((left, TableTop - Rise(left)), (right, TableTop - Rise(right)), (right - 6, TableTop + 46 - Rise(right)), (left + 6, TableTop + 46 - Rise(left)));
        // Legs stand at 890, 1342 and 1794. Their path text is formatted invariantly, because a
        // culture with decimal commas would garble the coordinates.
        foreach (float x in (float[])[left + 60, (left + right) / 2, right - 60])
            cloth = cloth.With(Line(FormattableString.Invariant($"M{x} {TableTop - Rise(x)} L{x} {1004 - Rise(x)}"), 13));
        return cloth;
    }

    private static SKPath Chair(int place)
    {
        // The last guest has risen, and left the chair as it stood.
        bool isLeft = place == Places - 1;
        // The last chair is moved 26 to the right before its foot is worked out, so it still meets
        // the slope: x is 1790 and the foot about 981.
        float x = MiddleOf(place) + (isLeft ? 26 : 0), foot = 1002 - Rise(x), turn = isLeft ? 12 : 0;
        return Shape("M-27 -200 L27 -200 L25 -118 L28 0 L20 0 L17 -92 L-17 -92 L-20 0 L-28 0 L-25 -118 Z")
            .With(Line("M-27 -200 C-16 -214 16 -214 27 -200", 7)).At(x, foot, 1, turn);
    }

    private static void PaintPlace(SKCanvas canvas, int place)
    {
        float x = MiddleOf(place), top = TableTop - Rise(x);
        using SKPath setting = Shape("M-30 0 L-24 -7 L24 -7 L30 0 Z").With(Shape("M34 0 L36 -16 L33 -34 L45 -34 L42 -16 L44 0 Z")).At(x, top, 1);
        Silhouettes.PaintLit(canvas, setting, Palette.EmberHigh, 1.8f);
        // Even places carry a lamp, which makes five for nine places.
        if (place % 2 == 1) return;
        float flame = top - 62;
        using SKPath lamp = Shape("M-7 0 L-4 -44 L4 -44 L7 0 Z").At(x - 44, top, 1), fire = Shape("M0 -18 C8 -8 7 2 0 5 C-7 2 -8 -8 0 -18 Z").At(x - 44, flame + 12, 1);
        Silhouettes.PaintLit(canvas, lamp, Palette.EmberHigh, 1.8f);
        using SKPath air = Shapes.Disc(x - 44, flame, 90);
        // Screen can only lighten, so the halo leaves the lamp and the setting below it visible.
        canvas.Fill(air, Gradients.Radial(x - 44, flame, 90, Palette.Ember.Fade(0.5f), Palette.Ember.Fade(0.12f), Palette.Ember.Fade(0)), SKBlendMode.Screen);
        Light.Glow(canvas, fire, Palette.Ember, 6);
        canvas.Fill(fire, Palette.EmberHigh);
    }
}
