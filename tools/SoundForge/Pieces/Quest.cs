using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

/// <summary>
/// The quest pieces all last exactly 80 seconds and run side by side; the game only moves their volumes.
/// 2 bars of the slow ones (72 beats a minute) are 3 of the fast one (108): every 6.667 seconds all begin a bar.
/// </summary>
public static partial class Repertoire
{
    /// <summary>Thinking music: long chords, a slow harp, and a melody that mostly keeps silent.</summary>
    public static Piece QuestCalm()
    {
        var p = new Piece
        {
            Name = "quest_calm",
            Tempo = 72,
            Loudness = -22,
            Hall = 1.3,
            Dynamics = "1:0.5 7:0.56 11:0.6 13:0.5 18:0.64 22:0.56 24:0.5",
            Harmony = """
                Dm9 | Dm9 | Bbmaj7 | Bbmaj7 | Fadd9/A | C/G | Gm7 | Am7 | Dm/F | G/F | Bbmaj7 | Asus4 |
                Dm9 | G/D | Bbmaj7 | Gm7 | Fadd9/A | C | Gm9 | Dm/F | Bbmaj7 | C | Gm7/D | Dm
                """,
        };
        p.Tune = p.Add(Flute, -1).Sing(3, "r:2 d5 a5 | g5:2 f5 d5 | c5:3 r", weight: 0.55)
            .Sing(11, "r:2 d5 a5 | a5:1.5 g5:.5 e5:2", weight: 0.55)
            .Sing(20, "r d5 a5:2 | g5:1.5 f5:.5 d5:2 | e5 g5 e5:2 | d5:4", weight: 0.55);
        p.Add(Cello, -1).Sing(7, "r:2 bb3 d4 | c4:3 e4 | d4:2 a3:2 | b3:4", weight: 0.6)
            .Sing(15, "r d4 a4:2 | g4:1.5 f4:.5 d4:2 | f4 c5:2 a4 | g4:3 r", weight: 0.62);
        p.Add(Clarinet, -6).Sing(13, "a4:2 f4 e4 | d4:3 r", weight: 0.5).Sing(18, "r:2 e4 g4 | bb4:1.5 a4:.5 g4:2 | f4:3 r", weight: 0.5);

        p.Add(Violins, -9).Hold(3, 1, 24, 0.42);
        p.Add(SecondViolins, -8).Hold(2, 1, 24, 0.42);
        p.Add(Violas, -8).Hold(1, 1, 24, 0.42);
        p.Add(Cellos, -8).Hold(0, 1, 24, 0.42);
        p.Add(Basses, -9).Hold(0, 1, 24, 0.45, 4, -12);
        p.Add(Voices, -13).Hold(3, 9, 12, 0.4, 4).Hold(2, 9, 12, 0.4, 4).Hold(3, 17, 22, 0.5, 4).Hold(2, 17, 22, 0.5, 4);
        p.Add(Harp, -4).Break(1, 24, 0.5, 45, 0.45, "0-2-4-3-", "0-3-5---", "0-2345--", "0-4-3-2-", "0--35---");
        p.Add(Celesta, -12).Break(3, 24, 0.5, 69, 0.35, "........", "....3-5-", "........", "..4-----", "........", "......2-");
        p.Add(Drum, -15).Beat(9, 24, 0.5, 0.34, "d.......", "........", "d..k....", ".......k");
        return p;
    }

    /// <summary>The darkness phase: the motif upside down, over basses that won't move.</summary>
    public static Piece QuestDarkness()
    {
        var p = new Piece
        {
            Name = "quest_darkness",
            Tempo = 72,
            Loudness = -21,
            Hall = 1.4,
            Dynamics = "1:0.5 8:0.62 12:0.52 17:0.66 22:0.6 24:0.5",
            Harmony = """
                Dm | Dm | Eb/D | Eb/D | Dm | Dm | Bbm/Db | Bbm/Db | Gm/D | Gm/D | Eb | A |
                Dm | Dm | Eb/D | Eb/D | Bb/D | Bb/D | Gm | Gm | Eb | Eb/D | A | Asus4
                """,
        };
        p.Tune = p.Add(Clarinet, -1).Sing(5, "a4 d4:2 e4 | f4:1.5 e4:.5 d4:2", weight: 0.55)
            .Sing(21, "bb4 eb4:2 f4 | g4:1.5 f4:.5 eb4:2", weight: 0.55);
        p.Add(Bassoon, -2).Sing(9, "d4 g3:2 a3 | bb3:1.5 a3:.5 g3:2", weight: 0.58).Sing(19, "r:4 | d3 g2:2 bb2", weight: 0.55);
        p.Add(Horns, -2).Sing(13, "a3 d3:2 e3 | f3:1.5 e3:.5 d3:2", weight: 0.5).Sing(17, "f4 bb3:2 c4 | d4:1.5 c4:.5 bb3:2", weight: 0.5);
        p.Add(Basses, -6).Hold(0, 1, 24, 0.5, 8, -12);
        p.Add(Cellos, -8).Hold(0, 1, 24, 0.45);
        p.Add(ViolasTrembling, -10).Hold(1, 1, 24, 0.4);
        p.Add(SecondViolins, -11).Hold(2, 3, 24, 0.38);
        p.Add(Glass, -15).Hold(3, 1, 24, 0.4, 8, 12);
        p.Add(Voices, -13).Hold(2, 15, 22, 0.45, 4).Hold(1, 15, 22, 0.45, 4);
        p.Add(CellosPlucked, -9).Break(1, 24, 1, 38, 0.45, "0..2", "0...", "0.1.");
        p.Add(Drum, -11).Beat(1, 24, 0.5, 0.42, "dk......", "........", "dk....k.", "......t.");
        return p;
    }

    /// <summary>Danger in two layers: the hunt itself, and "fury" with brass, choir and war drums over it.</summary>
    public static Piece QuestDanger()
    {
        const string fury = "fury";
        var p = new Piece
        {
            Name = "quest_danger",
            Tempo = 108,
            Loudness = -16.5,
            Hall = 0.85,
            Dynamics = "1:0.66 12:0.74 13:0.62 24:0.78 25:0.72 34:0.85 36:0.7",
            Harmony = """
                Dm | Dm | Dm | Bb/D | Dm | Dm | Gm/D | A/C# | Dm | F/C | Eb/Bb | A |
                Bb | C | Dm | Dm | Bb | C | F/A | A | Gm | Gm/Bb | Eb | A/C# |
                Dm | Dm | Bb/D | Bb | Gm | Gm/Bb | Eb/G | Eb | Dm/F | F/C | Eb/Bb | A
                """,
        };
        // Groups of 3 + 3 + 2; the cellos and the plucked basses share it.
        string[] hunt = ["0 0 2 0 0 3 0 2", "0 0 3 0 0 2 0 1", "0 0 2 0 0 3 4 3"];
        p.Add(CellosLively, -1).Break(1, 36, 0.5, 45, 0.68, hunt);
        p.Add(CellosPlucked, -5).Break(1, 36, 0.5, 45, 0.65, "0..0..0.");
        p.Add(BassesLively, -3).Break(1, 36, 0.5, 33, 0.68, "0..0..0.", "0..0..00");
        p.Add(ViolasTrembling, -7).Hold(2, 1, 36, 0.55, 4);
        p.Add(ViolinsTrembling, -8).Hold(3, 5, 36, 0.55, 4);
        p.Tune = p.Add(Clarinet, -4).Sing(5, "r:2 d4 a4 | g4:1.5 f4:.5 d4:2 | r:2 g4 bb4 | a4:3 r", weight: 0.62)
            .Sing(29, "r:2 g4 d5 | c5:1.5 bb4:.5 g4:2", weight: 0.62);
        p.Add(Horns, -4).Sing(13, "d4:2 f4:2 | e4:3 g4 | f4:2 a4:2 | d4:4 | d4:2 f4:2 | g4:3 e4 | f4:2 c5:2 | a4:4", weight: 0.62)
            .Sing(25, "r:4 | r:2 d4 a4 | bb4:4 | f4:4", weight: 0.62);
        p.Add(Drum, -4).Beat(1, 12, 0.5, 0.55, "D.kd.kt.", "D.kd.ktk").Beat(13, 24, 0.5, 0.6, "D.kdkkt.", "D.kd.kdt")
            .Beat(25, 36, 0.5, 0.62, "DkkDkkDt", "D.kd.ktk", "DkkDkkDk", "D.kd.ttt");
        p.Add(SmallDrum, -11).Beat(9, 36, 0.25, 0.4, "..k...k...k.k.k.", "..k...k.t.k.kkk.");

        p.Add(Trombones, -2, fury)
            .Sing(1, "d3^:1.5 d3:1.5 f3 | d3^:3 r | d3^:1.5 d3:1.5 f3 | f3^:3 r | d3^:1.5 d3:1.5 a3 | f3^:3 r | g3^:1.5 g3:1.5 bb3 | a3^:3 r | d3^:1.5 f3:1.5 a3 | c4^:3 a3 | bb3^:3 g3 | a3^:2 c#4^:2", weight: 0.7)
            .Sing(13, "bb2^:3 d3 | c3^:3 e3 | d3^:3 f3 | a3:4 | bb2^:3 d3 | c3^:3 e3 | f3^:3 c3 | e3:4 | g3^:3 d3 | g3^:2 bb3:2 | bb3^:3 g3 | a3:4", weight: 0.7)
            .Sing(25, "d3^:1.5 d3:1.5 f3 | a3^:3 f3 | bb3^:1.5 bb3:1.5 f3 | d3^:3 r | g3^:1.5 g3:1.5 bb3 | d4^:3 bb3 | eb4^:1.5 bb3:1.5 g3 | eb3^:3 r | d3^:1.5 f3:1.5 a3 | c4^:3 a3 | bb3^:3 g3 | a3^:2 c#4^:2", weight: 0.74);
        p.Add(Tuba, -7, fury).Hold(0, 1, 36, 0.65, 4);
        p.Add(Horns, -1, fury).Sing(9, "d4 a4:2 g4 | f4:2 c4:2 | eb4:1.5 g4:.5 bb4:2 | a4:4", weight: 0.75).Sing(21,
            "g4 d5:2 c5 | bb4:2 d5:2 | eb5:3 bb4 | c#5:4", weight: 0.78).Sing(33, "d4 a4:2 g4 | f4:2 c5:2 | bb4:3 g4 | a4:4", weight: 0.82);
        p.Add(ViolinsLively, -3, fury)
            .Sing(13, "f5:2 bb5:2 | g5:3 e5 | f5:1.5 e5:.5 d5:2 | a5:4 | f5:2 bb5:2 | c6:3 g5 | a5:2 f5:2 | e5:4 | bb5:1.5 a5:.5 g5:2 | d5:2 g5:2 | g5:3 eb5 | e5:4", weight: 0.7)
            .Break(25, 36, 0.5, 64, 0.66, "3 2 1 3 2 1 3 2", "4 3 1 4 3 1 2 3");
        p.Add(Choir, -4, fury).Hold(3, 1, 36, 0.7, 4).Hold(2, 1, 36, 0.7, 4).Hold(1, 13, 36, 0.65, 4);
        p.Add(WarDrum, -4, fury).Beat(1, 36, 0.5, 0.7, "D..D..D.", "D..D..DD", "D..D..D.", "D..DttDD");
        p.Add(BigDrum, -8, fury).Beat(1, 36, 4, 0.8, "D", ".");
        p.Add(Cymbals, -13, fury).Beat(1, 36, 4, 0.55, "C", ".", ".", ".", ".", ".", ".", ".", "C", ".", ".", ".");
        return p;
    }
}
