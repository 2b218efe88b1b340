using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Who is met along the hedges and on market day.</summary>
internal static class Villagers
{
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
}
