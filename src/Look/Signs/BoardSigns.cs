/*
 * Keeps the drawings for things that stand on the board in one array, where an entry joins a name,
 * a colour and a function that returns an outline in the 512 box. The functions build their
 * outlines with the helpers of Outlines: Shape, Line, Box, Disc, Ring and Glint give plain paths,
 * With unites them and Less cuts them away. A chain works from left to right on the result so far,
 * so its order decides which parts survive. Archway and DragonArch share the Arch field, while
 * Bell, BloodShrine and Fire scale a drawing from Motifs to leave room for their own parts.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What stands on the board, to be climbed, opened or hidden behind.</summary>
internal static class BoardSigns
{
    /// <summary>
    /// One closed path goes up the outer side, over the crown and down, then back along the inner
    /// side, so the opening needs no cut. The legs are 120 wide (40 to 160 and 352 to 472) and the
    /// opening between them 192. DragonArch relies on these numbers: its two inner teeth start at x
    /// 160 and 352 and end at 230 and 282, which leaves 52 between the tips. Archway hands out this
    /// very object, so changing or disposing it in place would reach both signs. It stands above
    /// All because static fields are filled in textual order.
    /// </summary>
    private static readonly SKPath Arch = Shape(
        "M40 480 L40 230 C40 100 130 30 256 30 C382 30 472 100 472 230 L472 480 L352 480 L352 250 C352 180 316 142 256 142 C196 142 160 180 160 250 L160 480 Z");

    /// <summary>
    /// A part added after a cut is not touched by that cut: Chest cuts a box from 206 to 306, then
    /// puts one from 226 to 286 inside it, which leaves a gap of 20 around the lock. Swapping the
    /// two steps would lose the lock. Strokes reach half their width past their points, so Gate's
    /// bar at x 70 with width 44 covers 48 to 92, just the base of its spike. At scales from 0,0,
    /// so a motif scaled by s needs x 256 - 256 * s to stay centred: Bell at 0.84 moves by 40.96,
    /// and 256 lands on 256 again.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Altar", 0xD8CDB4, () =>
            Shape("M40 200 L472 200 L472 270 L420 270 L420 440 L460 440 L460 490 L52 490 L52 440 L92 440 L92 270 L40 270 Z")
            .Less(Glint(256, 366, 86))
            .With(Shape("M256 30 C290 80 300 110 290 140 C280 170 232 170 222 140 C212 110 222 80 256 30 Z"))),
        new("Archway", 0xB9C4BC, () => Arch),
        new("Bookshelf", 0xC98A5A, () => Box(60, 60, 140, 420)
            .With(Box(160, 110, 230, 420), Box(250, 60, 330, 420), Shape("M350 130 L420 110 L480 400 L410 420 Z"), Box(30, 440, 482, 490))
            .Less(Line("M60 150 L140 150 M250 150 L330 150", 26))),
        new("DragonArch", 0xD0AE4C, () => Arch.With(
            Shape("M60 180 L10 30 L150 90 Z"),
            Shape("M452 180 L502 30 L362 90 Z"),
            Shape("M160 230 L230 250 L160 330 Z"),
            Shape("M352 230 L282 250 L352 330 Z"))),
        new("DragonHead", 0xD0AE4C, () => Shape(
            "M256 110 L330 120 L470 20 L440 190 L480 280 L390 280 L340 440 L256 492 L172 440 L122 280 L32 280 L72 190 L42 20 L182 120 Z")
            .Less(Shape("M140 220 L230 260 L150 280 Z"), Shape("M372 220 L282 260 L362 280 Z"), Disc(226, 410, 18), Disc(286, 410, 18))),
        new("Gate", 0x9AA8AE, () => Line("M70 60 L70 430 M194 60 L194 430 M318 60 L318 430 M442 60 L442 430", 44)
            .With(
                Line("M40 130 L472 130 M40 290 L472 290", 40),
                Shape("M48 420 L92 420 L70 490 Z"),
                Shape("M172 420 L216 420 L194 490 Z"),
                Shape("M296 420 L340 420 L318 490 Z"),
                Shape("M420 420 L464 420 L442 490 Z"))),
        new("Pillar", 0xB9C4BC, () => Box(80, 30, 432, 110)
            .With(Box(140, 130, 372, 400), Box(80, 420, 432, 490))
            .Less(Line("M216 130 L216 400 M296 130 L296 400", 24))),
        new("RoundTable", 0xB9804E, () =>
            Shape("M256 90 C400 90 490 140 490 190 C490 240 400 290 256 290 C112 290 22 240 22 190 C22 140 112 90 256 90 Z")
            .With(Shape("M210 280 L302 280 L310 410 L400 480 L112 480 L202 410 Z"))),
        new("Staircase", 0xB9C4BC, () => Shape("M30 480 L30 380 L140 380 L140 280 L250 280 L250 180 L360 180 L360 80 L482 80 L482 480 Z")),
        new("StoneTable", 0xA8B0A8, () => Shape("M20 130 L90 90 L430 80 L494 130 L470 210 L40 214 Z")
            .With(Shape("M90 236 L200 232 L190 470 L70 480 Z"), Shape("M320 232 L420 232 L446 476 L330 470 Z"))),
        new("Tree", 0x7FBF5A, () => Disc(256, 150, 130)
            .With(Disc(130, 230, 110), Disc(382, 230, 110), Disc(256, 260, 110), Shape("M216 330 L296 330 L320 492 L192 492 Z"))),
        new("SpikedBarricade", 0xC08A50, () => Line("M60 470 L210 60 M210 470 L60 60", 48)
            .With(Line("M302 470 L452 60 M452 470 L302 60", 48), Line("M30 266 L482 266", 50))),
        new("Bridge", 0xB9C4BC, () =>
            Shape("M20 200 C130 110 382 110 492 200 L492 420 L400 420 C400 320 330 270 256 270 C182 270 112 320 112 420 L20 420 Z")),
        new("Cauldron", 0x8FA0A8, () =>
            Shape("M30 120 L482 120 L482 180 L450 190 C490 330 430 420 380 440 L390 492 L340 492 L326 460 L186 460 L172 492 L122 492 L132 440 C82 420 22 330 62 190 L30 180 Z")
            .With(Disc(180, 70, 34), Disc(290, 54, 44))),
        new("Chest", 0xE0A458, () => Shape("M40 210 C40 100 110 70 160 70 L352 70 C402 70 472 100 472 210 Z")
            .With(Box(40, 236, 472, 460))
            .Less(Box(206, 190, 306, 330))
            .With(Box(226, 210, 286, 310))),
        new("Door", 0xB9804E, () => Shape("M110 490 L110 150 C110 60 180 24 256 24 C332 24 402 60 402 150 L402 490 Z")
            .Less(Disc(340, 290, 30), Line("M200 110 L200 490", 24))),
        new("Well", 0x8AB8D0, () => Shape("M256 20 L480 150 L32 150 Z")
            .With(
                Line("M100 150 L100 330 M412 150 L412 330", 40),
                Box(50, 320, 462, 490),
                Line("M256 150 L256 220", 30),
                Box(210, 210, 302, 290))
            .Less(Line("M50 404 L462 404", 22))),
        new("Bell", 0xF0BE58, () => Line("M40 50 L472 50", 56)
            .With(Line("M256 50 L256 130", 40), Motifs.Bell.At(256 - 256 * 0.84f, 60, 0.84f), Disc(256, 450, 42))),
        new("BloodShrine", 0xE2503F, () => Motifs.Drop.At(256 - 256 * 0.56f, 0, 0.56f)
            .With(
                Shape("M80 300 L432 300 C420 380 360 400 310 404 L310 440 L390 490 L122 490 L202 440 L202 404 C152 400 92 380 80 300 Z"))),
        new("Fire", 0xFF8A3C, () => Motifs.Flame.At(256 - 256 * 0.76f, 0, 0.76f).With(Line("M70 480 L442 380 M70 380 L442 480", 46))),
        new("Ladder", 0xC08A50, () => Line("M140 30 L140 482 M372 30 L372 482", 54)
            .With(Line("M140 110 L372 110 M140 212 L372 212 M140 314 L372 314 M140 416 L372 416", 42))),
        new("Statue", 0xC4CCC8, () =>
            Shape("M256 20 C326 20 350 70 344 130 C340 180 310 206 300 220 C380 240 420 290 424 360 L88 360 C92 290 132 240 212 220 C202 206 172 180 168 130 C162 70 186 20 256 20 Z")
            .With(Box(130, 384, 382, 490))),
        new("Wagon", 0xB9804E, () => Shape("M20 120 L492 120 L450 320 L62 320 Z")
            .Less(Line("M40 220 L472 220", 26))
            .With(Ring(150, 390, 76, 44), Ring(362, 390, 76, 44))),
        new("Vault", 0x9AA8AE, () => Box(40, 50, 472, 440)
            .Less(Ring(256, 246, 104, 36))
            .With(
                Disc(256, 246, 40),
                Line("M256 246 L256 130 M256 246 L356 304 M256 246 L156 304", 28),
                Box(80, 440, 160, 490),
                Box(352, 440, 432, 490))),
        new("Platform", 0xC9B188, () => Shape("M256 110 L490 220 L256 340 L22 220 Z")
            .With(Shape("M22 250 L256 370 L490 250 L490 300 L256 430 L22 300 Z"))),
        new("Shelf", 0xC98A5A, () => Box(30, 220, 482, 270)
            .With(
                Box(30, 440, 482, 490),
                Box(80, 90, 190, 210),
                Shape("M260 210 L280 120 L340 120 L360 210 Z"),
                Disc(130, 380, 54),
                Box(250, 320, 300, 430),
                Box(320, 290, 400, 430))),
        new("Lectern", 0xD8B078, () => Shape("M40 190 L440 50 L478 150 L78 290 Z")
            .Less(Line("M130 216 L400 122", 24))
            .With(Shape("M222 262 L302 234 L316 420 L400 490 L130 490 L212 420 Z"))),
        new("SightToken", 0x74C7AC, () => Shape("M16 256 C120 90 392 90 496 256 C392 422 120 422 16 256 Z")
            .Less(Disc(256, 256, 104))
            .With(Disc(256, 256, 62))),
        new("InteractableType.None", 0x7C908A, () => Shape("M40 40 L200 40 L200 84 L84 84 L84 200 L40 200 Z")
            .With(
                Shape("M472 40 L472 200 L428 200 L428 84 L312 84 L312 40 Z"),
                Shape("M40 472 L40 312 L84 312 L84 428 L200 428 L200 472 Z"),
                Shape("M472 472 L312 472 L312 428 L428 428 L428 312 L472 312 Z"))),
    ];
}
