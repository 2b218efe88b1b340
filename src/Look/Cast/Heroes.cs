/*
 * Holds the drawings of the heroes as data: each figure joins a key, a sign and a pigment to a
 * function that lists its plates in a box of 512. Mask.Paint draws such a list from first to last,
 * so a plate covers those listed before it, and the first one throws the larger shadow. A plate is
 * metal unless told otherwise, so what Less takes away shows as a dark cut and not as a gap. The
 * loose shapes stand first because static fields are set in textual order, which makes them ready
 * whenever a figure's function runs.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The six who have come to see about it.</summary>
internal static class Heroes
{
    /// <summary>
    /// Drawn about its own origin, from y -100 to 110, so that At can size, turn and place it. At
    /// Dorrin's scale of 1.25 it is 210 * 1.25 = 262.5 units long, and the gaps between its prongs
    /// grow from 11 to 13.75 units.
    /// </summary>
    private static readonly SKPath Fork = Shape(
        "M-32 -100 L-18 -100 L-18 -50 L-7 -50 L-7 -100 L7 -100 L7 -50 L18 -50 L18 -100 L32 -100 L32 -40 C32 -22 20 -12 11 -10 L13 110 L-13 110 L-11 -10 C-20 -12 -32 -22 -32 -40 Z");
    /// <summary>
    /// Ends at y 110 like the fork, with a straight back at x 18 and the curved edge on the left.
    /// It is not even about x 0, so mirroring it would turn the edge the other way.
    /// </summary>
    private static readonly SKPath Knife = Shape("M-13 110 L-13 -8 L-18 -12 L-18 -60 C-16 -84 0 -100 18 -104 L18 -8 L13 -4 L13 110 Z");
    /// <summary>
    /// The groove is cut before At is called, so it is sized and turned together with the blade.
    /// The foot at y 70 has to overlap Meruvel's hafts, which begin at y 50 from nearly the same
    /// point; a shorter foot would part the two.
    /// </summary>
    private static readonly SKPath Blade = Shape(
        "M-18 70 L-22 -44 C-26 -92 -58 -100 -94 -62 C-102 -128 -50 -166 8 -158 L36 -150 L40 -128 L64 -120 L64 -34 L42 -26 L20 70 Z")
        .Less(Line("M0 60 L-4 -66 C-8 -112 -34 -124 -62 -112", 7));
    /// <summary>
    /// One lock of Ostra's plait, about 82 units long. She lays it five times, 38 to 40 units
    /// apart, and since that is less than the height of a turned lock, each covers the end of the
    /// one above.
    /// </summary>
    private static readonly SKPath Strand = Shape("M-40 -14 C-34 -40 10 -44 42 -18 C36 14 -8 24 -40 -14 Z");
    /// <summary>
    /// The three notches run from the left edge at x -16 to the middle at x 0, 20 units apart. They
    /// belong to the shared shape, so a change here shows alike on all three of Pellam's sticks.
    /// </summary>
    private static readonly SKPath HalfStick = Shape("M-16 -120 L16 -126 L16 130 L-16 130 Z")
        .Less(Line("M-16 -84 L0 -84 M-16 -64 L0 -64 M-16 -44 L0 -44", 6, false));
    /// <summary>
    /// Even about x 0, with its rim at y 70. Quillon's clapper is a plate of its own that starts at
    /// y 66, so whoever moves the rim must move the clapper with it.
    /// </summary>
    private static readonly SKPath HandBell =
        Shape("M-12 -84 C-12 -104 12 -104 12 -84 L10 -74 C44 -66 52 -30 54 4 C56 30 64 44 78 56 L78 70 L-78 70 L-78 56 C-64 44 -56 30 -54 4 C-52 -30 -44 -66 -10 -74 Z");

    /// <summary>
    /// The mitten and the pale band below it both lean by 14 degrees, and the band's place follows
    /// from that: it lies 26 to the left of the mitten's point and 106 below it, and 26 / 106 is
    /// about the tangent of 14 degrees. Turn one and the other must be turned and moved too. They
    /// come last, so they lie over the coat.
    /// </summary>
    public static readonly Figure Tessaly = new("HERO_TESSALY", "anchor", 0xF0BC3E, c =>
    [
        new(Half("M256 512 L256 402 L150 392 L84 420 L40 470 L24 512 Z"), Deep(c, 0.2f)),
        new(Both("M134 232 C106 226 100 262 110 294 L132 310 Z"), Skin(c)),
        new(
            Half(Broad)
                .Less(Both(Almond), Both(Line("M162 300 C176 316 194 322 206 322", 7)), Both(Line("M160 340 C166 362 174 376 184 386", 7))),
            Skin(c)),
        Glints(),
        new(Half(Lips).Less(Smile), Palette.Mix(Skin(c), Red, 0.3f)),
        new(Half(FineBrow), Skin(c)),
        new(
            Half("M256 48 C170 48 112 100 112 206 L132 236 L142 184 L164 158 L172 182 L202 146 L214 172 L240 142 L256 158 Z")
                .Less(Both(Line("M196 78 C176 96 160 120 154 142", 8)), Line("M256 66 L250 120", 8)),
            Grey),
        new(Half("M256 512 L240 486 L176 434 L118 402 L72 430 L36 512 Z").Less(Both(Line("M96 440 L150 512", 9))), c),
        new(Motifs.Mitten.At(412, 352, 1.22f, 14), Red),
        new(Shape("M-52 -16 L52 -16 L56 18 L-56 18 Z").At(386, 458, 1.2f, 14), Pale(Red, 0.5f)),
    ]);

    /// <summary>
    /// The fork is the first plate and so throws the large shadow; the knife throws the small one.
    /// The two halves of the collar are separate plates, so each has its own shadow and edge where
    /// they meet. They are mirrored by hand with x becoming 512 - x, as 150 becomes 362, so change
    /// both together. Mouth, brow and hair are written out whole because their sides differ.
    /// </summary>
    public static readonly Figure Dorrin = new("HERO_DORRIN", "knife-fork", 0xC65CA6, c =>
    [
        new(Fork.At(402, 276, 1.25f, 8), Steel),
        new(Knife.At(462, 300, 1.2f, 16), Steel),
        new(Half("M256 512 L256 420 L170 380 L96 350 L40 420 L16 512 Z"), Deep(c, 0.35f)),
        new(Both("M176 236 C146 228 142 266 152 294 L174 308 Z"), Skin(c)),
        new(
            Half(Thin)
                .Less(
                    Both("M182 252 C200 232 230 238 240 262 C222 280 196 278 182 252 Z"),
                    Shape("M216 398 C240 402 284 398 308 382 C300 408 240 416 216 398 Z"),
                    Both(Line("M190 318 C194 344 202 362 210 374", 7))),
            Skin(c)),
        Glints(206, 252, 7),
        new(
            Shape("M176 216 C198 194 226 196 244 212 L268 212 C288 196 314 194 336 214 L338 232 C316 218 292 222 280 240 L276 256 L318 292 L272 316 L292 350 L252 364 L214 352 L226 328 L244 308 L216 296 L240 262 L234 240 C220 222 198 218 176 234 Z"),
            Skin(c)),
        new(
            Shape("M160 214 C148 110 196 50 272 48 C340 48 368 110 352 216 L338 176 C330 146 306 128 290 122 C250 142 200 140 178 160 Z")
                .Less(Line("M196 130 C230 116 270 108 300 84", 8)),
            Rgb(0x4A3446)),
        new(Shape("M256 512 L232 468 L150 356 L92 318 L64 380 L20 440 L0 512 Z").Less(Line("M92 330 L150 470 L118 512", 9)), c),
        new(Shape("M256 512 L280 468 L362 356 L420 318 L448 380 L492 440 L512 512 Z").Less(Line("M420 330 L362 470 L394 512", 9)), c),
    ]);

    /// <summary>
    /// The hafts are one plate and come before the blades, which hide their upper ends. The blades
    /// stand at x 426 and 86, each 170 from the middle at 256, with opposite angles. The second
    /// value given to Skin has to be the same for ears, face, lips and brow, or the parts of one
    /// face would no longer match.
    /// </summary>
    public static readonly Figure Meruvel = new("HERO_MERUVEL", "oak-leaf", 0x7FCB55, c =>
    [
        new(
            Shape("M-14 50 L-15 300 L15 300 L14 50 Z")
                .At(422, 160, 1f, 26)
                .With(Shape("M-14 50 L-15 300 L15 300 L14 50 Z").At(90, 160, 1f, -26)),
            Wood),
        new(Blade.At(426, 152, 0.98f, 24, true), Steel),
        new(Blade.At(86, 152, 0.98f, -24), Steel),
        new(Half("M256 512 L256 430 L170 402 L110 430 L70 480 L60 512 Z"), Deep(c, 0.25f)),
        new(Both("M170 246 C144 240 142 274 152 300 L170 312 Z"), Skin(c, 0xC88A5C)),
        new(
            Half(Long).Less(Both("M178 252 C196 232 228 238 240 262 C222 282 196 278 178 252 Z"), Both(Line("M186 320 L206 350", 6))),
            Skin(c, 0xC88A5C)),
        Glints(206, 254, 6),
        new(
            Half("M212 384 C230 380 244 378 256 382 C268 378 284 380 300 382 C288 404 226 406 212 384 Z")
                .Less(Line("M214 385 C236 398 278 398 298 383", 7)),
            Palette.Mix(Skin(c, 0xC88A5C), Red, 0.2f)),
        new(
            Half("M256 206 L240 210 C216 196 190 196 170 212 L168 226 C190 216 214 220 232 244 L236 308 L220 332 L230 346 L256 350 Z"),
            Skin(c, 0xC88A5C)),
        new(
            Shape("M160 236 C142 130 176 84 216 74 C196 40 226 8 262 14 C300 8 326 40 302 74 C346 86 372 140 352 236 L338 190 C320 176 300 150 294 124 C270 160 214 176 176 184 Z")
                .Less(
                    Line("M220 74 C244 84 276 84 300 74", 8),
                    Line("M290 122 C262 116 226 126 202 150", 7),
                    Line("M318 108 C334 130 342 156 342 180", 7)),
            Rgb(0x8A4E30)),
        new(
            Shape("M0 0 C-30 -10 -46 -40 -40 -70 C-10 -62 8 -36 0 0 Z")
                .At(340, 84, 0.95f, 40)
                .With(Shape("M0 0 C-30 -10 -46 -40 -40 -70 C-10 -62 8 -36 0 0 Z").At(344, 92, 0.8f, 96)),
            c),
        new(Half("M256 512 L256 476 L200 446 L150 404 L104 424 L76 470 L60 512 Z").Less(Both(Line("M104 452 L156 490 L210 512", 9))), c),
    ]);

    /// <summary>
    /// The cap follows the hair so that it covers the top of it, and the stitches follow the apron
    /// because flat paint only shows on plates already drawn. The plait runs down from y 292 to
    /// 450, its locks turned by 50 and 130 degrees in turn; the tie at y 484 comes last and hides
    /// the end of the lowest lock.
    /// </summary>
    public static readonly Figure Ostra = new("HERO_OSTRA", "stone-bridge", 0xEE8A4A, c =>
    [
        new(Half("M256 512 L256 412 L170 400 L92 424 L40 470 L28 512 Z"), Rgb(0xC9BFAE)),
        new(
            Half(Square)
                .Less(
                    Both("M158 258 C178 238 214 242 230 268 C208 284 178 280 158 258 Z"),
                    Both(Line("M160 304 C174 318 190 322 206 320", 6)),
                    Both(Line("M182 346 C176 364 178 384 190 396", 6))),
            Skin(c, 0xF0C6A4)),
        Glints(190, 258, 6),
        new(
            Half("M212 382 C230 378 244 376 256 380 C268 376 282 378 300 382 C286 402 226 402 212 382 Z")
                .Less(Line("M214 383 C238 394 274 394 298 383", 6)),
            Palette.Mix(Skin(c, 0xF0C6A4), Red, 0.2f)),
        new(
            Half("M256 212 L234 216 C206 202 172 202 150 216 L148 232 C176 222 208 226 226 250 L230 304 L208 332 L220 348 L256 352 Z"),
            Skin(c, 0xF0C6A4)),
        new(
            Half("M256 96 C180 96 122 130 116 226 L128 284 L144 288 L150 216 C176 180 216 160 256 156 Z")
                .Less(Both(Line("M150 196 C176 160 214 142 240 138", 7))),
            Grey),
        new(
            Shape("M108 190 C104 100 176 50 262 50 C344 50 408 104 404 188 C330 110 186 110 108 190 Z")
                .Less(Both(Line("M256 56 C206 62 166 84 140 116", 6))),
            c),
        new(
            Shape("M250 52 C234 24 208 18 196 30 C202 50 224 64 248 66 Z")
                .With(Shape("M262 52 C278 24 304 18 316 30 C310 50 288 64 264 66 Z"), Disc(256, 56, 15)),
            c),
        new(Half("M256 512 L256 456 L176 440 L150 404 L126 410 L132 512 Z").Less(Both(Line("M176 442 L176 512", 6))), Rgb(0xA2623A)),
        new(Line("M196 468 L196 500 M212 468 L212 500 M224 484 L240 484 M232 476 L232 492", 5), Paper, Make.Paint),
        new(Line("M190 414 L284 460 M322 414 L290 460", 5), Rgb(0x3A2A20), Make.Paint),
        new(Shape("M272 452 L304 452 L316 474 L288 530 L260 474 Z"), Brass),
        new(Strand.At(388, 292, 1, 50), Grey),
        new(Strand.At(400, 330, 1.05f, 130, true), Grey),
        new(Strand.At(398, 370, 1.08f, 50), Grey),
        new(Strand.At(402, 410, 1.04f, 130, true), Grey),
        new(Strand.At(398, 450, 0.96f, 50), Grey),
        new(Shape("M-22 -10 L22 -10 L30 40 L0 30 L-28 42 Z").At(404, 484, 0.9f, 4), c),
    ]);

    /// <summary>
    /// The spectacles must be Wire and must follow the eyes: as metal their rings would be filled
    /// with dark and hide the glints behind them. The bridge starts at x 240, inside the ring's
    /// reach of 190 + 56 = 246, so the frame is one connected piece. The sticks come first and fan
    /// out by 4, 14 and 26 degrees, each lying over the one before.
    /// </summary>
    public static readonly Figure Pellam = new("HERO_PELLAM", "tally-mark-5", 0x6C94F4, c =>
    [
        new(HalfStick.At(396, 352, 0.98f, 4), Leaf),
        new(HalfStick.At(430, 370, 0.98f, 14), Rgb(0xE2BE86)),
        new(HalfStick.At(464, 396, 0.98f, 26), Wood),
        new(Both("M142 232 C104 220 96 262 108 300 L140 316 Z"), Skin(c, 0xF2C8A6)),
        new(
            Half(Round)
                .Less(
                    Shape("M222 376 C240 384 272 384 290 376 C276 396 236 396 222 376 Z"),
                    Both("M158 262 C176 236 212 240 226 266 C206 288 176 286 158 262 Z")),
            Skin(c, 0xF2C8A6)),
        Glints(194, 260, 8),
        new(Shape("M256 250 L268 310 L286 334 L256 346 L230 336 L244 306 Z"), Skin(c, 0xF2C8A6)),
        new(
            Shape("M130 216 C112 120 160 50 262 48 C300 26 322 40 316 58 C372 66 404 130 382 216 L366 172 L344 196 L330 150 L300 176 L280 136 L246 172 L224 138 L196 184 L178 156 L150 196 Z")
                .Less(Line("M262 56 C230 70 210 90 204 112", 8), Line("M316 66 C334 84 342 102 342 120", 8)),
            Rgb(0x9A6238)),
        new(
            Both(Ring(190, 260, 56, 15)).With(Line("M240 246 C250 238 262 238 272 246", 12), Both(Line("M136 252 L112 244", 12))),
            Brass,
            Make.Wire),
        new(Line("M160 344 L184 366 M156 360 L172 376", 9), Rgb(0x3C58A8), Make.Paint),
        new(Half("M256 512 L256 440 L206 416 L150 424 L96 460 L66 512 Z").Less(Both(Line("M206 420 L256 492", 8))), c),
        new(Shape("M330 424 L372 420 L470 512 L420 512 Z"), Rgb(0x7A4E34)),
        new(Both(Line("M112 250 C100 290 102 330 114 362", 5)), Paper, Make.Paint),
    ]);

    /// <summary>
    /// The hat's groove is cut after At, so it is given in the box's own units and does not follow
    /// the hat: its slope of 14 over 106, about 7.5 degrees, has to be kept near the hat's 7 by
    /// hand. Bell and clapper share one place, size and angle, and must keep them. The moustache
    /// comes after beard and nose to cover where they meet. The cloak starts at x -36, outside the
    /// box, so PaintToken makes the whole mask smaller to fit it.
    /// </summary>
    public static readonly Figure Quillon = new("HERO_QUILLON", "ringing-bell", 0x5CC6DC, c =>
    [
        new(Half("M256 512 L256 350 L170 326 L60 340 L-12 410 L-36 512 Z").Less(Both(Line("M60 390 L72 512", 9))), Deep(c, 0.3f)),
        new(Both("M128 206 C100 200 96 236 106 266 L128 280 Z"), Skin(c)),
        new(
            Half("M256 84 C184 84 126 110 122 178 L118 290 C120 360 150 400 190 420 L256 430 Z")
                .Less(Both("M150 226 C170 206 212 210 228 236 C206 254 172 252 150 226 Z")),
            Skin(c)),
        Glints(188, 226),
        new(
            Half("M256 300 L214 292 L150 296 L112 236 L104 330 C108 420 160 476 256 490 Z")
                .Less(
                    Both(Line("M150 330 C160 390 184 420 206 442", 8)),
                    Both(Line("M196 350 C202 400 220 430 236 450", 8)),
                    Line("M256 400 L256 460", 8)),
            Rgb(0x9A7A5C)),
        new(
            Half("M256 176 L230 182 C204 166 170 164 138 186 L134 206 C166 194 206 196 224 218 L224 270 L200 296 L214 314 L256 318 Z"),
            Skin(c)),
        new(Half("M256 314 C230 300 190 306 160 346 C190 366 232 362 256 340 Z"), Rgb(0xAE8C68)),
        new(Half("M256 512 L256 458 L180 444 L96 402 L78 446 L92 512 Z").Less(Both(Line("M106 442 L200 476 L256 482", 9))), c),
        new(
            Shape("M-82 26 C-88 14 -60 10 -50 10 C-52 -52 -26 -62 0 -62 C26 -62 52 -52 50 10 C60 10 88 14 82 26 C50 40 -50 40 -82 26 Z")
                .At(268, 84, 1.05f, 7)
                .Less(Line("M216 76 L322 90", 8)),
            Rgb(0x5A5048)),
        new(HandBell.At(404, 444, 1.0f, 12), Brass),
        new(Shape("M-14 66 L14 66 C16 92 -16 92 -14 66 Z").At(404, 444, 1, 12), Deep(Brass, 0.5f)),
    ]);
}
