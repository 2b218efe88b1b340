/*
 * Turns a part id into the plates that draw it, for four kinds of weapon. Make asks one switch for
 * each kind, and a switch that does not know the id answers null, which passes the question on.
 * Null from Make therefore means that the part is not drawn here. Parts of one weapon share a
 * coordinate space, so that a blade, a grip and an end piece chosen separately still meet.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;
using static Rendmark.Look.Smithy;

namespace Rendmark.Look;

/// <summary>The parts of the sword, the billhooks, the knives and the gauntlet, by id.</summary>
internal static class BladedWeapons
{
    /// <summary>
    /// The heights of the two billhooks. The wire of WEAPON_PART_C_DUAL_BLADES_0 ends at 96 and 274
    /// in written numbers, so it has to be changed by hand along with these.
    /// </summary>
    private const float UpperHook = 96, LowerHook = 274;

    public static Plate[]? Make(string id) => Sword(id) ?? Billhooks(id) ?? Knives(id) ?? Gauntlet(id);

    /// <summary>
    /// Variants missing here can still exist: WEAPON_PART_B_SWORD_2, for one, gives null here and
    /// is put together by FittedParts.
    /// </summary>
    private static Plate[]? Sword(string id) => id switch
    {
        "WEAPON_PART_A_SWORD_0" =>
        [
            new(Shape("M300 158 L850 162 L970 200 L850 238 L300 242 Z").Less(Line("M340 200 L800 200", 6)), Steel),
            new(Line("M312 96 C280 150 280 250 312 304", 28).With(Disc(314, 92, 20), Disc(314, 308, 20)), Iron),
        ],
        "WEAPON_PART_A_SWORD_2" =>
        [
            new(Shape("M300 168 C520 176 760 150 965 70 C940 210 640 270 300 238 Z").Less(Line("M350 196 C540 204 720 186 860 140", 8)),
                Silver),
            Wire(Line("M296 120 L296 250 C280 340 130 340 92 250", 20).With(Disc(296, 112, 20)), Brass),
        ],
        "WEAPON_PART_B_SWORD_0" => [new(Wrap(120, 268, 46), Rope)],
        "WEAPON_PART_B_SWORD_1" =>
            [new(Rod(120, 268, 52), Red), .. ((int[])[146, 194, 242]).Select(x => new Plate(Disc(x, Axis, 7), Silver))],
        "WEAPON_PART_C_SWORD_0" => [new(Disc(84, Axis, 40).Less(Ring(84, Axis, 18, 6)), Brass)],
        _ => null,
    };

    private static Plate[]? Billhooks(string id) => id switch
    {
        "WEAPON_PART_A_DUAL_BLADES_0" => Both(y =>
        [
            new(Shape("M430 -28 L770 -44 C870 -50 930 0 930 80 C890 34 840 24 790 40 L470 40 L430 24 Z")
                .Less(Line("M480 18 L790 16 C830 6 870 12 896 34", 5)).At(0, y), Steel),
        ]),
        "WEAPON_PART_B_DUAL_BLADES_0" => Both(y => [Handle(y, PaleWood), new(Rod(400, 436, 62, y), Iron)]),
        "WEAPON_PART_B_DUAL_BLADES_1" => Both(y => [Handle(y, DarkWood), Fitting(id, 420, y, 120, Brass)]),
        "WEAPON_PART_B_DUAL_BLADES_3" => Both(y => [Handle(y, Tar), Fitting(id, 410, y - 14, 130, Silver)]),
        "WEAPON_PART_C_DUAL_BLADES_0" =>
        [
            Wire(Line("M190 96 C60 90 60 280 190 274", 7), Verdigris),
            new(Shape("M66 140 L116 134 L124 236 L72 244 Z").Less(Disc(92, 158, 7)), Iron),
        ],
        _ => null,
    };

    private static Plate[]? Knives(string id) => id switch
    {
        "WEAPON_PART_A_KNIVES_0" => Cutlery(Steel, DarkWood),
        "WEAPON_PART_A_KNIVES_2" => Cutlery(Silver, Brass),
        "WEAPON_PART_B_KNIVES_0" => [new(Fork.At(560, 66, 1, -5), Brass), new(Fork.At(560, 334, 0.9f, 5), Steel)],
        "WEAPON_PART_B_KNIVES_1" => [new(FishKnife.At(570, 66, 1, -5), Verdigris), new(FishKnife.At(570, 334, 1, 5), Verdigris)],
        "WEAPON_PART_C_KNIVES_0" =>
        [
            new(Shape("M170 50 L400 36 L410 364 L176 350 C150 250 150 150 170 50 Z").Less(Line("M372 50 L380 350", 5)), Linen),
            new(Shape("M250 42 L286 40 L290 360 L254 358 Z"), Red),
        ],
        _ => null,
    };

    /// <summary>
    /// The parts depend on each other's places: the A cuff covers x 220 to 460 with its sign at
    /// 620, the B parts lie across that sign, and the C part reaches outwards from the left end of
    /// the cuff.
    /// </summary>
    private static Plate[]? Gauntlet(string id) => id switch
    {
        "WEAPON_PART_A_GAUNTLET_0" =>
        [
            new(Shape("M220 96 L460 122 L460 284 L220 316 Z").Less(Line("M300 110 L300 302 M380 118 L380 292", 6)), DarkWood),
            Fitting("Gauntlet", 620, Axis, 400, Leather, 90),
        ],
        "WEAPON_PART_B_GAUNTLET_0" =>
        [
            new(Line("M650 118 L650 312", 52), Iron),
            .. ((int[])[124, 186, 248, 308]).Select(y => new Plate(Disc(656, y, 17), Brass)),
        ],
        "WEAPON_PART_B_GAUNTLET_2" => [.. Chain(new(660, 90), new(640, 330), 5, Silver), .. Chain(new(570, 84), new(540, 300), 4, Silver)],
        "WEAPON_PART_C_GAUNTLET_0" =>
        [
            new(Shape("M236 84 L236 326 L170 344 C196 300 140 280 166 240 C190 206 136 180 166 142 C186 112 150 96 166 64 Z")
                .Less(Line("M212 100 L212 310", 5)), Plum),
        ],
        _ => null,
    };

    /// <summary>
    /// Each read builds a new path, so the two forks of WEAPON_PART_B_KNIVES_0 do not share one. It
    /// lies along y 0, to be placed, scaled and tilted by At.
    /// </summary>
    private static SKPath Fork => Shape("M-230 -9 L90 -6 C110 -26 130 -30 150 -30 L250 -30 L250 -22 L160 -18 L160 -6 L254 -4 L254 4 L160 6 "
        + "L160 18 L250 22 L250 30 L150 30 C130 30 110 26 90 6 L-230 13 Z");

    private static SKPath FishKnife =>
        Shape("M-230 -10 L40 -8 C80 -44 180 -36 260 0 C180 30 90 36 40 8 L-230 12 Z").Less(Line("M90 -2 L200 -2", 5));

    /// <summary>
    /// Calls make once for each height and puts the upper hook's plates first. The function has to
    /// use y for all it places, or both copies would land on the same spot; two plates from make
    /// give four in all.
    /// </summary>
    private static Plate[] Both(Func<float, Plate[]> make) => [.. make(UpperHook), .. make(LowerHook)];

    private static Plate Handle(float y, SKColor wood) => new(Pole(196, 410, 48, y).With(Disc(196, y + 4, 30)), wood);

    /// <summary>
    /// Gives six plates, a blade and a handle for each of three knives, the middle one last. side *
    /// side is 1 for both outer knives and 0 for the middle, so the outer ones move back from 640
    /// to 610, while side itself sets them 70 to either side of Axis with opposite tilts. Blade and
    /// handle need the same placement to stay joined.
    /// </summary>
    private static Plate[] Cutlery(SKColor blade, SKColor handle) =>
    [
        .. ((int[])[-1, 1, 0]).SelectMany(side => (Plate[])
        [
            new(Shape("M0 -22 L280 -22 C270 10 220 28 150 28 L0 22 Z").At(640 - 30 * side * side, Axis + 70 * side, 1, 3 * side), blade),
            new(Rod(-270, 0, 30, 0).At(640 - 30 * side * side, Axis + 70 * side, 1, 3 * side), handle),
        ]),
    ];
}
