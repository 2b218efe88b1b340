/*
 * Heaps coals on the ground with Embers, then sets an iron pot on three legs above them, with a
 * glowing green brew and a stick in it. The flame in Fires sits among the coals, under the pot's
 * bottom at 0.16.
 */
namespace Rendmark.Workshop;

/// <summary>A cauldron over embers.</summary>
public sealed class Cauldron : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.05f, 0), 0.16f, 0.7f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        Embers.Heap(b, new Vector3(0, 0.01f, 0), 0.24f, 13);
        b.Paint = Palette.Iron;
        // The profile folds over the rim and ends inside, left open for the brew.
        b.Loft(Outline.Round(20),
            [new(0.06f, 0.16f), new(0.2f, 0.21f), new(0.27f, 0.33f), new(0.25f, 0.47f), new(0.215f, 0.5f), new(0.245f, 0.53f),
            new(0.2f, 0.54f), new(0.19f, 0.5f)],
            0.03f, isSmooth: true, hasLid: false);
        b.Paint = new Paint("4E7A3E", Grain.Cloth, 0.3f) { Gloss = 0.9f, Glow = 0.1f };
        b.Loft(Outline.Round(16), [new(0.2f, 0.46f), new(0.205f, 0.49f)]);
        b.Paint = Palette.Iron;
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 3 + 0.5f);
            b.Rod(new(cos * 0.2f, 0, sin * 0.2f), new(cos * 0.16f, 0.24f, sin * 0.16f), 0.022f, 6);
        }
        b.Paint = Palette.Oak;
        // Starts below the brew's surface at 0.49, so it looks dipped in.
        b.Rod(new(0.06f, 0.45f, 0.02f), new(0.28f, 0.76f, 0.1f), 0.014f, 6);
    }
}
