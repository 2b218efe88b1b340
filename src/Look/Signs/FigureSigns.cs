/*
 * Lists the signs for figures' bases, for the hero and shadow sides and for the setup. The four
 * plain colours use the same disc and differ in their number of holes, so they can be told apart
 * without colour. Hero shows the Pawn path filled, and Setup passes the same path through Outline
 * to get only its border, with an arrow beside it.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The bases that tell figures of one kind apart, by colour and by notches, and whose turn it is.</summary>
internal static class FigureSigns
{
    /// <summary>
    /// Shared by Hero and Setup, and Hero returns this object itself, so it must not be altered in
    /// place. It is set before All, as static fields are filled in textual order.
    /// </summary>
    private static readonly SKPath Pawn = Shape(
        "M256 40 C316 40 352 84 352 132 C352 170 334 198 310 214 L340 214 L340 256 L310 256 C314 330 340 380 390 420 L390 480 L122 480 L122 420 C172 380 198 330 202 256 L172 256 L172 214 L202 214 C178 198 160 170 160 132 C160 84 196 40 256 40 Z");

    /// <summary>
    /// Orange, Green, Yellow and Purple have one, two, three and four holes, with radii shrinking
    /// from 50 to 42. A new colour needs a pattern of its own.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Orange", 0xF08A2C, () => Disc(256, 256, 220).Less(Disc(256, 256, 50))),
        new("Green", 0x4FB85A, () => Disc(256, 256, 220).Less(Disc(170, 256, 46), Disc(342, 256, 46))),
        new("Yellow", 0xF4D23C, () => Disc(256, 256, 220).Less(Disc(256, 160, 44), Disc(170, 310, 44), Disc(342, 310, 44))),
        new("Purple", 0xA466E4, () => Disc(256, 256, 220)
            .Less(Disc(180, 180, 42), Disc(332, 180, 42), Disc(180, 332, 42), Disc(332, 332, 42))),
        new("Unique", 0xDDE4E0, () => Disc(256, 256, 226).Less(Disc(256, 256, 176)).With(Star(256, 262, 140))),
        new("Hero", 0x74C7AC, () => Pawn),
        new("Shadow", 0xB08BE0, () => Shape(
            "M256 20 C400 20 470 140 470 280 L490 490 L400 440 L330 490 L256 440 L182 490 L112 440 L22 490 L42 280 C42 140 112 20 256 20 Z")
            .Less(Shape("M100 220 L230 280 C200 320 120 310 100 220 Z"), Shape("M412 220 L282 280 C312 320 392 310 412 220 Z"))),
        new("Setup", 0xF2C79A, () => Outline(Pawn, 74).With(Line("M440 60 L440 250", 44), Shape("M440 340 L370 240 L510 240 Z"))),
    ];

    /// <summary>A border inside a shape.</summary>
    private static SKPath Outline(SKPath shape, float width)
    {
        // The stroke lies half outside the edge, and the intersection drops that half, so the
        // border is width / 2 thick and the shape does not grow. For Setup, 74 gives 37 on each
        // side, which leaves 34 open in the pawn's 108 wide neck.
        using var pen = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeJoin = SKStrokeJoin.Round };
        return pen.GetFillPath(shape)!.Op(shape, SKPathOp.Intersect)!;
    }
}
