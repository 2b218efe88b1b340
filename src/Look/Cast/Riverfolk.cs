using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>People who work on the banks of the lower river.</summary>
internal static class Riverfolk
{
    public static readonly Figure Tarvo = new("Tarvo", "horseshoe", 0xD08A48, c =>
    [
        new(Half("M256 512 L256 400 L160 386 L76 418 L28 512 Z"), Rgb(0x5E6A4A)),
        new(Both("M128 232 C96 226 92 262 102 294 L126 310 Z"), Skin(c, 0xC88A5E)),
        new(Half(Broad).Less(Both(Almond), Line("M222 392 L290 392", 8)), Skin(c, 0xC88A5E)),
        Glints(),
        new(Half(Brow), Skin(c, 0xC88A5E)),
        new(Half("M256 336 C214 326 176 344 166 420 L190 424 C198 384 226 368 256 366 Z"), Rgb(0x3E2E28)),
        new(Half("M256 40 C190 40 160 70 152 138 C100 144 60 166 44 204 C120 184 190 180 256 180 Z").Less(Line("M156 136 L356 136", 9)), c),
        new(Line("M150 420 C150 520 362 520 362 420", 46), Rgb(0x7A3C26)),
        new(Disc(170, 464, 11).With(Disc(342, 464, 11), Disc(256, 496, 11)), Brass),
    ]);

    public static readonly Figure Reeve = new("DykeReeve", "spade", 0xE2C04A, c =>
    [
        new(Half("M256 512 L256 404 L166 390 L88 422 L40 512 Z").Less(Line("M256 430 L256 512", 8)), Deep(c, 0.3f)),
        new(Both("M150 200 C120 260 124 340 140 400 L176 380 Z"), Rgb(0xC9CCD0)),
        new(Half(Round).Less(Both(Almond), Line("M218 378 C240 370 272 370 294 378", 8)), Skin(c)),
        Glints(),
        new(Half(Brow), Skin(c)),
        new(Half("M256 44 C186 44 150 84 144 140 L76 232 C140 196 196 180 256 180 Z")
            .Less(Line("M150 138 C210 122 302 122 362 138", 8)), c),
        new(Box(424, 190, 460, 520)
            .Less(Line("M424 250 L446 250 M424 310 L446 310 M424 370 L446 370 M424 430 L446 430", 9)), Rgb(0xF1EADC)),
        new(Box(420, 180, 464, 224), Red),
    ]);
}
