using static Rendmark.Look.Features;
using static Rendmark.Look.Outlines;

namespace Rendmark.Look;

/// <summary>Who is met at the Monsters' Ball.</summary>
internal static class BallGuests
{
    /// <summary>She minds the coats, with a ticket on a ribbon and pegs in her hair.</summary>
    public static readonly Figure Pegg = new("Pegg", "hanger", 0x4CB0A0, c =>
    [
        new(Half("M256 512 L256 410 L170 398 L92 430 L50 512 Z").Less(Both(Line("M150 430 L180 512", 8))), c),
        new(Half("M256 52 C150 52 106 128 116 236 L142 340 L256 360 Z"), Rgb(0x8C4830)),
        new(Half(Round).Less(Both(Almond), Line("M214 376 C238 388 276 386 300 368", 8)), Skin(c)),
        Glints(),
        new(Half(Brow), Skin(c)),
        new(Half("M256 92 C184 92 134 128 132 214 C164 170 212 150 256 150 Z"), Rgb(0x8C4830)),
        new(Line("M196 24 L216 108 M256 12 V96 M316 24 L296 108", 17), Wood),
        new(Line("M186 420 L248 462 M326 420 L264 462", 8), Red),
        new(Box(206, 446, 306, 506).Less(Disc(256, 458, 6), Line("M236 478 H276 M256 470 V494", 8)), Paper),
    ]);

    /// <summary>A tailor who has come as what he owes everything.</summary>
    public static readonly Figure Sheep = new("SheepTailor", "sheep", 0xE0D4B8, c =>
    [
        new(Half("M256 512 L256 400 L150 380 L64 420 L20 512 Z"), Deep(c, 0.2f)),
        new(Both("M150 210 C90 178 44 196 28 236 C60 272 116 270 158 250 Z"), Rgb(0x4C4038)),
        new(Half("M256 120 C180 120 144 170 150 250 C156 330 196 420 256 430 Z")
            .Less(Both(Disc(206, 258, 21)), Line("M230 392 L256 376 L282 392", 8)), Rgb(0x54463C)),
        Glints(206, 256, 8),
        new(Disc(176, 130, 46).With(Disc(224, 96, 50), Disc(288, 96, 50), Disc(336, 130, 46), Disc(256, 140, 48)), c),
        new(Line("M126 520 C124 462 176 446 256 452 C336 446 388 462 386 520", 32), Brass),
        new(Line("M132 492 L150 498 M166 456 L176 474 M212 442 L216 462 M256 442 V462 M300 442 L296 462 M346 456 L336 474 M380 492 L362 498", 5), Deep(c, 0.8f), Make.Paint),
    ]);
}
