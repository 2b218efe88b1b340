using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Six violet coats on a rail, and what was in a pocket. Or a gentleman, who holds one open for you.</summary>
public sealed class CoatRail(CoatFate fate) : Upland
{
    private const float Rail = 96;

    private static readonly SKColor Red = new(0xD0, 0x38, 0x2C);
    private static readonly SKColor Green = new(0x4C, 0x9C, 0x50);
    private static readonly SKColor Gold = new(0xE8, 0xB0, 0x3C);
    private static readonly SKColor Wood = new(0x34, 0x20, 0x1C);

    protected override void Paint(SKCanvas canvas)
    {
        var wall = new SKRect(0, 0, Width, Height);
        PaintBox(canvas, wall, Gradients.Down(wall, new(0x1C, 0x2C, 0x34), new(0x28, 0x40, 0x44), Ink));
        for (float x = 0; x < Width; x += 120) PaintBox(canvas, new SKRect(x, 0, x + 4, Height), Ink.Fade(0.4f));
        PaintGlow(canvas, 960, 250, 760, Lamp, fate == CoatFate.Found ? 0.6f : 0.35f);
        canvas.Line(0, Rail, Width, Rail, Wood, 22);
        if (fate == CoatFate.Found) PaintRail(canvas);
        else PaintOffer(canvas);
    }

    /// <summary>Any of the six may be the one, so the light falls on what was in its pocket.</summary>
    private static void PaintRail(SKCanvas canvas)
    {
        (SKColor Collar, SKColor Lining, SKColor Cuffs)[] coats =
            [(Red, Red, Red), (Green, Red, Green), (Gold, Gold, Green), (Gold, Red, Red), (Green, Green, Green), (Gold, Gold, Gold)];
        for (int i = 0; i < coats.Length; i++) PaintCoat(canvas, 270 + i * 276, 1.06f, coats[i].Collar, coats[i].Lining, coats[i].Cuffs);
        PaintGlow(canvas, 960, 400, 460, Lamp, 0.6f);
        using SKPath card = Box(-190, -112, 190, 112).At(960, 408, 1, -6);
        using SKPath writing = Line("M-150 -62 q20 -26 40 0 t40 0 t40 0 t40 0 t40 0 M-150 -14 q16 -20 32 0 t32 0 t32 0 t32 0 t32 0 t32 0 t32 0 "
            + "M-150 30 q18 -22 36 0 t36 0 t36 0 M40 74 q14 -30 28 0 t28 0 t28 0", 5).At(960, 408, 1, -6);
        Light.Shadow(canvas, card, 30, 12, 0.8f);
        canvas.Fill(card, Gradients.Down(card.Bounds, new(0xFA, 0xF0, 0xD8), new(0xD0, 0xB8, 0x8C)));
        Grain.Cloud.Lay(canvas, card, 0.4f);
        canvas.Fill(writing, Wood);
    }

    private static void PaintCoat(SKCanvas canvas, float x, float size, SKColor collar, SKColor lining, SKColor cuffs)
    {
        using SKPath hook = Line("M0 -8 V20", 7).At(x, Rail, size);
        using SKPath coat = Shape("M-30 24 H30 C70 30 84 46 88 76 L116 250 L82 258 L66 150 L78 420 H-78 L-66 150 L-82 258 L-116 250 L-88 76 "
            + "C-84 46 -70 30 -30 24 Z").At(x, Rail, size);
        using SKPath open = Shape("M-14 70 H14 L52 416 H-52 Z").At(x, Rail, size);
        using SKPath lapels = Shape("M-40 18 H40 L46 44 L12 130 L0 72 L-12 130 L-46 44 Z").At(x, Rail, size);
        using SKPath sleeves = Shape("M-120 228 L-78 236 L-82 268 L-126 260 Z M120 228 L78 236 L82 268 L126 260 Z").At(x, Rail, size);
        canvas.Fill(hook, Ink);
        Light.Shadow(canvas, coat, 18, 8, 0.6f);
        foreach ((SKPath part, SKColor color) in ((SKPath, SKColor)[])
            [(coat, Ballroom.Violet), (open, lining), (lapels, collar), (sleeves, cuffs)])
        {
            SKColor tone = Palette.Mix(color, Ink, 0.42f);
            canvas.Fill(part, Gradients.Down(part.Bounds, tone, Palette.Mix(tone, Ink, 0.35f)));
            Grain.Skin.Lay(canvas, part, 0.5f);
        }
    }

    /// <summary>Over the coat one sees only his smile.</summary>
    private static void PaintOffer(SKCanvas canvas)
    {
        canvas.Translate(0, 44);
        using SKPath head = Shape("M-56 -40 C-62 -128 62 -128 56 -40 C54 6 28 40 0 46 C-28 40 -54 6 -56 -40 Z").At(960, 190, 1.1f);
        using SKPath hair = Shape("M-62 -30 C-76 -146 76 -146 62 -30 C44 -66 20 -80 0 -80 C-20 -80 -44 -66 -62 -30 Z").At(960, 190, 1.1f);
        using SKPath smile = Line("M-24 14 C-12 24 12 24 24 14 M-36 -26 C-30 -20 -20 -20 -14 -26 M36 -26 C30 -20 20 -20 14 -26", 5).At(960, 190, 1.1f);
        canvas.Fill(head, Gradients.Down(head.Bounds, new(0xD8, 0xC8, 0xB8), new(0x88, 0x80, 0x84)));
        canvas.Fill(hair, new SKColor(0xD8, 0xD4, 0xCC));
        canvas.Fill(smile, Ink);
        using SKPath coat = Shape("M-330 250 C-260 200 -120 250 0 262 C120 250 260 200 330 250 L400 700 H-400 Z").At(960, 0);
        using SKPath lining = Shape("M-250 300 C-160 272 -80 296 0 304 C80 296 160 272 250 300 L300 700 H-300 Z").At(960, 0);
        using SKPath sleeves = Shape("M-330 250 L-250 300 L-290 480 L-396 470 Z M330 250 L250 300 L290 480 L396 470 Z").At(960, 0);
        Light.Shadow(canvas, coat, 30, 0, 0.7f);
        canvas.Fill(coat, Gradients.Down(coat.Bounds, Ballroom.Violet, Palette.Mix(Ballroom.Violet, Ink, 0.5f)));
        canvas.Fill(lining, Gradients.Down(lining.Bounds, Palette.Mix(Green, Ink, 0.3f), Ink));
        canvas.Fill(sleeves, Palette.Mix(Ballroom.Violet, Ink, 0.3f));
        Grain.Skin.Lay(canvas, coat, 0.6f);
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath hand = Shape("M-34 -16 C-20 -34 20 -34 34 -14 L30 26 C14 36 -16 36 -30 26 Z")
                .At(960 + side * 316, 256, 1.1f, side * 24);
            Light.Shadow(canvas, hand, 8, 4, 0.6f);
            canvas.Fill(hand, new SKColor(0xD0, 0xC4, 0xB8));
        }
    }
}
