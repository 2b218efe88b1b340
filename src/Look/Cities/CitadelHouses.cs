/*
 * Paints the buildings of the Citadel, and the covered shape that stands for a house not yet
 * shown. CityHousePainter moves the origin to the doorstep and calls one method, so y is negative
 * above the ground. Each method paints from back to front and lets later parts hide the raw edges
 * of earlier ones. Hall, Tower and Lodge serve two houses apiece, told apart by a flag, a colour
 * and a sign. The Facade methods dispose of the shapes they are given, which is why these are made
 * afresh in each call.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What the Citadel keeps under its dust sheets. Each house stands on the origin and shows its sign on banners.</summary>
internal static class CitadelHouses
{
    /// <summary>
    /// CitadelPainter uses this for its statues and covered towers too, so a change shows in the
    /// view as well as on the house.
    /// </summary>
    public static readonly SKColor Linen = new(0x8C, 0xA0, 0xA8);

    private static readonly SKColor Masonry = new(0x44, 0x58, 0x62);
    private static readonly SKColor Dressed = new(0x6C, 0x7C, 0x80);

    public static void UnderSheet(SKCanvas canvas)
    {
        // The masonry shows where the hem of the sheet rises above the ground, so it must be
        // painted first.
        canvas.Stone(Box(-190, -90, 190, 0), Masonry);
        canvas.Cloth(Shape("M-226 -6 C-206 -90 -204 -200 -190 -290 C-150 -310 -110 -360 -70 -440 C-30 -392 10 -372 50 -376 "
            + "C80 -410 100 -470 116 -520 C140 -430 170 -350 192 -290 C204 -190 210 -90 230 -4 C190 8 150 -20 110 -14 "
            + "C70 -10 40 -60 -10 -64 C-60 -66 -90 -8 -130 -10 C-170 -12 -190 4 -226 -6 Z"), Linen);
        using SKPath rope = Shape("M-204 -170 C-80 -130 90 -130 205 -176");
        canvas.Pen(rope, Palette.CopperDeep, 6);
    }

    public static void Hall(SKCanvas canvas, string sign, SKColor color, bool hasDome)
    {
        // The dome comes before the walls. Its flat foot at -340 disappears behind the cornice,
        // which spans -350 to -292.
        if (hasDome) canvas.Roof(Shape("M-130 -340 C-130 -450 -50 -500 -8 -508 L0 -560 L8 -508 C50 -500 130 -450 130 -340 Z"), color);
        canvas.Stone(Box(-190, -300, 190, 0), Masonry);
        canvas.Room(Facade.Arch(0, -200, 96, -20), Palette.Ember);
        foreach (float x in (float[])[-122, 122]) canvas.Banner(x, -280, 190, color, sign);
        foreach (float x in (float[])[-180, -70, 70, 180]) canvas.Stone(Box(x - 16, -296, x + 16, -20), Dressed, 56);
        // Cornice or gable, this covers the column tops at -296. The round window below belongs to
        // the gable, as the cornice has no room for it.
        canvas.Stone(hasDome ? Box(-214, -350, 214, -292) : Shape("M-220 -292 L-220 -320 L0 -450 L220 -320 L220 -292 Z"), Dressed, 29);
        if (!hasDome) canvas.Room(Disc(0, -362, 28), Palette.Ember);
        canvas.Stone(Box(-216, -24, 216, 6), Dressed, 15);
    }

    public static void Tower(SKCanvas canvas, string sign, SKColor color, bool hasSpire)
    {
        canvas.Stone(Box(-190, -150, 190, 0), Masonry);
        // The skirt roof hides the top of the base, and the shaft is painted after it so that the
        // tower rises in front.
        canvas.Roof(Shape("M-212 -142 L-160 -224 L160 -224 L212 -142 Z"), Palette.Mix(color, Palette.Night, 0.5f));
        canvas.Stone(Shape("M-104 0 L-86 -430 L86 -430 L104 0 Z"), Masonry);
        if (hasSpire) canvas.Roof(Shape("M-122 -416 C-60 -460 -20 -540 6 -622 C24 -540 60 -460 122 -416 Z"), color);
        else canvas.Stone(Facade.Battlements(-116, -500, 116, -416, 5), Dressed);
        canvas.Window(0, -396, 44, 70, isArched: true);
        canvas.Banner(0, -300, 140, color, sign);
        canvas.Room(Facade.Arch(0, -132, 86, 0), hasSpire ? color : Palette.Ember);
        foreach (float x in (float[])[-146, 146]) canvas.Window(x, -112, 36, 58);
    }

    public static void Lodge(SKCanvas canvas, string sign, SKColor color, bool hasHoist)
    {
        // Goes first, so that the roof hides the feet of the hoist: they end at -380, below the
        // ridge at -430.
        if (hasHoist) canvas.Silhouette(Line("M30 -380 L90 -540 L150 -380 M56 -450 L124 -450", 12).With(Ring(90, -540, 42, 10)));
        canvas.Stone(Box(-180, -170, 180, 0), Masonry);
        canvas.Timber(Box(-196, -300, 196, -166), new(0x7C, 0x7C, 0x70), 5);
        canvas.Roof(Shape("M-226 -292 L-140 -430 L140 -430 L226 -292 Z"), Palette.Mix(color, Palette.Night, 0.35f));
        foreach (float x in (float[])[-78, 0, 78]) canvas.Window(x, -274, 42, 60);
        canvas.Room(Facade.Arch(0, -144, 110, 0), Palette.Ember);
        foreach (float x in (float[])[-120, 120]) canvas.Banner(x, -160, 130, color, sign);
        // The flags below take the place of the hoist. Their masts start on the ridge at -430, so
        // they must follow the roof.
        if (hasHoist) return;
        foreach (float x in (float[])[-120, 0, 120])
        {
            canvas.Line(x, -430, x, -540, Facade.Iron, 5);
            canvas.Cloth(Shape("M2 -538 C24 -546 40 -524 70 -530 L70 -496 C40 -490 24 -512 2 -504 Z").At(x, 0), color);
        }
    }
}
