/*
 * Draws the parts of five weapons as plates in Smithy's box of 1000 by 400, where the shaft runs
 * along y = 200 and the head lies to the right. Smithy.Make asks Make after BladedWeapons and goes
 * on to FarWeapons when it gets null. Make tries one switch per weapon, and each builds fresh
 * plates at every call. On the rack WeaponPainter only scales the box, so parts of one weapon meet
 * solely because their numbers agree: move a joint in one, and its neighbours must follow.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;
using static Rendmark.Look.Smithy;

namespace Rendmark.Look;

/// <summary>The parts of the two hammers, the spear, the staff and the bell, by id.</summary>
internal static class HaftedWeapons
{
    /// <summary>
    /// The ids don't overlap, so the order is free. An unknown id must end as null and not as an
    /// empty array, which would stop the search in Smithy.Make.
    /// </summary>
    public static Plate[]? Make(string id) => Maul(id) ?? Hammer(id) ?? Spear(id) ?? Staff(id) ?? Bell(id);

    /// <summary>
    /// The bands of part C run from 738 to 932, so they stand out by 12 beyond the corners of the
    /// head at 750 and 920. Where id is passed to Fitting, the part's own id is the name of the
    /// sign.
    /// </summary>
    private static Plate[]? Maul(string id) => id switch
    {
        "WEAPON_PART_A_WARHAMMER_0" =>
        [
            new(Shape("M750 44 L920 44 C944 150 944 250 920 356 L750 356 C726 250 726 150 750 44 Z")
                .Less(Line("M790 60 C780 150 780 250 790 340 M880 60 C890 150 890 250 880 340", 5)), DarkWood),
            Fitting("anchor", 835, Axis, 110, Brass),
        ],
        "WEAPON_PART_B_WARHAMMER_0" => [new(Pole(90, 722, 40).With(Disc(90, Axis, 28)), PaleWood)],
        "WEAPON_PART_C_WARHAMMER_0" => [new(Rod(738, 932, 28, 84), Iron), new(Rod(738, 932, 28, 316), Iron)],
        "WEAPON_PART_C_WARHAMMER_1" => [Fitting(id, 108, Axis, 170, Steel, 90), new(Wrap(200, 340, 50), Leather)],
        _ => null,
    };

    /// <summary>
    /// The cord of part C starts at x = 330, within the wrap that ends at 340, and stops at 470 by
    /// the blue disc, so the three have to move together.
    /// </summary>
    private static Plate[]? Hammer(string id) => id switch
    {
        "WEAPON_PART_A_HAMMER_0" =>
        [
            new(Shape("M770 110 L866 110 L872 250 C860 310 840 350 812 376 C800 330 780 290 764 250 Z").Less(Disc(818, Axis, 14)), Steel),
            new(Shape("M750 30 L886 30 L892 96 L872 116 L764 116 L744 96 Z"), Iron),
        ],
        "WEAPON_PART_B_HAMMER_0" =>
        [
            new(Shape("M170 172 C400 186 560 180 752 182 L752 218 C560 220 400 214 170 232 C150 214 150 190 170 172 Z")
                .Less(Line("M380 198 L700 200", 3)), DarkWood),
        ],
        "WEAPON_PART_C_HAMMER_0" =>
            [Wire(Line("M330 220 C350 320 440 280 470 330", 6), Linen), new(Wrap(220, 340, 58), Linen), new(Disc(478, 342, 18), Blue)],
        "WEAPON_PART_C_HAMMER_1" => [Fitting(id, 130, Axis, 190, Linen, -90)],
        _ => null,
    };

    /// <summary>
    /// Both shafts end at 690, where the straight head begins. The three wraps of part C share
    /// their ends at 300 and 370, which makes them one sleeve with 70 for each colour.
    /// </summary>
    private static Plate[]? Spear(string id) => id switch
    {
        "WEAPON_PART_A_SPEAR_0" =>
        [
            new(Shape("M790 206 C850 230 870 290 830 322 C800 344 750 330 730 296 C770 312 810 310 812 280 C812 250 780 236 760 216 Z"),
                Steel),
            new(Shape("M690 180 L800 184 L840 168 L976 200 L840 232 L800 216 L690 220 Z").Less(Line("M830 200 L920 200", 5)), Steel),
        ],
        "WEAPON_PART_B_SPEAR_0" => [new(Pole(30, 690, 32), Tar)],
        "WEAPON_PART_B_SPEAR_3" => [new(Pole(30, 690, 32), PaleWood), Fitting(id, 520, Axis, 200, Brass, 90)],
        "WEAPON_PART_C_SPEAR_0" =>
        [
            Wire(Line("M240 210 C220 300 150 270 130 320", 9), Rope),
            new(Wrap(230, 300, 46), Red), new(Wrap(300, 370, 46), Linen), new(Wrap(370, 440, 46), Blue),
            new(Shape("M130 306 L150 366 L96 356 Z"), Red),
        ],
        _ => null,
    };

    /// <summary>
    /// Here part A is the shaft. The tip in part B reaches 156, past the 140 where both shafts
    /// begin, so no gap shows. The five rods are 136 long and lie end to end from 140 to 820, red
    /// where i is even. Red has a saturation of about 78 percent and linen of about 10, so Adorn
    /// keeps the stripes, as enamel and gold.
    /// </summary>
    private static Plate[]? Staff(string id) => id switch
    {
        "WEAPON_PART_A_STAFF_0" =>
        [
            .. Enumerable.Range(0, 5).Select(i => new Plate(Rod(140 + i * 136, 276 + i * 136, 32), i % 2 == 0 ? Red : Linen)),
            Wire(Ring(890, Axis, 68, 16).With(Line("M826 200 L954 200 M890 136 L890 264", 4)), Brass),
        ],
        "WEAPON_PART_A_STAFF_2" =>
        [
            new(Pole(140, 720, 50), DarkWood),
            new(Shape("M700 140 L900 132 L970 200 L900 268 L700 260 Z")
                .Less(Line("M750 170 L750 230 M790 170 L790 230 M830 170 L870 230", 9)), Iron),
        ],
        "WEAPON_PART_B_STAFF_0" => [new(Shape("M156 174 L156 226 L110 222 L24 200 L110 178 Z").Less(Line("M124 176 L124 224", 5)), Steel)],
        "WEAPON_PART_C_STAFF_0" => [.. ((int[])[540, 600, 660]).Select((x, i) => Wire(Ring(x, 226, 40, 7), i == 1 ? Verdigris : Brass))],
        "WEAPON_PART_C_STAFF_1" => [new(Wrap(600, 660, 50), Rope), Fitting(id, 630, 300, 170, Brass)],
        _ => null,
    };

    /// <summary>
    /// Five links from 290 to 570 lie 70 apart, at 290, 360, 430, 500 and 570, and Chain adds four
    /// on edge halfway between them, the first at 325: nine plates in all.
    /// </summary>
    private static Plate[]? Bell(string id) => id switch
    {
        "WEAPON_PART_A_WARBELL_0" => BellOf(Brass, 0.86f),
        "WEAPON_PART_A_WARBELL_3" => BellOf(Verdigris, 1),
        "WEAPON_PART_B_WARBELL_0" => [.. Chain(new(290, Axis), new(570, Axis), 5, Steel), new(Wrap(100, 262, 44), DarkWood)],
        "WEAPON_PART_B_WARBELL_1" =>
        [
            .. Chain(new(290, Axis), new(570, Axis), 5, Silver), new(Wrap(100, 262, 44), Red),
            new(Disc(930, 130, 34).With(Line("M892 150 L930 130", 16)), Silver),
        ],
        "WEAPON_PART_C_WARBELL_0" =>
            [new(Shape("M700 104 L764 96 L764 304 L700 296 C712 230 712 170 700 104 Z").Less(Line("M736 120 L738 280", 5)), Leather)],
        _ => null,
    };

    /// <summary>
    /// The bell is drawn about y = 0 because scaling works from the origin: a girth of 0.86 takes
    /// the rim from 176 to about 151 on both sides, and only then does At move it to the axis.
    /// Scaled after the move, its middle would land on 172.
    /// </summary>
    private static Plate[] BellOf(SKColor metal, float girth) =>
    [
        new(Disc(906, 230, 32), Iron),
        Wire(Ring(612, Axis, 22, 12), metal),
        new(Shape("M630 0 C630 -70 670 -104 740 -108 C800 -112 830 -130 856 -176 L884 -176 L884 176 L856 176 C830 130 800 112 740 108 "
                + "C670 104 630 70 630 0 Z")
            .Less(Line("M850 -160 L850 160 M800 -112 L800 112", 6)).Transformed(SKMatrix.CreateScale(1, girth)).At(0, Axis), metal),
    ];
}
