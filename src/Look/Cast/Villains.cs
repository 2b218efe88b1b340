/*
 * Draws the named enemies as figures built from flat pieces. Each figure carries two names, a
 * colour and a function that takes a colour c and returns its list of pieces, every one an outline
 * with a paint. Pieces run from back to front, so moving an entry changes what covers what.
 * Outlines given to Half and Both lie on the left of x 256, the middle of the sheet, while a bare
 * Shape is drawn whole and may be lopsided. Pencil, Swan and May supply outlines that the figures
 * place with At or by coordinates.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Enemies with names of their own.</summary>
internal static class Villains
{
    /// <summary>
    /// Drawn round its own origin, so that At can place, size and turn it. BerritSallow uses this
    /// one path for both pencils, so it must not be disposed of while that figure can still be
    /// drawn.
    /// </summary>
    private static readonly SKPath Pencil = Shape("M-14 -92 L0 -128 L14 -92 L14 84 L-14 84 Z")
        .Less(Line("M-13 -90 L13 -90 M-13 60 L13 60", 6));
    /// <summary>
    /// Drawn round its own origin like the pencil. The beak has another colour and is therefore a
    /// separate shape in AumeryLisle, in the same local coordinates; a change to the head here has
    /// to be carried over there.
    /// </summary>
    private static readonly SKPath Swan = Shape(
        "M-110 20 C-84 40 -64 30 -58 6 C-52 -24 -72 -44 -70 -76 C-68 -112 -24 -116 -16 -84 C-26 -90 -38 -86 -38 -74 C-36 -50 -16 -34 -18 -4 L44 -66 L50 -30 L92 -44 L84 -8 L112 -4 C104 50 60 70 10 70 C-50 70 -92 56 -110 20 Z")
        .Less(Line("M-16 -2 C-10 24 14 40 44 40 M50 -28 L30 10 M84 -8 L52 20", 6));

    /// <summary>
    /// The darker wreath comes first so that it lies behind the one in c. The five blossoms and the
    /// discs in their hearts repeat the same centres, from 112, 150 to 400, 150, so a blossom that
    /// moves must take its disc along.
    /// </summary>
    public static readonly Figure MotherQuickset = new("ENEMY_VILLAIN_QUICKSET", "dagger-rose", 0x6FA860, c =>
    [
        new(Wreath(256, 250, 176, 184, 21, 120, 420, 1.1f), Deep(c, 0.35f)),
        new(Wreath(256, 250, 160, 168, 21, 120, 420, 1.1f, 1), c),
        new(
            Half(Round)
                .Less(
                    Both("M160 262 C178 240 214 244 230 268 C208 276 180 276 160 262 Z"),
                    Line("M204 372 C230 392 282 392 308 372", 8),
                    Both(Line("M158 300 C172 316 190 320 206 316", 7)),
                    Both(Line("M176 344 C170 364 178 384 192 394", 7))),
            Rgb(0xC79A6C)),
        Glints(192, 256, 7),
        new(
            Half("M256 216 L236 220 C210 206 178 206 154 222 L152 236 C178 226 208 230 228 252 L232 300 L212 326 L224 340 L256 344 Z"),
            Rgb(0xC79A6C)),
        new(
            Half("M256 70 C180 70 130 120 128 206 C170 150 210 136 256 136 Z").Less(Both(Line("M200 90 C176 110 160 134 154 160", 7))),
            Rgb(0xDCE0D4)),
        new(May(112, 150, 1.7f).With(May(176, 76, 1.7f), May(256, 48, 1.9f), May(336, 76, 1.7f), May(400, 150, 1.7f)), Rgb(0xFBF3E8)),
        new(Disc(112, 150, 9).With(Disc(176, 76, 9), Disc(256, 48, 10), Disc(336, 76, 9), Disc(400, 150, 9)), Rgb(0xD8806A), Make.Paint),
        new(Half("M256 512 L256 440 L190 420 L120 450 L90 512 Z"), Deep(c, 0.2f)),
    ]);

    /// <summary>
    /// Head and brow share the colour 0xBDBB9C, but the piece in plain c is listed between them: it
    /// covers the head, and the brow then lies over it. Joining head and brow into one piece would
    /// lose that. The last shape is drawn round its own origin and stands outside Half, so it
    /// appears once, at 270, 470.
    /// </summary>
    public static readonly Figure SergeantLast = new("ENEMY_VILLAIN_LAST", "whistle", 0xA8A070, c =>
    [
        new(
            Half("M256 -14 C150 -14 90 30 74 100 L118 120 C140 70 190 50 256 50 Z")
                .Less(Both(Line("M120 50 L146 84 M176 16 L190 56", 7)), Line("M256 -8 L256 44", 7)),
            Rgb(0xB0402E)),
        new(Half("M256 520 L256 410 L150 384 L50 390 L-10 450 L-16 520 Z"), Deep(c, 0.25f)),
        new(Half(Hollow).Less(Sockets), Rgb(0xBDBB9C)),
        Promises(),
        new(
            Half("M256 60 C170 60 112 110 108 214 L104 380 L150 420 L160 320 L138 240 L256 214 Z")
                .Less(Both(Line("M112 190 C160 160 210 152 256 152", 8))),
            c),
        new(Half(OldBrow), Rgb(0xBDBB9C)),
        new(
            Half("M256 352 C220 336 170 344 120 400 C104 420 86 424 66 414 C84 450 140 462 190 436 C220 420 244 404 256 392 Z"),
            Rgb(0xEFEBDD)),
        new(Shape("M-50 -22 L22 -22 C60 -22 60 40 20 40 C-4 40 -14 24 -14 4 L-50 4 Z").At(270, 470, 1), Brass),
    ]);

    /// <summary>
    /// Face, nose and ears take the same Skin call and should change together. The hair is a whole
    /// Shape because it is not the same on both sides. The pencils follow it, so they lie on the
    /// hair, and the ears come later still. The pencils stand 130 to either side of the middle, at
    /// 126 and 386, and lean by opposite angles.
    /// </summary>
    public static readonly Figure BerritSallow = new("ENEMY_VILLAIN_SALLOW", "spade", 0xD8C860, c =>
    [
        new(Half("M256 512 L256 400 L180 388 L90 412 L36 470 L20 512 Z"), Deep(c, 0.5f)),
        new(
            Half("M256 88 C194 88 150 122 146 192 L148 284 C154 346 186 398 224 428 L256 436 Z")
                .Less(
                    Both("M162 264 L232 262 C220 284 180 286 162 264 Z"),
                    Line("M212 392 L300 386", 8),
                    Both(Line("M166 298 C182 312 206 314 222 304", 7))),
            Skin(c, 0xEAC2A0)),
        Glints(200, 268, 5),
        new(
            Half("M256 208 L236 214 C210 200 182 200 158 214 L156 250 C184 240 212 244 230 256 L236 310 L218 334 L228 348 L256 352 Z")
                .Less(Both(Line("M164 236 C190 226 214 232 228 244", 6))),
            Skin(c, 0xEAC2A0)),
        new(
            Shape("M140 268 C114 150 150 66 250 56 C352 52 398 130 372 268 L356 266 L352 196 C340 150 320 126 296 118 C262 150 200 166 164 172 L158 266 Z")
                .Less(Line("M294 116 C262 92 220 92 186 120", 7), Line("M316 84 C338 104 352 136 354 164", 7)),
            Rgb(0x8C7660)),
        new(Pencil.At(126, 212, 1.05f, -15).With(Pencil.At(386, 212, 1.05f, 15)), Rgb(0xF2A83A)),
        new(Both("M152 244 C114 232 110 276 124 308 L150 322 Z"), Skin(c, 0xEAC2A0)),
        new(Half("M256 512 L256 446 L206 424 L172 384 L150 396 L156 452 L214 512 Z"), c),
        new(
            Shape("M0 -44 C30 -12 44 4 44 22 C44 46 16 48 6 32 L14 60 L-14 60 L-6 32 C-16 48 -44 46 -44 22 C-44 4 -30 -12 0 -44 Z")
                .At(256, 462, 0.9f),
            Steel),
    ]);

    /// <summary>
    /// Swan and beak share one placement, 398, 436 at size 1.12, and must move together. The eye is
    /// given in sheet coordinates and does not follow them: 334, 340 is about -57, -86 in the
    /// swan's own coordinates, from (334 - 398) / 1.12 and (340 - 436) / 1.12.
    /// </summary>
    public static readonly Figure AumeryLisle = new("ENEMY_VILLAIN_LISLE", "swan", 0xA86CC0, c =>
    [
        new(Half("M256 512 L256 390 L190 380 L130 300 L84 310 L50 420 L16 512 Z").Less(Both(Line("M118 330 L150 420 L120 512", 9))), c),
        new(
            Half(Long)
                .Less(
                    Both(Line("M180 262 C196 276 220 276 236 262", 9)),
                    Line("M212 392 C236 408 280 408 304 386", 8),
                    Both(Line("M186 316 L202 368", 7))),
            Rgb(0xE8DEDA)),
        new(
            Half("M256 200 L240 204 C216 188 190 188 166 204 L164 220 C190 210 214 214 232 236 L236 310 L222 336 L230 350 L256 354 Z"),
            Rgb(0xE8DEDA)),
        new(Both("M162 236 C134 230 132 268 142 296 L164 310 Z"), Rgb(0xE8DEDA)),
        new(
            Shape("M158 214 C140 100 186 44 270 42 C350 44 372 110 354 214 L342 172 C334 136 316 112 298 100 C268 132 220 140 182 146 L168 176 Z")
                .Less(Line("M294 96 C260 80 220 84 190 104", 8), Line("M322 74 C336 94 344 120 346 146", 7)),
            Rgb(0xC9C6CE)),
        new(Half("M256 512 L256 468 L214 436 L180 414 L164 470 L220 512 Z"), Rgb(0xE9DDF0)),
        new(Swan.At(398, 436, 1.12f), Rgb(0xFFFAF0)),
        new(Shape("M-74 -96 L-104 -76 L-70 -76 Z").At(398, 436, 1.12f), Brass),
        new(Disc(334, 340, 4), Rgb(0x14201A), Make.Paint),
    ]);

    /// <summary>
    /// Starts from the pieces of Hireling and lays its own over them, so the spread has to stay
    /// first. The lines on the paper are cut after At has placed and turned it; they are in sheet
    /// coordinates and must be moved by hand if the paper moves.
    /// </summary>
    public static readonly Figure Receipt = new("ENEMY_MERCENARY_TARNISHED", "ticket", 0x9C8C7A, c =>
    [
        .. Hireling(c),
        new(Half(Sad), Skin(c, 0xD8A07A)),
        new(Half("M256 186 C170 180 90 186 60 216 C110 236 180 228 256 228 Z"), Rgb(0x5C5048)),
        new(Half("M256 50 C190 50 160 80 156 190 L256 200 Z").Less(Line("M158 168 C200 178 312 178 354 168", 10)), Rgb(0x6A5C52)),
        new(
            Shape("M-40 -60 L34 -60 L34 60 L20 50 L6 60 L-8 50 L-22 60 L-40 50 Z")
                .At(348, 130, 1, 14)
                .Less(Line("M330 96 L372 106 M326 120 L366 130", 7)),
            Paper),
        new(Line("M206 398 L306 398", 9), Rgb(0x14201A), Make.Paint),
    ]);

    /// <summary>Hawthorn blossom.</summary>
    private static SKPath May(float x, float y, float scale)
    {
        var blossom = new SKPath();
        // Five petals of radius 13 sit on a circle of radius 16. Neighbours are about 19 apart and
        // so overlap, but a small hole of about 4 stays open in the middle. At scale 1.7 that is
        // about 7, which the disc of 9 in MotherQuickset covers.
        for (int i = 0; i < 5; i++)
        {
            // A fifth of a turn for each petal; the quarter turn taken off puts the first one at
            // the top, as y grows downwards.
            float angle = i * MathF.Tau / 5 - MathF.PI / 2;
            blossom = blossom.With(Disc(x + MathF.Cos(angle) * 16 * scale, y + MathF.Sin(angle) * 16 * scale, 13 * scale));
        }
        return blossom;
    }
}
