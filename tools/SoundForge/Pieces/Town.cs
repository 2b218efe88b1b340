using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// A dance in three for recorder, lute and fiddle: G major, with a darker middle part. Then it rains, somebody sings,
    /// and they dance on.
    /// </summary>
    public static Piece Town()
    {
        const int rain = 49, song = 65, again = 81;
        var p = new Piece
        {
            Name = "town",
            Tempo = 132,
            BeatsPerBar = 3,
            Hall = 0.6,
            Rubato = 0.012,
            Loudness = -19,
            Dynamics = "1:0.62 16:0.68 17:0.6 24:0.7 32:0.66 33:0.75 45:0.75 48:0.62 49:0.45 62:0.52 65:0.55 77:0.66 81:0.62 92:0.74 96:0.64",
            Harmony = """
                G | G | C | G/B | Am | D | G/B | D | G | G | C | G/B | Am | D7 | G | G |
                Em | Em | D/F# | D | C | G/B | Am | D | Em | Em | D/F# | Bm | C | G/B | Am D7 D7 | G |
                G | G | C | G/B | Am | D | G/B | D | G | Em | C | G/B | Am | D7 | G | G |
                G | D/F# | Em | Bm/D | C | G/B | Am | D | G | D/F# | Em | Bm/D | C | D | G | G |
                C | C | F | C/E | Dm | G | C/E | G | C | Am | F | C/E | Dm | G7 | C | D |
                G | G | C | G/B | Am | D | G/B | D | G | G | C | G/B | Am | D7 | G | G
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

        p.Tune = p.Add(Recorder, 0).Sing(1, dance + close).Sing(33, turned, weight: 0.72).Sing(again, dance + close, weight: 0.7);
        p.Add(Fiddle, -1).Sing(17, shade, weight: 0.68)
            .Sing(33, "g4:1.5 a4:.5 b4 | b4:2 b4 | c5:1.5 b4:.5 g4 | b4:2 g4 | a4:1.5 g4:.5 e4 | d4 f#4 a4 | b4:.5 a4:.5 g4 d4 | f#4:2 r | g4:1.5 a4:.5 b4 | b4 g5 e5 | c5:1.5 b4:.5 g4 | b4:.5 c5:.5 b4 g4 | a4 c5:1.5 a4:.5 | f#4:1.5 d4:.5 f#4 | g4:.5 f#4:.5 d4:2 | b3:2 r", weight: 0.5);
        p.Add(Cello, -1)
            .Sing(song, "e3 g3 c4 | e4:2 d4:.5 c4:.5 | a3 f4 c4 | e4:2 c4 | d4:1.5 e4:.5 f4 | d4 b3 g3 | c4 e4 g4 | d4:2 r", weight: 0.6)
            .Sing(song + 8, "e3 g3 c4 | e4:1.5 d4:.5 c4 | c4 f4 a4 | g4:2 e4 | f4 d4 a3 | b3:1.5 c4:.5 d4 | e4 c4 g3 | f#3:2 r", weight: 0.62);
        p.Add(Flute, -2)
            .Sing(rain, "b4:2 d5 | a4:2 d5 | b4 e5 g5 | f#5:2 r | e5:1.5 d5:.5 c5 | d5:2 b4 | c5 e5 a4 | a4:2 r", weight: 0.5)
            .Sing(rain + 8, "d5:2 b4 | d5 f#5 a5 | e5:1.5 f#5:.5 g5 | f#5 d5:2 | g5 e5 c5 | a4:1.5 b4:.5 c5 | b4:2 r", weight: 0.52)
            .Sing(song + 10, "r c5 f5 | g5:2 c5 | a5 f5 d5 | d5:1.5 e5:.5 f5 | e5:2 r", weight: 0.5);
        p.Add(Flute, -6).Sing(25, "r:3 | r:2 e5 | a5:2 a5 | f#5:2 f#5 | g5:2 b5 | b5:1.5 a5:.5 g5 | e5 a5 c6 | b5:2 r", weight: 0.55);

        p.Add(Lute, -3).Break(1, 16, 0.5, 43, 0.55, "0- 3 4 5 4", "0- 4 3 5 3", "0- 3 5 4 3").Break(17, 32,
            0.5, 40, 0.5, "0 2 3 5 4 3", "0 3 4 5 3 2").Break(33, 47, 0.5, 43, 0.62, "0- 3 4 5 4", "0 2 3 4 5 4").Sing(48, "g2+d3+b3+g4:3")
            .Break(rain, rain + 14, 0.5, 43, 0.54, "0-2-3-", "0-3---", "0-3-2-").Sing(rain + 15, "g2+d3+b3:3", weight: 0.42)
            .Break(song, again - 1, 0.5, 43, 0.5, "0-2343", "0-3-4-")
            .Break(again, again + 15, 0.5, 43, 0.58, "0- 3 4 5 4", "0- 4 3 5 3", "0- 3 5 4 3");
        p.Add(Mandolin, -9).Break(9, 16, 0.5, 62, 0.4, "..1-2-", "..2-1-").Break(33, 47, 0.5, 62, 0.5, "..1-2-", "..2-12", "..2-1-")
            .Break(again + 8, again + 15, 0.5, 62, 0.45, "..1-2-", "..2-1-");
        p.Add(BassesPlucked, -6).Break(1, 47, 1, 31, 0.6, "0-.", "0--", "0.0").Sing(48, "g2:3")
            .Break(song, again + 15, 1, 31, 0.56, "0-.", "0--", "0.0");
        p.Add(SecondViolins, -11).Hold(3, 17, 48, 0.45, 3).Hold(3, song + 8, again + 15, 0.42, 3);
        p.Add(Violas, -11).Hold(2, 17, 48, 0.45, 3).Hold(2, rain + 8, again + 15, 0.42, 3);
        p.Add(Cellos, -11).Hold(1, 25, 48, 0.45, 3);
        p.Add(Drum, -10).Beat(9, 16, 0.5, 0.4, "d..kt.", "d.k.tk").Beat(17, 32, 0.5, 0.4, "d..kk.", "d...t.")
            .Beat(33, 47, 0.5, 0.55, "D.ktk.", "d.k.tk", "D.ktk.", "d.kkt.").Beat(again, again + 15, 0.5, 0.45, "d..kt.", "d.k.tk");
        p.Add(Rattles, -17).Beat(33, 47, 0.5, 0.4, "..t.t.", "..t.ts");
        return p;
    }
}
