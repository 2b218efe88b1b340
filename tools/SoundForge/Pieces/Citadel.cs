using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>
    /// Kelmarr, built for four thousand and home to six hundred: a court dance that still has its manners, in rooms full of dust sheets.
    /// </summary>
    public static Piece Citadel()
    {
        const int bow = 1, step = 17, gallery = 33, empty = 49, supper = 57, leave = 73;
        var p = new Piece
        {
            Name = "citadel",
            Tempo = 88,
            BeatsPerBar = 3,
            Loudness = -21,
            Rubato = 0.025,
            Dynamics = "1:0.5 12:0.6 16:0.52 17:0.55 31:0.62 33:0.5 45:0.62 49:0.36 56:0.42 57:0.58 68:0.68 73:0.5 80:0.42",
            Harmony = """
                Gm | F/A  | Bb   | F     | Eb | Bb/D | Cm  | D |
                Gm | F/A  | Bb   | F/A   | Gm | Cm   | D   | Gm |

                Bb | F/A  | Gm   | Dm/F  | Eb | Bb/D | Cm7 | F |
                Bb | F/A  | Gm   | Dm/F  | Eb | Cm   | D   | Gm |

                Eb | Bb/D | Cm   | Gm/Bb | Ab | Eb/G | F   | Bb |
                Eb | Bb/D | Cm   | Gm/Bb | Ab | D/F# | Gm  | D |

                Gm | Gm   | Cm/G | Cm/G  | Gm | Gm   | D   | D |

                Gm | F/A  | Bb   | F     | Eb | Bb/D | Cm  | D |
                Gm | F/A  | Bb   | F/A   | Gm | Cm   | D   | Gm |

                Eb | Eb   | Bb/D | Bb/D  | Cm | D    | Gm  | Gm
                """,
        };
        // The second beat carries the weight, as in a sarabande; the motif is in its first two bars.
        const string dance =
            "g4 d5:1.5 c5:.5 | a4 c5:2 | bb4 f5:1.5 d5:.5 | c5 a4:2 | g4 eb5:1.5 bb4:.5 | d5 bb4:2 | c5:.5 d5:.5 eb5 c5 | a4:2 r | "
            + "g4 d5:1.5 c5:.5 | c5 f5:2 | d5 bb5:1.5 f5:.5 | a5 f5:2 | g5:.5 f5:.5 d5 bb4 | c5 eb5 g5 | f#5:1.5 g5:.5 a5 | g5:2 r";

        p.Tune = p.Add(Oboe, 0).Sing(bow, dance, weight: 0.54)
            .Sing(gallery, "bb4 eb5 g5 | f5:1.5 d5:.5 bb4 | c5 g4 eb5 | d5:2 r | c5 ab5 eb5 | g5:1.5 f5:.5 eb5 | f5 c5 a4 | bb4:2 r", weight: 0.55)
            .Sing(supper, dance, weight: 0.58);
        p.Add(Recorder, -1)
            .Sing(step, "d5 bb5 f5 | a5:1.5 g5:.5 f5 | g5 d5 bb4 | a4:2 r | bb4 eb5 g5 | f5:1.5 eb5:.5 d5 | eb5 g5 bb5 | a5:2 r", weight: 0.52)
            .Sing(step + 8, "d5 f5 bb5 | c6:1.5 bb5:.5 a5 | bb5 g5 d5 | f5:2 r | g5 eb5 bb4 | c5:.5 d5:.5 eb5 g5 | d5:1.5 e5:.5 f#5 | g5:2 r", weight: 0.54)
            .Sing(supper + 8, "g4 bb4:2 | a4 c5:2 | bb4 d5:2 | c5 a4:2 | bb4:2 g4 | eb5 c5 eb5 | d5:2 c5 | bb4:2 r", weight: 0.46);
        p.Add(Cello, -1)
            .Sing(gallery + 8, "eb4:2 g3 | bb3:1.5 c4:.5 d4 | eb4 c4 g3 | d4:2 r | c4 eb4 ab4 | a4:1.5 g4:.5 a4 | bb4 d4 g4 | f#4:2 r", weight: 0.55)
            .Sing(leave, "g3 bb3 eb4 | eb4:2 r | f4 d4 bb3 | bb3:2 r | c4:1.5 d4:.5 eb4 | d4 a3 f#3 | g3:3", weight: 0.48);

        p.Add(Lute, -3).Break(bow, empty - 1, 0.5, 43, 0.5, "0-2343", "0-3-4-", "0-2-3-", "0-4-32")
            .Sing(empty, "g2 d3 bb3 | r:3 | c4:.5 d4:.5 eb4 c4 | r:3 | g2 d3 bb3 | r d4 g4 | f#4:.5 g4:.5 a4 f#4 | d4:2 r", weight: 0.42)
            .Break(supper, leave + 5, 0.5, 43, 0.52, "0-2343", "0-3-4-", "0-4-32").Sing(leave + 6, "g2+d3+bb3:3", weight: 0.42);
        p.Add(Mandolin, -11).Break(step, step + 15, 0.5, 62, 0.4, "..1-2-", "..2-1-")
            .Break(supper + 8, supper + 15, 0.5, 62, 0.42, "..1-2-", "..2-12");
        p.Add(BassesPlucked, -7).Break(step, empty - 1, 1, 31, 0.5, "0-.", "0--", "0.0").Break(supper, leave + 4, 1, 31, 0.5, "0-.", "0--");
        p.Add(SecondViolins, -11).Hold(3, gallery, empty - 1, 0.4, 3).Hold(3, supper + 8, leave + 6, 0.42, 3);
        p.Add(Violas, -10).Hold(2, bow + 8, step + 15, 0.4, 3).Hold(2, gallery, empty - 1, 0.4, 3).Hold(2, supper, leave + 6, 0.42, 3);
        p.Add(Cellos, -10).Hold(1, step, gallery + 7, 0.42, 3).Hold(0, supper, leave + 6, 0.42, 3);
        p.Add(Celesta, -14).Break(empty, empty + 7, 0.5, 72, 0.3, "....2.", "......")
            .Break(leave, leave + 6, 0.5, 72, 0.32, "..3.2.", "......");
        p.Add(DeepDrum, -15).Beat(step, gallery - 1, 0.5, 0.34, "d.k...", "d...k.").Beat(supper, leave - 1, 0.5, 0.36, "d.k...", "d.k.k.");
        return p;
    }
}
