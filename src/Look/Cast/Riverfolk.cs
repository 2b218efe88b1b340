/*
 * Draws the river people as lists of plates from back to front, which Portrait and Mask later
 * read. Faces are built from the shared features, while clothes and tools are written out here in
 * units of the 512 box.
 */
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>People who work on the banks of the lower river.</summary>
internal static class Riverfolk
{
    /// <summary>
    /// The moustache ends at y 366 in the middle, which leaves the mouth cut at 392 in view. The
    /// studs follow the band's curve: its lowest point is 420 + 0.75 * 100 = 495, and the middle
    /// stud sits at 496. Bend the band and they must move.
    /// </summary>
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

    /// <summary>
    /// The hair comes before the face, which covers its inner edge. The staff has a mark every 60
    /// units and runs to y 520, below the box. Its red top is 4 units wider on each side and comes
    /// last to cover the end.
    /// </summary>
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

    /// <summary>
    /// The beam, cords and pans are tied together by numbers: the beam falls from y 30 on the right
    /// to 56 on the left, so the left cords and pan hang 26 lower. Tilt the beam and all of these
    /// must move.
    /// </summary>
    public static readonly Figure ElderBridge = new("ElderBridge", "stone-bridge", 0x8CB4A0, c =>
    [
        new(Box(0, 380, 512, 520).Less(Disc(60, 530, 90), Disc(452, 530, 90), Line("M0 416 L512 416", 7)), Deep(c, 0.4f)),
        new(Half("M256 70 L96 70 L128 330 L170 490 L256 490 Z")
            .Less(Both(Box(160, 238, 222, 280)), Line("M204 420 L308 420", 14), Line("M330 70 L312 130 L334 170", 6)), Pale(c, 0.25f)),
        Glints(192, 258, 9),
        new(SlabBrow, c),
        new(Both(Line("M132 196 C160 172 196 180 224 198", 30)), Rgb(0x6C9440)),
        new(Line("M30 56 L482 30", 16).With(Disc(256, 44, 24)), Brass),
        new(Line("M44 56 L14 190 M44 56 L74 190 M468 30 L438 164 M468 30 L498 164", 6)
            .With(Shape("M0 188 H88 Q44 240 0 188 Z M424 162 H512 Q468 214 424 162 Z")), Brass),
    ]);
}
