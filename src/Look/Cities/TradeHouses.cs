/*
 * Paints the shop, the smithy and the armory, which CityHousePainter calls with the origin on the
 * doorstep and y negative above it. Each public method works from back to front, with the parts
 * overlapping a little so that no gap shows between them. Interiors are painted by PaintWares,
 * PaintForge and PaintRack, which are handed to Facade.Room and run inside its clip, in the
 * coordinates of the house and not of the opening. Their figures are dark shapes against the
 * light. PaintSmoke, CutWheel and PaintAwning supply the outside parts that need a loop.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The three houses that every city has. Each stands on the origin.</summary>
internal static class TradeHouses
{
    private static readonly SKColor Masonry = new(0x34, 0x48, 0x4C);
    private static readonly SKColor Plaster = new(0x86, 0x78, 0x62);
    private static readonly SKColor Tiles = new(0x5A, 0x2C, 0x22);
    private static readonly SKColor Slates = new(0x24, 0x40, 0x4C);

    /// <summary>Each floor leans out further than the one below.</summary>
    public static void Shop(SKCanvas canvas)
    {
        // The chimney goes first, so that the gable and roof hide its lower end.
        canvas.Stone(Box(70, -560, 112, -440), Masonry, 14);
        canvas.Stone(Box(-170, -210, 170, 0), Masonry);
        // Half widths grow from 170 to 190 to 196, and each floor begins 4 below the top of the
        // last to hide the joint.
        canvas.Timber(Box(-190, -350, 190, -206), Plaster, 5);
        canvas.Timber(Shape("M-196 -346 L0 -556 L196 -346 Z"), Plaster, 4);
        // An outline that runs up and back down inside itself: only a band along the slopes is
        // tiled, and the plaster of the gable stays visible under it.
        canvas.Roof(Shape("M-228 -340 L0 -590 L228 -340 L192 -336 L0 -540 L-192 -336 Z"), Tiles);
        foreach (float x in (float[])[-76, 0, 76]) canvas.Window(x, -322, 44, 66);
        canvas.Window(0, -470, 46, 66, isArched: true);
        canvas.Room(Box(-146, -166, 70, -46), Palette.Ember, () => PaintWares(canvas));
        canvas.Window(122, -140, 54, 140, isArched: true);
        // The counter is painted after the room, and covers its sill at -46 and the lower edge of
        // the woman inside.
        canvas.Timber(Box(-156, -50, 80, 0), new(0x54, 0x3A, 0x2A), 4);
        PaintAwning(canvas);
        canvas.Signboard(190, -320, 92, "two-coins");
        canvas.Silhouette(Shape("M-226 8 C-236 -18 -236 -44 -226 -68 L-178 -68 C-168 -44 -168 -18 -178 8 Z"));
        canvas.Silhouette(Shape("M164 10 C152 -20 170 -44 184 -48 L178 -60 L204 -60 L198 -48 C216 -40 226 -16 216 10 Z"));
    }

    /// <summary>A mill wheel works the bellows.</summary>
    public static void Smithy(SKCanvas canvas)
    {
        PaintSmoke(canvas);
        // The wheel reaches 106 from its hub, so it spans x -292 to -80. The wall painted later
        // starts at -170 and hides the rest, as if the wheel ran behind the house.
        canvas.Silhouette(CutWheel().At(-186, -112));
        canvas.Stone(Shape("M66 -300 L78 -500 L70 -500 L70 -520 L150 -520 L150 -500 L142 -500 L154 -300 Z"), new(0x4C, 0x38, 0x34), 15);
        canvas.Glow(110, -526, 80, Palette.Ember, 0.7f);
        canvas.Stone(Box(-170, -260, 200, 0), Masonry, 26);
        canvas.Roof(Shape("M-204 -246 L-128 -410 L158 -410 L234 -246 Z"), Slates);
        canvas.Timber(Shape("M-84 -282 L-84 -350 L-30 -404 L24 -350 L24 -282 Z"), Plaster, 2);
        canvas.Roof(Shape("M-102 -346 L-30 -426 L42 -346 L26 -340 L-30 -400 L-86 -340 Z"), Tiles);
        canvas.Window(-30, -356, 42, 56);
        // This arch and the one below share a middle. It is 48 wider and 24 higher, which leaves a
        // stone rim of 24 all round the opening; change both together.
        canvas.Stone(Facade.Arch(14, -234, 274, 0), new(0x4C, 0x5C, 0x5A), 30);
        canvas.Room(Facade.Arch(14, -210, 226, 0), new(0xF0, 0x50, 0x1C), () => PaintForge(canvas));
        canvas.Signboard(200, -206, 88, "anvil");
    }

    public static void Armory(SKCanvas canvas)
    {
        // The mast comes first because its foot, at -480, has to vanish behind the turret roof,
        // whose tip is at -560.
        canvas.Line(-150, -480, -150, -610, Facade.Iron, 5);
        canvas.Cloth(Shape("M-148 -608 C-120 -618 -104 -592 -66 -598 C-96 -574 -120 -584 -148 -572 Z"), Palette.EmberDeep);
        canvas.Stone(Box(-130, -370, 190, 0), Masonry, 25);
        // Reaches down to -356, past the top of the wall at -370, so the two join without a gap.
        // The turret painted next covers its left end.
        canvas.Stone(Facade.Battlements(-130, -424, 206, -356, 7), new(0x3E, 0x54, 0x56));
        canvas.Stone(Box(-206, -420, -96, 0), new(0x3A, 0x50, 0x54));
        canvas.Roof(Shape("M-228 -412 C-190 -450 -166 -500 -151 -560 C-136 -500 -112 -450 -74 -412 Z"), Slates);
        foreach (float top in (float[])[-370, -240]) canvas.Window(-151, top, 26, 62, isArched: true);
        canvas.Window(46, -330, 44, 72, isArched: true);
        foreach (float x in (float[])[-40, 132]) canvas.Banner(x, -350, 128, new(0x8C, 0x2C, 0x20), "crossed-swords");
        // Leaves a rim of 21 at the sides and 22 at the top around the opening that follows.
        canvas.Stone(Facade.Arch(46, -228, 214, 0), new(0x4C, 0x5C, 0x5A), 28);
        canvas.Room(Facade.Arch(46, -206, 172, 0), Palette.Ember, () => PaintRack(canvas));
        canvas.Lantern(-84, -130);
        canvas.Lantern(176, -130);
    }

    /// <summary>Shelves of jars, and the woman who knows what is in them.</summary>
    private static void PaintWares(SKCanvas canvas)
    {
        foreach (float shelf in (float[])[-116, -78])
        {
            canvas.Line(-146, shelf, -30, shelf, Facade.Dark, 5);
            for (int i = 0; i < 6; i++)
            {
                // Six jars stand 18 apart, from -132 to -42. The shelf goes into the hash as well,
                // so the two rows differ in their heights.
                float x = -132 + i * 18, height = 14 + 12 * Noise.Hash(i, (int)shelf);
                canvas.Flat(Box(x - 6, shelf - height + 6, x + 6, shelf).With(Box(x - 2.5f, shelf - height, x + 2.5f, shelf)), Facade.Dark);
            }
        }
        canvas.Flat(Shape("M-16 -44 C-16 -78 -2 -88 8 -90 L28 -90 C40 -88 52 -78 52 -44 Z").With(Disc(18, -104, 15), Disc(27, -121, 8)),
            Facade.Dark);
    }

    private static void PaintAwning(SKCanvas canvas)
    {
        const int stripes = 9;
        for (int i = 0; i < stripes; i++)
        {
            // A stripe is 27 wide at the wall and 32 at the front, so the awning spreads from 243
            // to 288 in all. The disc at the foot gives each stripe its rounded hem.
            float top = -160 + i * 27, foot = -184 + i * 32;
            using SKPath stripe = Shapes.Poly((top, -212), (top + 27, -212), (foot + 32, -164), (foot, -164))
                .With(Disc(foot + 16, -164, 16));
            // Nine being odd, the red stripes stand at both ends.
            SKColor color = i % 2 == 0 ? new(0xB4, 0x40, 0x28) : Palette.Vellum;
            canvas.Fill(stripe, Gradients.Down(stripe.Bounds, Palette.Mix(color, Facade.Iron, 0.7f),
                Palette.Mix(color, Facade.Iron, 0.2f), color));
        }
    }

    private static SKPath CutWheel()
    {
        const int spokes = 12;
        SKPath wheel = Ring(0, 0, 84, 12).With(Ring(0, 0, 54, 7), Disc(0, 0, 14));
        // Spokes and paddles are turned about the origin, so the wheel must be finished here
        // before the caller moves it into place. They stand 30 degrees apart, and the extra 8 keep
        // any from being level or upright.
        for (int i = 0; i < spokes; i++)
            wheel = wheel.With(Box(0, -3.5f, 84, 3.5f).With(Box(84, -7, 106, 7)).At(0, 0, 1, i * 360f / spokes + 8));
        return wheel;
    }

    private static void PaintSmoke(SKCanvas canvas)
    {
        // The puffs rise by 12 each while their drift grows with the square of i, so the smoke
        // bends to the right: from x 112 to 197. Strength falls from 0.3 to 0.1; more than seven
        // puffs would bring it to zero or below.
        for (int i = 0; i < 6; i++)
        {
            using SKPath puff = Disc(112 + i * i * 3.4f, -530 - i * 12, 14 + i * 3);
            Light.Glow(canvas, puff, Palette.Ash, 9, 0.3f - i * 0.04f);
        }
    }

    private static void PaintForge(SKCanvas canvas)
    {
        canvas.Flat(Icon("anvil", -30, -44, 104), Facade.Dark);
        canvas.Flat(Shape("M40 0 L44 -56 C34 -90 42 -112 56 -116 L80 -116 C98 -108 100 -84 92 -56 L98 0 L76 0 L68 -44 L60 0 Z")
            .With(Disc(64, -131, 15), Line("M54 -106 L24 -118 L14 -146", 13), Line("M14 -144 L-10 -166", 6),
                Box(-16, -9, 16, 9).At(-12, -168, 1, -48), Line("M50 -96 L16 -78", 12)), Facade.Dark);
        for (int i = 0; i < 14; i++)
        {
            (float sin, float cos) = MathF.SinCos(-0.3f - i * 0.19f);
            // The hash changes how far out a spark begins; its length stays 9.
            float reach = 18 + 40 * Noise.Hash(i, 9);
            canvas.Line(-24 + cos * reach, -78 + sin * reach, -24 + cos * (reach + 9), -78 + sin * (reach + 9), Palette.EmberDeep, 2);
        }
    }

    private static void PaintRack(SKCanvas canvas)
    {
        // The bars run from -50 to 140, past the opening on both sides, and the clip in Room trims
        // them. The weapons follow, with their feet on the ground at 0.
        foreach (float y in (float[])[-96, -24]) canvas.Line(-50, y, 140, y, Facade.Dark, 7);
        foreach (float x in (float[])[-16, 108])
            canvas.Flat(Line("M0 0 L0 -128", 5).With(Shape("M0 -160 L8 -130 L0 -122 L-8 -130 Z")).At(x, 0), Facade.Dark);
        canvas.Flat(Shape("M11 -10 L7 -104 L-4 -104 L-4 -111 L9 -111 L9 -136 L15 -136 L15 -111 L28 -111 L28 -104 L17 -104 Z"), Facade.Dark);
        canvas.Flat(Line("M80 0 L80 -150", 5).With(Shape("M80 -146 L58 -158 C50 -142 50 -130 58 -116 L80 -130 Z")), Facade.Dark);
        canvas.Flat(Line("M44 0 L44 -140", 5).With(Box(33, -152, 55, -134)), Facade.Dark);
        // Nine blades hang in a row from x -34 to 126. They start at -210, above the arch's top at
        // -206, so its curve cuts off the outer ones.
        for (int x = -34; x < 134; x += 20) canvas.Flat(Shape("M-3 -210 L3 -210 L3 -178 L0 -168 L-3 -178 Z").At(x, 0), Facade.Dark);
    }
}
