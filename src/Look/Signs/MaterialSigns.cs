/*
 * Lists the signs for materials, for gold and for the mitten, each a name, a colour and a function
 * that draws the outline. Most are composed here from the helpers in Outlines, but two borrow:
 * Mitten takes its shape from Motifs, and MAT_COLD_WAGE fetches the finished Helcor sign through
 * Signs.Find. That lookup goes by name, so renaming Helcor in DamageSigns means changing it here
 * as well.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What things are made of, and what they cost.</summary>
internal static class MaterialSigns
{
    /// <summary>
    /// MAT_COLD_WAGE shrinks the Helcor outline to 0.43 and moves it by 146, which puts its middle
    /// at 256 * 0.43 + 146, about 256; its arms then reach some 102 from there, clear of the ring
    /// that is cut from 159 to 181. Mitten is drawn around 0,0, so its cuff is joined before At and
    /// both grow by 1.9 together: the gap of 18 between them becomes about 34.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("MAT_HAZEL", 0xC8D88A, () => Shape("M110 480 L150 60 L236 30 L216 486 Z")
            .With(Shape("M280 486 L272 30 L362 60 L402 480 Z"))
            .Less(Line("M120 170 L190 170 M112 230 L184 230 M330 170 L392 170 M330 230 L398 230", 26))),
        new("MAT_CORD", 0xC9B088, () => Ring(256, 230, 150, 44)
            .With(Ring(256, 230, 88, 40), Line("M380 320 C440 380 420 460 330 480", 40))
            .Less(Line("M130 130 L170 170 M110 230 L160 230 M382 130 L342 170", 22))),
        new("MAT_IRON", 0xB4C4CC, () => Shape("M130 150 L382 150 L490 400 L22 400 Z").Less(Line("M150 236 L362 236", 28))),
        new("MAT_CHALK", 0xF1EADA, () => Shape("M50 330 L120 150 L280 70 L440 140 L476 320 L380 450 L140 460 Z")
            .Less(Line("M120 150 L240 220 L440 140 M240 220 L270 456", 24))),
        new("MAT_LAST_WORD", 0xD0A8E8, () => Shape(
            "M256 40 C400 40 480 120 480 220 C480 320 400 390 270 392 L130 486 L160 380 C80 350 32 290 32 220 C32 120 112 40 256 40 Z")
            .Less(Disc(256, 220, 36))),
        new("MAT_COLD_WAGE", 0x9FDCF8, () => Disc(256, 256, 220)
            .Less(Ring(256, 256, 170, 22), Signs.Find("Helcor").Outline.At(146, 146, 0.43f))),
        new("MAT_FOG_THREAD", 0xB8CCC8, () =>
            Shape("M130 40 L382 40 L382 110 L340 110 L340 390 L382 390 L382 460 L130 460 L130 390 L172 390 L172 110 L130 110 Z")
            .Less(Line("M160 170 L352 150 M160 240 L352 220 M160 310 L352 290", 26))
            .With(Line("M340 330 C440 330 400 450 480 470", 26))),
        new("MAT_BELL_DUST", 0xF0BE58, () => Shape("M256 190 C330 260 440 400 490 470 L22 470 C72 400 182 260 256 190 Z")
            .With(Disc(150, 160, 30), Disc(256, 90, 36), Disc(362, 150, 28), Disc(90, 270, 22), Disc(420, 260, 24))),
        new("MAT_WITNESS_SCALE", 0xD0AE4C, () => Shape("M256 20 L440 130 C450 300 380 420 256 492 C132 420 62 300 72 130 Z")
            .Less(Line("M256 90 L256 400 M160 170 C170 270 200 330 236 370 M352 170 C342 270 312 330 276 370", 24))),
        new("Mitten", 0xF0BC3E, () => Motifs.Mitten.With(Shape("M-48 92 L52 92 L54 126 L-50 126 Z")).At(236, 244, 1.9f)),
        new("Gold", 0xF2C79A, () => Shape("M40 200 C40 130 320 130 320 200 L320 260 C320 330 40 330 40 260 Z")
            .With(Shape("M190 330 C190 260 472 260 472 330 L472 390 C472 460 190 460 190 390 Z"))
            .Less(Line("M60 216 C100 250 260 250 300 216 M212 346 C250 380 410 380 450 346", 20))),
    ];
}
