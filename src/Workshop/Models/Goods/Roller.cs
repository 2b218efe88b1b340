/*
 * Lays a log along z, centred on the origin and raised by its radius so that it rests on the
 * ground.
 */
namespace Rendmark.Workshop;

/// <summary>A peeled log along z, greased with bands of red sealing wax.</summary>
public sealed class Roller : Model
{
    private const float Radius = 0.09f;

    public float Length = 0.9f;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        using IDisposable place = b.Along(new Vector3(0, Radius, -Length / 2), Vector3.UnitZ);
        b.Paint = Palette.Pine.Towards(Palette.Chalk, 0.55f).Vary(b.Random);
        b.Loft(Outline.Round(10), [new(0, -0.01f), new(Radius, 0), new(Radius, Length)]);
        b.Paint = Palette.Cloth("B8301C");
        // The bands stand 0.006 proud of the wood and scale with Length: at 0.9 they cover 0.108
        // to 0.252 and 0.648 to 0.792.
        foreach (float part in (ReadOnlySpan<float>)[0.12f, 0.72f])
            b.Loft(Outline.Round(10), [new(Radius + 0.006f, Length * part), new(Radius + 0.006f, Length * (part + 0.16f))]);
    }
}
