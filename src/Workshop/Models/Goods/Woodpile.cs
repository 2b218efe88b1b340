/*
 * Stacks bark cylinders in rows that shrink by one log each, and caps each front end with pale
 * wood.
 */
namespace Rendmark.Workshop;

/// <summary>Logs in a stack, their cut ends towards the players.</summary>
public sealed class Woodpile : Model
{
    private const float Log = 0.15f;

    public int Rows = 4;

    public override void Build(MeshBuilder b)
    {
        // With 4 rows they hold 5, 4, 3 and 2 logs. Each row is centred on x, so its logs lie over
        // the gaps below, and 0.86 of a log's width is the rise of closely packed circles.
        for (int row = 0; row < Rows; row++)
            for (int i = 0, count = Rows + 1 - row; i < count; i++)
            {
                var front = new Vector3((i - (count - 1) / 2f) * Log, Log / 2 + row * Log * 0.86f, -0.24f + b.Jitter(0.04f));
                using IDisposable place = b.Along(front, Vector3.UnitZ);
                b.Paint = Palette.Bark.Vary(b.Random, 0.2f);
                b.Loft(Outline.Round(8), [new(Log / 2, 0), new(Log / 2, 0.48f)]);
                b.Paint = Palette.Pine.Towards(Palette.Bone, 0.5f).Vary(b.Random);
                // The cap begins 0.01 in front of the bark, so the two faces do not coincide.
                b.Loft(Outline.Round(8), [new(0, -0.012f), new(Log * 0.42f, -0.01f), new(Log * 0.42f, 0.01f)]);
            }
    }
}
