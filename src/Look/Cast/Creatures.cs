/*
 * Draws the faces of seven creatures as plates stacked from back to front, so the order inside
 * each list decides what hides what. Cast lists the figures and finds them by the id in their
 * first argument, not by the field's name: Witness answers to "Dragon". Each lambda waits until
 * the figure's plates are first read, and receives the pigment as c. Faces are mirrored about x =
 * 256, so a point at x has its twin at 512 - x.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Enemies that nobody gave birth to, or that run on more than two legs.</summary>
internal static class Creatures
{
    private static readonly SKPath Moss = Shape(
        "M100 150 C90 90 150 34 232 42 C300 20 386 50 404 104 C424 130 414 168 400 186 C392 160 372 150 356 172 C346 200 326 186 322 160 C300 140 282 150 276 178 C262 200 244 182 240 156 C214 138 196 150 190 180 C174 204 156 186 154 164 C132 150 116 168 110 196 C100 190 98 170 100 150 Z");
    private static readonly SKPath Notice = Shape("M146 392 L372 376 L380 492 L152 508 Z");
    /// <summary>
    /// Drawn around the origin, which At moves into place; with the scale 1.1 its foot reaches
    /// about 38 below that point.
    /// </summary>
    private static readonly SKPath CandleFlame =
        Shape("M0 -78 C22 -40 40 -22 36 12 C34 42 -34 42 -36 12 C-38 -8 -20 -18 -16 -40 C-10 -36 -4 -50 0 -78 Z");
    /// <summary>
    /// The root lies at x = 0 and the tip points right, so a turn swings the gill about its root.
    /// </summary>
    private static readonly SKPath Gill = Shape("M0 -16 C40 -30 80 -34 122 -18 C100 -8 96 -2 110 12 C80 8 76 14 84 28 C56 20 24 18 0 16 Z");

    /// <summary>
    /// Head, brow and moss all go through Small and must keep doing so, or they drift apart; the
    /// body stays at full size. The two long strips share the edge x = 0 and need the same
    /// placement to stay joined. Turned by 22 degrees, their upper end (0, -128) lands near (400,
    /// 327), which is why the leaf is rooted at (408, 336).
    /// </summary>
    public static readonly Figure UnpaidGolem = new("Golem", "rock-golem", 0xA9ADA0, c =>
    [
        new(
            Half("M256 520 L256 370 L130 336 L40 352 L-20 420 L-30 520 Z")
                .Less(Both(Line("M90 360 L78 520", 9)), Shape("M296 452 L340 436 L384 452 L372 492 L330 512 L304 492 Z")),
            Deep(c, 0.18f)),
        new(
            Small(
                GolemHead.Less(
                    Both("M140 236 L214 242 L208 286 L146 280 Z"),
                    Line("M178 412 L334 406", 13),
                    Line("M372 300 L400 330 L384 366 L410 396", 9),
                    Line("M122 322 L150 340 L146 372", 9))),
            c),
        new(Small(SlabBrow.Less(Line("M330 196 L318 222", 8))), c),
        new(Small(Moss), Rgb(0x86A84A)),
        new(Shape("M-20 -150 L0 -128 L0 50 L-18 50 Z").At(352, 446, 1, 22), Rgb(0x8A6038)),
        new(Shape("M0 -128 L16 -140 L18 50 L0 50 Z").At(352, 446, 1, 22), Rgb(0xF2DDAA)),
        new(Shape("M0 0 C-30 -6 -44 -34 -40 -58 C-12 -54 6 -34 0 0 Z").At(408, 336, 1f, 96), Leaf),
    ]);

    /// <summary>
    /// The face is two separate shapes because its halves differ in colour and outline. They meet
    /// along 262, -6 to 250, 160 to 256, 300, so a change to that seam belongs in both.
    /// </summary>
    public static readonly Figure Sliver = new("Fae", "striking-splinter", 0xBFE86E, c =>
    [
        new(
            Shape("M150 470 L90 330 L60 180 L118 320 L176 440 Z").With(Shape("M362 470 L426 340 L470 210 L396 316 L336 440 Z")),
            Deep(c, 0.2f)),
        new(Shape("M120 250 L92 120 L150 236 Z").With(Shape("M392 256 L430 140 L366 240 Z")), c),
        new(Shape("M262 -6 L196 130 L170 270 L190 400 L232 512 L256 512 L256 300 L250 160 Z"), Rgb(0x7E8F46)),
        new(Shape("M262 -6 L250 160 L256 300 L254 512 L284 500 L326 400 L342 270 L316 130 Z"), Rgb(0xF2E3B4)),
        new(
            Shape("M186 262 C204 246 232 256 244 284 C222 296 196 290 186 262 Z")
                .With(Shape("M326 262 C308 246 280 256 268 284 C290 296 316 290 326 262 Z")),
            Rgb(0x14201A),
            Make.Paint),
        new(Disc(222, 274, 7).With(Disc(290, 274, 7)), Rgb(0xD8FF8A), Make.Light),
        new(Shape("M232 352 L280 352 L262 392 Z"), Rgb(0x14201A), Make.Paint),
    ]);

    /// <summary>
    /// The notice comes before the muzzle, whose lower end at y = 412 covers the paper's top edge
    /// near 380: the wolf seems to hold it in its mouth.
    /// </summary>
    public static readonly Figure BailiffWolf = new("Wolf", "wolf-howl", 0x9FB2C2, c =>
    [
        new(Both("M206 130 L116 12 L92 210 Z").Less(Both("M174 132 L128 70 L118 176 Z")), c),
        new(
            Half("M256 96 L206 108 L136 160 L92 226 L112 240 L66 296 L100 304 L72 356 L118 356 L104 402 L168 396 L210 440 L256 446 Z")
                .Less(Both("M150 242 C178 236 212 254 228 282 C198 284 164 274 150 242 Z")),
            c),
        new(Disc(200, 264, 7).With(Disc(312, 264, 7)), Rgb(0xFFD07A), Make.Paint),
        new(Notice, Paper),
        new(Line("M180 420 L300 412 M184 446 L270 440 M186 472 L290 464", 8), Rgb(0x5A4636), Make.Paint),
        new(Disc(336, 448, 24), Red),
        new(Half("M256 190 L228 200 L126 196 L138 220 L222 252 L214 330 L186 366 L204 404 L256 412 Z"), Pale(c)),
        new(Shape("M216 352 C226 336 286 336 296 352 L278 384 L256 392 L234 384 Z"), Rgb(0x38444C)),
    ]);

    /// <summary>
    /// Two rings share 19 places from 100 to 440 degrees, about 18.9 apart. The first takes the ten
    /// even ones, the second the nine odd ones, a little further in and on top. The ends stand at
    /// 100 and 80 degrees, 20 apart; a full turn of 360 would lay the last leaf on the first. The
    /// wren's eye is placed by hand and must move with the bird.
    /// </summary>
    public static readonly Figure Hedgeward = new("Thornmaiden", "thorny-vine", 0x7FA24A, c =>
    [
        new(Wreath(256, 270, 170, 176, 19, 100, 440, 1.05f), Deep(c, 0.35f)),
        new(Wreath(256, 270, 156, 164, 19, 100, 440, 1.05f, 1), c),
        new(
            Half("M256 130 C204 130 168 162 164 230 L170 318 L200 392 L236 432 L256 436 Z")
                .Less(
                    Both("M176 262 L232 250 L238 286 C216 296 190 290 176 262 Z"),
                    Shape("M208 372 L232 384 L256 374 L280 384 L304 372 L286 402 L256 396 L226 402 Z"),
                    Both(Line("M182 320 L204 350 L200 376", 7))),
            Rgb(0xA87E52)),
        new(Half("M256 206 L236 212 L214 184 L204 212 L172 196 L170 226 L228 246 L236 310 L218 336 L256 352 Z"), Rgb(0xB68C5E)),
        new(Disc(110, 200, 19).With(Disc(398, 168, 19), Disc(414, 340, 19), Disc(126, 380, 19)), Red),
        new(Wren.At(250, 74, 1.05f), Rgb(0xC28A58)),
        new(Disc(216, 58, 5), Rgb(0x14201A), Make.Paint),
    ]);

    /// <summary>
    /// The slit pupils run from 230 to 266, centred on the eyes at y = 248 and as long as the eyes
    /// are wide.
    /// </summary>
    public static readonly Figure Witness = new("Dragon", "dragon-spiral", 0xD0AE4C, c =>
    [
        new(
            Both("M210 120 C150 110 92 70 66 -20 C24 50 40 150 140 206 Z").Less(Both(Line("M62 60 L96 44 M84 110 L124 88", 7))),
            Pale(c, 0.62f)),
        new(Both("M130 236 L30 170 L64 256 L4 268 L72 326 L36 388 L126 370 L112 440 L184 400 Z"), Deep(c, 0.32f)),
        new(
            Half("M256 84 L206 96 L146 150 L112 222 L128 292 L172 346 L182 420 L206 484 L256 508 Z")
                .Less(
                    Both("M140 242 C166 216 208 226 228 258 C200 276 162 272 140 242 Z"),
                    Both(Line("M180 398 C198 430 226 446 256 448", 9))),
            c),
        new(Disc(186, 248, 18).With(Disc(326, 248, 18)), Rgb(0xFFE9A8), Make.Paint),
        new(Line("M186 230 L186 266 M326 230 L326 266", 7), Rgb(0x14201A), Make.Paint),
        new(Both("M196 424 L210 430 L206 456 Z").With(Both("M228 442 L242 446 L236 468 Z")), Paper, Make.Paint),
        new(
            Half("M256 60 L238 150 L214 204 L132 178 L116 212 L212 240 L232 300 L206 372 L212 416 L240 430 L256 432 Z")
                .Less(
                    Both("M216 386 L240 398 L236 412 L220 406 Z"),
                    Line("M236 252 L276 252 M234 284 L278 284 M232 318 L280 318 M226 350 L286 350", 6)),
            Pale(c, 0.22f)),
    ]);

    /// <summary>
    /// Each eye of radius 35 stands in a cut of radius 42, which leaves an open ring 7 wide; move
    /// or resize both together.
    /// </summary>
    public static readonly Figure Ditto = new("Ditto", "dragon-spiral", 0xE0BC50, c =>
    [
        new(Half("M256 520 L256 400 L190 400 L150 520 Z"), Deep(c, 0.25f)),
        new(Both("M150 200 L6 96 L34 190 L-6 236 L48 280 L24 344 L150 320 Z"), Rgb(0x58A888)),
        new(Both("M226 120 C196 100 180 70 180 36 C150 76 156 120 180 156 Z"), Pale(c, 0.62f)),
        new(Half("M256 100 C170 100 116 160 116 250 C118 310 160 340 182 390 L214 470 L256 492 Z")
            .Less(Disc(188, 244, 42), Disc(324, 244, 42), Shape("M198 388 L256 414 L314 388 L284 452 L256 464 L228 452 Z")), c),
        new(Disc(188, 244, 35).With(Disc(324, 244, 35)), Rgb(0xFFE9A8), Make.Paint),
        new(Line("M192 224 L192 264 M320 224 L320 264", 15), Rgb(0x14201A), Make.Paint),
        new(Both("M210 394 L228 402 L220 426 Z"), Paper, Make.Paint),
        new(Half("M256 150 L236 200 L234 290 L204 362 L214 388 L256 406 Z")
            .Less(Both("M220 358 L242 372 L238 382 L224 376 Z"), Line("M240 240 L272 240 M238 272 L274 272 M234 304 L278 304", 6)),
            Pale(c, 0.22f)),
        new(Shape("M196 128 C196 50 316 40 328 122 L300 104 L280 134 L254 106 L228 138 L214 112 Z"), Paper),
    ]);

    /// <summary>
    /// Gills and wick come before the head, which hides their roots; the flame follows the wick to
    /// cover its tip. The left gills repeat the right ones with x taken from 512, the angle negated
    /// and the shape flipped: 400 at -34 becomes 112 at 34.
    /// </summary>
    public static readonly Figure WaxNewt = new("Salamander", "salamander", 0xF07038, c =>
    [
        new(
            Gill.At(400, 214, 1.1f, -34)
                .With(Gill.At(424, 280, 1.15f, -6), Gill.At(406, 346, 1.05f, 20))
                .With(Gill.At(112, 214, 1.1f, 34, true), Gill.At(88, 280, 1.15f, 6, true), Gill.At(106, 346, 1.05f, -20, true)),
            Rgb(0xC42A22)),
        new(Shape("M246 150 L268 150 L266 60 L250 60 Z"), Rgb(0x5A3A2A)),
        new(CandleFlame.At(258, 40, 1.1f), Rgb(0xFFB347), Make.Light),
        new(
            Half("M256 136 C170 132 104 160 84 230 C66 300 84 372 150 408 C190 426 224 430 256 430 Z")
                .Less(Both(Disc(150, 238, 30)), Line("M104 328 C170 392 342 392 408 328", 11)),
            c),
        new(Both(Disc(150, 238, 16)), Rgb(0xFFE9A8), Make.Paint),
        new(Both(Disc(150, 238, 7)), Rgb(0x14201A), Make.Paint),
        new(Both(Disc(228, 296, 8)).With(Disc(200, 186, 10), Disc(256, 210, 8), Disc(312, 180, 11)), Rgb(0x8A2C16), Make.Paint),
        new(
            Shape("M116 386 C160 420 200 428 256 428 C320 428 360 418 398 384 L396 428 C392 456 366 456 362 430 C358 416 344 418 342 434 L338 484 C334 510 308 510 304 484 L300 450 C294 436 276 438 274 454 C270 470 246 470 244 452 C240 440 222 440 220 456 L216 492 C210 516 186 516 182 490 L178 446 C170 430 156 434 152 444 C144 458 124 450 122 430 Z"),
            Rgb(0xC42A22)),
    ]);

    /// <summary>
    /// Shrinks to 86 percent while the point (256, 40) stays put, since the shift gives back what
    /// scaling takes: 256 * 0.86 + 35.84 = 256. The head stays centred, and its chin rises from 464
    /// to about 405.
    /// </summary>
    private static SKPath Small(SKPath part) => part.At(256 - 256 * 0.86f, 40 - 40 * 0.86f, 0.86f);
}
