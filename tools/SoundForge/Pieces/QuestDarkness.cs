using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// Water in a cellar: the motif upside down, over basses that first won't move and then only go down. It stands up once, at the end.
    /// </summary>
    public static Piece QuestDarkness()
    {
        const int low = 1, lament = 17, under = 33, names = 43, ebb = 59;
        var p = new Piece
        {
            Name = "quest_darkness",
            Tempo = 72,
            Loudness = -22,
            Hall = 1.4,
            Dynamics = "1:0.52 9:0.56 16:0.48 23:0.6 31:0.66 33:0.4 38:0.36 43:0.48 55:0.64 59:0.5 66:0.48 71:0.38",
            Harmony = """
                Dm   | Dm   | Eb/D | Eb/D | Dm     | Dm     | Bbm/Db | Bbm/Db |
                Gm/D | Gm/D | Eb   | A    | Dm     | Dm     | Gm/D   | A |

                Dm   | A/C# | Am/C | G/B  | Gm/Bb  | Dm/A   | Gm     | A |
                Dm   | A/C# | F/C  | G/B  | Gm/Bb  | Dm/A   | Eb     | A |

                Dm   | Dm   | Dm   | Dm   | Bbm/Db | Bbm/Db | Dm     | Dm |
                Eb/D | Eb/D |

                Bb/D | Bb/D | Gm   | Gm   | Eb     | Eb     | Cm     | Cm |
                A    | A    | Dm   | Dm/F | Gm     | Gm/Bb  | Eb     | A |

                Dm   | Dm   | Eb/D | Eb/D | Gm/D   | Gm/D   | Dm     | Dm |
                Eb/D | A/D  | Dm   | Dm   | Dm     | Dm
                """,
        };
        p.Tune = p.Add(Clarinet, -2).Sing(low + 4, "a4 d4:2 e4 | f4:1.5 e4:.5 d4:2", weight: 0.52)
            .Sing(lament + 8, "a4:2 f4:2 | e4:3 r | c5:2 a4:2 | b4:3 g4 | g4 bb4 d5:2 | d5:1.5 c5:.5 a4:2 | bb4:2 g4:2 | a4:3 r", weight: 0.55)
            .Sing(names + 8, "e5 a4:2 b4 | c#5:1.5 b4:.5 a4:2", weight: 0.52).Sing(ebb + 2, "bb4 eb4:2 f4 | g4:3 r", weight: 0.48);
        p.Add(Bassoon, -2).Sing(low + 8, "d4 g3:2 a3 | bb3:1.5 a3:.5 g3:2", weight: 0.55).Sing(under + 2, "r:2 a3:2 | d3:3 r", weight: 0.45)
            .Sing(under + 6, "r:2 f3:2 | a2:3 r", weight: 0.42).Sing(names + 2, "d4 g3:2 a3 | bb3:1.5 a3:.5 g3:2", weight: 0.52);
        p.Add(Cello, -2)
            .Sing(lament, "f4:2 d4:2 | e4:3 c#4 | e4:2 c4:2 | d4:3 g3 | bb3:2 d4:2 | f4:2 d4:2 | g4:2 d4:2 | c#4:3 r", weight: 0.56)
            .Sing(names + 6, "g3 c3:2 d3 | eb3:1.5 d3:.5 c3:2", weight: 0.55).Sing(ebb + 4, "g3:2 bb3:2 | d4:3 r", weight: 0.5);
        p.Add(Horns, -2).Sing(low + 12, "a3 d3:2 e3 | f3:3 r", weight: 0.48).Sing(names, "f4 bb3:2 c4 | d4:1.5 c4:.5 bb3:2", weight: 0.48)
            .Sing(names + 4, "bb3 eb3:2 f3 | g3:1.5 f3:.5 eb3:2", weight: 0.5)
            .Sing(names + 10, "a4 d4:2 e4 | f4:2 a4:2 | bb4:2 g4:2 | d4:2 g4:2 | g4 bb4:2 g4 | e4:3 r", weight: 0.56)
            .Sing(ebb + 10, "d4 a4:2 g4 | f4:3 r", weight: 0.42);

        p.Add(Basses, -5).Hold(0, low, low + 15, 0.48, 8, -12).Hold(0, lament, lament + 15, 0.5, 4, -12)
            .Hold(0, under + 4, under + 5, 0.4, 8, -12)
            .Hold(0, names, names + 15, 0.5, 8, -12).Hold(0, ebb, ebb + 9, 0.46, 8, -12);
        p.Add(Cellos, -7).Hold(0, low, low + 15, 0.42).Hold(1, lament + 8, lament + 15, 0.45).Hold(1, names + 4, names + 15, 0.45)
            .Hold(0, ebb, ebb + 7, 0.42);
        p.Add(ViolasTrembling, -9).Hold(1, low, low + 11, 0.4).Hold(1, under + 4, under + 5, 0.32).Hold(2, names + 8, names + 15, 0.42)
            .Hold(1, ebb + 2, ebb + 5, 0.36);
        p.Add(Violas, -8).Hold(2, lament, lament + 15, 0.4).Hold(1, names, names + 7, 0.4);
        p.Add(SecondViolins, -9).Hold(2, low + 4, low + 15, 0.36).Hold(3, lament + 8, lament + 15, 0.4)
            .Hold(3, names + 8, names + 15, 0.42);
        p.Add(Glass, -16).Hold(3, low, low + 7, 0.36, 8, 12).Hold(3, under, under + 9, 0.34, 8, 12).Hold(3, ebb + 2, ebb + 9, 0.36, 8, 12);
        p.Add(Voices, -11).Hold(2, names + 2, names + 15, 0.44, 4).Hold(1, names + 2, names + 15, 0.44, 4);

        p.Add(CellosPlucked, -9).Break(low, low + 15, 1, 38, 0.42, "0..2", "0...", "0.1.")
            .Break(names, names + 15, 1, 38, 0.42, "0...", "0.2.", "..0.")
            .Break(ebb, ebb + 9, 1, 38, 0.38, "0...", "..0.", "....");
        p.Add(Harp, -9).Break(lament, lament + 15, 1, 43, 0.4, "0-23", "0-3-", "0-2-")
            .Sing(under, "d3:4 | r:4 | r:4 | d2:4 | db3:4 | r:4 | d3:4", weight: 0.36);
        p.Add(DeepDrum, -12).Beat(low, low + 15, 0.5, 0.38, "dk......", "........", "dk....k.", "......t.")
            .Beat(under, under + 9, 0.5, 0.32, "dk......", "........")
            .Beat(names + 4, names + 15, 0.5, 0.42, "dk......", "..k.....", "dk....k.", "......t.")
            .Beat(ebb, ebb + 13, 0.5, 0.32, "dk......", "........", "........", "........");
        return p;
    }
}
