/*
 * Draws three women and a pig as plates stacked back to front, with colours either derived from c
 * or fixed. Veils come before the faces they frame, and ornaments mostly come last. The figures
 * share no state and can be edited one at a time.
 */
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Who is met along the hedges and on market day.</summary>
internal static class Villagers
{
    /// <summary>
    /// The flowers follow the wreath so they sit on it. They are spaced 96 apart (160, 256, 352),
    /// with the middle one larger and higher.
    /// </summary>
    public static readonly Figure Bride = new("Linnet", "linked-rings", 0xE8A8B8, c =>
    [
        new(Half("M256 40 C150 40 104 120 96 240 L50 512 L256 512 Z").Less(Both(Line("M122 260 L92 512", 7))), Paper),
        new(Half("M256 512 L256 420 L184 410 L126 446 L106 512 Z"), c),
        new(Half(Round).Less(Both(Almond), Line("M220 378 C240 372 276 376 296 370", 8)), Skin(c)),
        Glints(),
        new(Half(FineBrow), Skin(c)),
        new(Half("M256 80 C176 80 128 130 130 250 C160 180 214 170 256 128 Z"), Rgb(0xA8502C)),
        new(Wreath(256, 190, 124, 104, 13, 190, 350, 0.7f), Leaf),
        new(Star(160, 116, 26).With(Star(256, 76, 30), Star(352, 116, 26)), c),
    ]);

    /// <summary>
    /// The dark veil covers the coat but lies behind the face. The pear is two discs whose centres
    /// are about 58 apart, less than 46 + 27, so they merge into one outline with the stalk.
    /// </summary>
    public static readonly Figure Widow = new("Amory", "pear", 0x9070B0, c =>
    [
        new(Half("M256 512 L256 410 L170 396 L90 430 L50 512 Z").Less(Both(Line("M170 410 L250 500", 8))), c),
        new(Half("M256 40 C140 40 92 130 100 260 L150 380 L256 420 Z"), Deep(c, 0.65f)),
        new(Half(Round).Less(Both(Almond), Line("M216 380 L296 380", 8), Both(Line("M186 332 C178 350 180 370 190 386", 6))), Skin(c)),
        Glints(),
        new(Half(OldBrow), Skin(c)),
        new(Half("M256 88 C180 88 134 130 132 214 C170 160 214 156 256 136 Z"), Grey),
        new(Disc(400, 462, 46).With(Disc(404, 404, 27), Line("M404 380 L414 352", 9)), Rgb(0xC8CC58)),
    ]);

    /// <summary>
    /// Sockets and the argument-free Promises belong together; cutting other eye holes means
    /// passing a position, as other figures do. Both doubles the three pearls to six. The innermost
    /// ends at 241 + 14 = 255, just short of the axis, so it stays clear of its mirror image.
    /// </summary>
    public static readonly Figure Dowager = new("Dowager", "key", 0x9CB4D8, c =>
    [
        new(Half("M256 20 C150 20 104 110 92 240 C84 350 50 430 14 512 L256 512 Z")
            .Less(Both(Line("M112 300 C104 380 84 450 66 512", 7))), Paper),
        new(Half("M256 512 L256 400 L186 400 L130 512 Z"), Deep(c, 0.6f)),
        new(Half(Hollow).Less(Sockets, Line("M220 384 C240 376 272 376 292 384", 8)), Pale(c)),
        Promises(),
        new(Half(OldBrow), Pale(c)),
        new(Half("M256 44 L232 96 L200 66 L188 108 L150 92 L156 156 C190 134 226 130 256 130 Z"), Brass),
        new(Both(Disc(190, 452, 14).With(Disc(212, 476, 14), Disc(241, 488, 14))), Paper),
    ]);

    /// <summary>
    /// The collar comes before the head, so the chin covers its upper part, and the brass tag comes
    /// last to hang over its middle. The dark spots are painted on one side only. The glints sit 4
    /// units up and left of the eye holes' centre (180, 244 against 184, 248).
    /// </summary>
    public static readonly Figure Pig = new("Pig", "pig", 0xF0A498, c =>
    [
        new(Half("M256 520 L256 300 L90 330 C30 380 14 450 14 520 Z"), Deep(c, 0.2f)),
        new(Line("M96 400 C170 486 342 486 416 400", 26), Red),
        new(Half("M256 104 C160 104 100 180 88 300 C84 390 170 440 256 440 Z").Less(Both(Disc(184, 248, 17))), c),
        Glints(180, 244, 5),
        new(Both("M196 122 C150 60 70 60 30 96 C30 160 50 214 84 236 C120 200 170 170 196 122 Z"), Deep(c, 0.14f)),
        new(Disc(316, 170, 30).With(Disc(338, 196, 18)), Rgb(0x54444C), Make.Paint),
        new(Half("M256 276 C200 276 176 310 176 342 C176 380 220 392 256 392 Z").Less(Both(Disc(226, 338, 15))), Pale(c, 0.25f)),
        new(Disc(256, 478, 30).Less(Ring(256, 478, 17, 5)), Brass),
    ]);
}
