using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// Danger in two layers: the hunt itself, and "fury" with brass, choir and war drums over it. Both are heard for a minute at
    /// most, from anywhere on, so neither ever waits long.
    /// </summary>
    public static Piece QuestDanger()
    {
        const string fury = "fury";
        const int hunt = 1, call = 13, close = 25, narrow = 37, stairs = 49, named = 61, last = 72;
        var p = new Piece
        {
            Name = "quest_danger",
            Tempo = 108,
            Loudness = -17,
            Hall = 0.85,
            Dynamics = "1:0.66 12:0.74 13:0.62 24:0.78 25:0.72 34:0.85 37:0.6 48:0.7 49:0.62 60:0.84 61:0.78 69:0.86 72:0.7",
            Harmony = """
                Dm | Dm    | Dm   | Bb/D | Dm | Dm    | Gm/D   | A/C# | Dm    | F/C  | Eb/Bb | A    |
                Bb | C     | Dm   | Dm   | Bb | C     | F/A    | A    | Gm    | Gm/Bb | Eb   | A/C# |
                Dm | Dm    | Bb/D | Bb   | Gm | Gm/Bb | Eb/G   | Eb   | Dm/F  | F/C  | Eb/Bb | A    |
                Gm | Gm    | Eb   | Eb   | Cm | Cm    | Gm/Bb  | A    | Dm    | Dm   | Eb    | A    |
                Dm | Dm/F  | F    | F/A  | Gm | Gm/Bb | Bb     | Bb/D | C     | C/E  | A     | A/C# |
                Dm | Bb    | F    | C/E  | Gm | Dm/F  | Gm7/Bb | A    | Bb    | C    | Eb    | A
                """,
        };
        // Groups of 3 + 3 + 2; the cellos and the plucked basses share it.
        string[] chase = ["0 0 2 0 0 3 0 2", "0 0 3 0 0 2 0 1", "0 0 2 0 0 3 4 3"];
        string[] creep = ["0 . . 0 . . 0 2", "0 . . 0 . . 2 .", "0 . 0 . . 0 . 1"];
        p.Add(CellosLively, -1).Break(hunt, narrow - 1, 0.5, 45, 0.68, chase).Break(narrow, stairs - 1, 0.5, 45, 0.62, creep)
            .Break(stairs, last, 0.5, 45, 0.68, chase);
        p.Add(CellosPlucked, -5).Break(hunt, last, 0.5, 45, 0.65, "0..0..0.");
        p.Add(BassesLively, -3).Break(hunt, narrow - 1, 0.5, 33, 0.68, "0..0..0.", "0..0..00")
            .Break(narrow, stairs - 1, 0.5, 33, 0.6, "0.......", "0.....0.")
            .Break(stairs, last, 0.5, 33, 0.68, "0..0..0.", "0..0..00");
        p.Add(ViolasTrembling, -7).Hold(2, hunt, last, 0.55, 4);
        p.Add(ViolinsTrembling, -8).Hold(3, hunt + 4, narrow - 1, 0.55, 4).Hold(3, stairs, last, 0.55, 4);
        p.Tune = p.Add(Clarinet, -4).Sing(hunt + 4, "r:2 d4 a4 | g4:1.5 f4:.5 d4:2 | r:2 g4 bb4 | a4:3 r", weight: 0.62)
            .Sing(close + 4, "r:2 g4 d5 | c5:1.5 bb4:.5 g4:2", weight: 0.62)
            .Sing(narrow, "r:2 g4 d5 | c5:1.5 bb4:.5 g4:2 | r:2 g4 bb4 | eb5:3 r | r:2 g4 eb5 | d5:1.5 c5:.5 g4:2 | bb4:2 g4:2 | a4:3 r", weight: 0.62);
        p.Add(Horns, -4)
            .Sing(call, "d4:2 f4:2 | e4:3 g4 | f4:2 a4:2 | d4:4 | d4:2 f4:2 | g4:3 e4 | f4:2 c5:2 | a4:4", weight: 0.62)
            .Sing(close, "r:4 | r:2 d4 a4 | bb4:4 | f4:4", weight: 0.62)
            .Sing(narrow + 8, "d4:2 f4:2 | a4:3 f4 | g4:2 bb4:2 | a4:4", weight: 0.6)
            .Sing(stairs, "d4:2 a4:2 | f4:4 | f4:2 c5:2 | a4:4 | g4:2 d5:2 | bb4:4 | bb4:2 f4:2 | d5:4 | c5:2 g4:2 | e4:4 | a4:2 e4:2 | c#5:4", weight: 0.64)
            .Sing(named, TitleTune, weight: 0.66).Sing(named + 8, "d4:2 f4:2 | g4:2 c5:2 | bb4:2 g4:2 | a4:4", weight: 0.66);
        p.Add(DeepDrum, -4).Beat(hunt, call - 1, 0.5, 0.55, "D.kd.kt.", "D.kd.ktk").Beat(call, close - 1, 0.5, 0.6, "D.kdkkt.", "D.kd.kdt")
            .Beat(close, narrow - 1, 0.5, 0.62, "DkkDkkDt", "D.kd.ktk", "DkkDkkDk", "D.kd.ttt")
            .Beat(narrow, stairs - 1, 0.5, 0.5, "D.....k.", "..kd..k.")
            .Beat(stairs, last, 0.5, 0.62, "D.kdkkt.", "DkkDkkDt", "D.kd.ktk");
        p.Add(SmallDrum, -11).Beat(hunt + 8, narrow - 1, 0.25, 0.4, "..k...k...k.k.k.", "..k...k.t.k.kkk.")
            .Beat(stairs, last, 0.25, 0.42, "..k.k.k...k.k.k.", "..k...k.t.k.kkk.");

        p.Add(Trombones, -2, fury)
            .Sing(hunt, "d3^:1.5 d3:1.5 f3 | d3^:3 r | d3^:1.5 d3:1.5 f3 | f3^:3 r | d3^:1.5 d3:1.5 a3 | f3^:3 r", weight: 0.7)
            .Sing(hunt + 6, "g3^:1.5 g3:1.5 bb3 | a3^:3 r | d3^:1.5 f3:1.5 a3 | c4^:3 a3 | bb3^:3 g3 | a3^:2 c#4^:2", weight: 0.7)
            .Sing(call, "bb2^:3 d3 | c3^:3 e3 | d3^:3 f3 | a3:4 | bb2^:3 d3 | c3^:3 e3 | f3^:3 c3 | e3:4", weight: 0.7)
            .Sing(call + 8, "g3^:3 d3 | g3^:2 bb3:2 | bb3^:3 g3 | a3:4", weight: 0.7)
            .Sing(close, "d3^:1.5 d3:1.5 f3 | a3^:3 f3 | bb3^:1.5 bb3:1.5 f3 | d3^:3 r | g3^:1.5 g3:1.5 bb3 | d4^:3 bb3", weight: 0.74)
            .Sing(close + 6, "eb4^:1.5 bb3:1.5 g3 | eb3^:3 r | d3^:1.5 f3:1.5 a3 | c4^:3 a3 | bb3^:3 g3 | a3^:2 c#4^:2", weight: 0.74)
            .Sing(narrow, "g3^:1.5 g3:1.5 bb3 | d4^:3 r | eb4^:1.5 eb4:1.5 bb3 | g3^:3 r | c4^:1.5 c4:1.5 eb4 | g3^:3 eb4", weight: 0.7)
            .Sing(narrow + 6, "d4^:2 bb3:2 | c#4^:3 a3 | d3^:1.5 d3:1.5 f3 | a3^:3 d3 | eb3^:3 g3 | a3^:2 e3:2", weight: 0.72)
            .Sing(stairs, "d3^:3 a3 | f3^:3 d3 | f3^:3 c4 | a3^:3 f3 | g3^:3 d4 | bb3^:3 g3 | bb3^:3 f4 | d4^:3 bb3", weight: 0.72)
            .Sing(stairs + 8, "c4^:3 g3 | e4^:3 c4 | a3^:2 c#4:2 | e4^:4", weight: 0.76)
            .Sing(named, "f3^:2 d3:2 | d3^:2 f3:2 | a3^:2 f3:2 | g3^:2 c4:2 | bb3^:2 g3:2 | a3^:2 d3:2 | d4^:2 bb3:2 | c#4^:4", weight: 0.74)
            .Sing(named + 8, "bb3^:1.5 bb3:1.5 d4 | c4^:1.5 c4:1.5 e4 | eb4^:1.5 eb4:1.5 bb3 | a3^:2 c#4^:2", weight: 0.78);
        p.Add(Tuba, -7, fury).Hold(0, hunt, last, 0.65, 4);
        p.Add(Horns, -1, fury).Sing(hunt + 8, "d4 a4:2 g4 | f4:2 c4:2 | eb4:1.5 g4:.5 bb4:2 | a4:4", weight: 0.75)
            .Sing(call + 8, "g4 d5:2 c5 | bb4:2 d5:2 | eb5:3 bb4 | c#5:4", weight: 0.78)
            .Sing(close + 8, "d4 a4:2 g4 | f4:2 c5:2 | bb4:3 g4 | a4:4", weight: 0.82)
            .Sing(narrow + 4, "c4 g4:2 f4 | eb4:2 g4:2 | g4:2 d5:2 | c#5:4", weight: 0.76).Sing(named, TitleTune, weight: 0.8)
            .Sing(named + 8, "f4 d5:2 c5 | c5:2 e5:2 | eb5:3 bb4 | c#5:4", weight: 0.82);
        p.Add(ViolinsLively, -3, fury)
            .Sing(call, "f5:2 bb5:2 | g5:3 e5 | f5:1.5 e5:.5 d5:2 | a5:4 | f5:2 bb5:2 | c6:3 g5 | a5:2 f5:2 | e5:4", weight: 0.7)
            .Sing(call + 8, "bb5:1.5 a5:.5 g5:2 | d5:2 g5:2 | g5:3 eb5 | e5:4", weight: 0.7)
            .Break(close, stairs - 1, 0.5, 64, 0.66, "3 2 1 3 2 1 3 2", "4 3 1 4 3 1 2 3")
            .Break(stairs, named - 1, 0.5, 64, 0.68, "0 1 2 1 2 3 2 3", "1 2 3 2 3 4 3 4").Sing(named, TitleTune, 12, 0.74)
            .Sing(named + 8, "bb5:2 f5:2 | c6:2 g5:2 | bb5:2 g5:2 | a5:4", weight: 0.76);
        p.Add(Choir, -4, fury).Hold(3, hunt, last, 0.7, 4).Hold(2, hunt, last, 0.7, 4).Hold(1, call, last, 0.65, 4);
        p.Add(WarDrum, -4, fury).Beat(hunt, last, 0.5, 0.7, "D..D..D.", "D..D..DD", "D..D..D.", "D..DttDD");
        p.Add(BigDrum, -8, fury).Beat(hunt, last, 4, 0.8, "D", ".");
        p.Add(Cymbals, -13, fury).Beat(hunt, last, 4, 0.55, "C", ".", ".", ".", ".", ".", ".", ".", "C", ".", ".", ".");
        return p;
    }
}
