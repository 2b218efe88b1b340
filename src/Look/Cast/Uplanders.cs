/*
 * Draws a dragon in two states and the woman with the sickle, as plates stacked back to front.
 * Both dragon figures call ShowDravmir with a different flag, so the shared body is edited once
 * and they differ only around the eyes.
 */
using SkiaSharp;
using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>The one who is fed dragonsbane, and the one who picks it.</summary>
internal static class Uplanders
{
    public static readonly Figure Dravmir = new("Dravmir", "dragon-spiral", 0xD07440, c => ShowDravmir(c, isAwake: false));

    /// <summary>
    /// Repeats the second string and the colour of Dravmir; keep them equal so that waking changes
    /// nothing but the eyes.
    /// </summary>
    public static readonly Figure DravmirAwake = new("ENEMY_DRAGON_CORE", "dragon-spiral", 0xD07440, c => ShowDravmir(c, isAwake: true));

    /// <summary>
    /// The scarf, the only part in plain c, covers the face from y 296 down, so no mouth is cut.
    /// The handle follows the blade and hides its root.
    /// </summary>
    public static readonly Figure Picker = new("Picker", "sickle", 0xA880D0, c =>
    [
        new(Half("M256 512 L256 404 L166 390 L88 422 L40 512 Z"), Rgb(0x7A6A4E)),
        new(Half(Round).Less(Both(Almond)), Skin(c)),
        Glints(),
        new(Half(Brow), Skin(c)),
        new(Half("M256 296 L126 300 C134 380 190 430 256 486 Z").Less(Line("M170 344 Q256 384 342 344 M204 396 Q256 424 308 396", 7)), c),
        new(Half("M256 50 C200 50 170 84 160 132 L30 196 C110 196 190 182 256 182 Z").Less(Line("M160 136 H352", 8)), Rgb(0xE0C070)),
        new(Shape("M420 420 C520 380 510 250 410 236 C470 280 470 360 404 396 Z"), Steel),
        new(Line("M412 410 L396 500", 26), Wood),
    ]);

    private static Plate[] ShowDravmir(SKColor c, bool isAwake) =>
    [
        new(Both("M204 130 C150 110 110 60 104 -10 C56 60 70 150 140 206 Z"), Paper),
        new(Both("M130 226 L24 176 L60 256 L4 276 L70 326 L36 392 L124 372 L112 444 L184 400 Z"), Rgb(0xA83C2C)),
        new(Half("M256 110 L196 118 L140 166 L112 236 L130 304 L170 350 L172 430 L204 490 L256 506 Z")
            .Less(isAwake ? Both("M140 252 C160 222 204 226 226 262 C202 286 162 282 140 252 Z")
                : Both(Line("M144 258 C166 282 200 282 222 260", 10)), Line("M182 428 C210 468 302 468 330 428", 9)), c),
        new(Half("M256 170 L214 216 L136 204 L126 234 L216 246 L232 306 L200 380 L210 420 L256 434 Z")
            .Less(Both(Disc(226, 394, 12)), Line("M234 300 L278 300 M228 334 L284 334", 6)), Pale(c, 0.25f)),
        .. isAwake ? (Plate[])[new(Both(Disc(184, 256, 19)), Rgb(0xFFE9A8), Make.Paint),
            new(Both(Line("M184 240 L184 272", 7)), Rgb(0x14201A), Make.Paint)] : [],
        new(Both("M186 446 L206 458 L192 492 Z"), Paper, Make.Paint),
        new(Half("M256 92 C200 92 160 120 142 166 C170 180 184 152 206 170 C226 186 240 160 256 172 Z"), Leaf),
        new(Shape("M290 0 L316 44 H304 L328 84 H296 V108 H284 V84 H252 L276 44 H264 Z"), Rgb(0x4E8A58)),
    ];
}
