namespace Rendmark.Workshop;

/// <summary>A bell under a painted roof, with a lamp that burns while its gang works.</summary>
public sealed class ShiftBell : Model
{
    private static readonly string[] Roofs = ["B8902C", "2F6E94", "4E8444", "A03A2C"];

    /// <summary>Which of the four colours its roof has.</summary>
    public int Gang;

    /// <summary>A sack is tied over it, and the lamp is out.</summary>
    public bool IsSilent;

    public override void Build(MeshBuilder b)
    {
        new Bell().Build(b);
        b.Paint = Palette.Cloth(Roofs[Gang]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            using (b.At(Matrix4x4.CreateRotationZ(-side * 0.45f) * Matrix4x4.CreateTranslation(side * 0.22f, 1.12f, 0.04f)))
                b.BlockAt(Vector3.Zero, new(0.52f, 0.04f, 0.26f), 0.01f);
        b.Paint = IsSilent ? Palette.Char : Palette.Lamplight;
        b.BlockAt(new(0, 1.3f, 0), new(0.11f, 0.14f, 0.11f), 0.02f);
        if (!IsSilent) return;
        b.Paint = Palette.Cloth("B4AC98");
        b.Loft(Outline.Round(10), [new(0.1f, 0.22f), new(0.04f, 0.3f), new(0.27f, 0.42f), new(0.2f, 0.7f), new(0.08f, 0.88f)],
            isSmooth: true);
    }
}
