/*
 * Lists the weapons' signs, whose outlines are cut when Sign.Outline is first read. The rows share
 * colours two by two, with Rune alone in its own, so a pair such as Sword and Warhammer differs in
 * shape only. Signs.Find matches a name exactly, case included, so a row must be spelled as its
 * callers ask for it.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What heroes fight with.</summary>
internal static class WeaponSigns
{
    /// <summary>
    /// A Line has one width for its whole path, so parts of different thickness need calls of their
    /// own: Bow takes 52 for the limb, 24 for the string and 40 for the arrow's shaft. DualBlades
    /// draws one blade and then its mirror image about x 256, where 60 becomes 452; with no cut
    /// between them, they merge where they cross. Warhammer cuts its two grooves last, at x 150 and
    /// 362, clear of the shaft, which spans 226 to 286.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Hammer", 0xE9B58A, () => Line("M230 230 L230 470", 64)
            .With(Shape("M70 60 L330 60 L330 90 L480 140 L330 190 L330 220 L70 220 Z"))),
        new("Crossbow", 0xE9B58A, () => Line("M256 110 L256 480", 56)
            .With(
                Line("M40 260 C60 140 150 90 256 90 C362 90 452 140 472 260", 48),
                Line("M40 260 L256 330 L472 260", 26),
                Shape("M256 10 L310 90 L202 90 Z"))),
        new("Sword", 0xF5DC9A, () => Shape("M210 270 L420 40 L486 26 L472 92 L242 302 Z")
            .With(Line("M140 240 L272 372", 50), Line("M180 332 L70 442", 56), Disc(62, 450, 44))),
        new("Warhammer", 0xF5DC9A, () => Line("M256 240 L256 490", 60)
            .With(Shape("M50 60 L150 40 L362 40 L462 60 L462 230 L362 250 L150 250 L50 230 Z"))
            .Less(Line("M150 30 L150 260 M362 30 L362 260", 28))),
        new("Warbell", 0x9ADCEC, () => Motifs.Bell.Less(Line("M190 230 C184 290 176 330 156 356", 30))
            .With(Disc(256, 452, 44), Ring(256, 62, 44, 36))),
        new("Spear", 0x9ADCEC, () => Line("M60 460 L330 180", 48)
            .With(Shape("M486 26 L420 190 L320 92 Z"), Line("M330 180 C420 250 460 300 380 360", 46))),
        new("Wand", 0xA8C0FA, () => Line("M60 456 L290 226", 66).With(Glint(366, 146, 140))),
        new("Staff", 0xA8C0FA, () => Line("M256 170 L256 492", 56).With(Ring(256, 110, 68, 46), Line("M170 260 L342 260", 40))),
        new("Gauntlet", 0xE8A0D0, () =>
            Shape("M120 150 C120 90 190 90 196 130 C204 70 276 70 282 124 C296 74 362 80 366 134 C390 100 440 116 440 170 L430 300 C420 350 390 370 370 380 L370 490 L150 490 L150 390 C100 360 60 300 60 240 C60 210 96 200 120 220 Z")
            .Less(Line("M196 140 L196 230 M282 134 L282 230 M366 144 L366 230", 24), Line("M140 420 L380 420", 28))),
        new("ThrowingKnives", 0xE8A0D0, () => Motifs.Knife.At(256, 250, 1.05f)
            .With(Motifs.Knife.At(110, 280, 0.9f, -24), Motifs.Knife.At(402, 280, 0.9f, 24))),
        new("DualBlades", 0xB4E48C, () => Shape("M60 490 L210 300 L250 340 L110 490 Z")
            .With(Shape("M270 300 L420 90 C440 60 420 40 380 60 C400 0 500 10 490 90 L470 160 L300 360 Z"))
            .With(
                Shape("M452 490 L302 300 L262 340 L402 490 Z"),
                Shape("M242 300 L92 90 C72 60 92 40 132 60 C112 0 12 10 22 90 L42 160 L212 360 Z"))),
        new("Bow", 0xB4E48C, () => Line("M150 40 C420 60 420 452 150 472", 52)
            .With(Line("M150 40 L150 472", 24), Line("M60 256 L420 256", 40), Shape("M500 256 L400 190 L400 322 Z"))),
        new("Rune", 0xC9D2D6, () => Shape("M170 30 L350 20 L450 160 L430 400 L310 490 L130 470 L60 310 L80 130 Z")
            .Less(Line("M256 110 L256 400 M256 220 L340 140 M256 300 L172 220", 40))),
    ];
}
