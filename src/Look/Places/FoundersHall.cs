using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The founders' hall, down the length of its table: candles, guests who can't get up, and their host at the far end. Then
/// somebody at the door, then one lamp, then a morning with the chairs on the table.
/// </summary>
public sealed class FoundersHall(HallHour hour) : Upland
{
    private const float Middle = 1010, Back = 380, Near = 700;

    private static readonly SKColor Linen = new(0xF4, 0xE6, 0xCC), Oak = new(0x6A, 0x44, 0x2C), Violet = new(0x6C, 0x44, 0x90);
    private static readonly SKColor Water = new(0x8C, 0xE0, 0xDC), Dawn = new(0xFF, 0xD8, 0x9C);

    /// <summary>What stands behind the glass: fog, night or the sun.</summary>
    private SKColor Outside => hour switch
    {
        HallHour.Morning => Dawn,
        HallHour.Dark => new(0x44, 0x5C, 0x80),
        _ => new(0x84, 0xA4, 0xAC),
    };

    private bool IsLaid => hour is HallHour.Served or HallHour.Knocking;

    private SKColor Wall => hour switch
    {
        HallHour.Morning => new(0xA8, 0x84, 0x64),
        HallHour.Dark => new(0x1E, 0x22, 0x38),
        _ => new(0x54, 0x38, 0x34),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(27);
        PaintWalls(canvas, random);
        foreach (float x in (float[])[Middle - 300, Middle - 150, Middle + 150, Middle + 300]) PaintWindow(canvas, x, 62, 230);
        if (hour == HallHour.Knocking) PaintDoor(canvas);
        else PaintWindow(canvas, Middle, 84, 286);
        PaintFloor(canvas, random);
        for (int bay = 3; bay >= 0; bay--) PaintBay(canvas, bay);
        if (IsLaid) PaintHost(canvas);
        PaintTable(canvas, random);
        if (hour == HallHour.Dark) PaintLastLamp(canvas);
        if (hour == HallHour.Morning) PaintSunbeams(canvas);
        PaintFog(canvas, 470, 760, hour == HallHour.Morning ? 0.1f : 0.3f);
    }

    /// <summary>The half width of the room, or of the table in it, at a depth from 0, far, to 1, near.</summary>
    private static float Across(float depth, float far, float near) => float.Lerp(far, near, depth * depth);

    private static float Down(float depth) => float.Lerp(Back + 60, Near, depth * depth);

    private void PaintWalls(SKCanvas canvas, RandomGenerator random)
    {
        var all = new SKRect(0, 0, Width, Height);
        PaintBox(canvas, all, Gradients.Down(all, Palette.Mix(Wall, Ink, 0.75f), Wall, Ink));
        var end = new SKRect(Middle - 400, 0, Middle + 400, Back + 70);
        using SKPath face = Shapes.Cut(end, 0);
        canvas.Fill(face, Gradients.Down(end, Palette.Mix(Wall, Ink, 0.35f), Wall));
        for (float y = 0; y < end.Bottom; y += 26)
            for (float x = end.Left - random.Float(0, 50); x < end.Right; x += 58)
                PaintBox(canvas, new SKRect(MathF.Max(x, end.Left), y, MathF.Min(x + 56, end.Right), y + 24), Linen.Fade(random.Float(0, 0.07f)));
        Grain.Stone.Lay(canvas, face, 0.5f);
        // Beams of the roof, closer together the farther they are.
        for (int beam = 0; beam < 5; beam++)
        {
            float depth = beam / 4f, half = Across(depth, 420, 1300), y = 60 - depth * 150;
            using SKPath arch = Line(FormattableString.Invariant($"M{-half} {230 + depth * 190} L{-half} {y + 50} L0 {y - 40} L{half} {y + 50} V{230 + depth * 190}"), 18 + depth * 34)
                .At(Middle, 0);
            Light.Shadow(canvas, arch, 14, 4, 0.5f);
            canvas.Fill(arch, Gradients.Across(arch.Bounds, Palette.Mix(Oak, Ink, 0.75f), Palette.Mix(Oak, Wall, 0.3f), Palette.Mix(Oak, Ink, 0.75f)));
        }
    }

    private void PaintWindow(SKCanvas canvas, float x, float half, float height)
    {
        half *= 0.62f;
        string outline = FormattableString.Invariant($"M{-half} 0 V{-height * 0.62f} Q{-half} {-height * 0.88f} 0 {-height} Q{half} {-height * 0.88f} {half} {-height * 0.62f} V0 Z");
        using SKPath glass = Shape(outline).At(x, Back - 16);
        PaintGlow(canvas, x, Back - height / 2, height * 0.9f, Outside, hour == HallHour.Morning ? 0.75f : 0.4f);
        canvas.Fill(glass, Gradients.Down(glass.Bounds, Palette.Mix(Outside, Ink, 0.35f), Palette.Mix(Outside, SKColors.White, 0.35f)));
        canvas.Inside(glass, () =>
        {
            canvas.Line(x, 0, x, Back, Ink.Fade(0.8f), 5);
            for (float y = Back - 16; y > Back - height; y -= 34) canvas.Line(x - half, y, x + half, y, Ink.Fade(0.55f), 3);
        });
        canvas.Stroke(glass, Palette.Mix(Wall, Ink, 0.6f), 9);
    }

    /// <summary>Nobody is to be seen in it, but it is wet.</summary>
    private void PaintDoor(SKCanvas canvas)
    {
        using SKPath arch = Shape("M-78 0 V-190 Q-78 -262 0 -292 Q78 -262 78 -190 V0 Z").At(Middle, Back + 40);
        PaintGlow(canvas, Middle, Back - 90, 460, Water, 0.55f);
        canvas.Fill(arch, new SKColor(0x34, 0x20, 0x18));
        canvas.Inside(arch, () =>
        {
            for (float x = Middle - 66; x < Middle + 78; x += 22) canvas.Line(x, 0, x, Back + 40, Ink.Fade(0.6f), 3);
            foreach (float y in (float[])[Back - 150, Back - 20]) PaintBox(canvas, SKRect.Create(Middle - 78, y, 156, 12), Ink);
            PaintBox(canvas, SKRect.Create(Middle - 78, Back + 28, 156, 12), Water);
            // It stands ajar, by a hand.
            using SKPath gap = Shapes.Poly((Middle + 4, Back - 260), (Middle + 18, Back - 250), (Middle + 26, Back + 40), (Middle - 2, Back + 40));
            Light.Glow(canvas, gap, Water, 22);
            canvas.Fill(gap, Palette.Mix(Water, SKColors.White, 0.6f));
        });
        canvas.Stroke(arch, Palette.Mix(Wall, Linen, 0.35f), 12);
    }

    private void PaintFloor(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath floor = Shapes.Poly((Middle - 400, Back + 60), (Middle + 400, Back + 60), (Width + 500, Height), (-500, Height));
        canvas.Fill(floor, Gradients.Down(floor.Bounds, Palette.Mix(Wall, Linen, hour == HallHour.Morning ? 0.35f : 0.1f), Ink));
        canvas.Inside(floor, () =>
        {
            for (int i = -9; i <= 9; i++) canvas.Line(Middle + i * 44, Back + 60, Middle + i * 260, Height, Ink.Fade(0.35f), 3);
            for (int row = 0; row < 9; row++)
                canvas.Line(0, Down(row / 8f * 1.25f), Width, Down(row / 8f * 1.25f), Ink.Fade(0.3f), 2 + row * 0.4f);
            if (hour == HallHour.Knocking) PaintShine(canvas, new SKRect(Middle - 620, Back + 70, Middle + 620, Near + 90), Middle, Water, 520, random);
        });
    }

    /// <summary>Hangings and a lamp on both sides of the room.</summary>
    private void PaintBay(SKCanvas canvas, int bay)
    {
        float depth = (3 - bay) / 3f, half = Across(depth, 445, 1010), size = 0.55f + depth * 0.9f, foot = Down(depth) - 20;
        foreach (int side in (int[])[-1, 1])
        {
            float x = Middle + side * half;
            using SKPath banner = Shape("M-34 -270 H34 V-70 L0 -96 L-34 -70 Z").At(x, foot, size);
            canvas.Fill(banner, Gradients.Down(banner.Bounds, Palette.Mix(Violet, Ink, hour == HallHour.Morning ? 0.2f : 0.55f), Ink));
            if (hour is HallHour.Dark or HallHour.Morning) continue;
            float lamp = foot - 300 * size;
            PaintGlow(canvas, x, lamp, 190 * size, Lamp, 0.6f);
            using SKPath flame = Disc(x, lamp, 9 * size);
            canvas.Fill(flame, new SKColor(0xFF, 0xF0, 0xC8));
        }
    }

    /// <summary>He has got up to welcome you, and holds out both hands.</summary>
    private void PaintHost(SKCanvas canvas)
    {
        if (hour == HallHour.Knocking) return;
        using SKPath host = Shape("M-26 0 C-30 -60 -34 -110 -26 -142 L-92 -120 L-104 -128 L-100 -140 L-30 -176 Q-12 -188 -9 -194 L9 -194 Q12 -188 30 -176 "
            + "L100 -140 L104 -128 L92 -120 L26 -142 C34 -110 30 -60 26 0 Z").With(Disc(0, -214, 23)).At(Middle, Back + 96, 1.02f);
        PaintGlow(canvas, Middle, Back - 50, 330, Lamp, 0.75f);
        Silhouettes.PaintLit(canvas, host, Lamp, 3, Palette.Mix(Violet, Ink, 0.45f));
        using SKPath front = Shapes.Poly((Middle - 9, Back - 90), (Middle + 9, Back - 90), (Middle, Back - 30));
        canvas.Fill(front, Linen);
    }

    private void PaintTable(SKCanvas canvas, RandomGenerator random)
    {
        float far = Down(0.16f), near = Down(1.12f);
        using SKPath top = Shapes.Poly((Middle - 92, far), (Middle + 92, far), (Middle + 540, near), (Middle - 540, near));
        if (IsLaid) for (int seat = 0; seat < 4; seat++) PaintGuests(canvas, seat);
        Light.Shadow(canvas, top, 30, 8, 0.7f);
        SKColor cloth = IsLaid ? Linen : hour == HallHour.Dark ? Palette.Mix(Oak, Ink, 0.5f) : Palette.Mix(Oak, Dawn, 0.25f);
        canvas.Fill(top, Gradients.Down(top.Bounds, Palette.Mix(cloth, Lamp, 0.2f), Palette.Mix(cloth, Ink, IsLaid ? 0.35f : 0.2f)));
        if (IsLaid)
        {
            using SKPath runner = Shapes.Poly((Middle - 18, far), (Middle + 18, far), (Middle + 110, near), (Middle - 110, near));
            canvas.Fill(runner, new SKColor(0x8C, 0x2C, 0x2C));
            for (int place = 0; place < 5; place++) PaintPlaces(canvas, 0.24f + place * 0.2f);
        }
        else
            for (int i = 0; i < 90; i++)
            {
                float depth = random.Float(0.2f, 1.1f), x = Middle + random.Float(-0.85f, 0.85f) * Across(depth, 92, 450), y = Down(depth);
                canvas.Line(x, y, x + random.Float(-26, 26) * depth, y + random.Float(3, 14) * depth, Linen.Fade(0.35f), 1 + 2 * depth);
            }
        if (hour == HallHour.Morning)
            for (int chair = 0; chair < 4; chair++) PaintUpturned(canvas, 0.3f + chair * 0.22f);
    }

    /// <summary>Two who sit opposite each other, and would like to go.</summary>
    private void PaintGuests(SKCanvas canvas, int seat)
    {
        float depth = 0.32f + seat * 0.23f, size = 0.5f + depth * 1.25f, foot = Down(depth) + 60 * size;
        SKPath[] hats =
        [
            Shape("M-34 -112 Q0 -156 34 -112 Z"), Shape("M-44 -112 H44 L40 -120 H20 V-142 H-20 V-120 H-40 Z"),
            Line("M-22 -118 L-30 -152 M0 -122 V-162 M22 -118 L32 -150", 6), Shape("M-26 -108 C-30 -150 30 -150 26 -108 Z"),
        ];
        foreach (int side in (int[])[-1, 1])
        {
            float x = Middle + side * (Across(depth, 120, 480) + 34 * size);
            using SKPath guest = Shape("M-44 0 C-46 -50 -34 -72 -12 -78 L12 -78 C34 -72 46 -50 44 0 Z").With(Disc(0, -97, 22))
                .With(hats[(seat + (side + 1) / 2) % hats.Length]).At(x, foot, size, -side * 4);
            Silhouettes.PaintLit(canvas, guest, hour == HallHour.Knocking ? Water : Lamp, 2.6f, Palette.Mix(Ink, Wall, 0.25f));
        }
    }

    private static void PaintPlaces(SKCanvas canvas, float depth)
    {
        float y = Down(depth), size = 0.3f + depth * 0.9f;
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath plate = Disc(0, 0, 1).Transformed(SKMatrix.CreateScaleTranslation(46 * size, 15 * size, Middle + side * Across(depth, 62, 330), y));
            canvas.Fill(plate, new SKColor(0x3C, 0x74, 0x74));
        }
        float wick = y - 74 * size;
        canvas.Line(Middle, y, Middle, wick + 10 * size, Linen, 9 * size);
        PaintGlow(canvas, Middle, wick, 210 * size, Lamp, 0.65f);
        using SKPath flame = Disc(0, 0, 1).Transformed(SKMatrix.CreateScaleTranslation(6 * size, 15 * size, Middle, wick));
        canvas.Fill(flame, new SKColor(0xFF, 0xF6, 0xDC));
    }

    private static void PaintUpturned(SKCanvas canvas, float depth)
    {
        float size = 0.4f + depth * 0.95f;
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath chair = Line("M-30 0 H30 M-26 0 V-74 M26 0 V-74 M-10 0 V-62 M12 0 V-62 M-30 -6 H30", 9)
                .At(Middle + side * Across(depth, 58, 310), Down(depth) + 6, size, side * 3);
            Silhouettes.PaintLit(canvas, chair, Dawn, 2, Palette.Mix(Oak, Ink, 0.55f));
        }
    }

    private static void PaintLastLamp(SKCanvas canvas)
    {
        const float x = Middle + 60, y = 452;
        PaintGlow(canvas, x, y, 620, Lamp, 0.8f);
        canvas.Line(x, y + 10, x, y + 104, new SKColor(0xB8, 0x84, 0x3C), 9);
        using SKPath foot = Shapes.Poly((x - 34, y + 112), (x - 8, y + 98), (x + 8, y + 98), (x + 34, y + 112));
        using SKPath globe = Shape("M-15 20 C-38 0 -30 -38 -12 -48 H12 C30 -38 38 0 15 20 Z").At(x, y);
        canvas.Fill(foot, new SKColor(0xB8, 0x84, 0x3C));
        Light.Glow(canvas, globe, Lamp, 26);
        canvas.Fill(globe, new SKColor(0xFF, 0xF0, 0xC8));
    }

    private static void PaintSunbeams(SKCanvas canvas)
    {
        foreach (float x in (float[])[Middle - 300, Middle - 150, Middle, Middle + 150, Middle + 300])
        {
            using SKPath beam = Shapes.Poly((x - 34, 130), (x + 34, 130), (x + (x - Middle) * 0.9f + 150, 820), (x + (x - Middle) * 0.9f - 90, 820));
            Light.Glow(canvas, beam, Dawn, 30, 0.28f);
        }
        PaintGlow(canvas, Middle, 220, 760, Dawn, 0.45f);
    }
}
