using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// Something has to be done before it is too late, and without being seen: a dry dance in three on plucked strings, which
    /// listens at a door in the middle.
    /// </summary>
    public static Piece QuestErrand()
    {
        const int steps = 1, walk = 5, whisper = 21, sun = 33, door = 65, chase = 89, away = 113;
        var p = new Piece
        {
            Name = "quest_errand",
            Tempo = 108,
            BeatsPerBar = 3,
            Loudness = -21,
            Hall = 0.75,
            Dynamics = "1:0.45 5:0.52 20:0.58 21:0.5 32:0.6 33:0.52 56:0.64 64:0.54 65:0.4 78:0.34 88:0.46 89:0.58 109:0.7 113:0.55 125:0.42",
            Harmony = """
                Dm   | Dm   | Dm   | Dm |

                Dm   | Bb   | F    | C/E  | Gm   | Dm/F  | Gm/Bb | A |
                Dm   | Bb   | F    | C    | Eb   | Bb/D  | A     | Dm |

                Gm   | Gm   | Dm/F | Dm   | Eb   | Eb    | A     | A |
                Dm   | Gm   | A    | Dm |

                F    | C/E  | Dm   | Am/C | Bb   | F/A   | Gm    | C |
                F    | C/E  | Dm   | Am/C | Bb   | F/A   | C     | F |

                Dm   | G    | C    | Am   | Dm   | G     | C     | A |
                Bb   | C    | Am   | Dm   | Gm   | A     | Dm    | Dm |

                Dm   | Dm   | Dm   | Dm   | Eb/D | Eb/D  | Dm    | Dm |
                Gm/D | Gm/D | Dm   | Dm   | Eb/D | Eb/D  | Dm    | Dm |
                Dm   | Dm   | Gm   | Gm   | Bb   | Bb    | A     | A |

                Dm   | Bb   | F    | C/E  | Gm   | Dm/F  | Gm/Bb | A |
                Dm   | Bb   | F    | C/E  | Gm   | Dm/F  | Bb    | C |
                Bb   | C    | Am   | Dm   | Gm   | Gm/Bb | Eb    | A |

                Dm   | Dm   | Gm/D | Gm/D | Eb/D | Eb/D  | A     | A |
                Dm   | Dm   | Eb   | A    | Dm   | Dm    | Dm    | Dm
                """,
        };
        // The title theme, walking in three.
        const string theme = "d4 a4 g4 | f4:1.5 e4:.5 d4 | f4 c5 bb4 | a4:.5 g4:2.5 | g4 d5 c5 | bb4:.5 a4:1.5 f4 | g4 bb4 d5 | c#5:2 r";

        p.Tune = p.Add(Clarinet, 0).Sing(walk, theme, weight: 0.58)
            .Sing(door + 8, "r d4 bb4 | a4:.5 g4:1.5 r", weight: 0.42).Sing(chase, theme, weight: 0.6)
            .Sing(chase + 16, "bb4 d5 f5 | e5:2 c5 | c5 e5 a4 | f5:2 d5 | d5 bb4 g4 | g4:.5 a4:.5 bb4 d5 | eb5:1.5 d5:.5 bb4 | c#5:2 r", weight: 0.62)
            .Sing(away + 8, "r d4 a4 | a4:.5 g4:.5 f4 r", weight: 0.45);
        p.Add(Bassoon, -1)
            .Sing(walk + 8, "d3 a3 f3 | f3:1.5 e3:.5 d3 | f3 c4 a3 | g3:2 r | g3 eb4 bb3 | d4:1.5 c4:.5 bb3 | a3 c#4 e4 | d4:2 r", weight: 0.58)
            .Sing(door + 4, "r bb3 g3 | eb3:2 r | r a3 f3 | d3:2 r", weight: 0.45)
            .Sing(door + 12, "r g3' eb3' | r:3 | r f3' d3'", weight: 0.4)
            .Sing(away, "d3' r a3' | r f3' r | g3' r d4' | r bb3' r | eb3' r bb3' | r g3' r | a3' r e3' | c#4:2 r", weight: 0.52)
            .Sing(away + 10, "g3 bb3 eb4 | c#4:1.5 b3:.5 c#4 | d4:2 r", weight: 0.5);
        p.Add(Fiddle, -1)
            .Sing(whisper, "bb4:.5 a4:.5 g4 d5 | d5:2 bb4 | a4:.5 g4:.5 f4 d5 | a4:2 r | g4:.5 f4:.5 eb4 bb4 | g4:2 r | e4 a4 c#5 | e5:2 r | f5:1.5 e5:.5 d5 | bb4 g4 d5 | c#5:1.5 a4:.5 e4 | d4:2 r", weight: 0.54)
            .Sing(chase + 8, "a4 d5 f5 | d5:1.5 c5:.5 bb4 | a4 f5 c5 | e5:2 r | d5 g5 bb5 | a5:1.5 g5:.5 f5 | d5 bb4 f5 | e5 c5 g5", weight: 0.58);

        // The sun comes out, as far as it does in October.
        p.Add(Recorder, -1)
            .Sing(sun, "c5 f5 a5 | g5:1.5 f5:.5 e5 | f5 d5 a4 | c5:2 r | d5:.5 c5:.5 bb4 f5 | c5:1.5 bb4:.5 a4 | bb4 d5 g5 | e5:2 r", weight: 0.52)
            .Sing(sun + 8, "c5 f5 a5 | g5:.5 a5:.5 g5 e5 | f5:1.5 e5:.5 d5 | e5 c5 a4 | bb4 d5 f5 | a5 f5 c5 | e5:1.5 d5:.5 c5 | f5:2 r", weight: 0.54);
        p.Add(Oboe, -1)
            .Sing(sun + 16, "a4 d5 f5 | d5:1.5 c5:.5 b4 | g4 c5 e5 | c5:2 r | f5:.5 e5:.5 d5 a5 | g5:1.5 f5:.5 d5 | e5 g5 c5 | c#5:2 r", weight: 0.54)
            .Sing(sun + 24, "d5 f5 bb5 | g5:2 e5 | c5 e5 a5 | f5:2 d5 | bb4:.5 a4:.5 g4 d5 | c#5:1.5 b4:.5 a4 | d5:2 a4 | d5:2 r", weight: 0.56);

        p.Add(BassesPlucked, -4).Break(steps, door - 1, 1, 31, 0.54, "0..", "0..", "0.0").Break(door, door + 15, 1, 31, 0.42, "0..", "...")
            .Break(door + 16, away + 7, 1, 31, 0.56, "0..", "0.0", "0..").Break(away + 8, away + 15, 1, 31, 0.42, "0..", "...");
        p.Add(ViolasPlucked, -6).Break(steps + 2, sun - 1, 0.5, 50, 0.46, "..2.3.", "..2.32", "..3.2.")
            .Break(sun + 16, door - 1, 0.5, 50, 0.48, "..2.3.", ".23.2.")
            .Break(door + 16, away + 7, 0.5, 50, 0.5, "..2.3.", ".23.32", "..3.2.");
        p.Add(ViolinsPlucked, -9).Break(walk + 8, walk + 15, 0.5, 60, 0.42, "....3.", "..3...")
            .Break(sun, sun + 15, 0.5, 60, 0.44, "..1.2.", "..2.1.", "..1.23")
            .Break(door + 2, door + 15, 0.5, 62, 0.34, "......", "....2.", "......", "..1...").Sing(chase, theme, 12, 0.5)
            .Break(chase + 8, chase + 23, 0.5, 60, 0.48, "..3.4.", "..2.34");
        p.Add(Lute, -6).Break(sun, sun + 31, 0.5, 45, 0.48, "0-2343", "0-3-4-", "0-234-")
            .Break(chase + 8, chase + 23, 0.5, 45, 0.5, "0-2343", "0-3234");
        p.Add(Violas, -12).Hold(1, whisper, whisper + 11, 0.4, 3).Hold(2, sun + 16, sun + 31, 0.4, 3).Hold(2, chase, chase + 23, 0.42, 3);
        p.Add(Cellos, -11).Hold(1, sun + 24, sun + 31, 0.42, 3).Hold(1, chase + 8, chase + 23, 0.45, 3);
        p.Add(SecondViolins, -13).Hold(3, chase + 8, chase + 23, 0.42, 3);
        p.Add(DeepDrum, -12).Beat(walk, sun - 1, 0.5, 0.36, "d...k.", "d..k..").Beat(sun + 8, door - 1, 0.5, 0.38, "d..kk.", "d...t.")
            .Beat(door, door + 15, 0.5, 0.3, "d.....", "......", "....k.", "......")
            .Beat(door + 16, away + 7, 0.5, 0.42, "d..kk.", "d.k.t.", "d...kk", "d.k.tk");
        p.Add(Rattles, -19).Beat(sun + 16, door - 1, 0.5, 0.34, "..s.s.", "..s...").Beat(chase, away - 1, 0.5, 0.38, "..s.s.", "..s.ss");
        return p;
    }
}
