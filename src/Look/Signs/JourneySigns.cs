/*
 * Lists the signs for the land between places, for three named places and for the buildings of a
 * city. Each entry gives a name, a colour and a function that composes the outline from the
 * helpers in Outlines; only Grevask's drawing is moved out into a method, Palm. The building
 * entries are named by slot and letter, two for each of three slots, so the name alone does not
 * tell what is drawn.
 */
using SkiaSharp;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>What lies between two places, and the buildings of a city.</summary>
internal static class JourneySigns
{
    /// <summary>
    /// A Less inside the brackets of With cuts only the part being added: in Civilized the window
    /// leaves the second house alone pierced, while the door was cut from the first before they
    /// met. Round caps lengthen strokes by half their width at both ends, which matters for the
    /// road of TravelEventTraits.None: the dash from 80 to 130 with width 34 really covers 63 to
    /// 147, and the last one ends at 467, just above the road's edge at 480. Water repeats one wave
    /// 130 lower each time, so a stroke of 56 leaves 74 between the waves; move all three together
    /// to keep that even. The None entry carries its type's name, which keeps it distinct from the
    /// None in BoardSigns.
    /// </summary>
    public static readonly Sign[] All =
    [
        new("TravelEventTraits.None", 0xC9B188, () => Shape("M200 40 L312 40 L460 480 L52 480 Z")
            .Less(Line("M256 80 L256 130 M256 210 L256 280 M256 370 L256 450", 34))),
        new("Civilized", 0xE9B58A, () => Shape("M140 150 L270 270 L270 480 L20 480 L20 270 Z")
            .Less(Box(110, 350, 180, 480))
            .With(Shape("M370 40 L492 170 L492 480 L296 480 L296 250 L250 206 L250 170 Z").Less(Box(370, 220, 430, 290)))),
        new("Elevation", 0xC4CCC8, () => Shape("M190 60 L350 470 L20 470 Z")
            .Less(Shape("M190 130 L230 232 L190 210 L150 232 Z"))
            .With(Shape("M370 170 L496 470 L386 470 L306 262 Z"))),
        new("Forest", 0x7FBF5A, () =>
            Shape("M160 20 L270 190 L220 190 L310 340 L190 340 L190 440 L130 440 L130 340 L10 340 L100 190 L50 190 Z")
            .With(Shape("M376 130 L456 270 L420 270 L500 410 L400 410 L400 490 L346 490 L346 410 L290 410 L330 366 L346 366 L306 290 Z"))),
        new("Water", 0x5FA8F4, () => Line("M30 150 C90 80 150 80 206 150 C262 220 322 220 378 150 C410 110 450 96 486 110", 56)
            .With(
                Line("M30 280 C90 210 150 210 206 280 C262 350 322 350 378 280 C410 240 450 226 486 240", 56),
                Line("M30 410 C90 340 150 340 206 410 C262 480 322 480 378 410 C410 370 450 356 486 370", 56))),
        new("Dragon", 0xD0AE4C, () =>
            Shape("M256 300 C330 300 370 350 360 410 C350 470 300 492 256 492 C212 492 162 470 152 410 C142 350 182 300 256 300 Z")
            .With(
                Shape("M210 290 L200 110 L256 10 L312 110 L302 290 Z"),
                Shape("M150 330 L60 210 L40 90 L140 160 L196 300 Z"),
                Shape("M362 330 L452 210 L472 90 L372 160 L316 300 Z"))),
        new("Grevask", 0xC58450, () => Palm()),
        new("Nolbrith", 0xB8CCC8, () => Shape("M256 30 L440 190 L400 190 L400 260 L112 260 L112 190 L72 190 Z")
            .With(Line("M40 310 L420 310 M110 390 L480 390 M60 468 L330 468", 46))),
        new("UI_BUILDING_SLOT_1_A", 0xD8CDB4, () => Line("M256 60 L256 440 M80 110 L432 110", 44)
            .With(
                Shape("M20 300 L180 300 C170 370 30 370 20 300 Z"),
                Shape("M332 300 L492 300 C482 370 342 370 332 300 Z"),
                Line("M100 120 L50 290 M100 120 L150 290 M412 120 L362 290 M412 120 L462 290", 22),
                Line("M150 464 L362 464", 50))),
        new("UI_BUILDING_SLOT_1_B", 0xF0C85A, () => Shape("M170 30 L342 30 L310 110 L202 110 Z")
            .With(
                Shape("M196 134 L316 134 C440 200 480 320 450 420 C430 480 380 490 256 490 C132 490 82 480 62 420 C32 320 72 200 196 134 Z")
                    .Less(Ring(256, 320, 76, 36)))),
        new("UI_BUILDING_SLOT_2_A", 0xA080F0, () =>
            Shape("M170 30 L342 30 L342 80 L316 80 L316 200 L450 420 C470 460 450 490 410 490 L102 490 C62 490 42 460 62 420 L196 200 L196 80 L170 80 Z")
            .Less(Disc(220, 400, 34), Disc(306, 350, 24))),
        new("UI_BUILDING_SLOT_2_B", 0xF08A5A, () =>
            Shape("M20 110 L170 110 L170 90 L490 90 L490 170 C400 190 330 220 320 300 L390 360 L420 360 L420 450 L120 450 L120 360 L150 360 L220 300 C210 230 90 240 20 110 Z")),
        new("UI_BUILDING_SLOT_3_A", 0xC98A5A, () => Line("M110 470 L360 170", 56)
            .With(Shape("M150 40 C330 20 480 160 490 350 C420 250 330 160 270 130 C230 110 190 90 150 40 Z"))),
        new("UI_BUILDING_SLOT_3_B", 0x74B8E0, () => Line("M90 40 L90 486", 52).With(Shape("M130 60 L480 60 L410 170 L480 280 L130 280 Z"))),
    ];

    /// <summary>
    /// Draws the hand as one closed path, from the wrist at 140,490 around the fingers to 370,490,
    /// with no cuts or joins. Each curve starts where the last one ended, so moving a fingertip
    /// means moving its neighbouring control points too.
    /// </summary>
    private static SKPath Palm() =>
        Shape("M140 490 L130 380 C70 330 30 290 20 240 C20 210 50 204 74 226 L130 290 L110 110 C110 70 160 66 168 106 L196 240 L206 60 C210 20 262 20 266 60 L272 240 L304 80 C314 44 362 54 356 94 L340 260 L400 170 C424 140 462 160 446 196 C420 270 410 350 370 400 L370 490 Z");
}
