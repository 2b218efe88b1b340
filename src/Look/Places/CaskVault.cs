/*
 * Supplies the colours and painters from which a scene in a brick cellar is put together; the
 * class paints no scene itself. The painters cover what is already there, so they are to be called
 * from far to near: walls with arches, small radius first, then the cask, open or closed.
 * Positions are fixed around Middle, and the generator belongs to the caller, so the numbers each
 * painter gets depend on the order of the calls.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>Where the founders' secretary is kept: brick vaults, and the cask out of which the hand writes.</summary>
public abstract class CaskVault : Place
{
    protected const float Middle = 960, FloorLine = 520;

    protected static readonly SKColor Dark = new(0x12, 0x0A, 0x14);
    protected static readonly SKColor Oak = new(0x6C, 0x44, 0x28);
    protected static readonly SKColor Plum = new(0xE0, 0x60, 0xD0);
    protected static readonly SKColor Paper = new(0xF0, 0xE4, 0xCC);

    private static readonly SKColor Brick = new(0x7C, 0x46, 0x38);

    /// <summary>A wall with a round arch in it. Nearer ones are wider and darker.</summary>
    protected static void PaintVault(SKCanvas canvas, float radius, SKColor shine, RandomGenerator random)
    {
        // A wider arch springs lower yet rises higher: radius 190 has its crown at 389 - 137 =
        // 252, radius 700 at 440 - 504 = -64. The wall's top edge at -200 must stay above that.
        float spring = 370 + radius * 0.1f, rise = radius * 0.72f;
        // Angle 0 is the left foot of the arch, half of pi the crown and pi the right foot; more
        // pushes the point outwards. The wall's outline follows the curve with more at 0, which
        // leaves the opening out of the shape and keeps in sight what was painted before.
        SKPoint Around(float angle, float more) =>
            new(Middle - MathF.Cos(angle) * (radius + more), spring - MathF.Sin(angle) * (rise + more));
        using SKPath wall = Shapes.Poly([new(0, -200), new(0, Height), new(Middle - radius, Height),
            .. Enumerable.Range(0, 41).Select(i => Around(i * MathF.PI / 40, 0)),
            new(Middle + radius, Height), new(Width, Height), new(Width, -200)]);
        SKColor tone = Palette.Mix(Palette.Mix(Brick, shine, 0.16f), Dark, radius / 1000), joint = Dark.Fade(0.4f);
        Light.Shadow(canvas, wall, 26, 0, 0.8f);
        canvas.Fill(wall, tone);
        float course = radius / 16;
        canvas.Inside(wall, () =>
        {
            // Odd rows start 1.3 courses to the left, half the 2.6 from brick to brick. No row
            // starts below FloorLine + 60.
            for (int row = 0; row * course < FloorLine + 60; row++)
                for (float x = row % 2 * -course * 1.3f; x < Width; x += course * 2.6f)
                    PaintBox(canvas, SKRect.Create(x, row * course, course * 2.4f, course * 0.85f), Dark.Fade(random.Float(0.05f, 0.4f)));
        });
        // An odd number puts one stone, i = 9, squarely over the crown.
        const int stones = 19;
        for (int i = 0; i < stones; i++)
        {
            float from = i * MathF.PI / stones, to = (i + 1) * MathF.PI / stones;
            using SKPath stone = Shapes.Poly(Around(from, 0), Around(to, 0), Around(to, radius / 8), Around(from, radius / 8));
            canvas.Fill(stone, Palette.Mix(tone, Paper, random.Float(0.08f, 0.24f)));
            canvas.Stroke(stone, joint, 3);
        }
    }

    /// <summary>The hand shows only while the cask is open.</summary>
    protected static void PaintCask(SKCanvas canvas, bool isOpen, RandomGenerator random)
    {
        PaintGlow(canvas, Middle, 340, 380, isOpen ? Plum : Lamp, 0.7f);
        // The hand comes before the cask, whose front then hides the wrist: the hand reaches down
        // to 384 and the rim is at 380.
        if (isOpen) PaintHand(canvas);
        using SKPath cask = Shapes.Poly((812, 380), (1108, 380), (1134, 450), (1138, 520), (1114, 620), (806, 620), (782, 520), (786, 450));
        Light.Shadow(canvas, cask, 20, 6, 0.7f);
        canvas.Fill(cask, Gradients.Across(cask.Bounds, Dark, Oak, Palette.Mix(Oak, Lamp, 0.2f), Dark));
        // The hoops run from 770 to 1150, wider than the cask's 782 to 1138, so clipping trims
        // them to its curve.
        canvas.Inside(cask, () =>
        {
            for (float x = 800; x < 1140; x += 36) canvas.Line(x, 380, x, 620, Dark.Fade(0.55f), 3);
            foreach (float y in (float[])[420, 500, 580]) canvas.Line(770, y, 1150, y, new SKColor(0x2C, 0x2A, 0x34), 16);
        });
        if (!isOpen)
        {
            PaintLid(canvas);
            return;
        }
        canvas.Line(816, 380, 1104, 380, Plum, 7);
        using SKPath roll = Shapes.Poly((826, 362), (926, 362), (908, 470), (916, 570), (850, 650), (730, 650), (806, 566), (802, 470));
        Light.Shadow(canvas, roll, 8, 4, 0.6f);
        canvas.Fill(roll, Gradients.Down(roll.Bounds, Paper, Palette.Mix(Paper, Dark, 0.5f)));
        // These line ends are the only numbers drawn in this method; a closed cask leaves the
        // generator as it was.
        for (float y = 384; y < 570; y += 15) canvas.Line(832, y, random.Float(868, 898), y, Dark.Fade(0.65f), 3);
    }

    private static void PaintLid(SKCanvas canvas)
    {
        using SKPath lid = Shapes.Poly((800, 352), (1120, 352), (1116, 388), (804, 388));
        Light.Shadow(canvas, lid, 8, 4, 0.6f);
        SKColor edge = Palette.Mix(Oak, Dark, 0.5f);
        canvas.Fill(lid, Gradients.Across(lid.Bounds, edge, Palette.Mix(Oak, Lamp, 0.35f), edge));
        foreach (float x in (float[])[830, 915, 1005, 1090]) canvas.Line(x, 344, x, 360, Palette.Mix(Paper, Dark, 0.4f), 7);
    }

    /// <summary>
    /// The order makes the grip: curled fingers lie under the pen, then the forefinger over it,
    /// with its tip at 912, 290 where the shaft passes, and after that the back of the hand and the
    /// thumb.
    /// </summary>
    private static void PaintHand(SKCanvas canvas)
    {
        SKColor skin = Palette.Mix(Paper, Plum, 0.22f), shade = Palette.Mix(skin, Dark, 0.25f);
        using SKPath feather = Shapes.Poly((934, 250), (936, 170), (976, 104), (1030, 70), (1016, 140), (980, 206));
        canvas.Fill(feather, Paper);
        foreach (string curled in (string[])["M1020 350 L966 350", "M1020 322 L950 326", "M1020 282 L960 280 L934 302"])
            PaintFinger(canvas, curled, Palette.Mix(skin, Plum, 0.14f));
        canvas.Line(876, 364, 934, 250, Dark, 6);
        canvas.Line(934, 250, 1010, 100, shade, 4);
        PaintFinger(canvas, "M1016 248 L950 242 L912 290", skin);
        using SKPath back = Shapes.Poly((1000, 384), (998, 320), (990, 270), (996, 234), (1024, 234), (1060, 262),
            (1080, 320), (1086, 384));
        canvas.Fill(back, skin);
        PaintFinger(canvas, "M1044 328 L984 296 L924 308", skin);
        using SKPath palm = Outlines.Line("M1040 326 L1052 332", 27);
        // Covers the dark rim at the thumb's root, so that thumb and hand join without a line.
        canvas.Fill(palm, skin);
        canvas.Fill(back, Gradients.Down(back.Bounds, Plum.Fade(0), Plum.Fade(0), Plum));
    }

    /// <summary>
    /// A stroke of 32 under one of 26 leaves a dark rim of 3 on either side.
    /// </summary>
    private static void PaintFinger(SKCanvas canvas, string bones, SKColor skin)
    {
        using SKPath edge = Outlines.Line(bones, 32), finger = Outlines.Line(bones, 26);
        canvas.Fill(edge, Palette.Mix(Plum, Dark, 0.45f));
        canvas.Fill(finger, skin);
    }

    protected static void PaintLantern(SKCanvas canvas, float x, bool isLit = true)
    {
        canvas.Line(x, 0, x, 236, Dark, 4);
        if (isLit) PaintGlow(canvas, x, 256, 230, Lamp, 0.65f);
        PaintBox(canvas, SKRect.Create(x - 15, 234, 30, 44), isLit ? Lamp : Oak);
        foreach (float y in (float[])[230, 276]) PaintBox(canvas, SKRect.Create(x - 20, y, 40, 8), Dark);
    }
}
