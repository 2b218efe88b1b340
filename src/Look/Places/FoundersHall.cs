/*
 * Paints one hall at five different hours, from the far wall towards the viewer. The hour sets the
 * colours and three flags, and these decide whether there is a door or a middle window, a laid or
 * a bare table, guests, a host, a lamp or upturned chairs. Things on the floor and the table are
 * placed by a depth, which Down turns into a height in the picture and Across into a distance from
 * the middle line. Both square the depth, so what shares a depth stays in line. Later painting
 * covers earlier painting, so the order of the calls in Paint matters.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>
/// The founders' hall, down the length of its table: candles, guests who can't get up, and their host at the far end. Then
/// somebody at the door, then one lamp, or none; then a morning with the door open and the chairs on the table.
/// </summary>
public sealed class FoundersHall(HallHour hour) : Upland
{
    /// <summary>
    /// Middle is the x of the vanishing line, and Corner is half the width of the far wall. Back is
    /// the y where that wall meets the floor, and Near is the y of depth 1.
    /// </summary>
    private const float Middle = 1010, Corner = 400, Back = 440, Near = 700;

    private static readonly SKColor Linen = new(0xF4, 0xE6, 0xCC), Oak = new(0x7A, 0x4E, 0x30), Violet = new(0x6C, 0x44, 0x90);
    private static readonly SKColor Water = new(0x8C, 0xE0, 0xDC), Dawn = new(0xFF, 0xD8, 0x9C), Brass = new(0xB8, 0x84, 0x3C);

    /// <summary>
    /// A laid table brings the linen, plates, candles, guests and the lamps on the posts. Without
    /// it the bare board is painted instead.
    /// </summary>
    private bool IsLaid => hour is HallHour.Served or HallHour.Knocking;

    private bool IsMorning => hour == HallHour.Morning;

    private bool IsNight => hour is HallHour.Dark or HallHour.Out;

    /// <summary>What stands behind the glass: fog, night, the moon or the sun.</summary>
    private SKColor Outside => hour switch
    {
        HallHour.Morning => new(0xFF, 0xC8, 0x84),
        HallHour.Dark => new(0x44, 0x5C, 0x80),
        HallHour.Out => new(0x74, 0x90, 0xC0),
        _ => new(0x84, 0xA4, 0xAC),
    };

    private SKColor Wall => hour switch
    {
        HallHour.Morning => new(0x8C, 0x66, 0x50),
        HallHour.Dark or HallHour.Out => new(0x1E, 0x22, 0x38),
        _ => new(0x5C, 0x3C, 0x36),
    };

    protected override void Paint(SKCanvas canvas)
    {
        var random = new RandomGenerator(27);
        PaintWalls(canvas, random);
        foreach (float x in (float[])[-300, -165, 165, 300]) PaintWindow(canvas, Middle + x, 33, 235);
        // The middle of the wall holds either the door or a taller window. Both stand between the
        // inner pair of side windows, so only one of them may be painted.
        if (hour == HallHour.Knocking || IsMorning) PaintDoor(canvas);
        else PaintWindow(canvas, Middle, 52, 292);
        PaintFloor(canvas, random);
        for (int bay = 0; bay < 4; bay++) PaintBay(canvas, bay);
        // The host stands at y 480 and the table begins near 453, so he has to come before the
        // table, whose far end then hides his feet.
        if (hour == HallHour.Served) PaintHost(canvas);
        PaintTable(canvas, random);
        if (IsNight) PaintLastLamp(canvas);
        // The fog is laid last, over furniture and people alike, and is much thinner in the
        // morning.
        PaintFog(canvas, 470, 760, IsMorning ? 0.08f : 0.28f);
    }

    /// <summary>Half of something's width at a depth from 0, far, to 1, near.</summary>
    private static float Across(float depth, float far, float near) => float.Lerp(far, near, depth * depth);

    /// <summary>
    /// Depth 0 is 440, 0.5 is 505 and 1 is 700. Lerp doesn't clamp, so depths beyond 1 are allowed
    /// and go on towards the viewer: the table ends at 1.12, which is about 766.
    /// </summary>
    private static float Down(float depth) => float.Lerp(Back, Near, depth * depth);

    private void PaintWalls(SKCanvas canvas, RandomGenerator random)
    {
        var all = new SKRect(0, 0, Width, Height);
        SKColor dark = Palette.Mix(Wall, Ink, 0.75f), dim = Palette.Mix(Wall, Ink, 0.3f);
        PaintBox(canvas, all, Gradients.Across(all, dark, dim, Wall, dim, dark));
        // The courses of the side walls run towards the far end.
        for (int course = -6; course < 9; course++)
            foreach (int side in (int[])[-1, 1])
            {
                // Course 0 is level at 200, which makes that the eye height. Courses above it rise
                // towards the viewer and those below it fall: course 8 runs from 440, the foot of
                // the far wall, to 1160.
                float far = 200 + course * 30, near = 200 + course * 120;
                canvas.Line(Middle + side * Corner, far, Middle + side * 1500, near, Ink.Fade(0.22f), 3);
            }
        // The wall goes 6 below the floor line, and the floor painted later covers the excess, so
        // no seam opens between them.
        var end = new SKRect(Middle - Corner, 0, Middle + Corner, Back + 6);
        using SKPath face = Shapes.Cut(end, 0);
        canvas.Fill(face, Gradients.Down(end, Palette.Mix(Wall, Ink, 0.4f), Palette.Mix(Wall, Linen, 0.06f)));
        canvas.Inside(face, () =>
        {
            // Each row starts up to 50 left of the wall, which keeps the joints from lining up.
            // Stones are 2 smaller than their steps in both directions, and that leaves the
            // mortar.
            for (float y = 0; y < end.Bottom; y += 26)
                for (float x = end.Left - random.Float(0, 50); x < end.Right; x += 58)
                    PaintBox(canvas, new SKRect(x, y, x + 56, y + 24), Linen.Fade(random.Float(0, 0.08f)));
        });
        Grain.Stone.Lay(canvas, face, 0.25f);
    }

    private void PaintWindow(SKCanvas canvas, float x, float half, float height)
    {
        const float sill = 364;
        // The sides are straight up to 0.62 of the height and then bend to a point. A height of
        // 235 gives a shoulder of 145.7, which must be written with a point: in a culture with
        // decimal commas the path would read it as two numbers. Hence the invariant formatting.
        float shoulder = height * 0.62f, bend = height * 0.88f;
        using SKPath glass = Shape(FormattableString.Invariant(
            $"M{-half} 0 V{-shoulder} Q{-half} {-bend} 0 {-height} Q{half} {-bend} {half} {-shoulder} V0 Z")).At(x, sill);
        // The glow goes down before the glass, so it shows only as a halo on the wall around it.
        PaintGlow(canvas, x, sill - height / 2, height * 0.9f, Outside, 0.4f);
        canvas.Fill(glass, Gradients.Down(glass.Bounds, Palette.Mix(Outside, Ink, 0.3f), Palette.Mix(Outside, SKColors.White, 0.4f)));
        canvas.Inside(glass, () =>
        {
            canvas.Line(x, 0, x, sill, Ink.Fade(0.8f), 5);
            // The bars are counted upwards from the sill, so a window of any height has its first
            // one there.
            for (float y = sill; y > sill - height; y -= 34) canvas.Line(x - half, y, x + half, y, Ink.Fade(0.55f), 3);
        });
        // The frame is stroked after the bars and covers their ends.
        canvas.Stroke(glass, Palette.Mix(Wall, Ink, 0.6f), 9);
    }

    /// <summary>Ajar by a hand, with something wet behind it; or wide open, and everybody has gone home.</summary>
    private void PaintDoor(SKCanvas canvas)
    {
        SKColor light = IsMorning ? Dawn : Water;
        using SKPath arch = Shape("M-78 0 V-190 Q-78 -262 0 -292 Q78 -262 78 -190 V0 Z").At(Middle, Back);
        PaintGlow(canvas, Middle, Back - 110, 480, light, 0.6f);
        canvas.Fill(arch, new SKColor(0x34, 0x20, 0x18));
        canvas.Inside(arch, () =>
        {
            if (IsMorning)
            {
                SKColor[] valley = [new(0x7C, 0xB4, 0xD4), new(0xFF, 0xEC, 0xBC), new(0x9C, 0xA8, 0x5C)];
                PaintBox(canvas, arch.Bounds, Gradients.Down(arch.Bounds, valley));
                using SKPath path = Shapes.Poly((Middle - 8, Back - 84), (Middle + 4, Back - 84), (Middle + 60, Back), (Middle - 60, Back));
                canvas.Fill(path, Linen);
                // This leaves only the drawing inside the arch. The frame and the open leaves
                // below are still painted.
                return;
            }
            // From here on the door is closed but for a gap: planks, two iron bands, and light on
            // the threshold.
            for (float x = Middle - 66; x < Middle + 78; x += 22) canvas.Line(x, 0, x, Back, Ink.Fade(0.6f), 3);
            foreach (float y in (float[])[Back - 190, Back - 60]) PaintBox(canvas, SKRect.Create(Middle - 78, y, 156, 12), Ink);
            PaintBox(canvas, SKRect.Create(Middle - 78, Back - 10, 156, 12), light);
            using SKPath gap = Shapes.Poly((Middle + 4, Back - 300), (Middle + 18, Back - 290), (Middle + 26, Back), (Middle - 2, Back));
            // The gap widens from 14 at the top to 28 at the floor. It reaches 300 up, above the
            // arch's tip at 292, and relies on being drawn inside the arch to be cut off there.
            Light.Glow(canvas, gap, light, 22);
            canvas.Fill(gap, Palette.Mix(light, SKColors.White, 0.6f));
        });
        canvas.Stroke(arch, Palette.Mix(Wall, Linen, 0.3f), 12);
        if (!IsMorning) return;
        // The leaves hang from the edges of the opening and swing out over the wall, so they can't
        // be drawn inside the arch. The left one is the right one mirrored.
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath leaf = Shape("M0 0 V-196 L52 -176 V16 Z").At(Middle + side * 78, Back, 1, 0, side < 0);
            Silhouettes.PaintLit(canvas, leaf, Dawn, 2.5f, new SKColor(0x4C, 0x2E, 0x20));
        }
    }

    private void PaintFloor(SKCanvas canvas, RandomGenerator random)
    {
        using SKPath floor = Shapes.Poly((Middle - Corner, Back), (Middle + Corner, Back), (Width + 500, Height), (-500, Height));
        canvas.Fill(floor, Gradients.Down(floor.Bounds, Palette.Mix(Wall, Linen, IsMorning ? 0.4f : 0.12f), Ink));
        canvas.Inside(floor, () =>
        {
            // The outermost boards start 396 from the middle, just inside the corners at 400, and
            // spread to steps of 260 at the lower edge.
            for (int i = -9; i <= 9; i++) canvas.Line(Middle + i * 44, Back, Middle + i * 260, Height, Ink.Fade(0.35f), 3);
            // Equal steps of depth give growing gaps: row 4 lies at about 542 and row 8 at about
            // 846.
            for (int row = 0; row < 9; row++)
                canvas.Line(0, Down(row / 8f * 1.25f), Width, Down(row / 8f * 1.25f), Ink.Fade(0.3f), 2 + row * 0.4f);
            var wet = new SKRect(Middle - 620, Back + 10, Middle + 620, Near + 90);
            // Only the wet light under the door is mirrored in the floor, so the other hours skip
            // this.
            if (hour == HallHour.Knocking) PaintShine(canvas, wet, Middle, Water, 520, random);
        });
    }

    /// <summary>A pair of posts under their beam, with a hanging and a lamp on each.</summary>
    private void PaintBay(SKCanvas canvas, int bay)
    {
        // The four bays have depths 0.12, 0.42, 0.72 and 1.02, and Paint goes through them in that
        // order so that nearer frames cover farther ones.
        float depth = 0.12f + bay * 0.3f, half = Across(depth, 410, 1090), size = 0.5f + depth * 0.9f;
        // The feet move down as the posts move out from the corner, to stay along the side of the
        // floor. Bay 0 is 420 out with its foot at 451, bay 3 about 1117 out at 854.
        float foot = Back + (half - Corner) * 0.577f, eaves = foot - 390 * size;
        using SKPath frame = Line(FormattableString.Invariant(
            $"M{-half} {foot} V{eaves} L0 {eaves - half * 0.3f} L{half} {eaves} V{foot}"), 26 * size, isRound: false).At(Middle, 0);
        Light.Shadow(canvas, frame, 16, 4, 0.5f);
        SKColor shaded = Palette.Mix(Oak, Ink, 0.7f), cloth = Palette.Mix(Violet, Ink, IsMorning ? 0.15f : 0.45f);
        canvas.Fill(frame, Gradients.Across(frame.Bounds, shaded, Palette.Mix(Oak, Wall, 0.3f), shaded));
        foreach (int side in (int[])[-1, 1])
        {
            float x = Middle + side * half;
            using SKPath banner = Shape("M-30 -290 H30 V-110 L0 -134 L-30 -110 Z").At(x, foot, size);
            canvas.Fill(banner, Gradients.Down(banner.Bounds, cloth, Palette.Mix(Violet, Ink, 0.8f)));
            // The hangings stay up at all hours, but the lamps on the posts burn only over a laid
            // table.
            if (!IsLaid) continue;
            PaintGlow(canvas, x, foot - 315 * size, 190 * size, Lamp, 0.6f);
            using SKPath flame = Disc(x, foot - 315 * size, 9 * size);
            canvas.Fill(flame, new SKColor(0xFF, 0xF0, 0xC8));
        }
    }

    /// <summary>He has got up to welcome you, and holds out both hands.</summary>
    private static void PaintHost(SKCanvas canvas)
    {
        const float foot = Back + 40;
        using SKPath coat = Shape("M-30 0 C-34 -60 -36 -112 -28 -146 C-52 -126 -78 -116 -98 -118 L-106 -128 L-98 -138 "
            + "C-74 -142 -52 -160 -30 -180 Q-14 -190 -8 -194 H8 Q14 -190 30 -180 C52 -160 74 -142 98 -138 L106 -128 L98 -118 "
            + "C78 -116 52 -126 28 -146 C36 -112 34 -60 30 0 Z")
            .At(Middle, foot);
        using SKPath face = Disc(0, -212, 19).At(Middle, foot);
        using SKPath hair = Shape("M-22 -208 C-26 -240 26 -244 23 -208 C20 -222 8 -228 -4 -226 C-14 -224 -20 -218 -22 -208 Z")
            .At(Middle, foot);
        using SKPath front = Shape("M-9 -188 H9 L3 -128 L0 -122 L-3 -128 Z").At(Middle, foot);
        // The glow has to lie behind him, and the hair goes over the face to shape it.
        PaintGlow(canvas, Middle, foot - 140, 330, Lamp, 0.75f);
        Silhouettes.PaintLit(canvas, coat, Lamp, 3, Palette.Mix(Violet, Ink, 0.35f));
        canvas.Fill(face, new SKColor(0xE4, 0xCC, 0xB4));
        canvas.Fill(hair, Linen);
        canvas.Fill(front, Linen);
        // The hands are set at 106 to each side and 128 up, where the sleeves of the coat end.
        foreach (int side in (int[])[-1, 1])
        {
            using SKPath hand = Disc(side * 106, -128, 9).At(Middle, foot);
            canvas.Fill(hand, new SKColor(0xE4, 0xCC, 0xB4));
        }
    }

    private void PaintTable(SKCanvas canvas, RandomGenerator random)
    {
        // The far edge is at about 453 with a half width of 96, the near one at about 766 with
        // 540. Other things on the table repeat this slope in their own numbers, so a change here
        // has to be carried over to them.
        float far = Down(0.22f), near = Down(1.12f);
        using SKPath top = Shapes.Poly((Middle - 96, far), (Middle + 96, far), (Middle + 540, near), (Middle - 540, near));
        // Guests come before the board, which covers whatever of them reaches over its edge. The
        // far seats are first, so nearer guests overlap them.
        if (IsLaid) for (int seat = 0; seat < 4; seat++) PaintGuests(canvas, seat);
        Light.Shadow(canvas, top, 30, 8, 0.7f);
        SKColor board = IsLaid ? Linen : IsNight ? Palette.Mix(Oak, Ink, 0.45f) : Oak;
        // With the lamp out, the board catches the light from the windows instead.
        SKColor shine = hour == HallHour.Out ? Outside : Lamp;
        canvas.Fill(top, Gradients.Down(top.Bounds, Palette.Mix(board, shine, 0.25f), Palette.Mix(board, Ink, IsLaid ? 0.35f : 0.25f)));
        if (IsLaid)
        {
            using SKPath runner = Shapes.Poly((Middle - 18, far), (Middle + 18, far), (Middle + 110, near), (Middle - 110, near));
            canvas.Fill(runner, new SKColor(0x8C, 0x2C, 0x2C));
            // Places run from far to near, at depths 0.28 to 1.04, and the candles change sides
            // from one to the next, starting on the right.
            for (int place = 0; place < 5; place++) PaintPlaces(canvas, 0.28f + place * 0.19f, place % 2 == 0 ? 1 : -1);
            return;
        }
        // Whoever had to sit here for too long has left a mark.
        for (int i = 0; i < 90; i++)
        {
            // The marks start within the edges: at depth 0.26 they lie at most 99 from the middle,
            // where the board reaches about 103.
            float depth = random.Float(0.26f, 1.1f), x = Middle + random.Float(-0.85f, 0.85f) * Across(depth, 92, 450), y = Down(depth);
            canvas.Line(x, y, x + random.Float(-26, 26) * depth, y + random.Float(3, 14) * depth, Linen.Fade(0.35f), 1 + 2 * depth);
        }
        // Chairs are put up only in the morning, in three pairs from far to near. At night the
        // bare table has just its marks.
        for (int chair = 0; chair < 3 && IsMorning; chair++) PaintUpturned(canvas, 0.44f + chair * 0.26f);
    }

    /// <summary>Two who sit opposite each other, and would like to go, or the one who is left.</summary>
    private void PaintGuests(SKCanvas canvas, int seat)
    {
        // Both the figure's size and its place follow from the depth: seat 0 has depth 0.36 and
        // size 0.93, seat 3 has 1.02 and 1.72.
        float depth = 0.36f + seat * 0.22f, size = 0.5f + depth * 1.2f, foot = Down(depth) + 60 * size;
        SKPath[] hats =
        [
            Shape("M-34 -112 Q0 -156 34 -112 Z"), Shape("M-44 -112 H44 L40 -120 H20 V-142 H-20 V-120 H-40 Z"),
            Line("M-22 -118 L-30 -152 M0 -122 V-162 M22 -118 L32 -150", 6), Shape("M-26 -108 C-30 -150 30 -150 26 -108 Z"),
        ];
        // The side, -1 or 1, becomes 0 or 1 in the choice of hat, so two who face each other
        // differ. Seat 3 has hat 3 on the left and wraps round to hat 0 on the right. During the
        // knocking, even seats lose their right guest and odd ones their left.
        foreach (int side in (int[])[-1, 1])
        {
            // The river knocks when half of them have gone home.
            if (hour == HallHour.Knocking && side == (seat % 2 == 0 ? 1 : -1)) continue;
            float x = Middle + side * (Across(depth, 120, 480) + 34 * size);
            using SKPath guest = Shape("M-44 0 C-46 -50 -34 -72 -12 -78 L12 -78 C34 -72 46 -50 44 0 Z").With(Disc(0, -97, 22))
                .With(hats[(seat + (side + 1) / 2) % hats.Length]).At(x, foot, size, -side * 4);
            // The light on their edges comes from the door while it knocks, and otherwise from the
            // lamps.
            Silhouettes.PaintLit(canvas, guest, hour == HallHour.Knocking ? Water : Lamp, 2.6f, Palette.Mix(Ink, Wall, 0.25f));
        }
    }

    /// <summary>Two plates, and a candle beside the runner.</summary>
    private static void PaintPlaces(SKCanvas canvas, float depth, int candleSide)
    {
        float y = Down(depth), size = 0.3f + depth * 0.9f;
        foreach (int side in (int[])[-1, 1])
        {
            float at = Middle + side * Across(depth, 66, 330);
            using SKPath plate = Oval(at, y, 46 * size, 15 * size), soup = Oval(at, y - 1, 31 * size, 9 * size);
            canvas.Fill(plate, new SKColor(0x3C, 0x74, 0x74));
            canvas.Fill(soup, new SKColor(0xC8, 0x8C, 0x44));
        }
        // At depth 1 the candle stands 130 from the middle, clear of the runner, which is about 91
        // wide on that side, and of the plates around 330.
        float x = Middle + candleSide * Across(depth, 22, 130), wick = y - 66 * size;
        canvas.Line(x, y, x, y - 22 * size, Brass, 15 * size);
        // The candle starts 2 sizes below the top of its holder and ends just under the flame's
        // lower tip, so the three join without gaps.
        canvas.Line(x, y - 20 * size, x, wick + 12 * size, Linen, 8 * size);
        PaintGlow(canvas, x, wick, 190 * size, Lamp, 0.6f);
        using SKPath flame = Oval(x, wick, 5 * size, 13 * size);
        canvas.Fill(flame, new SKColor(0xFF, 0xF6, 0xDC));
    }

    /// <summary>Seat on the board, legs in the air, and the back hanging down outside.</summary>
    private static void PaintUpturned(SKCanvas canvas, float depth)
    {
        float size = 0.35f + depth * 0.8f;
        SKColor wood = new(0x38, 0x22, 0x1A);
        foreach (int side in (int[])[-1, 1])
        {
            // 78 and 446 are the half widths of the table top at depths 0 and 1, so the chair
            // follows its edge. It sits 30 sizes further in, and the mirroring on the left makes
            // both backs hang outwards.
            float x = Middle + side * (Across(depth, 78, 446) - 30 * size), y = Down(depth) + 6;
            using SKPath back = Line("M30 0 L38 86 M46 -12 L56 66 M33 30 L50 14 M36 58 L53 40 M38 84 L56 64", 8)
                .At(x, y, size, 0, side < 0);
            using SKPath legs = Line("M-30 0 L-37 -80 M26 0 L30 -80 M-16 -14 L-21 -74 M42 -14 L48 -74", 8)
                .At(x, y, size, 0, side < 0);
            using SKPath seat = Shapes.Poly((-36, 4), (32, 4), (50, -16), (-20, -16)).At(x, y, size, 0, side < 0);
            // The seat is last because it hides where the legs and the back are joined to it.
            foreach (SKPath part in (SKPath[])[back, legs, seat]) Silhouettes.PaintLit(canvas, part, Dawn, 2, wood);
        }
    }

    private void PaintLastLamp(SKCanvas canvas)
    {
        const float x = Middle + 60, y = 452;
        // Of the two night hours only the dark one has a burning lamp. In the other the same lamp
        // stands there in duller metal, with no glow.
        bool isLit = hour == HallHour.Dark;
        SKColor metal = isLit ? Brass : Palette.Mix(Brass, Wall, 0.35f);
        if (isLit) PaintGlow(canvas, x, y, 620, Lamp, 0.8f);
        canvas.Line(x, y + 60, x, y + 104, metal, 11);
        using SKPath bowl = Shape("M-17 20 H17 V30 H32 C32 54 14 66 0 66 C-14 66 -32 54 -32 30 H-17 Z").At(x, y);
        using SKPath foot = Shapes.Poly((x - 34, y + 112), (x - 8, y + 98), (x + 8, y + 98), (x + 34, y + 112));
        using SKPath globe = Shape("M-15 20 C-36 4 -28 -26 -11 -36 L-9 -74 H9 L11 -36 C28 -26 36 4 15 20 Z").At(x, y);
        canvas.Fill(foot, metal);
        canvas.Fill(bowl, Gradients.Across(bowl.Bounds, metal, Palette.Mix(metal, Linen, 0.3f), Palette.Mix(metal, Ink, 0.5f)));
        if (isLit) Light.Glow(canvas, globe, Lamp, 26);
        canvas.Fill(globe, isLit ? new SKColor(0xFF, 0xF0, 0xC8) : Palette.Mix(Outside, Ink, 0.7f));
        // What follows belongs to a lamp that has gone out: moonlight along the glass, a black
        // wick and a thread of smoke.
        if (isLit) return;
        canvas.Stroke(globe, Outside.Fade(0.7f), 2.5f);
        canvas.Line(x, y + 18, x, y + 4, Ink, 5);
        using SKPath smoke = Line("M0 -80 C-16 -104 16 -122 0 -146 C-12 -164 8 -178 2 -196", 5).At(x, y);
        canvas.Fill(smoke, Linen.Fade(0.3f));
    }

    /// <summary>
    /// A circle of radius 1 is scaled first and moved afterwards, so x and y are the centre
    /// whatever the size.
    /// </summary>
    private static SKPath Oval(float x, float y, float halfWidth, float halfHeight) =>
        Disc(0, 0, 1).Transformed(SKMatrix.CreateScaleTranslation(halfWidth, halfHeight, x, y));
}
