/*
 * Draws the dead as lists of plates from back to front. The workers among them start from Hand,
 * which gives beam, skull, cap and grips in a chosen cap colour, and then add their own marks,
 * which therefore lie in front. The others are drawn plate by plate. Eyes are put in after the
 * face or the dark opening that they shine from, as anything painted later would cover them.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Enemies who died with a promise open.</summary>
internal static class TheDead
{
    /// <summary>
    /// Serves as both eye holes of Halfsaid. It is used twice the same way round, not mirrored, so
    /// the two read as a pair of opening marks.
    /// </summary>
    private static readonly SKPath Quote = Shape(
        "M-28 6 C-30 -34 -6 -60 28 -66 L32 -50 C14 -42 4 -32 4 -20 C20 -20 30 -8 30 8 C30 24 18 36 2 36 C-16 36 -27 24 -28 6 Z");
    /// <summary>
    /// The point is at y -40 and the round end at y 35, since a curve with its handles at 42 goes
    /// only three quarters of the way from 14. Pumper and HiredMourner share it.
    /// </summary>
    private static readonly SKPath Tear = Shape("M0 -40 C10 -16 22 -2 22 14 C22 42 -22 42 -22 14 C-22 -2 -10 -16 0 -40 Z");
    /// <summary>
    /// The bowl reaches from y -70 to 10. LongGuest's wine is drawn to fit inside it, so a new bowl
    /// needs new wine.
    /// </summary>
    private static readonly SKPath Glass = Shape(
        "M-40 -70 L40 -70 C42 -20 26 4 8 10 L8 64 L34 76 L34 86 L-34 86 L-34 76 L-8 64 L-8 10 C-26 4 -42 -20 -40 -70 Z");

    /// <summary>
    /// Kept as a number because a figure takes its pigment in that form, while plates take the
    /// colour made from it below.
    /// </summary>
    private const uint BoneShade = 0xC6C29C;
    /// <summary>
    /// Must stay above the figures: static fields are set in order, and Hand reads this one.
    /// </summary>
    private static readonly SKColor Bone = Rgb(BoneShade);

    /// <summary>
    /// Its pigment colours only the ground behind it; the function ignores it and gives the cap a
    /// brown of its own.
    /// </summary>
    public static readonly Figure LateHand = new("Reanimate", "wood-beam", BoneShade, _ => Hand(Rgb(0x86694A)));

    // Each gang on the dam has a speaker, whose cap has the colour of its bell's roof.
    public static readonly Figure Puddler = new("Puddler", "trowel", 0xB8902C, c =>
    [
        .. Hand(c),
        new(Disc(170, 336, 24).With(Disc(196, 358, 15), Disc(340, 348, 17), Disc(300, 438, 20)), Rgb(0xE0AC34), Make.Paint),
    ]);

    /// <summary>
    /// The large drop runs from y 386 - 40 * 0.62 = 361 to about 408, so it hangs across the mouth
    /// cut at 404.
    /// </summary>
    public static readonly Figure Pumper = new("Pumper", "droplets", 0x2F6E94, c =>
    [
        .. Hand(c),
        new(Tear.At(256, 386, 0.62f).With(Tear.At(128, 250, 0.5f), Tear.At(392, 262, 0.5f)), Rgb(0x9CD8F4)),
    ]);

    /// <summary>
    /// Four strokes and one across them, in flat paint that throws no shadow. They need the cap
    /// beneath them, so they follow Hand.
    /// </summary>
    public static readonly Figure Carrier = new("Carrier", "stone-block", 0x4E8444, c =>
    [
        .. Hand(c),
        new(Line("M176 96 L170 152 M206 90 L202 146 M236 86 L234 142 M266 86 L266 142 M158 140 L284 92", 9), Paper, Make.Paint),
    ]);

    /// <summary>
    /// The moustache's lower edge falls from y 402 in the middle to 438 at x 190, past the mouth
    /// cut at 404, and so hides its ends.
    /// </summary>
    public static readonly Figure Piler = new("Piler", "stake-hammer", 0xA03A2C, c =>
    [
        .. Hand(c),
        new(Half("M256 366 C220 350 170 358 130 404 C116 420 98 424 82 414 C98 448 144 458 190 438 C220 424 244 412 256 402 Z"), Paper),
    ]);

    /// <summary>
    /// The strips on the right begin at x 244, inside the left part whose edge runs from 250 to
    /// 262, so they hang together with it. With has to come before Less, or the strips would fill
    /// the right eye and the mouth again. The eyes are not even about x 256, so each light is
    /// placed by hand, 2 right and 10 below its hole's point.
    /// </summary>
    public static readonly Figure Halfsaid = new("Specter", "talk", 0x72DCD2, c =>
    [
        new(
            Shape("M250 40 C160 40 96 104 88 220 L70 400 L30 512 L120 486 L150 512 L206 480 L256 506 L262 460 L250 40 Z")
                .With( Shape("M244 40 C300 36 360 70 392 120 L244 120 Z"),
                    Shape("M244 140 L404 146 C414 166 420 190 424 214 L244 206 Z"),
                    Shape("M244 228 L430 238 L432 282 L244 270 Z"), Shape("M244 292 L440 306 L438 334 L244 322 Z"),
                    Shape("M244 344 L410 358 L400 376 L244 366 Z"), Shape("M244 388 L456 404 L452 416 L244 402 Z"),
                    Shape("M244 424 L390 440 L384 450 L244 438 Z"))
                .Less(
                    Quote.At(188, 244, 1.1f),
                    Quote.At(294, 244, 1.1f),
                    Shape("M196 340 C196 316 270 316 270 340 L264 404 C250 420 212 420 202 404 Z")),
            c),
        new(Disc(190, 254, 10).With(Disc(296, 254, 10)), Rgb(0xB6F06A), Make.Light),
    ]);

    /// <summary>
    /// The seat's back is the first plate and its arms are the last, so the figure sits between
    /// them. The band covers the cap's lower edge, and the disc, whose top is at 280 - 34 = 246,
    /// covers the cap's loose end at 250 to 262. Face and brow need the same mixture to match.
    /// </summary>
    public static readonly Figure SittingTenant = new("Wight", "armchair", 0x9DB4DC, c =>
    [
        new(
            Half("M256 84 C200 96 120 60 40 96 C4 150 24 230 40 300 L50 512 L256 512 Z")
                .Less(
                    Both(Line("M78 120 C64 190 88 300 92 420", 9)),
                    Both(Disc(108, 150, 9)),
                    Both(Disc(116, 230, 9)),
                    Both(Disc(118, 310, 9))),
            Rgb(0xB0404A)),
        new(Half("M256 512 L256 420 L170 408 L110 440 L84 512 Z").Less(Line("M256 440 L256 512", 8)), Pale(c, 0.7f)),
        new(
            Half(Hollow).Less(Sockets, Shape("M204 388 C236 380 276 380 308 388 L300 398 L212 398 Z"), Both(Line("M178 306 L184 352", 7))),
            Palette.Mix(c, Rgb(0xD9D2BE), 0.55f)),
        Promises(),
        new(Half(OldBrow), Palette.Mix(c, Rgb(0xD9D2BE), 0.55f)),
        new(
            Shape("M128 200 C124 100 200 30 300 38 C400 48 448 130 452 250 L420 262 C410 190 394 160 380 150 L382 200 Z")
                .Less(Line("M200 66 C190 110 190 150 196 190 M276 40 C276 100 282 150 290 190 M356 66 C360 90 366 110 372 130", 9)),
            c),
        new(Shape("M118 174 C200 150 312 150 394 174 L396 218 C312 192 200 192 116 218 Z"), Pale(c, 0.75f)),
        new(Disc(438, 280, 34), Pale(c, 0.75f)),
        new(Both("M-6 420 C-6 372 78 372 78 420 L84 512 L-6 512 Z").Less(Both(Disc(36, 424, 13))), Rgb(0xC24E56)),
    ]);

    /// <summary>
    /// The crest rises to about y -46, above the box: Portrait.Paint clips what passes its ground,
    /// while PaintToken measures the plates and shrinks the mask to fit. The dark paint lies 6
    /// units inside the helmet's opening, as 146 against 140, and must come before the eyes and
    /// after the helmet.
    /// </summary>
    public static readonly Figure HundredYearGuard = new("Centurion", "spartan-helmet", 0xC98A54, c =>
    [
        new(
            Half("M256 -46 C196 -50 150 -20 150 34 L196 110 L256 110 Z")
                .Less(Both(Line("M202 -22 L224 84", 7)), Line("M256 -36 L256 90", 7)),
            Rgb(0xB0402E)),
        new(
            Half("M256 520 L256 400 L150 372 L50 372 L-14 440 L-20 520 Z").Less(Both(Line("M36 400 C60 430 70 470 70 520", 9))),
            Deep(c, 0.2f)),
        new(
            Half("M256 70 C176 70 120 120 116 220 L112 360 L150 440 L216 474 L238 450 L238 300 L140 288 L140 236 L256 230 Z")
                .Less(Both(Line("M132 200 C170 176 214 170 256 170", 8))),
            c),
        new(Half("M256 236 L146 242 L146 282 L244 294 L244 450 L256 460 Z"), Rgb(0x10181A), Make.Paint),
        Promises(194, 266, 11),
        new(
            Line("M150 330 L150 396 M168 334 L168 410 M186 338 L186 420 M204 340 L204 428", 7, false)
                .With(Line("M138 400 L216 352", 7, false), Line("M320 340 L320 424 M338 338 L338 416 M356 334 L356 404", 7, false)),
            Rgb(0x3A2418),
            Make.Paint),
        new(Shape("M246 168 L266 168 L270 300 L256 320 L242 300 Z"), Pale(c)),
    ]);

    /// <summary>
    /// The eye holes at x 204 and 308 are even about the middle, since 512 - 204 = 308. The tears
    /// are placed singly and start below the holes, which end at y 290: the first has its point at
    /// 344 - 40 * 1.05 = 302.
    /// </summary>
    public static readonly Figure HiredMourner = new("Gravecrier", "tear-tracks", 0xA694D6, c =>
    [
        new(
            Half("M256 24 C140 24 74 110 72 250 L40 420 L26 512 L256 512 Z").Less(Both(Line("M104 240 C100 340 84 430 74 512", 9))),
            Deep(c, 0.5f)),
        new(
            Half("M256 96 C198 96 158 130 154 200 L156 282 C160 336 184 392 222 424 L256 434 Z")
                .Less(
                    Disc(204, 262, 28),
                    Disc(308, 262, 28),
                    Shape("M220 398 C236 380 276 380 292 398 L284 406 C270 394 242 394 228 406 Z")),
            Palette.Mix(c, Rgb(0xE6E0D2), 0.68f)),
        Promises(204, 264, 9),
        new(
            Half("M256 196 L234 202 C212 210 180 226 158 250 L164 266 C188 246 212 238 228 240 L232 306 L214 332 L224 346 L256 350 Z"),
            Palette.Mix(c, Rgb(0xE6E0D2), 0.68f)),
        new(Tear.At(190, 344, 1.05f).With(Tear.At(322, 330, 0.85f), Tear.At(338, 400, 1.05f)), Rgb(0x7CC4EE)),
        new(
            Half("M256 60 C172 60 118 124 112 236 L150 214 C156 150 200 118 256 116 Z")
                .Less(Both(Line("M132 196 C142 140 186 92 256 88", 7))),
            c),
        new(Shape("M300 440 L356 424 L412 452 L420 512 L300 512 L318 476 Z").Less(Line("M356 428 L352 500", 7)), Rgb(0xF6F0E2)),
    ]);

    /// <summary>
    /// Glass and wine take the same place, size and angle, so change them together. The wine is
    /// flat paint over the glass; its surface at y -44 leaves 26 units of the bowl empty, about 31
    /// at this size.
    /// </summary>
    public static readonly Figure LongGuest = new("Vampire", "wine-glass", 0xB8476E, c =>
    [
        new(Half("M256 512 L256 400 L176 376 L96 330 L60 420 L24 512 Z"), c),
        new(
            Half(Thin)
                .Less(
                    Disc(212, 256, 25),
                    Disc(300, 256, 25),
                    Line("M218 392 C240 400 276 400 300 388", 8),
                    Both(Line("M186 320 L200 372", 7))),
            Rgb(0xE2DCD6)),
        Promises(212, 258, 9),
        new(
            Half("M256 206 L238 208 C218 194 194 196 174 212 L174 226 C196 216 216 220 232 240 L236 310 L222 334 L230 348 L256 352 Z"),
            Rgb(0xE2DCD6)),
        new(
            Half("M256 172 L226 128 L190 150 L178 222 L162 200 C150 110 190 46 256 46 Z")
                .Less(Both(Line("M228 60 C206 80 194 104 190 130", 7))),
            Rgb(0x3C3440)),
        new(Half("M256 512 L256 470 L216 442 L180 418 L150 512 Z").Less(Both(Line("M214 444 L230 512", 7))), Rgb(0xF6F0E2)),
        new(Glass.At(410, 380, 1.2f, 8), Rgb(0xCFE0E4)),
        new(Shape("M-33 -44 L33 -44 C32 -16 20 0 0 2 C-20 0 -32 -16 -33 -44 Z").At(410, 380, 1.2f, 8), Rgb(0x9C1F3C), Make.Paint),
    ]);

    /// <summary>
    /// Builds a new array at each call, with the beam first so that it throws the large shadow. The
    /// skull is enlarged by 1.1 and moved back by 25.6, which keeps its middle in place: 256 * 1.1
    /// - 25.6 = 256. The brow needs the same values to stay on it. The cuts follow At, so they are
    /// in the box's own units. The grips come last, to close over the beam.
    /// </summary>
    private static Plate[] Hand(SKColor cap) =>
    [
        new(Shape("M-34 392 L544 360 L548 440 L-30 474 Z"), Wood),
        new(Line("M-16 424 L30 420 M484 392 L530 388 M-8 446 L22 444 M496 414 L520 412", 5), Deep(Wood), Make.Paint),
        new(
            Half(Hollow)
                .At(-25.6f, -2, 1.1f)
                .Less(Disc(192, 264, 34), Disc(320, 264, 34), Line("M200 404 L312 404", 9), Both(Line("M168 314 L176 362", 7))),
            Bone),
        Promises(192, 270, 11),
        new(Half(OldBrow).At(-25.6f, -2, 1.1f), Bone),
        new(
            Shape("M86 190 C60 130 130 72 236 66 C350 56 446 102 434 168 L412 196 C320 160 190 164 86 190 Z")
                .Less(Line("M240 68 L250 150", 7), Line("M150 92 C160 116 166 140 168 160 M350 80 C350 108 348 136 344 156", 7)),
            cap),
        new(Shape("M100 178 C190 146 322 146 408 180 L424 216 C322 178 190 180 90 220 Z"), Deep(cap, 0.22f)),
        new(Half("M256 512 L256 474 L196 446 L130 466 L100 512 Z").Less(Both(Line("M196 450 L240 512", 8))), Rgb(0x74877E)),
        new(Grip.At(72, 428, 1.15f, -4), Bone),
        new(Grip.At(440, 408, 1.15f, -4), Bone),
    ];
}
