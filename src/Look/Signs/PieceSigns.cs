/*
 * Tabulates outlines for weapon parts and a piece of armour, with an id, the same colour and a
 * cutting function in each row. Signs spreads the table into its dictionary while it is itself
 * being initialised, and Sign keeps the function in a Lazy, so a path is cut when Outline is first
 * read and then kept. The armour row needs that delay: it calls Signs.Find, which would meet a
 * dictionary not yet built if it ran along with the table.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The things that heroes can have made, by id.</summary>
internal static class PieceSigns
{
    /// <summary>
    /// Names must not repeat, here or in the other tables that Signs joins, since its dictionary
    /// throws on a duplicate key. Less and With work from left to right. The armour first loses a
    /// patch from x 300 to 376, then gains a smaller one from 316 to 362, which leaves a gap of 12
    /// to 18 units round it; in the other order the hole would take the new patch too. In
    /// WEAPON_PART_B_GAUNTLET_2 a disc bites its own ring before the rings are joined, so the
    /// neighbour stays whole and seems to lie on top.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("WEAPON_PART_B_SWORD_1", 0xDCE4E8, () => Shape("M190 130 L322 130 L310 480 L202 480 Z")
            .Less(Disc(256, 210, 22), Disc(256, 300, 22), Disc(256, 390, 22))
            .With(Line("M80 90 L432 90", 60))),
        new("WEAPON_PART_C_WARHAMMER_1", 0xDCE4E8, () =>
            Shape("M180 30 L332 30 L332 150 L400 200 L400 420 L330 486 L182 486 L112 420 L112 200 L180 150 Z")
            .Less(Line("M112 290 L400 290", 28))),
        new("WEAPON_PART_B_GAUNTLET_2", 0xDCE4E8, () => Ring(130, 130, 78, 44)
            .With(Ring(256, 256, 78, 44).Less(Disc(180, 180, 46)), Ring(382, 382, 78, 44).Less(Disc(306, 306, 46)))),
        new("WEAPON_PART_B_KNIVES_1", 0xDCE4E8, () =>
            Shape("M150 40 C220 80 230 220 190 290 L200 480 L130 480 L130 290 C100 200 110 90 150 40 Z")
            .With(Shape("M362 40 C292 80 282 220 322 290 L312 480 L382 480 L382 290 C412 200 402 90 362 40 Z"))
            .Less(Line("M160 120 L160 240 M352 120 L352 240", 20))),
        new("WEAPON_PART_B_DUAL_BLADES_1", 0xDCE4E8, () => Shape("M40 110 L220 110 L220 400 L40 400 Z")
            .Less(Disc(110, 180, 24), Disc(110, 330, 24))
            .With(
                Shape("M292 110 L472 110 L472 400 L292 400 Z").Less(Disc(402, 180, 24), Disc(402, 330, 24)),
                Shape("M226 60 L286 60 L286 450 L226 450 Z"))
            .Less(Line("M210 160 L302 160 M210 256 L302 256 M210 350 L302 350", 18))),
        new("WEAPON_PART_B_DUAL_BLADES_3", 0xDCE4E8, () => Ring(256, 320, 140, 50)
            .With(Shape("M256 40 L360 110 L320 210 L192 210 L152 110 Z"))
            .Less(Line("M152 112 L360 112", 18))),
        new("WEAPON_PART_B_BOW_2", 0xDCE4E8, () =>
            Shape("M470 40 C340 40 190 150 120 330 L60 470 L90 480 L150 370 C330 320 450 190 470 40 Z")
            .Less(Line("M160 350 L370 130", 20), Line("M240 170 L280 220 M180 250 L226 280", 20))),
        new("WEAPON_PART_C_HAMMER_1", 0xDCE4E8, () => Shape("M70 60 L442 60 L360 470 L152 470 Z")
            .Less(Line("M256 130 L256 330 M190 200 L256 130 L322 200", 34))),
        new("WEAPON_PART_C_CROSSBOW_1", 0xDCE4E8, () => Line("M70 400 C40 160 340 60 380 220 C410 340 210 380 200 270", 42)
            .With(Shape("M30 320 L150 390 L60 490 Z"), Line("M380 220 C400 300 430 330 480 340", 42))),
        new("WEAPON_PART_C_WAND_2", 0xDCE4E8, () => Shape("M180 40 L332 40 L332 130 L400 180 L430 480 L82 480 L112 180 L180 130 Z")
            .Less(Motifs.Drop.At(166, 240, 0.36f))),
        new("WEAPON_PART_C_STAFF_1", 0xDCE4E8, () => Shape("M196 150 L316 150 L340 250 L256 490 L172 250 Z")
            .Less(Line("M190 226 L322 226", 24))
            .With(Line("M256 150 L256 30", 26))),
        new("WEAPON_PART_B_WARBELL_1", 0xDCE4E8, () => Line("M256 40 L256 300", 48)
            .With(Disc(256, 380, 110), Ring(256, 60, 50, 32))
            .Less(Line("M180 350 C190 320 210 306 232 300", 24))),
        new("WEAPON_PART_B_SPEAR_3", 0xDCE4E8, () => Line("M90 60 L90 220 C90 400 422 400 422 220 L422 60", 70)
            .With(Line("M256 350 L256 480", 60))),
        new("ARMOR_OILSKIN_UPGRADED", 0xDCE4E8, () => Signs.Find("Armor")
            .Outline.Less(Shape("M300 290 L370 280 L376 370 L306 376 Z"))
            .With(Shape("M316 304 L358 298 L362 356 L320 360 Z"))),
        new("WEAPON_PART_B_WARBELL_0", 0xDCE4E8, () => Ring(256, 110, 66, 40)
            .With(Ring(256, 256, 66, 40).Less(Disc(256, 176, 40)), Ring(256, 402, 66, 40).Less(Disc(256, 322, 40)))),
        new("WEAPON_PART_C_WARBELL_0", 0xDCE4E8, () => Shape("M100 150 C160 60 352 60 412 150 L450 400 C400 470 112 470 62 400 Z")
            .Less(Line("M110 220 L402 220 M84 330 L428 330", 24))),
    ];
}
