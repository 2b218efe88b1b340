/*
 * Draws the hostile characters as layered vector portraits, held as static data. Each Figure
 * couples two strings and a base colour with a function that takes a colour c and returns a list
 * of plates, a plate being an outline plus its colour and sometimes Make.Paint. Coordinates centre
 * on x=256 in a frame about 512 wide: outlines given to Half start and end on that axis, and Both
 * takes left-side shapes. List order is stacking order, back to front, so moving an entry changes
 * what covers what. The drawing helpers come from the static imports, and nothing here changes
 * after initialisation.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Enemies who are only angry, hungry or paid.</summary>
internal static class TheLiving
{
    /// <summary>
    /// The same shaft outline appears three times, turned 24, 36 and 48, so it fans in steps of 12.
    /// The first two are joined into one Leaf plate, while the third stays separate to take Wood
    /// and a notch. Face and brow repeat 0xD49A6C and must change together, or the brow shows as a
    /// patch.
    /// </summary>
    public static readonly Figure Stickthief = new("Bandit", "bindle", 0xD9785A, c =>
    [
        new(
            Shape("M-13 -150 L13 -146 L13 150 L-13 150 Z")
                .At(372, 250, 1, 24)
                .With(Shape("M-13 -150 L13 -146 L13 150 L-13 150 Z").At(408, 280, 1, 36)),
            Leaf),
        new(Shape("M-13 -150 L13 -146 L13 150 L-13 150 Z").At(434, 316, 1, 48).Less(Line("M470 246 L490 266", 6)), Wood),
        new(Half("M256 512 L256 400 L160 396 L90 430 L50 512 Z"), Rgb(0x6C5A44)),
        new(Half(Broad).Less(Both(Almond)), Skin(c, 0xD49A6C)),
        Glints(),
        new(Half(Stern), Skin(c, 0xD49A6C)),
        new(
            Half("M256 300 L206 300 L128 276 L130 340 L190 424 L256 486 Z")
                .Less(Both(Line("M140 300 C180 340 210 350 244 350", 8)), Both(Line("M164 372 C190 396 216 404 240 404", 8))),
            c),
        new(
            Half("M256 150 C170 146 70 152 24 196 C70 226 170 214 256 214 Z").Less(Both(Line("M60 196 C120 180 180 178 236 180", 7))),
            Rgb(0xE0BE62)),
        new(Half("M256 52 C200 52 172 78 166 172 L256 180 Z").Less(Line("M168 148 C210 156 302 156 344 148", 10)), Rgb(0xE8C86C)),
    ]);

    /// <summary>
    /// Left and right are balanced by hand here: arm anchors 74 and 438, and palm anchors 64 and
    /// 448, both add up to 512, with opposite turns. Move one side and the other has to follow. The
    /// mouth is a hole cut in the face from x 206 to 306; the Paper strip from 214 to 298 comes
    /// after the face so that it shows as teeth inside that hole.
    /// </summary>
    public static readonly Figure Barearm = new("Berserker", "open-palm", 0xB6C25A, c =>
    [
        new(
            Shape("M-40 -20 L40 -20 L52 180 L-46 180 Z")
                .At(74, 320, 1, -8)
                .With(Shape("M-40 -20 L40 -20 L46 180 L-52 180 Z").At(438, 320, 1, 8)),
            Skin(c, 0xC58450)),
        new(Palm(64, 216, -14, isMirrored: true), Skin(c, 0xC58450)),
        new(Palm(448, 216, 14), Skin(c, 0xC58450)),
        new(Both("M30 420 L136 410 L140 470 L34 480 Z").Less(Both(Line("M36 448 L136 440", 7))), Pale(c)),
        new(Half("M256 512 L256 430 L180 404 L120 440 L90 512 Z"), c),
        new(
            Half(Broad)
                .Less(Both("M152 252 C176 240 212 250 230 272 C204 282 172 278 152 252 Z"), Shape("M206 374 L306 374 L296 416 L216 416 Z")),
            Skin(c, 0xC58450)),
        Glints(196, 260, 7),
        new(Shape("M214 378 L298 378 L296 392 L216 392 Z"), Paper, Make.Paint),
        new(Half(Stern), Skin(c, 0xC58450)),
        new(
            Shape("M206 110 C190 60 214 10 262 4 C316 8 324 62 306 110 C340 120 372 150 382 200 C330 150 182 150 130 200 C140 150 172 120 206 110 Z")
                .Less(Line("M204 108 L308 108", 9), Line("M240 30 C232 54 232 76 238 96", 7)),
            Rgb(0x6E3A22)),
    ]);

    /// <summary>
    /// Only the robe uses c; ears, face and brow share the fixed 0xE6D6C2, so recolouring the
    /// figure leaves the skin alone. The red marks, three uprights crossed by a slanting stroke
    /// with three longer streaks lower down, are drawn for one side and doubled by Both. They must
    /// follow the face plate to lie on top of it.
    /// </summary>
    public static readonly Figure StrictKeeper = new("Zealot", "tally-mark-5", 0xD2455A, c =>
    [
        new(Half("M256 512 L256 420 L170 404 L84 440 L40 512 Z").Less(Both(Line("M110 452 L140 512", 8))), c),
        new(Both("M138 236 C110 230 106 264 116 292 L138 306 Z"), Rgb(0xE6D6C2)),
        new(
            Half("M256 46 C184 46 138 96 136 190 L140 290 C142 344 168 392 204 418 L256 428 Z")
                .Less(Both("M158 254 C182 242 212 250 230 270 C206 282 176 278 158 254 Z"), Line("M216 388 L296 388", 9)),
            Rgb(0xE6D6C2)),
        new(
            Both(Line("M186 92 L186 150 M206 84 L206 148 M226 80 L226 146", 9, false))
                .With(
                    Both(Line("M172 142 L240 86", 8, false)),
                    Both(Line("M158 312 L158 360 M174 314 L174 376 M190 318 L190 386", 8, false))),
            Rgb(0xB01F33),
            Make.Paint),
        Glints(198, 262, 6),
        new(Half(Stern), Rgb(0xE6D6C2)),
        new(Half("M256 462 L210 424 L172 408 L166 452 L230 486 L256 470 Z"), Rgb(0xF6F0E2)),
    ]);

    /// <summary>
    /// The board, sheet, writing, seal and hands build up in that order. The sheet leaves a 24 unit
    /// border of board at its top corners (96 to 120, 416 to 392). The seal spans x 324 to 380, so
    /// it covers the end of the last written line, which stops at 340. The grips come last, on the
    /// board's edges at 96 and 416, so the fingers close over it.
    /// </summary>
    public static readonly Figure NoticeServer = new("Harbinger", "notebook", 0x8FA3B8, c =>
    [
        new(Half("M256 520 L256 360 L150 360 L80 400 L40 520 Z"), Deep(c, 0.35f)),
        new(
            Half("M256 130 C200 130 170 150 168 210 L170 330 L256 420 Z")
                .Less(Both("M178 238 C196 226 226 232 238 254 C220 268 192 264 178 238 Z")),
            Skin(c, 0xE6C4A6)),
        Glints(206, 246, 7),
        new(
            Half("M256 190 L238 196 C216 182 190 182 166 198 L166 214 C190 204 216 208 234 230 L240 300 L222 322 L256 334 Z"),
            Skin(c, 0xE6C4A6)),
        new(Half("M256 -20 L174 -14 L180 150 L256 154 Z").Less(Line("M180 118 L332 118", 12)), Rgb(0x3E4C5C)),
        new(Half("M256 142 L176 140 L110 160 C140 184 200 190 256 190 Z"), Rgb(0x4E5E70)),
        new(Shape("M96 338 L416 338 L424 520 L88 520 Z").Less(Line("M96 338 L416 338", 2)), Wood),
        new(Shape("M120 356 L392 356 L398 520 L114 520 Z"), Paper),
        new(
            Line("M160 390 L352 390", 14, false).With(Line("M160 424 L350 424 M160 450 L320 450 M160 476 L340 476", 8, false)),
            Rgb(0x5A4636),
            Make.Paint),
        new(Disc(352, 480, 28), Red),
        new(Grip.At(96, 430, 0.8f), Skin(c, 0xE6C4A6)),
        new(Grip.At(416, 430, 0.8f), Skin(c, 0xE6C4A6)),
    ]);

    /// <summary>
    /// The fork is outlined around its own origin and then placed by At, so it can be moved or
    /// tilted without touching its points. It comes first and therefore passes behind shoulders and
    /// helmet. Glints takes no arguments because the eyes are the stock Almond cut; figures with
    /// their own eye shapes pass a position instead.
    /// </summary>
    public static readonly Figure Forkman = new("Legionnaire", "evil-fork", 0x6E9AD0, c =>
    [
        new(
            Shape("M-12 -40 L-12 300 L12 300 L12 -40 C50 -50 60 -90 54 -190 L34 -190 C38 -110 30 -76 0 -74 C-30 -76 -38 -110 -34 -190 L-54 -190 C-60 -90 -50 -50 -12 -40 Z")
                .At(420, 204, 1.05f, 10),
            Steel),
        new(Half("M256 512 L256 410 L160 394 L80 420 L30 512 Z"), c),
        new(Half(Broad).Less(Both(Almond), Line("M210 394 L302 394", 9)), Skin(c, 0xE3AE86)),
        Glints(),
        new(Half(Stern), Skin(c, 0xE3AE86)),
        new(
            Half("M256 212 C170 206 80 212 40 240 C70 190 120 170 140 160 C150 90 196 50 256 48 Z")
                .Less(Line("M140 166 C210 150 302 150 372 166", 9), Line("M256 54 L256 150", 7)),
            Steel),
        new(Both(Line("M128 226 C126 320 160 400 236 442", 15)), Rgb(0x7A5A40)),
        new(Shape("M96 512 L140 424 L196 430 L330 512 Z"), Rgb(0xF3E7CC)),
    ]);

    /// <summary>
    /// Starts from the shared Hireling plates and stacks this character's own on top. The bitten
    /// coin depends on order: dark mouth, then coin, then teeth. The coin's top edge is at 424 - 52
    /// = 372 and the teeth reach down to 390, so they overlap it by 18 units; the hand follows.
    /// </summary>
    public static readonly Figure DayHire = new("Mercenary", "sunset", 0xB98A54, c =>
    [
        .. Hireling(c),
        new(Half(Brow), Skin(c, 0xD8A07A)),
        new(
            Shape("M110 226 C100 110 170 52 262 52 C356 54 414 120 400 222 C330 190 190 190 110 226 Z")
                .Less(Line("M126 190 C200 160 310 160 392 188", 9)),
            Rgb(0x7A4A34)),
        new(Shape("M388 190 L470 170 L452 210 L484 250 L396 224 Z"), Rgb(0x8A5840)),
        new(Shape("M196 366 L316 366 L300 404 L212 404 Z"), Rgb(0x2A1A16)),
        new(Disc(254, 424, 52).Less(Ring(254, 424, 38, 7)), Brass),
        new(
            Shape("M208 368 L304 368 L300 390 L212 390 Z").Less(Line("M232 366 L232 392 M256 366 L256 392 M280 366 L280 392", 5, false)),
            Rgb(0xF6F0E2)),
        new(
            Shape("M306 420 C330 404 392 410 404 440 L420 512 L330 512 C300 480 296 440 306 420 Z")
                .Less(Line("M322 452 L390 444 M330 480 L400 474", 7)),
            Skin(c, 0xD8A07A)),
    ]);

    /// <summary>
    /// Takes the icon at the origin with size 240, then lets At scale, turn, mirror and move it, so
    /// x and y say where that origin lands. The drawn size is about 240 * 0.92 = 221.
    /// </summary>
    private static SKPath Palm(float x, float y, float turn, bool isMirrored = false) =>
        Icon("hand", 0, 0, 240).At(x, y, 0.92f, turn, isMirrored);
}
