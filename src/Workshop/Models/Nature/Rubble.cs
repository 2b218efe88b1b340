namespace Rendmark.Workshop;

/// <summary>Chips and lumps of pale stone, the largest in the middle.</summary>
public sealed class Rubble : Model
{
    /// <summary>How far they are scattered.</summary>
    public float Size = 0.5f;

    public int Count = 10;

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < Count; i++)
        {
            float part = (float)i / Count, lump = Size * (0.24f - 0.17f * part);
            (float sin, float cos) = MathF.SinCos(i * 2.4f + b.Jitter(0.5f));
            b.Paint = Palette.Limestone.Towards(Palette.Chalk, b.Random.NextSingle());
            b.Rock(new Vector3(cos * part * Size, lump * 0.4f, sin * part * Size * 0.7f), new Vector3(lump, lump * 0.75f, lump), 9, 30, 2);
        }
    }
}
