using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// Thinking music, below the voices of a table: one player tells something, the others leave room, then nobody plays for a while.
    /// </summary>
    public static Piece QuestCalm()
    {
        const int river = 1, story = 15, still = 31, bell = 39, round = 55, home = 71;
        var p = new Piece
        {
            Name = "quest_calm",
            Tempo = 72,
            Loudness = -23,
            Hall = 1.3,
            Rubato = 0.02,
            Dynamics = "1:0.42 7:0.54 13:0.46 20:0.58 30:0.45 34:0.36 39:0.42 48:0.56 54:0.46 62:0.56 71:0.52 77:0.6 82:0.36",
            Harmony = """
                Dm9    | Dm9   | Bbmaj7 | Bbmaj7 | Fadd9/A | C/G   | Gm7    | Am7 |
                Dm9    | G/D   | Bbmaj7 | Gm7    | Asus4   | Am7 |

                F      | Dm7   | Bbmaj7 | C      | F/A     | Bb    | Gm7    | Csus4 C |
                F      | Dm7   | Bb     | Am7    | Gm7     | Dm/F  | Bbmaj7 | C |

                Dm9    | Dm9   | Bbmaj7 | Bbmaj7 | Gm9     | Gm9   | Dm9    | Dm9 |

                Gm     | Gm/Bb | Eb     | Bb/D   | Cm7     | Gm/Bb | F/A    | Bb |
                Gm     | Eb    | F/A    | Bb     | Cm7     | Gm/Bb | Asus4  | Am7 |

                Dm     | Am/C  | Bbmaj7 | C      | Dm      | Am/C  | Bbmaj7 | C |
                Dm     | Am/C  | Bbmaj7 | C      | Dm      | Am/C  | Bbmaj7 | C |

                Dm     | Bb    | F      | C/E    | Gm      | Dm/F  | Gm7/Bb | Asus4 |
                Bbmaj7 | Gm9   | Dm9    | Dm9    | Dm9     | Dm9
                """,
        };

        const string canon =
            "d5 a5:2 f5 | e5:3 c5 | d5:2 f5 d5 | e5:1.5 f5:.5 g5:2 | f5:3 a5 | e5:1.5 d5:.5 c5:2 | f5 d5 bb4 d5 | c5:3 r | "
            + "a4:2 f4:2 | e4:3 a4 | f4:2 d4:2 | g4:3 r";

        // River: the motif, as far as anybody gets with it.
        p.Tune = p.Add(Flute, -1).Sing(river + 2, "r:2 d5 a5 | g5:2 f5 d5 | c5:3 r", weight: 0.5)
            .Sing(home + 8, "r:2 d5 a5 | g5:1.5 f5:.5 d5:2", weight: 0.45);
        p.Add(Clarinet, -2).Sing(river + 10, "r d4 a4:2 | g4:1.5 d4:.5 f4:2 | e4:3 r", weight: 0.5)
            .Sing(round + 4, canon, -12, 0.48);

        // Story: a tune in major for one oboe.
        p.Add(Oboe, -2).Sing(story,
            "f4 c5:2 bb4 | a4:1.5 g4:.5 f4:2 | d5:2 c5 bb4 | g4:3 r | a4 c5 f5:2 | d5:1.5 c5:.5 bb4:2 | bb4 g4 d5:2 | c5:3 r", weight: 0.5)
            .Sing(story + 8, "f4 c5:2 d5 | c5:2 a4:2 | bb4 f5 d5:2 | e5:1.5 d5:.5 c5:2 | bb4 d5 c5 bb4 | a4:3 r", weight: 0.5);

        // Bell: the cello, over a bell that is rung on time somewhere below.
        p.Add(Cello, -2).Sing(river + 6, "r:2 bb3 d4 | c4:3 e4 | d4:2 a3:2 | b3:3 r", weight: 0.52)
            .Sing(bell, "g3 d4:2 c4 | bb3:1.5 a3:.5 g3:2 | bb3 eb4:2 g4 | f4:2 d4:2 | eb4:1.5 d4:.5 eb4:2 | bb3 d4 g4:2 | f4:1.5 g4:.5 a4:2 | f4:3 r", weight: 0.56)
            .Sing(bell + 8, "g4:2 d4:2 | eb4 g4 bb4:2 | a4:1.5 g4:.5 f4:2 | d4 f4 bb3:2 | c4 eb4 g4:2 | d4:2 bb3:2 | d4:2 e4:2 | e4:3 r", weight: 0.56);
        p.Add(Bells, -14).Break(bell, bell + 15, 1, 74, 0.4, "0---", "....").Sing(still + 3, "d6:4", weight: 0.3);

        // Round: two players in canon over the same four bars.
        p.Add(Recorder, -2).Sing(round, canon, weight: 0.46);

        // Home: the title theme from far away.
        p.Add(Horns, -2).Sing(home, TitleTune, weight: 0.42);

        p.Add(Harp, -4).Break(river, river + 13, 0.5, 45, 0.42, "0-2-4-3-", "0-3-5---", "0-2345--", "0-4-3-2-", "0--35---")
            .Sing(still, "d3:2 a3:2 | r:2 f4:2 | bb2:2 f3:2 | r:2 a4:2 | g2:2 d3:2 | r:2 bb4:2 | d3:4 | r:4", weight: 0.36)
            .Break(bell, bell + 15, 1, 43, 0.4, "0-2-", "0---", "0-3-")
            .Break(home, home + 9, 0.5, 45, 0.42, "0-2-4-3-", "0-3-5---", "0-4-----")
            .Sing(home + 10, "d3:2 a3:2 | r:2 f4:2 | d3:4 | r:4", weight: 0.34);
        p.Add(Lute, -6).Break(story, story + 13, 0.5, 45, 0.4, "0-2-3-2-", "0-3-4---", "0-2-4-3-")
            .Break(round, round + 15, 1, 45, 0.4, "0-32", "0-2-", "0--3");
        p.Add(Celesta, -13).Break(river + 2, river + 13, 0.5, 69, 0.32, "........", "....3-5-", "........", "..4-----", "......2-")
            .Break(round + 8, round + 15, 0.5, 69, 0.32, "........", "....2-4-", "......3-");

        p.Add(Violins, -10).Hold(3, river + 2, river + 11, 0.4).Hold(3, bell + 8, bell + 14, 0.42).Hold(3, home + 4, home + 9, 0.42);
        p.Add(SecondViolins, -9).Hold(2, river, river + 12, 0.4).Hold(3, story + 8, story + 14, 0.38).Hold(2, bell + 4, bell + 13, 0.4)
            .Hold(2, home + 2, home + 10, 0.4);
        p.Add(Violas, -9).Hold(1, river, river + 13, 0.4).Hold(2, story, story + 15, 0.38).Hold(1, still + 2, still + 5, 0.3)
            .Hold(1, bell + 2, bell + 15, 0.4).Hold(1, round + 8, round + 15, 0.38).Hold(1, home, home + 11, 0.4);
        p.Add(Cellos, -9).Hold(0, river, river + 13, 0.4).Hold(1, story + 8, story + 15, 0.38).Hold(0, home, home + 10, 0.4);
        p.Add(Basses, -10).Hold(0, river + 4, river + 12, 0.42, 4, -12).Hold(0, bell + 1, bell + 14, 0.42, 4, -12)
            .Hold(0, home + 1, home + 9, 0.42, 4, -12);
        p.Add(Voices, -14).Hold(3, bell + 8, bell + 14, 0.42, 4).Hold(2, bell + 8, bell + 14, 0.42, 4);
        p.Add(DeepDrum, -16).Beat(round, round + 15, 0.5, 0.32, "d.......", "........", "d..k....", ".......k");
        return p;
    }
}
