/*
 * Lists the signs for an enemy's conditions as names with a colour and a function that draws the
 * outline. Most drawings start from one solid silhouette and cut the inner marks out with Less, so
 * these marks show as holes and not as a second colour. Dazed and Enfeebled add separate parts
 * with With instead, and Confused is a single thick line.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What can be wrong with an enemy.</summary>
internal static class ConditionSigns
{
    /// <summary>
    /// The cut in Exposed starts above the shield's top edge and ends below its tip, so it parts
    /// the shield in two; a shorter line would leave a mere slit. Confused depends on its width: on
    /// the left its turns pass x 170 and x 60, 110 apart, and a stroke of 44 leaves 66 open between
    /// them. A much wider stroke would fuse the spiral into a blob.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Dazed", 0xFFD86A, () => Shape("M96 480 C96 340 160 280 256 280 C352 280 416 340 416 480 Z")
            .With(Star(90, 190, 84), Star(256, 110, 96), Star(422, 190, 84))),
        new("Enfeebled", 0xC9A58A, () => Line("M150 486 L150 190 C150 50 350 50 350 200 L350 260", 56)
            .With(Shape("M290 250 L410 250 L350 380 Z"), Line("M50 350 L250 350", 50))),
        new("Afflicted", 0x9CC84A, () =>
            Shape("M256 24 C390 24 440 140 436 260 C430 400 350 490 256 490 C162 490 82 400 76 260 C72 140 122 24 256 24 Z")
            .Less(
                Line("M140 180 L210 250 M210 180 L140 250", 36),
                Line("M302 180 L372 250 M372 180 L302 250", 36),
                Line("M180 370 C220 330 292 330 332 370", 36))),
        new("Slowed", 0x8FC7B0, () =>
            Shape("M230 110 C340 110 400 200 390 300 L420 300 C430 250 420 200 400 160 L430 150 L446 90 L480 96 L468 160 C496 220 500 400 420 420 L40 420 C20 380 60 350 100 350 C60 220 130 110 230 110 Z")
            .Less(Line("M230 350 C150 340 150 220 236 214 C310 214 320 300 250 300", 32))),
        new("Exposed", 0xF2A65A, () => Shape("M40 50 L472 50 C472 300 390 430 256 492 C122 430 40 300 40 50 Z")
            .Less(Line("M290 20 L210 180 L310 240 L220 360 L270 500", 44))),
        new("Doomed", 0xB08BE0, () => Shape("M190 20 L322 20 L420 170 L350 492 L162 492 L92 170 Z")
            .Less(Line("M256 110 L256 330 M186 180 L326 180", 38))),
        new("Confused", 0xF08AC0, () => Line(
            "M256 262 C290 230 330 280 290 320 C230 370 150 310 170 230 C196 130 330 120 390 210 C450 320 370 450 240 450 C120 450 40 340 60 220 C76 120 150 60 240 50",
            44)),
    ];
}
