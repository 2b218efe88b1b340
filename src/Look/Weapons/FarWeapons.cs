/*
 * Makes the plates for the parts of three ranged weapons and for three runes. Make tries the
 * switches in turn and takes the first answer that is not null; null from all of them means the id
 * is not drawn here. Shapes that several variants share, such as the arrow, the bolt and the
 * stone, come from helpers that take only what differs, so a change to a helper reaches all of its
 * variants.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;
using static Rendmark.Look.Smithy;

namespace Rendmark.Look;

/// <summary>The parts of the bow, the crossbow and the wand, and the runes, by id.</summary>
internal static class FarWeapons
{
    public static Plate[]? Make(string id) => Bow(id) ?? Crossbow(id) ?? Wand(id) ?? Rune(id);

    /// <summary>
    /// The string of WEAPON_PART_C_BOW_0 runs from 60 to 940 at y 330, just inside the tips of
    /// WEAPON_PART_A_BOW_0 at 50 and 950. The B parts are pairs of arrows, at heights 200 and 268.
    /// </summary>
    private static Plate[]? Bow(string id) => id switch
    {
        "WEAPON_PART_A_BOW_0" =>
        [
            new(Shape("M50 330 C190 90 400 62 500 66 C600 62 810 90 950 330 C780 130 620 106 500 106 C380 106 220 130 50 330 Z"), PaleWood),
            new(Wrap(440, 560, 52, 86), Verdigris),
        ],
        "WEAPON_PART_A_BOW_2" =>
        [
            new(Line("M40 310 C110 380 140 200 260 110 C350 50 420 100 500 100 C580 100 650 50 740 110 C860 200 890 380 960 310", 26), Red),
            new(Wrap(440, 560, 50, 98), Brass),
        ],
        "WEAPON_PART_B_BOW_0" => [.. Arrow(200, Linen, Shape("M0 -18 L70 0 L0 18 Z")), .. Arrow(268, Linen, Shape("M0 -18 L70 0 L0 18 Z"))],
        "WEAPON_PART_B_BOW_2" => [.. Arrow(200, Red, Barb), .. Arrow(268, Red, Barb)],
        "WEAPON_PART_C_BOW_0" => [Wire(Line("M60 330 L940 330", 8).With(Disc(62, 328, 9), Disc(938, 328, 9)), Rope)],
        _ => null,
    };

    /// <summary>
    /// Both strings start at 644, 30 and end at 644, 370, close to the tips of the bow in
    /// WEAPON_PART_B_CROSSBOW_0 at y 26 and 374, and are drawn back to 450, 200. Moving the bow
    /// means moving both strings.
    /// </summary>
    private static Plate[]? Crossbow(string id) => id switch
    {
        "WEAPON_PART_A_CROSSBOW_0" => [Stock(DarkWood), .. Bolt(Steel)],
        "WEAPON_PART_A_CROSSBOW_2" => [Stock(Iron), .. Bolt(Palette.Frost), Fitting("ship-wheel", 240, Axis, 170, Brass)],
        "WEAPON_PART_B_CROSSBOW_0" =>
            [new(Shape("M640 26 C830 90 830 310 640 374 C790 300 790 100 640 26 Z"), Steel), new(Rod(744, 796, 60), Brass)],
        "WEAPON_PART_C_CROSSBOW_0" => [Wire(Line("M644 30 L450 200 L644 370", 9), Rope)],
        "WEAPON_PART_C_CROSSBOW_1" =>
        [
            Wire(Line("M644 30 L450 200 L644 370 M450 200 C440 250 420 260 400 280", 9), Red),
            Fitting("MAT_CORD", 370, 314, 150, Red),
        ],
        _ => null,
    };

    /// <summary>
    /// The first wand is notched like a ruler: 14 cuts, each 6 wide and 40 apart, from x 220 to
    /// 746. Those with i of 0, 4, 8 and 12 are made with 76 instead of 44, and so cut deeper.
    /// </summary>
    private static Plate[]? Wand(string id) => id switch
    {
        "WEAPON_PART_A_WAND_0" =>
        [
            new(Rod(170, 790, 64)
                .Less([.. Enumerable.Range(0, 14).Select(i => Rod(220 + i * 40, 226 + i * 40, i % 4 == 0 ? 76 : 44, 168))]),
                PaleWood),
        ],
        "WEAPON_PART_B_WAND_0" =>
        [
            new(Shape("M780 160 L830 160 L916 200 L830 240 L780 240 Z").Less(Line("M812 164 L812 236", 5)), Brass),
            new(Glint(930, Axis, 52), Palette.Ember, Look.Make.Light),
        ],
        "WEAPON_PART_C_WAND_0" =>
            [new(Rod(110, 190, 80).Less(Line("M134 164 L134 236 M166 164 L166 236", 5)), Blue), Fitting("Brinel", 130, 300, 70, Blue)],
        "WEAPON_PART_C_WAND_2" => [Fitting(id, 130, Axis, 210, Red, 90)],
        _ => null,
    };

    private static Plate[]? Rune(string id) => id switch
    {
        "WEAPON_PART_A_ICE_STORM" => Stone("Helcor", Blue),
        "WEAPON_PART_A_LIGHTNING_STRIKE" => Stone("Zephyl", Tar),
        "WEAPON_PART_A_RUNE_OF_BLADES" => Stone("ThrowingKnives", Iron),
        _ => null,
    };

    /// <summary>
    /// The tip is at 70 and the barbs reach back to -24, behind the origin, so a head placed at the
    /// end of a shaft overlaps it. In Arrow, where the shaft ends at 700, it spans 676 to 770.
    /// </summary>
    private static SKPath Barb => Shape("M-24 -24 L70 0 L-24 24 L6 0 Z");

    /// <summary>
    /// Expects a head drawn around 0, 0 that points right, since it is only moved to the shaft's
    /// end and not turned.
    /// </summary>
    private static Plate[] Arrow(float y, SKColor feather, SKPath head) =>
    [
        new(Shape("M250 0 L226 -22 L330 -22 L360 0 L330 22 L226 22 Z").Less(Line("M280 -22 L300 0 L280 22", 4)).At(0, y), feather),
        new(Rod(236, 700, 10, y), PaleWood),
        new(head.At(700, y), Steel),
    ];

    private static Plate Stock(SKColor color) =>
        new(Shape("M60 156 L300 178 L850 180 L850 220 L380 226 L350 270 L330 228 L80 262 Z").Less(Line("M110 200 L290 202", 4)), color);

    /// <summary>
    /// The shaft starts at 460, just ahead of the point at 450 to which the strings are drawn back.
    /// </summary>
    private static Plate[] Bolt(SKColor head) => [new(Rod(460, 890, 10), PaleWood), new(Barb.At(896, Axis), head)];

    /// <summary>A stone in two halves, with its sign burning across the break.</summary>
    private static Plate[] Stone(string sign, SKColor color) =>
    [
        new(Shape("M420 40 L530 30 L490 140 L516 220 L456 366 L380 350 L330 240 L346 110 Z"), color),
        new(Shape("M556 32 L620 60 L672 170 L650 310 L570 372 L482 368 L542 220 L516 140 Z"), color),
        new(Signs.Find(sign).OutlineAt(500, Axis, 210), Signs.Find(sign).Color, Look.Make.Light),
    ];
}
