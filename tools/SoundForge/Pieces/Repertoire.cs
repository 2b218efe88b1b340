using Rendmark.SoundForge.Composition;

namespace Rendmark.SoundForge.Pieces;

/// <summary>
/// All music of the game. One motif runs through it: up a fifth, then down by step ("d4 a4:2 g4 | f4").
/// </summary>
public static partial class Repertoire
{
    public static Piece[] All() =>
        [TitleTheme(), Town(), WorldMap(), QuestCalm(), QuestDarkness(), QuestDanger(), Victory(), Defeat(), Tender()];
}
