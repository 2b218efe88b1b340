/*
 * Draws the people met on the road as stacked plates, listed back to front: usually clothing, then
 * the head with eyes and mouth cut out of it, then brow, hair and whatever is carried. A Figure
 * keeps a function from a colour c to those plates, so tints made from c follow it while Rgb
 * literals stay fixed. Symmetric parts go through Half or Both around x=256; lopsided ones use
 * Shape or Line directly. The trader's plates live in two helper methods because two figures share
 * them.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>People met on the way.</summary>
internal static class Townsfolk
{
    /// <summary>
    /// Round eye holes replace the stock cut, so Promises is told where they are: 196, with the
    /// partner at 512 - 196 = 316. The nose reaches down to y 338 and the moustache starts at 330,
    /// so the moustache has to come later to overlap it. Ears, head and nose share 0xBFC2AC, and c
    /// tints just the coat.
    /// </summary>
    public static readonly Figure Odo = new("OdoMarrable", "valve", 0x6FA3B4, c =>
    [
        new(Half("M256 512 L256 410 L160 396 L84 424 L36 512 Z").Less(Line("M256 430 L256 512", 8)), c),
        new(Both("M140 232 C110 226 106 262 116 294 L138 310 Z"), Rgb(0xBFC2AC)),
        new(Half(Round).Less(Disc(196, 250, 30), Disc(316, 250, 30)), Rgb(0xBFC2AC)),
        Promises(196, 252),
        new(
            Half("M256 196 L234 202 C208 186 172 186 146 206 L142 224 C172 212 206 216 226 238 L230 290 L206 316 L218 332 L256 338 Z"),
            Rgb(0xBFC2AC)),
        new(
            Half("M256 330 C220 314 170 326 138 376 C128 396 140 420 160 424 C200 420 236 396 256 372 Z")
                .Less(Both(Line("M170 380 C190 366 214 356 236 354", 7))),
            Rgb(0xEDEADB)),
        new(Both("M176 128 C132 124 98 164 104 226 L140 236 C138 196 150 158 176 128 Z"), Rgb(0xEDEADB)),
        new(Both("M236 204 C212 176 170 172 140 200 L146 216 C174 200 206 204 230 222 Z"), Rgb(0xEDEADB)),
        new(Disc(226, 470, 11).With(Disc(226, 504, 11)), Brass),
    ]);

    /// <summary>
    /// The shoulders run past the left edge to x=-26, so the body fills the frame. The painted eyes
    /// have radius 15 inside sockets of radius 32, which leaves a dark rim around them. The
    /// forehead mark is drawn about its own origin: its tip at (0, 40) lands at y 142 + 40 * 1.12,
    /// about 187. The moss patches differ left and right, hence With and not Both.
    /// </summary>
    public static readonly Figure Sixpence = new("Sixpence", "rock-golem", 0xB9B6A4, c =>
    [
        new(Half("M256 520 L256 390 L110 360 L30 380 L-20 440 L-26 520 Z").Less(Both(Line("M96 380 L84 520", 9))), Deep(c, 0.22f)),
        new(
            GolemHead.Less(Both(Disc(182, 268, 32)), Line("M186 404 C220 422 292 422 326 404", 11), Line("M122 322 L150 340 L146 372", 8)),
            c),
        new(Disc(186, 270, 15).With(Disc(326, 270, 15)), Rgb(0xFFE9A8), Make.Paint),
        new(SlabBrow, c),
        new(
            Shape("M0 40 C-60 0 -56 -44 -26 -44 C-10 -44 0 -30 0 -22 C0 -30 10 -44 26 -44 C56 -44 60 0 0 40 Z").At(256, 142, 1.12f),
            Rgb(0x4A4438),
            Make.Paint),
        new(
            Shape("M84 210 C70 140 110 70 180 48 C170 80 150 90 156 124 C130 120 128 150 130 176 C108 176 100 196 84 210 Z")
                .With(Shape("M340 52 C400 70 440 130 428 196 C412 190 410 170 392 166 C396 130 374 120 366 96 C350 92 344 70 340 52 Z")),
            Rgb(0x86A84A)),
        new(Wren.At(356, 30, 1.0f, 0, true), Rgb(0x5E9ED0)),
    ]);

    /// <summary>
    /// The shirt is an even mix of c and a fixed blue-grey, so it shifts only partly with c. The
    /// mouth is a hole in the face, and the single tooth, x 248 to 262, is painted afterwards
    /// within it. The hair comes last so its jagged fringe falls over the forehead and the tops of
    /// the ears.
    /// </summary>
    public static readonly Figure Wick = new("Wick", "wooden-chair", 0xE8D48A, c =>
    [
        new(Half("M256 512 L256 430 L190 414 L130 446 L110 512 Z"), Palette.Mix(c, Rgb(0x9CC0C8), 0.5f)),
        new(Both("M142 250 C94 222 80 284 104 320 L142 334 Z"), Rgb(0xDDE6DC)),
        new(
            Half("M256 120 C186 120 138 164 136 240 C136 330 176 392 222 420 L256 428 Z")
                .Less(Disc(198, 276, 34), Disc(314, 276, 34), Shape("M216 376 C236 384 276 384 296 376 C288 400 224 400 216 376 Z")),
            Rgb(0xDDE6DC)),
        Promises(198, 280, 10),
        new(Shape("M256 280 L266 322 L280 338 L256 348 L232 338 L246 322 Z"), Rgb(0xDDE6DC)),
        new(Shape("M248 380 L262 380 L262 392 L248 392 Z"), Paper, Make.Paint),
        new(
            Shape("M124 236 C120 140 180 92 240 92 C230 60 250 34 286 26 C276 52 300 70 290 94 C350 100 396 150 388 236 L360 200 L336 214 L310 184 L280 208 L250 184 L220 210 L192 186 L164 212 Z")
                .Less(Line("M262 90 C250 110 246 130 248 150", 7)),
            Rgb(0xC98A4A)),
    ]);

    /// <summary>
    /// Joins the two lists with the goat second, which puts it in front of the woman. TraderAlone
    /// passes ShowTrader by itself, so a change to that method alters both figures; the second
    /// string and the colour are written out in both and need to be kept equal by hand.
    /// </summary>
    public static readonly Figure Trader = new("GrevaskWoman", "goat", 0xE0A050, c => [.. ShowTrader(c), .. ShowGoat()]);

    /// <summary>The same woman while her goat is somewhere else.</summary>
    public static readonly Figure TraderAlone = new("GrevaskWomanAlone", "goat", 0xE0A050, ShowTrader);

    /// <summary>
    /// Brass discs of radius 50 with glass discs of radius 34 over the same centres leave a goggle
    /// rim 16 units wide, so both plates must move together. The two lens highlights are 120 apart,
    /// like the centres 196 and 316, and are written out separately because Both would mirror the
    /// second one and make it slant the other way.
    /// </summary>
    public static readonly Figure Alchemist = new("Alchemist", "round-bottom-flask", 0xA080F0, c =>
    [
        new(Half("M256 512 L256 410 L170 396 L90 424 L44 512 Z").Less(Line("M256 430 L256 512", 8)), c),
        new(
            Half(Thin)
                .Less(
                    Shape("M212 392 C236 398 284 398 306 382 C298 408 228 412 212 392 Z"),
                    Both("M184 252 C202 236 228 240 238 262 C220 278 196 276 184 252 Z")),
            Skin(c)),
        new(Half("M256 208 L238 212 L234 300 L212 330 L222 346 L256 350 Z"), Skin(c)),
        new(
            Shape("M168 200 L120 150 L152 150 L118 84 L168 112 L164 36 L214 90 L240 14 L272 86 L326 24 L330 104 L392 70 L360 146 L402 150 L344 200 C320 150 192 150 168 200 Z"),
            Rgb(0xDADCE6)),
        new(Disc(196, 256, 50).With(Disc(316, 256, 50), Shape("M150 236 L362 236 L362 276 L150 276 Z")), Brass),
        new(Disc(196, 256, 34).With(Disc(316, 256, 34)), Rgb(0x9CF0C8)),
        new(Line("M178 244 L194 230 M298 244 L314 230", 8), Paper, Make.Paint),
    ]);

    /// <summary>
    /// Hammer head and handle share the anchor (420, 404) and the turn 16, which keeps them
    /// aligned; change either in both places. The head ends at -26 * 1.08, about -28, and the
    /// handle begins at -40, so they overlap without a gap. The head's notch is cut after At and is
    /// therefore in frame coordinates: it does not follow if the hammer moves.
    /// </summary>
    public static readonly Figure Smith = new("Smith", "anvil", 0xE0643C, c =>
    [
        new(Half("M256 512 L256 380 L150 364 L56 392 L4 470 L0 512 Z"), Rgb(0x6A4632)),
        new(Both("M128 232 C96 226 92 262 102 294 L126 310 Z"), Skin(c, 0xC88A5E)),
        new(Half(Broad).Less(Both(Almond)), Skin(c, 0xC88A5E)),
        Glints(),
        new(
            Half("M256 352 L206 350 L140 318 L120 260 L116 350 C130 430 190 486 256 500 Z")
                .Less(Shape("M210 382 C236 392 276 392 302 382 C292 404 220 404 210 382 Z"), Both(Line("M160 380 L190 440", 8))),
            Rgb(0x3E2E28)),
        new(Half(Brow), Skin(c, 0xC88A5E)),
        new(
            Half("M256 50 C176 50 122 100 122 190 L256 186 Z")
                .Less(Line("M126 160 C200 146 312 146 386 160", 9), Line("M256 54 L256 140", 7)),
            c),
        new(Shape("M-12 -40 L12 -40 L15 130 L-15 130 Z").At(420, 404, 1, 16), Wood),
        new(
            Shape("M-70 -76 L52 -76 L70 -60 L70 -36 L52 -26 L-70 -26 L-78 -50 Z")
                .At(420, 404, 1.08f, 16)
                .Less(Line("M392 322 L380 374", 7)),
            Steel),
    ]);

    /// <summary>
    /// The apron follows the shirt, and the flour spots follow the face they sit on. The cap's
    /// hanging tail exists on the right only, so it is added with With before the seam is cut from
    /// the joined outline. The millstone's square hole runs 16 units either way from the disc
    /// centre (404, 446); move the disc and the hole and grooves must go along.
    /// </summary>
    public static readonly Figure Miller = new("Miller", "wheat", 0x7E9CD0, c =>
    [
        new(Half("M256 512 L256 404 L160 392 L84 420 L36 512 Z"), c),
        new(Half("M256 512 L256 452 L190 452 L176 400 L152 402 L166 512 Z"), Paper),
        new(
            Half(Round).Less(Both("M162 254 C180 236 214 236 230 258 C208 270 180 270 162 254 Z"), Line("M214 380 L298 374", 8)),
            Skin(c, 0xE8C0A4)),
        Glints(194, 250),
        new(
            Half("M256 212 L236 216 C210 198 178 198 152 206 L150 222 C178 214 208 222 228 244 L232 298 L212 322 L224 336 L256 340 Z"),
            Skin(c, 0xE8C0A4)),
        new(Both(Disc(176, 322, 22)), Rgb(0xFBF6EC), Make.Paint),
        new(Both("M150 160 C118 190 112 250 128 300 L148 290 C142 240 150 200 176 172 Z"), Grey),
        new(
            Shape("M118 200 C104 110 170 58 256 58 C342 58 408 110 394 200 C330 156 182 156 118 200 Z")
                .With(Shape("M384 170 C430 170 452 210 448 262 C420 250 404 232 398 206 L388 280 L378 200 Z"))
                .Less(Line("M140 156 C200 120 312 120 372 156", 7)),
            c),
        new(Disc(404, 446, 76).Less(Box(388, 430, 420, 462), Line("M404 378 L420 414 M470 440 L436 456 M346 410 L378 428", 7)), Grey),
    ]);

    /// <summary>
    /// Hair goes over the face and the white cap over the hair, so the cap's lower edge hides the
    /// hairline. The icing is drawn after the cake's side and reaches 4 units further at both ends
    /// (316 against 320, 474 against 470), which makes it overhang and covers the seam. The cherry
    /// sits on top and so comes last.
    /// </summary>
    public static readonly Figure Infirmary = new("Infirmary", "cake-slice", 0xE88AA0, c =>
    [
        new(Half("M256 512 L256 410 L170 396 L100 424 L56 512 Z"), c),
        new(
            Half(Round)
                .Less(Both("M160 252 C178 228 214 232 230 258 C208 272 178 272 160 252 Z"), Line("M206 366 C230 390 282 390 306 366", 9)),
            Skin(c, 0x9A6242)),
        Glints(190, 246),
        new(
            Half("M256 204 L236 208 C210 194 178 194 152 210 L150 224 C178 214 208 218 228 240 L232 294 L212 318 L224 332 L256 336 Z"),
            Skin(c, 0x9A6242)),
        new(Half("M256 78 C170 78 116 130 116 230 L132 310 L150 310 L150 200 C180 160 220 146 256 146 Z"), Rgb(0x38261E)),
        new(
            Half("M256 40 C190 34 140 60 112 160 C160 130 210 118 256 118 Z").Less(Both(Line("M146 118 C180 92 220 82 256 82", 7))),
            Rgb(0xF8F4EA)),
        new(Shape("M320 440 L470 404 L476 494 L330 512 Z").Less(Line("M324 474 L474 446", 8)), Rgb(0xF3DDB0)),
        new(Shape("M316 446 L474 402 L440 380 L340 404 Z"), Rgb(0xFBF3F0)),
        new(Disc(404, 378, 16), Red),
    ]);

    /// <summary>
    /// The grey hair is one plate behind the head, so the face covers its middle and leaves the bun
    /// and sides showing. Coat and headband are both derived from c with Deep, at 0.25 and 0.5, and
    /// keep their contrast when c changes. The blade runs down to y 450 and the handle starts at
    /// 432; drawing the handle second hides the joint.
    /// </summary>
    public static readonly Figure Ilvaine = new("Ilvaine", "scalpel", 0xC468C0, c =>
    [
        new(Half("M256 512 L256 410 L180 396 L104 424 L60 512 Z"), Deep(c, 0.25f)),
        new(Half("M256 512 L256 452 L186 440 L176 402 L160 406 L160 512 Z"), Paper),
        new(Disc(256, 58, 50).With(Half("M256 66 C176 66 134 120 138 250 L160 300 L256 200 Z")), Grey),
        new(Half(Long).Less(Both(Almond), Line("M214 388 C240 394 276 390 302 378", 8)), Skin(c)),
        Glints(),
        new(Half(FineBrow), Skin(c)),
        new(Half("M256 128 L152 146 L150 174 L256 156 Z"), Deep(c, 0.5f)),
        new(Ring(300, 136, 38, 40), Steel),
        new(Shape("M388 440 L420 250 L478 262 L462 290 L474 304 L454 326 L466 342 L446 364 L458 380 L438 402 L440 450 Z"), Steel),
        new(Shape("M376 432 L452 446 L440 512 L370 512 Z").Less(Disc(410, 476, 15)), Wood),
    ]);

    /// <summary>
    /// The wig curls are laid down before the ears and face, which then cover their inner edges.
    /// The visor reaches out to x=96, well beyond the face edge at 150, and must follow the
    /// headband to sit over it. The gavel is a ready-made icon, not an outline, mirrored by its
    /// last argument.
    /// </summary>
    public static readonly Figure Auctioneer = new("AuctionClerk", "gavel", 0x62B08A, c =>
    [
        new(Half("M256 512 L256 410 L180 396 L110 424 L70 512 Z"), Rgb(0x3C4A50)),
        new(Both("M154 196 C118 190 100 230 112 262 C104 290 124 318 154 316 Z").Less(Both(Line("M122 250 L150 246", 6))), Rgb(0xD8D4C8)),
        new(Both("M150 232 C120 226 116 262 126 294 L148 308 Z"), Skin(c)),
        new(
            Half("M256 92 C196 92 154 130 150 200 L152 290 C158 350 186 400 224 428 L256 436 Z")
                .Less(Both("M166 254 C184 238 220 242 234 264 C214 280 184 278 166 254 Z"), Shape("M218 372 L294 372 L286 412 L226 412 Z")),
            Skin(c)),
        Glints(200, 256, 7),
        new(
            Half("M256 204 L238 208 C214 194 186 194 162 210 L162 224 C188 214 212 218 230 240 L234 304 L216 330 L226 344 L256 348 Z"),
            Skin(c)),
        new(Half("M256 128 L152 136 L150 168 L256 164 Z"), Deep(c, 0.3f)),
        new(Half("M256 156 C190 152 138 164 96 226 C160 204 210 198 256 198 Z"), c),
        new(Icon("gavel", 408, 414, 200, 0, true), Wood),
    ]);

    /// <summary>
    /// The log comes first so that it passes behind the head, with its pale cut end on the left.
    /// There is no clothing plate: the fog bank at the end closes the bottom of the picture. It
    /// runs from x -10 to 522 and down to 520, beyond a 512 frame, so that none of its side or
    /// lower edges show.
    /// </summary>
    public static readonly Figure Woodman = new("ManInTheLane", "fog", 0xA8C4BC, c =>
    [
        new(Shape("M20 372 L492 330 L498 400 L26 444 Z").Less(Line("M60 402 L200 388 M330 374 L450 362", 7)), Wood),
        new(Disc(30, 408, 36).Less(Ring(30, 408, 20, 6)), Rgb(0xE2BE86)),
        new(Half(Broad).Less(Disc(196, 252, 30), Disc(316, 252, 30), Disc(256, 392, 16)), Rgb(0xC4CCBC)),
        Promises(196, 254),
        new(Half(Brow), Rgb(0xC4CCBC)),
        new(Half("M256 40 C170 40 118 90 118 196 L256 190 Z").Less(Line("M122 166 C200 148 312 148 390 166", 9)), Rgb(0x7E5C48)),
        new(
            Shape("M-10 470 C20 430 70 440 96 456 C120 420 180 426 200 452 C226 424 280 424 300 452 C330 420 384 428 404 456 C440 434 496 440 522 470 L522 520 L-10 520 Z"),
            Rgb(0xD3E0DA)),
    ]);

    /// <summary>
    /// Supplies the woman for both trader figures, with or without the goat. The hood comes first
    /// and frames the face, while the hair comes last to cover the forehead. The mouth is a plain
    /// Line and not mirrored, because its ends differ (384 on the left, 380 on the right) and give
    /// a slight lopsided smile. Face and nose repeat 0xC88A5C and should stay equal.
    /// </summary>
    private static Plate[] ShowTrader(SKColor c) =>
    [
        new(Half("M256 40 C140 40 86 120 92 240 L70 420 L40 512 L256 512 Z").Less(Both(Line("M118 250 C118 350 100 430 84 512", 9))), c),
        new(
            Half("M256 104 C198 104 160 140 158 206 L160 284 C166 344 192 392 226 420 L256 428 Z")
                .Less(
                    Both("M172 258 C190 240 224 244 238 268 C218 284 188 280 172 258 Z"),
                    Both(Line("M168 304 C180 318 196 320 208 318", 6)),
                    Line("M214 384 C236 398 278 398 298 380", 8)),
            Skin(c, 0xC88A5C)),
        Glints(204, 258, 6),
        new(
            Half("M256 210 L238 214 C214 200 188 200 166 216 L164 230 C188 220 214 224 230 248 L234 306 L218 330 L228 344 L256 348 Z"),
            Skin(c, 0xC88A5C)),
        new(Half("M256 84 C190 84 146 130 144 216 C170 160 210 144 256 142 Z").Less(Line("M256 90 L256 140", 7)), Rgb(0x4A3024)),
    ];

    /// <summary>
    /// Takes no colour because the goat's tints are fixed. Horns and head share the anchor (400,
    /// 430) and turn 6, with the horns first so the head covers their roots. Eyes and mouth are cut
    /// after placing, in frame coordinates that already include the tilt: the eyes are 48 apart and
    /// 5 different in height, which matches 6 degrees. Moving the goat means moving those cuts too.
    /// </summary>
    private static Plate[] ShowGoat() =>
    [
        new(
            Shape("M-34 -60 C-40 -110 -70 -130 -96 -130 C-90 -96 -70 -60 -46 -44 Z")
                .With(Shape("M34 -60 C40 -110 70 -130 96 -130 C90 -96 70 -60 46 -44 Z"))
                .At(400, 430, 0.86f, 6),
            Rgb(0x8A7A66)),
        new(
            Shape("M-100 -30 L-46 -40 L46 -40 L100 -30 L54 -4 L34 70 L14 96 L-14 96 L-34 70 L-54 -4 Z")
                .At(400, 430, 0.9f, 6)
                .Less(Disc(376, 426, 8), Disc(424, 431, 8), Line("M386 494 L404 496", 6)),
            Rgb(0xF1EADC)),
    ];
}
