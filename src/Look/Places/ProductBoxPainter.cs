/*
 * Draws the box in a square of 800 units and scales that to the shorter side of the job. The spine
 * is painted flat; the lid is painted as an upright square of 640 and bent into place by the
 * matrix from Onto. What the lid shows comes from the job's detail and is painted by other
 * painters, looked up by style.
 */
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>A box that stands on a shelf, seen a little from the left: its spine in slate, and a picture on its lid.</summary>
public sealed class ProductBoxPainter : IPainter
{
    private const float Side = 800;
    private const float SpineWidth = 96;

    private static readonly SKRect Lid = new(0, 0, 640, 640);
    private static readonly TextStyle Letters = new(Fonts.Display, 700, 64, Color.White);

    public float Bleed => 40;

    public void Paint(SKCanvas canvas, PaintJob job)
    {
        canvas.Scale(MathF.Min(job.Size.X, job.Size.Y) / Side);
        using SKPath whole = Shapes.Poly((42, 112), (138, 60), (778, 96), (778, 736), (138, 760), (42, 700));
        Light.Shadow(canvas, whole, 20, 14, 0.6f);
        PaintSpine(canvas);

        canvas.Save();
        // From here to Restore the lid's own coordinates hold. The copper edge is stroked under
        // the same matrix, so it narrows with the lid.
        canvas.Concat(Onto(new(138, 60), new(778, 96), new(778, 736), new(138, 760)));
        using SKPath lid = Shapes.Cut(Lid, 0);
        canvas.Inside(lid, () => PaintLid(canvas, job));
        canvas.Stroke(lid, Gradients.Diagonal(Lid, Palette.CopperHigh, Palette.Copper, Palette.CopperDeep), 7);
        canvas.Restore();
    }

    private static void PaintSpine(SKCanvas canvas)
    {
        using SKPath spine = Shapes.Poly((42, 112), (138, 60), (138, 760), (42, 700));
        canvas.Fill(spine, Gradients.Across(SKRect.Create(42, 0, SpineWidth, 0), Palette.SlateDeep, Palette.SlateHigh));
        Grain.Stone.Lay(canvas, spine, 0.4f);
        Light.Rend(canvas, new(104, 180), new(76, 640), 4);
    }

    private static void PaintLid(SKCanvas canvas, PaintJob job)
    {
        // What the picture is made of, and behind a bar the box's own title.
        string[] parts = job.Detail.Split('|');
        foreach (string style in parts[0].Split(' ')) PaintPart(canvas, style, new(Lid.Width, Lid.Height));
        var top = new SKRect(0, 0, Lid.Width, 260);
        canvas.Fill(Gradients.Down(top, Palette.Night.Fade(0.8f), Palette.Night.Fade(0)));
        canvas.Save();
        canvas.Translate(70, 26);
        // 500 wide from x 70 leaves 70 on the other side of the lid too.
        PaintPart(canvas, PartStyles.Logo, new(500, 160));
        canvas.Restore();
        if (parts.Length > 1) PaintTitle(canvas, parts[1]);
    }

    private static void PaintTitle(SKCanvas canvas, string text)
    {
        TextLayout title = TextLayouts.Get(new(text, Letters, Letters.Size));
        // Centres the text: a title 400 wide starts at 120, and one wider than the lid starts left
        // of it and loses both ends to the clip. The move is not undone here, so PaintTitle has to
        // stay the last step of PaintLid.
        canvas.Translate((Lid.Width - title.Size.X) / 2, 178);
        using var paint = new SKPaint { Color = Palette.CopperHigh, IsAntialias = true };
        title.Paint(canvas, paint);
    }

    private static void PaintPart(SKCanvas canvas, string style, Vector2 size)
    {
        // A painter may move and scale the canvas, as a Place does, so its changes are undone
        // before the next part. A style that is not found leaves its layer out.
        canvas.Save();
        Painters.Find(style)?.Paint(canvas, new PaintJob(style, size, 1));
        canvas.Restore();
    }

    /// <summary>Bends the lid so that its corners come to these points: upper left, upper right, lower right, lower left.</summary>
    private static SKMatrix Onto(SKPoint a, SKPoint b, SKPoint c, SKPoint d)
    {
        // Solves for the perspective terms x and y. Here rest is (0, -60) and whole -409600, which
        // gives x = 0.09375 and y = 0: the right edge is divided by 1.09375 and is 640 high
        // against 700 on the left. For a parallelogram rest is zero and the perspective falls
        // away. The corners b, c and d must not lie in one line, or whole is zero.
        SKPoint fromB = b - c, fromD = d - c, rest = a - b + (c - d);
        float whole = fromB.X * fromD.Y - fromD.X * fromB.Y;
        float x = (rest.X * fromD.Y - fromD.X * rest.Y) / whole, y = (fromB.X * rest.Y - rest.X * fromB.Y) / whole;
        var fromUnit = new SKMatrix(
            b.X - a.X + x * b.X, d.X - a.X + y * d.X, a.X,
            b.Y - a.Y + x * b.Y, d.Y - a.Y + y * d.Y, a.Y,
            x, y, 1);
        // The scale works first and brings the lid to a unit square, which is what fromUnit
        // expects.
        return fromUnit.PreConcat(SKMatrix.CreateScale(1 / Lid.Width, 1 / Lid.Height));
    }
}
