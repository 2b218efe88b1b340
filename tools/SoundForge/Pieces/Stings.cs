using Rendmark.SoundForge.Composition;
using static Rendmark.SoundForge.Rendering.Orchestra;

namespace Rendmark.SoundForge.Pieces;

public static partial class Repertoire
{
    /// <summary>The motif arrives in D major.</summary>
    public static Piece Victory()
    {
        var p = new Piece
        {
            Name = "victory",
            Tempo = 104,
            Loops = false,
            Loudness = -16,
            Dynamics = "1:0.75 3:0.9 4:0.85",
            Harmony = "D | Bb C | D | D",
        };
        const string call = "d5 a5:2 g5 | f5:1.5 d5:.5 g5 e5 | f#5:4";
        p.Tune = p.Add(Trumpets, 0).Sing(1, call, weight: 0.8);
        p.Add(Violins, -1).Sing(1, call, weight: 0.8).Sing(3, "a5:4");
        p.Add(Horns, -3).Sing(1, "f#4 d4:2 e4 | d4:1.5 f4:.5 e4 c5 | a4+d4:4", weight: 0.75);
        p.Add(SecondViolins, -5).Hold(3, 1, 3, 0.7, 4);
        p.Add(Violas, -5).Hold(2, 1, 3, 0.7, 4);
        p.Add(Cellos, -5).Hold(1, 1, 3, 0.7, 4);
        p.Add(Basses, -5).Hold(0, 1, 3, 0.7, 4, -12);
        p.Add(Trombones, -6).Hold(1, 1, 3, 0.7, 4);
        p.Add(Choir, -4).Hold(3, 2, 3, 0.8, 4).Hold(2, 2, 3, 0.8, 4);
        p.Add(Harp, -6).Sing(2, "r:3 d4:.125 f#4:.125 a4:.125 d5:.125 f#5:.125 a5:.125 d6:.125 f#6:.125 | a6:2", weight: 0.7);
        p.Add(Timpani, -6).Sing(1, "d3^ r:2 d3:.5 d3:.5 | bb2^:2 c3:.25 c3:.25 c3:.25 c3:.25 c3:.25 c3:.25 c3:.25 c3:.25 | d3^:2",
            weight: 0.75);
        p.Add(Cymbals, -11).Beat(3, 3, 4, 0.6, "C");
        p.Add(Bells, -12).Sing(3, "d6 a6 d7", weight: 0.6);
        return p;
    }

    /// <summary>The motif falls and doesn't get home.</summary>
    public static Piece Defeat()
    {
        var p = new Piece
        {
            Name = "defeat",
            Tempo = 66,
            Loops = false,
            Loudness = -19,
            Hall = 1.3,
            Rubato = 0.03,
            Dynamics = "1:0.65 2:0.7 4:0.4",
            Harmony = "Dm | Gm/Bb | Eb | D5",
        };
        p.Tune = p.Add(Cello, 0).Sing(1, "d4 a4:2 f4 | d4:2 bb3:2 | bb3:2 g3:2 | a3:4", weight: 0.7);
        p.Add(Horns, -5).Sing(1, "r:2 f4:2 | d4:4 | bb3:4 | d3:4", weight: 0.55);
        p.Add(SecondViolins, -7).Hold(3, 1, 4, 0.55, 4);
        p.Add(Violas, -7).Hold(2, 1, 4, 0.55, 4);
        p.Add(Cellos, -6).Hold(1, 1, 4, 0.55, 4);
        p.Add(Basses, -5).Hold(0, 1, 4, 0.6, 4, -12);
        p.Add(Voices, -8).Hold(3, 2, 4, 0.5, 4).Hold(2, 2, 4, 0.5, 4);
        p.Add(Drum, -7).Beat(1, 4, 1, 0.6, "D...", "D...", "D..d", "D...");
        p.Add(Harp, -8).Sing(4, "d3 a3 d4:2", weight: 0.45);
        return p;
    }

    /// <summary>The emotional beat: plays alone while the quest's music waits.</summary>
    public static Piece Tender()
    {
        var p = new Piece
        {
            Name = "tender_beat",
            Tempo = 72,
            Loops = false,
            Loudness = -20,
            Hall = 1.2,
            Rubato = 0.05,
            Dynamics = "1:0.5 4:0.68 7:0.45",
            Harmony = "F | Dm | Bb | C | F/A | Bb C | Fadd9",
        };
        p.Tune = p.Add(Cello, 0).Sing(1, "f3 c4:2 bb3 | a3:1.5 g3:.5 f3:2 | bb3 f4:2 d4 | e4:3 g3 | a3 c4 f4:2 | d4:2 e4:2 | f4:4",
            weight: 0.65);
        p.Add(Flute, -6).Sing(5, "r:2 c5 f5 | f5:2 g5:2 | a5:4", weight: 0.5);
        p.Add(Harp, -4).Break(1, 6, 0.5, 41, 0.48, "0 2 3 4 5 4 3 2", "0 2 4 5 4 3 2 3").Sing(7, "f2 c3 a3 c4", weight: 0.42);
        p.Add(SecondViolins, -8).Hold(3, 1, 7, 0.45);
        p.Add(Violas, -8).Hold(2, 1, 7, 0.45);
        p.Add(Cellos, -9).Hold(1, 1, 7, 0.45);
        p.Add(Basses, -9).Hold(0, 3, 7, 0.45, 4, -12);
        return p;
    }
}
