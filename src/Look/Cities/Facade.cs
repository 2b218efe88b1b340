/*
 * Gives a canvas the materials and fittings from which the houses are put together. Stone, Timber,
 * Roof and Cloth each pass a pattern to Surface, which does the shadow, the clipping, the grain
 * and the light that they have in common. Room does the same service for openings, and Window and
 * Lantern build on it; Banner builds on Cloth. Arch and Battlements paint nothing and return a
 * path, commonly handed straight to one of the painting methods, which then disposes of it.
 * Irregularities come from hashes of row and column and not from a random generator, so they do
 * not depend on what was painted before.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What the houses of a city are made of at night. Shapes that these are given are used up.</summary>
internal static class Facade
{
    public static readonly SKColor Lamp = new(0xFF, 0xC2, 0x78);
    public static readonly SKColor Dark = new(0x16, 0x0E, 0x0E);
    public static readonly SKColor Iron = new(0x08, 0x10, 0x14);

    private static readonly SKColor Beam = new(0x22, 0x18, 0x18);
    private static readonly SKColor Edge = new(0xE8, 0xB0, 0x7C);

    /// <summary>A plain shape in one colour.</summary>
    public static void Flat(this SKCanvas canvas, SKPath shape, SKColor color)
    {
        // The shape is disposed of here, so a caller who needs it again must make another or use
        // Fill.
        using (shape) canvas.Fill(shape, color);
    }

    /// <summary>Courses of stone, no two of one tone.</summary>
    public static void Stone(this SKCanvas canvas, SKPath wall, SKColor tone, float course = 22) => Surface(canvas, wall, tone, r =>
    {
        // The course must be above zero, or this loop would not end. A wall 170 high with courses
        // of 22 gets eight rows, the last one cut off by the clip in Surface.
        for (int row = 0; row * course < r.Height; row++)
        {
            // Each row starts some way to the left of the wall, by a hashed amount, so that the
            // joints of neighbouring rows do not line up.
            float top = r.Top + row * course, x = r.Left - course * Noise.Hash(row, 3) * 2;
            for (int i = 0; x < r.Right; i++)
            {
                // The last number of each hash differs, so that width, hue and strength of a stone
                // vary apart from one another. For hashes from 0 to 1 and a course of 22, widths
                // run from about 31 to 57.
                float width = course * (1.4f + 1.2f * Noise.Hash(row, i, 1));
                SKColor stone = Palette.Mix(new(0xB4, 0x94, 0x7C), new(0x6C, 0x9C, 0xA4), Noise.Hash(row, i, 2));
                canvas.Flat(Box(x + 1, top + 1, x + width - 1, top + course - 1), stone.Fade(0.05f + 0.17f * Noise.Hash(row, i, 4)));
                canvas.Line(x, top, x, top + course, Iron.Fade(0.45f), 2);
                x += width;
            }
            canvas.Line(r.Left, top, r.Right, top, Iron.Fade(0.45f), 2);
        }
    });

    /// <summary>Plaster between beams, with a brace in each outer bay.</summary>
    public static void Timber(this SKCanvas canvas, SKPath wall, SKColor tone, int bays) => Surface(canvas, wall, tone, r =>
    {
        // Posts stand on the bounds of the shape, one more than there are bays, so bays must be at
        // least 1. In a gable they are laid out over the whole rectangle and clipped to the slope.
        float bay = r.Width / bays;
        for (int i = 0; i <= bays; i++) canvas.Line(r.Left + i * bay, r.Top, r.Left + i * bay, r.Bottom, Beam, 11);
        foreach (float y in (float[])[r.Top + 4, r.Bottom - r.Height * 0.24f, r.Bottom - 4]) canvas.Line(r.Left, y, r.Right, y, Beam, 10);
        canvas.Line(r.Left, r.Bottom, r.Left + bay, r.Top, Beam, 8);
        canvas.Line(r.Right, r.Bottom, r.Right - bay, r.Top, Beam, 8);
    });

    /// <summary>Rows of round tiles.</summary>
    public static void Roof(this SKCanvas canvas, SKPath roof, SKColor tone) => Surface(canvas, roof, tone, r =>
    {
        const float high = 15, wide = 19;
        using SKPath tile = Shape("M0 0 L0 8 C0 18 19 18 19 8 L19 0");
        // Lower rows are painted later, and the round foot of a tile reaches slightly past the 15
        // of a row, so it overlaps the row beneath until that is painted over it.
        for (int row = 0; row * high < r.Height; row++)
        {
            // Starts at -1 because odd rows are shifted right by half a tile, which would
            // otherwise leave a gap of 9.5 at the left edge.
            for (int i = -1; i * wide < r.Width; i++)
            {
                SKColor shine = Edge.Fade(0.14f * Noise.Hash(row, i, 7));
                canvas.At(r.Left + (i + row % 2 * 0.5f) * wide, r.Top + row * high, 1, () =>
                {
                    canvas.Fill(tile, shine);
                    canvas.Stroke(tile, Iron.Fade(0.42f), 1.8f);
                });
            }
        }
    });

    /// <summary>Cloth that hangs from its highest point.</summary>
    public static void Cloth(this SKCanvas canvas, SKPath cloth, SKColor tone) => Surface(canvas, cloth, tone, r =>
    {
        for (float part = 0.04f; part < 1; part += 0.085f)
        {
            // The top of a fold lies 45 hundredths of the way from the middle to its foot, so the
            // folds draw together upwards. On a cloth from 0 to 100, the first has its foot at 4
            // and its top at about 29.
            float foot = r.Left + r.Width * part, top = float.Lerp(r.MidX, foot, 0.45f), half = r.Width * 0.022f;
            float begin = r.Top + r.Height * 0.45f * Noise.Hash((int)foot);
            using SKPath fold = Shapes.Poly((top, begin), (foot + half, r.Bottom), (foot - half, r.Bottom));
            // The fold is a soft dark wedge; the pale line just left of it makes the cloth seem to
            // bulge there.
            Light.Shadow(canvas, fold, half * 0.4f + 1, 0, 0.45f);
            canvas.Line(top - 2, begin, foot - half - 2, r.Bottom, Palette.Bone.Fade(0.13f), 2.4f);
        }
    });

    /// <summary>An opening with a fire or a lamp behind it, and whatever stands against that.</summary>
    public static void Room(this SKCanvas canvas, SKPath opening, SKColor light, Action? inside = null)
    {
        using (opening)
        {
            SKRect r = opening.Bounds;
            // The glow goes under the opening and spills onto the wall around it, so the wall has
            // to be painted before the room. Its width stops growing at 120, which keeps wide
            // gates from flooding the house.
            Light.Glow(canvas, opening, light, MathF.Min(r.Width, 120) * 0.36f, 0.75f);
            canvas.Fill(opening, Gradients.Radial(r.MidX, r.MidY + r.Height * 0.1f, MathF.Max(r.Width, r.Height) * 0.66f,
                new(0xFF, 0xF2, 0xD6), Palette.Mix(Lamp, light, 0.25f), Palette.Mix(light, Dark, 0.3f)));
            // Clipped to the opening, so callers may draw past its edges. The frame is stroked
            // afterwards and covers the cut ends.
            if (inside != null) canvas.Inside(opening, inside);
            canvas.Stroke(opening, Beam, r.Width > 60 ? 9 : 5);
        }
    }

    public static void Window(this SKCanvas canvas, float x, float top, float width, float height, bool isArched = false) =>
        canvas.Room(isArched ? Arch(x, top, width, top + height) : Box(x - width / 2, top, x + width / 2, top + height),
            Palette.Ember, () =>
        {
            canvas.Line(x, top, x, top + height, Beam, 3.4f);
            // The bar is twice as wide as the window and relies on the clip in Room, which lets it
            // fit an arch and a box alike.
            canvas.Line(x - width, top + height * 0.42f, x + width, top + height * 0.42f, Beam, 3.4f);
        });

    /// <summary>
    /// Where the opening is lower than it is wide, the disc reaches below the foot, and the last
    /// box cuts that off. The smithy's arch, 274 wide from -234 to 0, would otherwise hang down to
    /// 40.
    /// </summary>
    public static SKPath Arch(float x, float top, float width, float foot) =>
        Disc(x, top + width / 2, width / 2).With(Box(x - width / 2, top + width / 2, x + width / 2, foot))
            .Less(Box(x - width, foot, x + width, foot + width));

    /// <summary>A wall's upper edge with its merlons.</summary>
    public static SKPath Battlements(float left, float top, float right, float foot, int merlons)
    {
        SKPath wall = Box(left, top, right, foot);
        // Merlons and gaps have equal width, with a merlon at both ends. Five merlons from -116 to
        // 116 make nine parts of about 26, and the odd ones are cut out as deep as they are wide.
        // The cut starts 1 above the wall so that no sliver is left along the top.
        float step = (right - left) / (merlons * 2 - 1);
        for (int i = 1; i < merlons * 2 - 1; i += 2) wall = wall.Less(Box(left + i * step, top - 1, left + (i + 1) * step, top + step));
        return wall;
    }

    /// <summary>A copper sign on an arm of the same metal, which reaches out from a wall: to the right for a positive length.</summary>
    public static void Signboard(this SKCanvas canvas, float wall, float y, float arm, string sign)
    {
        // Everything along the arm is a share of its signed length, so a negative arm mirrors the
        // sign to the left of the wall.
        float x = wall + arm * 0.62f;
        // At dusk the houses behind it are as black as iron.
        SKColor metal = Palette.CopperDeep;
        canvas.Line(wall, y, wall + arm, y, metal, 6);
        canvas.Line(wall, y - 30, wall + arm * 0.7f, y, metal, 4);
        foreach (float chain in (float[])[-16, 16]) canvas.Line(x + chain, y, x + chain, y + 16, metal, 3);
        SKRect r = Shapes.Square(x, y + 44, 62);
        using SKPath board = Shapes.Cut(r, 22);
        canvas.Fill(board, Gradients.Diagonal(r, Palette.SlateHigh, Palette.SlateDeep));
        canvas.Stroke(board, Palette.Copper, 3);
        canvas.Fill(Signs.Find(sign).OutlineAt(r.MidX, r.MidY, 42), Palette.CopperHigh);
    }

    public static void Banner(this SKCanvas canvas, float x, float top, float length, SKColor color, string sign)
    {
        // The middle of the lower edge is 22 higher than its corners, which makes a swallowtail.
        // Rod and sign follow the cloth so that its folds do not run across them.
        canvas.Cloth(Shapes.Poly((x - 26, top), (x + 26, top), (x + 26, top + length), (x, top + length - 22), (x - 26, top + length)),
            color);
        canvas.Line(x - 33, top, x + 33, top, Palette.Copper, 5);
        canvas.Fill(Signs.Find(sign).OutlineAt(x, top + length * 0.4f, 38), Palette.EmberHigh);
    }

    public static void Lantern(this SKCanvas canvas, float x, float y)
    {
        canvas.Glow(x, y, 90, Lamp, 0.55f);
        canvas.Room(Shapes.Poly((x - 11, y - 14), (x + 11, y - 14), (x + 8, y + 14), (x - 8, y + 14)), Lamp);
        // The cap comes last and covers the upper edge of the frame that Room has stroked.
        canvas.Flat(Shapes.Poly((x - 16, y - 14), (x, y - 28), (x + 16, y - 14)), Iron);
    }

    public static void Glow(this SKCanvas canvas, float x, float y, float reach, SKColor color, float strength)
    {
        using SKPath disc = Disc(x, y, reach);
        // Fades to nothing at the rim, so the disc shows no edge. Screen can lighten what is
        // beneath but not darken it.
        canvas.Fill(disc, Gradients.Radial(x, y, reach, color.Fade(strength), color.Fade(strength * 0.3f), color.Fade(0)),
            SKBlendMode.Screen);
    }

    /// <summary>A dark shape with an edge of light.</summary>
    public static void Silhouette(this SKCanvas canvas, SKPath shape)
    {
        using (shape) Silhouettes.PaintLit(canvas, shape, Edge, 2);
    }

    /// <summary>The sky lights the upper edges, and each surface throws a shadow on those below it.</summary>
    private static void Surface(SKCanvas canvas, SKPath shape, SKColor tone, Action<SKRect> pattern)
    {
        using (shape)
        {
            // The tight bounds follow the curves themselves and not their control points, so
            // patterns are fitted to what is seen.
            SKRect r = shape.TightBounds;
            // The order matters: the shadow must come before the fill, or it would darken the
            // surface itself. Grain and shading lie over the pattern to bind it to the wall, and
            // the bevel goes last to keep its edge bright.
            Light.Shadow(canvas, shape, 6, 7, 0.6f);
            canvas.Fill(shape, tone);
            canvas.Inside(shape, () => pattern(r));
            Grain.Slab.Lay(canvas, shape, 0.4f);
            canvas.Fill(shape, Gradients.Diagonal(r, Edge.Fade(0.12f), Iron.Fade(0.1f), Iron.Fade(0.55f)));
            Light.Bevel(canvas, shape, Edge, 0.7f);
        }
    }
}
