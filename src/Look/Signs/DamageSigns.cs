/*
 * Lists the signs for kinds of damage, each a name, a colour and a function that returns the
 * outline. Burst and Snow work out the two regular figures from angles, Cindra, Brinel and Zoelan
 * start from Motifs, and the others are drawn by hand. The name Helcor is also a key:
 * MaterialSigns looks that sign up to stamp its outline on a coin.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What a weapon does.</summary>
internal static class DamageSigns
{
    /// <summary>
    /// Crush cuts a small burst out of a large one, and the hole's longest point, 110, stays inside
    /// the outer notches at 140, so the rim never breaks. Zoelan's line runs past both sides of the
    /// heart and so splits it.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("Crush", 0xF2C79A, () => Burst(256, 256, 240, 140).Less(Burst(256, 256, 110, 56))),
        new("Slash", 0xF5ECDA, () => Shape("M40 70 C280 60 452 200 470 470 C390 300 250 170 40 70 Z")
            .With(Shape("M30 190 C190 210 300 300 330 460 C250 340 150 260 30 190 Z"))),
        new("Pierce", 0xB9CAD4, () => Line("M60 60 L280 280", 56).With(Shape("M470 470 L350 200 L300 270 L270 300 L200 350 Z"))),
        new("Cindra", 0xFF8A3C, () => Motifs.Flame),
        new("Zephyl", 0xA8E4D8, () => Line("M40 190 L300 190 C390 190 390 70 300 70 C262 70 240 96 240 120", 52)
            .With(Line("M40 290 L390 290 C500 290 490 440 390 436 C350 434 330 410 330 386", 52), Line("M60 390 L230 390", 52))),
        new("Brinel", 0x5FA8F4, () => Motifs.Drop.Less(Line("M180 330 C186 386 216 410 250 412", 44))),
        new("Clodar", 0xD98A5A, () =>
            Shape("M180 40 L332 40 L320 110 C420 150 440 240 410 320 C390 380 350 420 340 480 L172 480 C162 420 122 380 102 320 C72 240 92 150 192 110 Z")
            .Less(Line("M110 250 L402 250", 34))),
        new("Helcor", 0x9FDCF8, () => Snow()),
        new("Noctar", 0xA084E8, () =>
            Shape("M330 40 C200 60 110 150 110 270 C110 400 210 486 330 486 C380 486 420 470 450 440 C330 440 250 370 250 262 C250 170 280 90 330 40 Z")
            .With(Glint(390, 190, 70))),
        new("Zoelan", 0xF0607A, () => Motifs.Heart.Less(Line("M20 260 L170 260 L220 170 L290 350 L336 260 L492 260", 40))),
        new("Lethvar", 0xC8C4D8, () =>
            Shape("M230 130 C120 130 60 200 64 290 C66 350 96 380 110 410 L110 490 L300 490 L300 420 L370 414 L378 330 L410 320 L370 240 L300 240 L300 180 L230 180 Z")
            .With(Box(290, 90, 360, 160), Box(390, 130, 446, 186), Box(356, 24, 404, 72), Box(436, 50, 474, 88))),
        new("Venrik", 0xA9BC4A, () => Shape("M256 40 C410 40 490 160 486 270 C330 300 180 300 26 270 C22 160 102 40 256 40 Z")
            .Less(Disc(170, 160, 36), Disc(300, 130, 30), Disc(370, 220, 34), Disc(240, 230, 24))
            .With(Shape("M200 310 L312 310 L330 480 L182 480 Z"))),
        new("Kairel", 0xF0C85A, () => Disc(256, 256, 226).Less(Disc(256, 256, 172)).With(Line("M256 140 L256 262 L336 316", 50))),
        new("Unknown", 0x9AACA6, () => Line("M150 170 C150 70 362 60 362 180 C362 260 256 250 256 330", 66).With(Disc(256, 440, 42))),
    ];

    /// <summary>
    /// Ten points give 20 corners: odd ones lie at near, every fourth at far and the other even
    /// ones at 0.8 of far. With far 240 and near 140 that makes five points of 240 and five of 192
    /// in turn.
    /// </summary>
    private static SKPath Burst(float x, float y, float far, float near) =>
        Star(x, y, 10, i => i % 4 == 0 ? far : i % 2 == 0 ? far * 0.8f : near, turn: 0.1f);

    /// <summary>
    /// Draws one arm and repeats it in steps of 60 degrees around the middle of the box.
    /// </summary>
    private static SKPath Snow()
    {
        // Both names start on the same path, which is harmless because With returns a new path and
        // leaves arm as it was for the next turn.
        SKPath arm = Line("M256 256 L256 40 M180 60 L256 130 L332 60", 44), star = arm;
        // At turns around 0,0, so the arm's foot at 256,256 is moved there first and moved back
        // after the turn. The first arm is already in star, so i runs from 1 to 5, for 60 to 300
        // degrees.
        for (int i = 1; i < 6; i++) star = star.With(arm.At(-256, -256).At(256, 256, 1, i * 60));
        return star;
    }
}
