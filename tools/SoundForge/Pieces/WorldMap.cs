using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>The motif in D major over moving strings: setting out, with the flat seventh of old songs, and a fire at night.</summary>
    public static Piece WorldMap()
    {
        const int fire = 33;
        var p = new Piece
        {
            Name = "world_map",
            Tempo = 96,
            Loudness = -18,
            Rubato = 0.015,
            Dynamics = "1:0.55 5:0.62 13:0.78 20:0.82 21:0.6 27:0.75 31:0.9 32:0.6 33:0.42 41:0.54 48:0.5",
            Harmony = """
                D | G/D | D | G/D |
                D | A/C# | Bm | G | D/F# | G  | Em | A |
                D | A/C# | Bm | F#m | G | D/F# | C | A |
                Bm | G | D/F# | A | Bm | G | C | C |
                Bb | C | D | D |
                Bm | Bm | G | D/F# | Em | Em | F#m | A | D | Bm | G | D/F# | Em | G | A | A
                """,
        };
        const string riding =
            "d4 a4:1.5 g4:.5 f#4:.5 e4:.5 | e4:3 f#4:.5 g4:.5 | f#4 b4:1.5 a4:.5 g4:.5 f#4:.5 | g4:1.5 a4:.5 b4:2 | d5:1.5 c#5:.5 a4:2 | b4:1.5 a4:.5 g4 b4 | g4:1.5 f#4:.5 e4 g4 | a4:3 r";
        const string higher =
            "d5 a5:1.5 g5:.5 f#5:.5 e5:.5 | e5:3 f#5:.5 g5:.5 | f#5 b5:1.5 a5:.5 g5:.5 f#5:.5 | a5:2 f#5 e5 | d5:1.5 e5:.5 g5 b5 | a5:1.5 g5:.5 f#5 d5 | e5:1.5 g5:.5 c6:2 | b5:.5 c#6:.5 a5:2 r";
        const string asking =
            "d5:2 c#5 b4 | b4:1.5 a4:.5 g4:2 | a4 d5 f#5:2 | e5:3 c#5 | d5:1.5 e5:.5 f#5 d5 | g5:1.5 f#5:.5 d5:2 | e5 g5 c6:2 | b5:1.5 a5:.5 g5:2";

        p.Tune = p.Add(Horns, 0).Sing(5, riding, weight: 0.75).Sing(29, "d4 f4 bb4 f4 | e4:2 g4 e4 | f#4:4 | r:4", weight: 0.8);
        p.Add(Violins, 0).Sing(13, higher, weight: 0.72).Sing(29, "f5:2 bb5 f5 | e5:2 g5 e5 | f#5:4 | r:4", weight: 0.8);
        p.Add(Oboe, -2).Sing(21, asking, weight: 0.62);
        p.Add(Cello, -2)
            .Sing(fire, "b3 f#4:2 e4 | d4:1.5 c#4:.5 b3:2 | d4 g4:2 b3 | a3:3 r | b3 e4:2 g4 | g4:1.5 f#4:.5 e4:2 | c#4 a3 f#3:2 | e3:3 r", weight: 0.55);
        p.Add(Clarinet, -2)
            .Sing(fire + 8, "f#4 a4:2 d5 | d5:1.5 c#5:.5 b4:2 | b4 g5 d5:2 | f#5:3 r | g5:1.5 f#5:.5 e5:2 | d5 b4 g4:2 | e4 a4 c#5:2 | e5:3 r", weight: 0.52);
        p.Add(Flute, -4).Sing(1, "r:4 | r:2 d6:.5 c#6:.5 b5 | a5:2 r:2 | r:4", weight: 0.55).Sing(13, higher, weight: 0.55)
            .Sing(25, "r:2 f#5 a5 | b5:2 g5:2 | g5 e5 e6:2 | e6:1.5 d6:.5 c6:2 | d6:2 bb5 d6 | c6:2 g5 c6 | a5:4 | r:4", weight: 0.6);
        p.Add(Trumpets, -8).Sing(17, "r:4 | r:4 | e4:1.5 g4:.5 c5:2 | c#5:3 r", weight: 0.6)
            .Sing(29, "f4:2 d4:2 | e4:2 g4:2 | a4^:.5 a4:.5 a4 d5:2 | r:4", weight: 0.7);

        string[] pulse = ["0 2 3 2 4 2 3 2", "0 2 3 4 3 2 3 2", "0 3 2 3 4 3 2 3"];
        p.Add(ViolasLively, -7).Break(1, 32, 0.5, 50, 0.5, pulse);
        p.Add(ViolasPlucked, -10).Break(1, 32, 0.5, 50, 0.5, "0...4...", "0..3..4.");
        p.Add(SecondViolins, -9).Hold(3, 5, 32, 0.5, 4).Hold(3, fire + 4, fire + 15, 0.5, 4);
        p.Add(Violas, -8).Hold(2, fire + 1, fire + 15, 0.45, 4);
        p.Add(Cellos, -7).Hold(1, 5, 32, 0.55, 4).Hold(1, fire + 8, fire + 15, 0.52, 4);
        p.Add(BassesPlucked, -7).Break(1, 12, 0.5, 33, 0.55, "0- - 0. .0.", "0- - . 0- . .").Break(21, 26, 0.5, 33, 0.5, "0- - - . . . .");
        p.Add(Basses, -6).Hold(0, 13, 20, 0.6, 4, -12).Hold(0, 27, 31, 0.65, 4, -12)
            .Hold(0, fire + 4, fire + 14, 0.48, 4, -12);
        p.Add(Harp, -7).Break(1, 4, 0.5, 50, 0.5, "0 2 4 5 7 5 4 2", "0 3 4 6 7 6 4 3").Break(21, 28, 0.5, 47, 0.5,
            "0 2 3 5 6 5 3 2", "0 3 4 5 7 5 4 3").Sing(32, "d3:.25 f#3:.25 a3:.25 d4:.25 f#4:.25 a4:.25 d5:.25 f#5:.25 a5:2", weight: 0.5)
            .Break(fire, fire + 14, 0.5, 47, 0.54, "0-2-3---", "0-3-4-2-", "0---3-2-");
        p.Add(Choir, -9).Hold(3, 17, 20, 0.6, 4).Hold(2, 17, 20, 0.6, 4).Hold(3, 27, 31, 0.7, 4).Hold(2, 27, 31, 0.7, 4);
        p.Add(Trombones, -9).Hold(1, 17, 20, 0.6, 4).Hold(1, 29, 31, 0.7, 4);
        p.Add(Drum, -9).Beat(1, 12, 0.5, 0.45, "d.kt .kd.", "d..t d.tk").Beat(13, 20, 0.5, 0.6, "D.kt dktk", "D.kt d.tk")
            .Beat(25, 31, 0.5, 0.55, "D.kt .kd.", "d.kt dktk");
        p.Add(Timpani, -10)
            .Sing(28, "r:3 c3:.25 c3:.25 c3:.25 c3:.25 | bb2^ r:2 bb2:.5 bb2:.5 | c3^ r:2 c3:.5 c3:.5 | d3^:.5 d3:.5 d3 d3:2", weight: 0.6);
        return p;
    }
}
