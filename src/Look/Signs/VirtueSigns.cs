/*
 * Gives twelve virtues an outline and a colour for the dictionary in Signs, where they are found
 * by name. The rows come in six pairs that share a colour, so only the shape tells the two of a
 * pair apart. TextPictures draws "Wonder" between letters, so without a sign of that name its
 * lookup would fall through to the package's icons or the question mark.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What heroes are praised for.</summary>
internal static class VirtueSigns
{
    /// <summary>
    /// Loyalty links two rings by cutting them at opposite crossings before they are joined. The
    /// left ring loses x 240 to 330 and y 130 to 214, where the right one then passes over it; the
    /// right ring loses x 182 to 262 and y 300 to 390, where the left one is on top. Were the cuts
    /// made after the join, they would open holes through both rings.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Steadiness", 0xF0BC3E, () => Ring(256, 84, 46, 36)
            .With(
                Line("M256 130 L256 460 M160 190 L352 190", 46),
                Line("M60 300 C80 420 170 460 256 466 C342 460 432 420 452 300", 46),
                Shape("M20 340 L60 230 L130 320 Z"),
                Shape("M492 340 L452 230 L382 320 Z"))),
        new("Daring", 0xF0BC3E, () => Line("M100 280 C130 90 330 60 400 200", 48)
            .With(Shape("M440 300 L322 226 L470 150 Z"), Box(20, 330, 180, 490), Box(332, 330, 492, 490))),
        new("Loyalty", 0xE080C4, () => Ring(180, 256, 124, 56)
            .Less(Shape("M240 130 L330 130 L330 214 L240 214 Z"))
            .With(Ring(332, 256, 124, 56).Less(Shape("M182 300 L262 300 L262 390 L182 390 Z")))),
        new("Candour", 0xE080C4, () => Box(70, 240, 442, 490)
            .Less(Disc(256, 340, 40), Line("M256 340 L256 430", 34))
            .With(Line("M130 240 L130 150 C130 30 330 20 350 120", 52))),
        new("Patience", 0x9BDC74, () => Line("M256 480 L256 230", 46)
            .With(
                Shape("M256 270 C250 130 150 70 30 80 C40 200 130 280 256 270 Z"),
                Shape("M256 230 C260 110 350 50 482 60 C470 170 390 240 256 230 Z"))),
        new("Curiosity", 0x9BDC74, () => Ring(210, 206, 140, 60).With(Line("M320 316 L450 450", 76))),
        new("Craft", 0xF0A06A, () => Shape("M60 20 L480 440 L480 490 L60 490 Z")
            .Less(Shape("M146 236 L312 404 L146 404 Z"), Line("M60 120 L96 120 M60 200 L96 200 M60 280 L96 280 M60 360 L96 360", 22))),
        new("Fairness", 0xF0A06A, () => Shape("M280 20 C160 16 30 110 30 256 C30 380 120 470 206 486 Z")
            .With(Shape("M312 26 C400 50 482 140 482 256 C482 400 360 496 236 492 Z"))),
        new("Doubt", 0x8CACF8, () => Line("M256 30 L256 490", 48)
            .With(Shape("M236 70 L90 70 L20 130 L90 190 L236 190 Z"), Shape("M276 220 L422 220 L492 280 L422 340 L276 340 Z"))),
        new("Wonder", 0x8CACF8, () => Star(330, 190, 170).With(Line("M180 250 L30 400 M230 320 L110 440 M140 190 L60 270", 40))),
        new("Listening", 0x86D8EA, () => Icon("human-ear", 256, 256, 540)),
        new("Mirth", 0x86D8EA, () => Disc(256, 256, 232)
            .Less(
                Line("M130 200 C146 160 186 160 202 200 M310 200 C326 160 366 160 382 200", 34),
                Shape("M110 280 L402 280 C390 400 320 440 256 440 C192 440 122 400 110 280 Z"))),
    ];
}
