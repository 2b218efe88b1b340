using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>D minor, slow and wide: the motif for a lone horn, then for the strings, then for everyone.</summary>
    public static Piece TitleTheme()
    {
        var p = new Piece
        {
            Name = "title_theme",
            Tempo = 72,
            Rubato = 0.035,
            Hall = 1.1,
            Dynamics = "1:0.5 8:0.55 9:0.62 16:0.72 17:0.85 21:0.95 23:0.8 24:0.55",
            Harmony = """
                Dm | Bb | F  | C/E | Gm | Dm/F | Gm7/Bb | Asus4 A |
                Dm | Bb | F  | C/E | Gm | Dm/F | Bb C   | Dm      |
                Bb | C  | Am | Dm  | Bb | C    | Gm     | Asus4 A
                """,
        };
        const string sung =
            "d5 a5:2 g5 | f5:1.5 e5:.5 d5:2 | f5 c6:2 bb5 | a5 g5:3 | g5 a5:.5 bb5:2.5 | f5:1.5 e5:.5 d5:2 | d5 f5 e5:1.5 g5:.5 | f5:3 r";
        const string wide = "d5:2 f5:2 | e5:3 c5 | c5:2 e5:2 | d5:3 a4 | bb4 f5 d5:2 | g5:1.5 f5:.5 e5:2 | d5:1.5 c5:.5 bb4:2 | a4:4";

        p.Tune = p.Add(Horns, 0).Sing(1, TitleTune, weight: 0.72);
        p.Add(Cello, -5).Sing(1, TitleTune, -12, 0.6)
            .Sing(9, "a3:2 d4:2 | d4:2 f4:2 | a4:3 f4 | e4:2 g4:2 | d4:2 g4:2 | a4:2 f4:2 | f4:2 g4:2 | f4:2 a4:2");
        p.Add(Violins, 0).Sing(9, sung, weight: 0.7).Sing(17, wide, weight: 0.8);
        p.Add(Flute, -4).Sing(5, "r:3 bb5:.5 a5:.5 | f5:2 r:2 | r:2 f5 g5 | e5:3 r").Sing(9, sung, weight: 0.6).Sing(17, wide, 12, 0.6);

        p.Add(SecondViolins, -7).Hold(3, 1, 24, 0.5);
        p.Add(Violas, -7).Hold(2, 1, 24, 0.5);
        p.Add(Cellos, -6).Hold(1, 1, 16, 0.5).Sing(17,
            "bb3 d4 f4 d4 | c4 e4 g4 e4 | a3 c4 e4 c4 | d4 f4 a4 f4 | bb3 d4 f4 d4 | c4 e4 g4 e4 | g3 bb3 d4 bb3 | a3:4", weight: 0.6);
        p.Add(Basses, -6).Hold(0, 1, 24, 0.55, 4, -12);
        p.Add(Harp, -5).Break(1, 16, 0.5, 38, 0.5, "0 2 3 4 5 4 3 2", "0 2 3 5 6 5 3 2", "0 2 4 5 4 3 2 3")
            .Break(17, 23, 0.5, 38, 0.62, "0 2 3 4 5 6 7 6", "0 3 4 5 7 6 5 4").Sing(24, "a2 e3 a3 c#4 ", weight: 0.45);

        p.Add(Choir, -6).Hold(3, 17, 24, 0.7, 4).Hold(2, 17, 24, 0.65, 4).Hold(1, 17, 24, 0.65, 4);
        p.Add(Horns, -5).Sing(17, "f4:2 bb4:2 | g4:3 e4 | e4:2 a4:2 | f4:3 f4 | d4:2 bb4:2 | c5:2 g4:2 | bb4:2 g4:2 | e4:4", weight: 0.7);
        p.Add(Trombones, -8).Hold(1, 17, 23, 0.65, 4);
        p.Add(Tuba, -9).Hold(0, 17, 23, 0.65, 4);
        p.Add(Drum, -9).Beat(9, 16, 0.5, 0.45, "d..k .kt.", "d..k d.k.", "d..k .kt.", "d.kk d.tk")
            .Beat(17, 23, 0.5, 0.6, "D..t d.t.", "D.kt d.tk");
        p.Add(Timpani, -9)
            .Sing(16, "r:2 d3:.25 d3:.25 d3:.25 d3:.25 d3:.25 d3:.25 d3:.25 d3:.25 | bb2^ r:3 | c3^ r:3 | a2^ r:3 | d3^ r:3 | bb2^ r:3 | c3^ r:3", weight: 0.55);
        return p;
    }
}
