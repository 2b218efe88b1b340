using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>A dance in three for recorder, lute and fiddle: G major, with a darker middle part.</summary>
    public static Piece Town()
    {
        var p = new Piece
        {
            Name = "town",
            Tempo = 132,
            BeatsPerBar = 3,
            Hall = 0.6,
            Rubato = 0.012,
            Loudness = -19,
            Dynamics = "1:0.62 16:0.68 17:0.6 24:0.7 32:0.66 33:0.75 45:0.75 48:0.62",
            Harmony = """
                G | G | C | G/B | Am | D | G/B | D | G | G | C | G/B | Am | D7 | G | G |
                Em | Em | D/F# | D | C | G/B | Am | D | Em | Em | D/F# | Bm | C | G/B | Am D7 D7 | G |
                G | G | C | G/B | Am | D | G/B | D | G | Em | C | G/B | Am | D7 | G | G
                """,
        };
        const string dance =
            "b4:1.5 c5:.5 d5 | g5:2 d5 | e5:1.5 d5:.5 c5 | d5:2 b4 | c5:1.5 b4:.5 a4 | f#4 a4 d5 | d5:.5 c5:.5 b4 g4 | a4:2 r | ";
        const string close =
            "b4:1.5 c5:.5 d5 | g5:1.5 a5:.5 g5 | e5:1.5 d5:.5 c5 | d5:.5 e5:.5 d5 b4 | c5 e5:1.5 c5:.5 | a4:1.5 f#4:.5 a4 | b4:.5 a4:.5 g4:2 | g4:2 r";
        const string shade =
            "e5 g5 b5 | a5 b5 g5 | f#5:1.5 g5:.5 a5 | d5:2 e5:.5 f#5:.5 | g5:1.5 f#5:.5 e5 | d5 b4 d5 | c5:1.5 b4:.5 c5 | d5:2 r | "
            + "e5 g5 b5 | a5:1.5 b5:.5 g5 | f#5:1.5 e5:.5 d5 | b4:2 d5 | e5:1.5 f#5:.5 g5 | d5:1.5 c5:.5 b4 | c5 a4 f#4 | g4:2 r";
        const string turned =
            "b4:.5 c5:.5 d5:.5 b4:.5 d5 | g5:1.5 f#5:.5 g5 | e5:.5 g5:.5 e5:.5 d5:.5 c5 | d5:2 b4 | c5:.5 d5:.5 c5:.5 b4:.5 a4 | f#4 a4 d5 | d5:.5 c5:.5 b4 g4 | a4:2 r | "
            + "b4:1.5 c5:.5 d5 | g5 b5 g5 | e5:1.5 g5:.5 e5 | d5:.5 e5:.5 d5 b4 | c5 e5:1.5 c5:.5 | a4:1.5 f#4:.5 a4 | b4:.5 a4:.5 g4:2 | g4:2 r";

        p.Tune = p.Add(Recorder, 0).Sing(1, dance + close).Sing(33, turned, weight: 0.72);
        p.Add(Fiddle, -1).Sing(17, shade, weight: 0.68)
            .Sing(33, "g4:1.5 a4:.5 b4 | b4:2 b4 | c5:1.5 b4:.5 g4 | b4:2 g4 | a4:1.5 g4:.5 e4 | d4 f#4 a4 | b4:.5 a4:.5 g4 d4 | f#4:2 r | g4:1.5 a4:.5 b4 | b4 g5 e5 | c5:1.5 b4:.5 g4 | b4:.5 c5:.5 b4 g4 | a4 c5:1.5 a4:.5 | f#4:1.5 d4:.5 f#4 | g4:.5 f#4:.5 d4:2 | b3:2 r", weight: 0.5);
        p.Add(Flute, -6).Sing(25, "r:3 | r:2 e5 | a5:2 a5 | f#5:2 f#5 | g5:2 b5 | b5:1.5 a5:.5 g5 | e5 a5 c6 | b5:2 r", weight: 0.55);

        p.Add(Lute, -3).Break(1, 16, 0.5, 43, 0.55, "0- 3 4 5 4", "0- 4 3 5 3", "0- 3 5 4 3").Break(17, 32,
            0.5, 40, 0.5, "0 2 3 5 4 3", "0 3 4 5 3 2").Break(33, 47, 0.5, 43, 0.62, "0- 3 4 5 4", "0 2 3 4 5 4").Sing(48, "g2+d3+b3+g4:3");
        p.Add(Mandolin, -9).Break(9, 16, 0.5, 62, 0.4, "..1-2-", "..2-1-").Break(33, 47, 0.5, 62, 0.5, "..1-2-", "..2-12", "..2-1-");
        p.Add(BassesPlucked, -6).Break(1, 47, 1, 31, 0.6, "0-.", "0--", "0.0").Sing(48, "g2:3");
        p.Add(SecondViolins, -11).Hold(3, 17, 48, 0.45, 3);
        p.Add(Violas, -11).Hold(2, 17, 48, 0.45, 3);
        p.Add(Cellos, -11).Hold(1, 25, 48, 0.45, 3);
        p.Add(Drum, -10).Beat(9, 16, 0.5, 0.4, "d..kt.", "d.k.tk").Beat(17, 32, 0.5, 0.4, "d..kk.", "d...t.")
            .Beat(33, 47, 0.5, 0.55, "D.ktk.", "d.k.tk", "D.ktk.", "d.kkt.");
        p.Add(Rattles, -17).Beat(33, 47, 0.5, 0.4, "..t.t.", "..t.ts");
        return p;
    }
}
