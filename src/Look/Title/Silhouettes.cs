/*
 * Holds figures as outlines and paints them dark with a thin lit edge. The feet stand near y = 0
 * and up is negative, so Paint can set a figure on the ground with one shift and one scale. It
 * takes the outline from People and hands it to PaintLit. TitleCompany also calls PaintLit
 * directly for the quay, so a change there shows in both.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The heroes as they look against the light: outlines that stand on the origin.</summary>
internal static class Silhouettes
{
    /// <summary>What nobody overlooks about Tessaly.</summary>
    public static readonly SKPath Mitten = Shape(
        "M-9 14 L-11 -6 C-12 -20 -4 -26 2 -26 C10 -26 14 -18 12 -6 C16 -12 24 -10 22 -4 C20 4 14 8 10 10 L9 14 Z").At(56, -174, 1.14f, 8);

    /// <summary>Pellam from the side, with both hands round his mouth.</summary>
    public static readonly SKPath Caller = Shape(
        "M-15 -148 C-18 -170 -4 -178 6 -174 C17 -172 19 -162 17 -157 L24 -150 L16 -148 L17 -140 C14 -134 8 -133 5 -130 L-7 -130 C-12 -136 -14 -142 -15 -148 Z")
        .With(
            Shape("M-7 -136 L7 -136 C20 -130 24 -112 24 -96 L30 -34 C14 -28 -14 -28 -31 -36 L-24 -100 C-24 -122 -19 -132 -7 -136 Z"),
            Shape("M-22 -40 L-3 -40 L-6 -4 L2 0 L-20 0 Z"),
            Shape("M4 -40 L24 -40 L22 -6 L33 0 L9 0 Z"),
            Shape("M2 -128 L40 -116 C48 -112 48 -104 42 -104 L4 -108 Z"),
            Shape("M46 -110 L38 -104 L22 -140 L32 -146 Z"),
            Shape("M18 -152 L40 -164 C44 -154 44 -142 40 -134 L19 -143 Z"),
            Shape("M-48 -84 L-14 -92 L-10 -52 L-44 -46 Z"),
            Line("M-40 -84 L6 -132", 5),
            Line("M-34 -88 L-38 -112 M-26 -90 L-24 -106", 6));

    /// <summary>
    /// PaintLit falls back on this when it gets no ink; the mitten brings its own.
    /// </summary>
    private static readonly SKColor Ink = new(0x05, 0x0D, 0x11);

    /// <summary>
    /// A figure is put together when it is first painted and then kept, as Lazy holds on to its
    /// value. Later paintings share the same path, so nobody may dispose or change it. The keys
    /// have to match the ids in TitleCompany.
    /// </summary>
    private static readonly Dictionary<string, Lazy<SKPath>> People = new()
    {
        ["HERO_TESSALY"] = new(Tessaly),
        ["HERO_OSTRA"] = new(Ostra),
        ["HERO_PELLAM"] = new(Pellam),
        ["HERO_MERUVEL"] = new(Meruvel),
        ["HERO_DORRIN"] = new(Dorrin),
        ["HERO_QUILLON"] = new(Quillon),
    };

    /// <summary>Paints a hero; nobody for another id.</summary>
    public static void Paint(SKCanvas canvas, string heroId, float x, float y, float scale)
    {
        // This comes before Save, so an unknown id leaves the canvas as it was. A null id throws
        // here.
        if (!People.TryGetValue(heroId, out Lazy<SKPath>? person)) return;
        canvas.Save();
        // With the shift before the scale, x and y stay in the units of the picture and the figure
        // grows from its feet. For Tessaly at (1338, 986) and 1.14, the mitten's place at (56,
        // -174) comes to about (1402, 788).
        canvas.Translate(x, y);
        canvas.Scale(scale);
        PaintLit(canvas, person.Value, Palette.EmberHigh, 2.4f);
        if (heroId == "HERO_TESSALY")
        {
            // The mitten is kept out of her outline because it has its own colours. It is placed
            // to fit the end of her raised arm at (54, -164), so the two have to move together,
            // and it is painted later to lie on top.
            Light.Shadow(canvas, Mitten, 4, 1, 0.6f);
            PaintLit(canvas, Mitten, new(0xFF, 0xC0, 0x90), 2.1f, new(0xD0, 0x36, 0x26));
        }
        canvas.Restore();
    }

    /// <summary>The shape in light, then the same shape in ink, moved a little away from the light.</summary>
    public static void PaintLit(SKCanvas canvas, SKPath shape, SKColor light, float rim, SKColor? ink = null)
    {
        canvas.Fill(shape, light);
        canvas.Inside(shape, () =>
        {
            // Moving the ink right and down uncovers the left and upper edges, the side where the
            // split is. A rim of 2.4 moves it by 2.4 and 1.68; a rim of 0 would leave no light at
            // all.
            canvas.Translate(rim, rim * 0.7f);
            canvas.Fill(shape, ink ?? Ink);
        });
    }

    /// <summary>She waves a mitten.</summary>
    private static SKPath Tessaly() =>
        Shape("M-17 -150 C-18 -172 16 -174 18 -152 C18 -140 12 -134 8 -130 L-8 -130 C-14 -136 -17 -142 -17 -150 Z")
        .With(
            Shape("M-8 -136 L8 -136 C28 -132 36 -122 38 -100 L40 -62 C20 -54 -20 -54 -40 -62 L-38 -100 C-36 -122 -28 -132 -8 -136 Z"),
            Shape("M-32 -62 L-2 -62 L-6 -4 L-2 0 L-26 0 L-24 -6 Z"),
            Shape("M2 -62 L32 -62 L26 -6 L34 0 L8 0 L8 -6 Z"),
            Line("M-34 -116 C-46 -100 -48 -84 -42 -66", 15),
            Line("M30 -122 C44 -128 52 -144 54 -164", 14));

    /// <summary>She shoulders her hammer.</summary>
    private static SKPath Ostra() => Shape("M-16 -112 C-18 -134 18 -134 17 -112 C17 -102 10 -96 8 -92 L-8 -92 C-12 -96 -16 -102 -16 -112 Z")
        .With(
            Shape("M-20 -116 C-20 -140 20 -140 21 -116 C8 -124 -8 -124 -20 -116 Z"),
            Shape("M-8 -98 L8 -98 C28 -94 34 -84 36 -60 L40 -20 C16 -12 -16 -12 -40 -20 L-36 -60 C-34 -84 -28 -94 -8 -98 Z"),
            Line("M-14 -20 L-15 -3 M14 -20 L16 -3", 20),
            Line("M15 -108 C28 -98 26 -80 20 -58 L22 -46", 8),
            Line("M-30 -78 C-42 -68 -44 -56 -36 -46", 13),
            Line("M-38 -64 L-44 -8", 7),
            Shape("M-66 -20 L-30 -18 L-22 -9 L-30 0 L-66 0 Z"));

    /// <summary>He holds on to his staff.</summary>
    private static SKPath Pellam() =>
        Shape("M-14 -150 C-16 -172 -2 -176 4 -172 C16 -174 18 -160 15 -148 C14 -140 8 -136 6 -132 L-6 -132 C-10 -136 -13 -142 -14 -150 Z")
        .With(
            Shape("M-6 -136 L6 -136 C20 -133 24 -124 25 -104 L28 -50 C10 -44 -10 -44 -28 -50 L-25 -104 C-24 -124 -20 -133 -6 -136 Z"),
            Line("M-9 -50 L-11 -3 M9 -50 L13 -3", 13),
            Line("M-22 -118 C-34 -112 -40 -104 -40 -96", 11),
            Line("M-41 2 L-41 -216", 7),
            Ring(-41, -226, 9, 6),
            Shape("M14 -92 L42 -86 L38 -50 L12 -56 Z"),
            Line("M20 -92 L26 -120 M28 -90 L40 -116", 6));

    /// <summary>
    /// Arms, bars and the curved shapes at the shoulders are mirrored about x = 0, so a change on
    /// one side needs its twin with the sign of x turned. The crossed bars end inside the curved
    /// shapes, which keeps the figure in one piece.
    /// </summary>
    private static SKPath Meruvel() =>
        Shape("M-13 -176 C-14 -196 14 -196 14 -176 C14 -166 8 -160 6 -154 L-6 -154 C-9 -160 -13 -166 -13 -176 Z")
        .With(
            Disc(4, -198, 8),
            Shape("M-6 -160 L6 -160 C20 -157 22 -146 21 -124 L18 -104 L30 -52 C12 -44 -12 -44 -30 -52 L-18 -104 L-21 -124 C-22 -146 -20 -157 -6 -160 Z"),
            Line("M-10 -52 L-12 -3 M10 -52 L14 -3", 13),
            Line("M-19 -146 C-32 -126 -34 -106 -26 -86 M19 -146 C32 -126 34 -106 26 -86", 9),
            Line("M22 -112 L-28 -190 M-22 -112 L28 -190", 6),
            Shape("M-24 -180 L-38 -206 C-46 -208 -54 -204 -60 -194 C-64 -222 -38 -232 -22 -220 L-12 -188 Z"),
            Shape("M24 -180 L38 -206 C46 -208 54 -204 60 -194 C64 -222 38 -232 22 -220 L12 -188 Z"));

    /// <summary>In somebody else's coat.</summary>
    private static SKPath Dorrin() =>
        Shape("M-11 -164 C-13 -184 12 -186 13 -166 C13 -156 8 -150 6 -146 L-6 -146 C-9 -150 -11 -156 -11 -164 Z")
        .With(
            Shape("M-7 -150 L-24 -164 L-32 -138 L-38 -80 L-46 -18 C-16 -10 16 -10 46 -18 L38 -80 L32 -138 L24 -164 L7 -150 Z"),
            Line("M-10 -18 L-11 -3 M10 -18 L13 -3", 11),
            Line("M22 -148 L26 -186", 4),
            Line("M26 -186 L26 -196 M22 -184 L20 -196 M30 -184 L32 -196", 3));

    /// <summary>
    /// The pole at x = 63 ends at -204 and its point begins at -202, so they overlap. The right
    /// arm, 18 wide, ends at (60, -74) and covers the pole there; move one and the other has to
    /// follow.
    /// </summary>
    private static SKPath Quillon() => Shape("M-19 -146 C-22 -172 22 -172 20 -146 C20 -128 10 -120 0 -118 C-10 -120 -20 -128 -19 -146 Z")
        .With(
            Shape("M-12 -162 C-14 -184 12 -184 11 -162 L20 -160 L20 -155 L-22 -155 L-22 -160 Z"),
            Shape("M-14 -130 L14 -130 C48 -130 58 -112 58 -92 L44 -48 C16 -40 -16 -40 -44 -48 L-58 -92 C-58 -112 -48 -130 -14 -130 Z"),
            Shape("M-36 -50 L-2 -50 L-6 -6 L-2 0 L-30 0 L-28 -6 Z"),
            Shape("M2 -50 L36 -50 L28 -6 L36 0 L8 0 L8 -6 Z"),
            Line("M-50 -104 C-64 -84 -64 -66 -54 -52", 19),
            Line("M50 -104 C62 -94 64 -84 60 -74", 18),
            Line("M63 2 L63 -204", 7),
            Shape("M63 -236 L74 -202 L52 -202 Z"),
            Line("M63 -200 C86 -198 86 -176 72 -172", 6),
            Shape("M-54 -50 C-42 -50 -42 -34 -33 -20 L-75 -20 C-66 -34 -66 -50 -54 -50 Z"));
}
