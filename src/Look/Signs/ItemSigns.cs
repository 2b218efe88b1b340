/*
 * Lists the signs for kinds of items, each a name, a colour and a function that draws the outline
 * from the helpers in Outlines. Nothing is shared between the entries, so one drawing can be
 * changed without touching another.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The kinds of things that heroes carry.</summary>
internal static class ItemSigns
{
    /// <summary>
    /// Where a cut is placed decides what it reaches. In BaseMaterial each disc loses its own
    /// middle before the three are united; the lower two lie 212 apart with radii that add up to
    /// 224, so they fuses at the rims without covering a hole. WeaponPartB's grooves run past both
    /// sides and slice the grip into bands, and its crossbar is added afterwards, 15 above the
    /// grip, since a stroke of 70 at y 100 ends at 135.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Armor", 0xB3C2BA, () =>
            Shape("M150 40 L200 40 C220 90 292 90 312 40 L362 40 L480 120 L440 230 L380 210 L390 480 L122 480 L132 210 L72 230 L32 120 Z")
            .Less(Line("M256 170 L256 480", 26))),
        new("Consumable", 0xF2B47A, () =>
            Shape("M30 250 L482 250 C470 390 400 440 340 456 L340 486 L172 486 L172 456 C112 440 42 390 30 250 Z")
            .With(Line("M180 200 C150 160 210 130 180 80 M316 200 C286 160 346 130 316 80", 40))),
        new("BaseMaterial", 0xCBA070, () => Disc(150, 360, 112)
            .Less(Disc(150, 360, 50))
            .With(Disc(362, 360, 112).Less(Disc(362, 360, 50)), Disc(256, 168, 112).Less(Disc(256, 168, 50)))),
        new("Essence", 0x9FE8D8, () =>
            Shape("M190 30 L322 30 L322 80 L300 80 L300 170 C400 210 440 290 430 370 C420 450 340 490 256 490 C172 490 92 450 82 370 C72 290 112 210 212 170 L212 80 L190 80 Z")
            .Less(Glint(256, 340, 110))),
        new("Recipe", 0xEBDDBF, () => Shape("M80 30 L340 30 L432 122 L432 482 L80 482 Z")
            .Less(Line("M150 200 L362 200 M150 290 L362 290 M150 380 L280 380", 36))),
        new("Trinket", 0xF0BE58, () => Ring(256, 320, 140, 52)
            .With(Shape("M186 30 L326 30 L376 104 L256 226 L136 104 Z"))
            .Less(Line("M150 104 L362 104", 20))),
        new("WeaponPartA", 0xDCE4E8, () => Shape("M30 400 L330 100 L480 32 L412 182 L112 482 Z").Less(Line("M130 382 L330 182", 30))),
        new("WeaponPartB", 0xDCE4E8, () => Shape("M180 150 L332 150 L318 490 L194 490 Z")
            .Less(Line("M170 240 L342 210 M170 320 L342 290 M170 400 L342 370", 26))
            .With(Line("M60 100 L452 100", 70))),
        new("WeaponPartC", 0xDCE4E8, () => Shape("M150 40 L362 40 L362 130 L150 130 Z")
            .With(Disc(256, 320, 166))
            .Less(Ring(256, 320, 84, 30))),
    ];
}
