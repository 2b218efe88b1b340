using Rendmark.SoundForge.Composition;

namespace Rendmark.SoundForge.Pieces;

/// <summary>
/// All music of the game. One motif runs through it: up a fifth, then down by step ("d4 a4:2 g4 | f4").
/// </summary>
/// <remarks>
/// The quest pieces run side by side and the game only moves their volumes. Their lengths differ, so that an evening
/// rarely hears the same two together, but every 6.667 seconds all of them begin a bar: that is 2 bars of the slow ones
/// (72 beats a minute), 3 of the danger and 4 of the errand (both 108).
/// </remarks>
public static partial class Repertoire
{
    /// <summary>The first eight bars of the title theme, which the other pieces remember.</summary>
    private const string TitleTune =
        "d4 a4:2 g4 | f4:1.5 e4:.5 d4:2 | f4 c5:2 bb4 | a4 g4:3 | g4 d5:2 c5 | bb4:1.5 a4:.5 f4:2 | g4 bb4 d5:1.5 c5:.5 | a4:3 r";

    public static Piece[] All() =>
    [
        TitleTheme(), Town(), Citadel(), WorldMap(),
        QuestCalm(), QuestErrand(), QuestDarkness(), QuestDanger(),
        Victory(), Defeat(), Tender(),
    ];
}
