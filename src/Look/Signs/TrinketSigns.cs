/*
 * Draws the trinkets' signs from lines, discs, rings and shared motifs in a box of 512. Signs
 * reads the table to fill its dictionary, and the functions in the rows run later, as their
 * outlines are asked for. Two rows cut different marks from one shared cuff, and Weave plaits the
 * bands of ManaWeave out of parts that are cut before they are joined. The first row is named in
 * the form that Signs.Of makes for a value called None: its enumeration, a dot and None.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Trinkets, by what they can do.</summary>
internal static class TrinketSigns
{
    /// <summary>
    /// This path is cut as soon as the table is read, not on demand, and BloodthirstyBracers and
    /// ShadowBracers both cut their mark from it. They count on Less leaving it as it is, or the
    /// second sign would show the first one's mark too. Its two sides mirror each other about x
    /// 256: each point has a partner whose x makes 512 with its own, as the notch ends 88 and 424
    /// do, so a change on one side needs its match on the other.
    /// </summary>
    private static readonly SKPath Cuff = Shape("M70 50 C180 110 332 110 442 50 L392 462 C310 500 202 500 120 462 Z")
        .Less(Line("M88 150 L140 156 M100 240 L150 246 M112 330 L158 336 M424 150 L372 156 M412 240 L362 246 M400 330 L354 336", 24));

    /// <summary>
    /// Keep the order inside a row, because a later step acts on the joined result of the earlier
    /// ones. IronboundRune cuts a groove along y 256, covers it with a disc from x 186 to 326, then
    /// bores a hole of radius 30 through that disc. TarnishedBrooch opens the ring first and adds
    /// its knobs after, as the left one reaches x 238 and the opening would bite into it. In
    /// ManaWeave the bands are 66 wide and the cuts 92, which leaves 13 units free on both sides of
    /// the band on top, and over and under alternate across its nine crossings.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("TrinketAbilityType.None", 0x7C908A, () => Ring(256, 256, 180, 44).Less(Line("M256 20 L256 492 M20 256 L492 256", 70))),
        new("BloodthirstyBracers", 0xE2503F, () => Cuff.Less(Motifs.Drop.At(141, 150, 0.45f))),
        new("BrewBasket", 0xD9A05A, () => Shape("M40 250 L472 250 L420 480 L92 480 Z")
            .Less(Line("M60 360 L452 360 M200 250 L210 480 M312 250 L302 480", 24))
            .With(Line("M96 250 C96 40 416 40 416 250", 40), Box(226, 120, 286, 250))),
        new("HornOfCourage", 0xF2D6A0, () => Shape("M40 60 L180 30 C180 200 260 300 470 330 L486 420 C240 440 60 300 40 60 Z")
            .Less(Line("M60 170 L190 140 M130 300 L240 230", 30))),
        new("LuckyCharm", 0xF5ECDA, () =>
            Shape("M256 20 C370 20 440 190 440 310 C440 420 360 492 256 492 C152 492 72 420 72 310 C72 190 142 20 256 20 Z")
            .Less(Disc(256, 110, 30), Line("M150 300 C160 380 200 410 236 420", 34))),
        new("ShadowBracers", 0xA084E8, () => Cuff.Less(
            Shape("M290 150 C220 170 190 230 200 290 C210 350 270 380 330 360 C270 340 244 300 246 250 C248 210 266 170 290 150 Z"))),
        new("StormboundPendant", 0x8CCBF4, () => Box(150, 20, 362, 90)
            .With(Shape("M130 110 L382 110 L430 180 L430 490 L82 490 L82 180 Z"))
            .Less(Shape("M280 160 L170 320 L246 320 L220 450 L340 276 L262 276 Z"))),
        new("DeadMansCompass", 0xC9B58A, () => Ring(256, 256, 200, 50)
            .With(Shape("M380 130 L300 300 L212 212 Z"), Shape("M132 382 L212 212 L300 300 Z").Less(Disc(190, 322, 26)))),
        new("UndyingSkull", 0xE8E0C8, () => Icon("death-skull", 256, 256, 500)),
        new("WarRune", 0xF08A5A, () => Disc(256, 256, 224).Less(Line("M256 390 L256 130 M150 236 L256 130 L362 236", 50))),
        new("ManaWeave", 0x6CB8F0, () => Weave()),
        new("IronboundRune", 0xB8A08C, () => Shape("M80 60 L432 60 L452 452 L60 452 Z")
            .Less(Line("M170 40 L170 470 M342 40 L342 470", 24), Line("M40 256 L470 256", 24))
            .With(Disc(256, 256, 70))
            .Less(Disc(256, 256, 30))),
        new("WandersStone", 0xBFD0C0, () => Shape("M60 380 C60 330 452 330 452 380 L440 470 C400 490 110 490 72 470 Z")
            .With(
                Shape("M120 250 C130 210 400 210 400 250 C410 310 380 322 256 322 C140 322 110 310 120 250 Z"),
                Shape("M190 130 C200 70 320 70 330 130 C336 190 300 200 256 200 C212 200 184 190 190 130 Z"))),
        new("PrescientCharm", 0xD8A8F0, () => Disc(256, 210, 180)
            .Less(Line("M150 210 C156 150 196 112 250 106", 36))
            .With(Shape("M150 410 L362 410 L420 490 L92 490 Z"))),
        new("RustedNail", 0xDCE4E8, () => Motifs.Knife.At(256, 260, 1.15f, 36)),
        new("MageSightGoggles", 0xF0BE58, () => Ring(130, 280, 92, 46)
            .With(
                Ring(382, 280, 92, 46),
                Line("M212 256 C236 230 276 230 300 256", 40),
                Line("M46 240 C20 160 40 100 90 70 M466 240 C492 160 472 100 422 70", 32))),
        new("BootsOfTheWindingRoad", 0xB07A4E, () => Shape("M140 30 L330 30 L330 280 C390 310 470 330 480 400 L480 440 L120 440 Z")
            .Less(Line("M140 120 L330 120", 30))
            .With(Box(110, 456, 490, 496))),
        new("TarnishedBrooch", 0x9FB8A0, () => Ring(256, 270, 160, 60)
            .Less(Shape("M190 20 L322 20 L290 170 L222 170 Z"))
            .With(Disc(190, 116, 48), Disc(322, 116, 48), Line("M440 40 L110 470", 34))),
        new("FaeCrystal", 0xA0F0C0, () => Shape("M256 16 L350 130 L320 420 L256 496 L192 420 L162 130 Z")
            .Less(Line("M256 60 L256 440", 24))
            .With(Shape("M60 220 L130 190 L140 400 L90 380 Z"), Shape("M452 220 L382 190 L372 400 L422 380 Z"))),
        new("HeartThornRoot", 0xC86A5A, () => Motifs.Heart.At(256 - 256 * 0.74f, 0, 0.74f)
            .With(Line("M256 330 C240 400 260 440 250 490 M220 310 C180 370 150 390 110 470 M292 310 C332 370 362 390 402 470", 36))),
        new("CrackedMirror", 0xB8DCE8, () => Ring(256, 180, 150, 34)
            .With(Disc(256, 180, 112))
            .Less(Line("M190 90 L262 170 L226 220 L290 290", 28), Line("M262 170 L350 150", 24))
            .With(Line("M256 350 L256 476", 62))),
        new("BoltOfBlood", 0xD23A4A, () => Line("M60 452 L320 192", 44)
            .With(Shape("M486 26 L430 220 L292 82 Z"), Line("M40 370 L140 470", 36))
            .With(Motifs.Drop.At(280, 260, 0.44f))),
    ];

    /// <summary>Two threads across two, each over one and under the next.</summary>
    private static SKPath Weave() => Line("M110 40 L110 472 M402 40 L402 472", 66).Less(Line("M30 256 L482 256", 92)).With(
        Line("M256 40 L256 472", 66).Less(Line("M30 110 L482 110 M30 402 L482 402", 92)),
        Line("M40 256 L472 256", 66).Less(Line("M256 20 L256 492", 92)),
        Line("M40 110 L472 110 M40 402 L472 402", 66).Less(Line("M110 20 L110 492 M402 20 L402 492", 92)));
}
