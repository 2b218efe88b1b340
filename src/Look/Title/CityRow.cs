/*
 * Builds and paints one row of a river town. The constructor turns the row number into scale,
 * ground line and river width; Paint then builds banks and bridge as two paths, fills them, and
 * lays windows and ripples over them. AddHouse and BuildMill fill _windows on the way, so both
 * paths must be built before the windows are painted. All steps draw from one seeded generator, so
 * their order shapes the row. An instance is good for one Paint: a second would add more windows
 * and carry on with the random numbers.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>One row of the city: a bridge with mills on its piers, and houses that climb away from the river on both banks.</summary>
internal sealed class CityRow
{
    /// <summary>Where the river runs towards us.</summary>
    public const float Middle = 1200;

    /// <summary>
    /// Houses start within this distance of the river's edge; the bank runs on to 1500, so the last
    /// one still has ground under it.
    /// </summary>
    private const float Reach = 1260;
    private const int Spans = 5;

    private readonly int _number;
    private readonly RandomGenerator _random;
    private readonly List<SKRect> _windows = [];
    private readonly float _halfRiver;

    public CityRow(int number)
    {
        _number = number;
        _random = new RandomGenerator(70 + number);
        Depth = number / (float)(TitleCity.Rows - 1);
        float near = Nearness(number);
        Scale = 0.14f + 0.9f * near;
        // Row 0 stands at 712 beside a river 104 wide, row 8 at about 1004 beside one 1184 wide.
        Foot = 712 + 292 * near;
        _halfRiver = 52 + 540 * near;
    }

    /// <summary>0 for the farthest row, 1 for the nearest.</summary>
    public float Depth { get; }

    public float Scale { get; }

    /// <summary>How far down the picture the bridge stands.</summary>
    public float Foot { get; }

    public void Paint(SKCanvas canvas)
    {
        using SKPath banks = BuildBanks(), bridge = BuildBridge();
        PaintLit(canvas, banks);
        PaintLit(canvas, bridge);
        foreach (SKRect window in _windows) PaintWindow(canvas, window);
        if (Depth < 1) PaintRipples(canvas);
    }

    /// <summary>
    /// The steps grow by 1.29 from row to row, and 6.67 brings the last row to about 1: row 0 gives
    /// 0, row 4 gives 0.27, row 8 gives 1.00. BuildBanks also asks for row 9, which gives 1.33.
    /// </summary>
    private static float Nearness(int number) => (MathF.Pow(1.29f, number) - 1) / 6.67f;

    private SKPath BuildBanks()
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        foreach (int side in (int[])[-1, 1])
        {
            float edge = Middle + side * _halfRiver, next = Nearness(_number + 1);
            // The bank ends 6 below the Foot of the next row (718 against 712), so that no gap
            // shows between the two.
            float nextEdge = Middle + side * (52 + 540 * next), nextFoot = 718 + 292 * next;
            float end = edge + side * 1500;
            Add(builder, new(edge, Foot - 4 * Scale), new(end, Foot - 194 * Scale), new(end, nextFoot), new(nextEdge, nextFoot));
            for (float away = 4 * Scale; away < Reach;) away += AddHouse(builder, edge, side, away);
        }
        return builder.Detach();
    }

    /// <summary>Adds a house, or a tower now and then; gives the room that it takes.</summary>
    private float AddHouse(SKPathBuilder builder, float edge, int side, float away)
    {
        bool isTower = _random.Int(0, 11) == 0;
        float width = _random.Float(26, 48) * Scale * (isTower ? 0.72f : 1);
        float height = _random.Float(34, 78) * Scale * (isTower ? 2.3f : 1);
        float roof = _random.Float(20, 42) * Scale * (isTower ? 1.9f : 1);
        // The ground climbs with the bank, 190 * Scale over 1500, but lies 12 * Scale below its
        // edge. With the walls going down another 40 * Scale, no house hangs in the air on the
        // slope.
        float x = edge + side * (away + width / 2), ground = Foot + 8 * Scale - away / 1500 * 190 * Scale, eaves = ground - height;
        float half = width / 2, overhang = width * 0.58f, ridge = x + _random.Float(-0.15f, 0.15f) * width, foot = ground + 40 * Scale;
        Add(builder, new(x - half, foot), new(x - half, eaves), new(x - overhang, eaves), new(ridge, eaves - roof),
            new(x + overhang, eaves), new(x + half, eaves), new(x + half, foot));
        if (_random.Int(0, 3) == 0)
        {
            float left = x + width * 0.2f, right = left + 5 * Scale, top = eaves - roof * 0.95f;
            Add(builder, new(left, eaves), new(left, top), new(right, top), new(right, eaves));
        }
        for (int i = 0; i < 2; i++)
        {
            if (_random.Int(0, 3) > 0) continue;
            float top = ground - height * _random.Float(0.35f, 0.85f);
            // The left edges lie at -0.28 and +0.08 of the width from the middle of the house.
            _windows.Add(SKRect.Create(x - width * (0.28f - i * 0.36f), top, 5.5f * Scale, 8.5f * Scale));
        }
        return width + (_random.Int(0, 6) == 0 ? 14 * Scale : 1);
    }

    /// <summary>Shapes that turn different ways would cut holes into each other.</summary>
    private static void Add(SKPathBuilder builder, params SKPoint[] points)
    {
        // This sums up to twice the signed area, which is positive for points that run clockwise
        // on the screen, where y grows downwards. The right bank comes out positive; the left one
        // comes out negative and is reversed.
        float area = 0;
        for (int i = 0; i < points.Length; i++)
        {
            SKPoint a = points[i], b = points[(i + 1) % points.Length];
            area += a.X * b.Y - b.X * a.Y;
        }
        if (area < 0) Array.Reverse(points);
        builder.AddPoly(points, close: true);
    }

    private SKPath BuildBridge()
    {
        float span = _halfRiver * 2 / Spans, rise = MathF.Min(52 * Scale, span * 0.42f);
        SKPath bridge = Box(Middle - _halfRiver - 4, Foot, Middle + _halfRiver + 4, Foot + rise + 14 * Scale);
        // An arch takes 0.86 of its span and leaves 0.14 as the pier between two openings: in row
        // 8 about 33 of 237.
        for (int i = 0; i < Spans; i++) bridge = bridge.Less(BuildArch(Middle - _halfRiver + (i + 0.5f) * span, span * 0.43f, rise));
        for (int i = 1; i < Spans; i++)
        {
            // One pier stays open, so that the light comes down the river.
            if (i == 2 + _number % 2) continue;
            // Piers 1 and 2 have the wheel on their right, 3 and 4 on their left, so the wheels
            // lie towards the middle. Even rows leave out pier 2 and odd rows pier 3.
            bridge = bridge.With(BuildMill(Middle - _halfRiver + i * span, span, i < 3 ? 1 : -1));
        }
        return bridge;
    }

    private SKPath BuildArch(float x, float half, float rise)
    {
        using var builder = new SKPathBuilder();
        float foot = Foot + rise;
        // This is 6 * Scale below the lower edge of the box, so that the cut opens it downwards.
        builder.MoveTo(x - half, foot + 20 * Scale);
        builder.LineTo(x - half, foot - rise * 0.1f);
        // A curve stays short of its control points: the crown lies at Foot + 0.225 * rise + 3 *
        // Scale, and that much of the deck remains above the opening.
        builder.CubicTo(x - half * 0.92f, Foot + 4 * Scale, x + half * 0.92f, Foot + 4 * Scale, x + half, foot - rise * 0.1f);
        builder.LineTo(x + half, foot + 20 * Scale);
        builder.Close();
        return builder.Detach();
    }

    /// <summary>A house on a pier, and its wheel in the water beside it.</summary>
    private SKPath BuildMill(float x, float span, int wheelSide)
    {
        float width = 34 * Scale + span * 0.05f, height = _random.Float(40, 58) * Scale, top = Foot - height;
        _windows.Add(SKRect.Create(x - 4 * Scale, Foot - height * 0.8f, 8 * Scale, 11 * Scale));
        SKPath house = Shapes.Poly((x - width / 2, Foot + 3), (x - width / 2, top), (x - width * 0.6f, top), (x, top - 30 * Scale),
            (x + width * 0.6f, top), (x + width / 2, top), (x + width / 2, Foot + 3));

        float radius = 22 * Scale, hub = x + wheelSide * (width / 2 + 25 * Scale), water = Foot + 30 * Scale;
        SKPath wheel = Ring(hub, water, radius, 4.6f * Scale);
        // Four bars through the hub make eight spokes, 45 degrees apart, which stick out past the
        // ring to 1.2 of its radius. The row number turns the wheels differently in each row.
        for (int i = 0; i < 4; i++)
        {
            (float down, float across) = MathF.SinCos(i * MathF.PI / 4 + 0.3f + _number);
            SKPoint middle = new(hub, water), spoke = new(across * radius * 1.2f, down * radius * 1.2f);
            SKPoint side = new(-down * 1.7f * Scale, across * 1.7f * Scale);
            wheel = wheel.With(Shapes.Poly(middle - spoke - side, middle - spoke + side, middle + spoke + side, middle + spoke - side));
        }
        return house.With(wheel);
    }

    /// <summary>Lit from the split: an edge of light on the side that faces it, the rest in the row's own dark.</summary>
    private void PaintLit(SKCanvas canvas, SKPath shape)
    {
        // The power brings the dark on early: row 1 has a Depth of 0.125 but mixes at 0.32, row 4
        // at 0.68.
        SKColor ink = Palette.Mix(new(0x74, 0x80, 0x74), new(0x06, 0x10, 0x15), MathF.Pow(Depth, 0.55f));
        SKColor light = Palette.Mix(new(0xFF, 0xE6, 0xBC), Palette.Ember, 0.2f + 0.5f * Depth);
        canvas.Fill(shape, Gradients.Radial(Middle, Foot - 60, 820, light, Palette.Mix(light, ink, 0.45f), Palette.Mix(light, ink, 0.9f)));
        canvas.Inside(shape, () =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                canvas.Save();
                // The clip has to come before the shift, or the border between the two sides would
                // move away from Middle.
                canvas.ClipRect(side < 0 ? new SKRect(-2000, 0, Middle, 2000) : new SKRect(Middle, 0, 4000, 2000));
                // The ink moves outwards and down, and what it uncovers is the lit edge. The fixed
                // 0.5 keeps that edge 0.86 wide in row 0, where 2.6 * Scale is just 0.36.
                canvas.Translate(side * (2.6f * Scale + 0.5f), 2.4f * Scale);
                var height = new SKRect(0, Foot - 170 * Scale, 0, Foot + 60 * Scale);
                canvas.Fill(shape, Gradients.Down(height, Palette.Mix(ink, new(0x7C, 0x94, 0x8C), 0.12f), ink));
                canvas.Restore();
            }
        });
    }

    private void PaintWindow(SKCanvas canvas, SKRect window)
    {
        canvas.Fill(Shapes.Cut(window, 0), new SKColor(0xFF, 0xC8, 0x78).Fade(0.47f + 0.51f * Depth));
        // Row 3 has a Scale of 0.29 and gets no halo; row 4, with 0.38, is the first that does.
        if (Scale < 0.35f) return;
        float reach = 20 * Scale;
        canvas.Fill(Shapes.Disc(window.MidX, window.MidY, reach),
            Gradients.Radial(window.MidX, window.MidY, reach, Palette.Ember.Fade(0.39f), Palette.Ember.Fade(0)), SKBlendMode.Screen);
    }

    /// <summary>Light on the water in front of the bridge.</summary>
    private void PaintRipples(SKCanvas canvas)
    {
        for (int i = 0; i < 46; i++)
        {
            float x = Middle + _random.Float(-1, 1) * _halfRiver, y = Foot + _random.Float(68, 138) * Scale,
            half = _random.Float(12, 62) * Scale;
            // The light falls to about a third at 40 from the middle in row 0, and at 250 in row
            // 7, so its path widens towards us.
            float close = MathF.Exp(-MathF.Abs(x - Middle) / (40 + 240 * Depth));
            canvas.Line(x - half, y, x + half, y, new SKColor(0xFF, 0xE2, 0xB4).Fade(0.09f + 0.78f * close), 1 + 3 * Scale);
        }
    }
}
