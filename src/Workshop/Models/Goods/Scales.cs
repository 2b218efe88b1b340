namespace Rendmark.Workshop;

/// <summary>A great pair of scales with a red pan on the left and a blue one on the right. Its pivot is the origin.</summary>
public sealed class Scales : Model
{
    private const float Arm = 1.5f, Drop = 0.75f, Pan = 0.36f;

    /// <summary>By how many degrees the left pan is down.</summary>
    public float Lean;

    public override void Build(MeshBuilder b)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Lean));
        var end = new Vector3(cos * Arm, sin * Arm, 0);
        b.Paint = Palette.Brass;
        b.Tube([-end, Vector3.Zero, end], [0.04f, 0.08f, 0.04f]);
        b.Loft(Outline.Round(8), [new(0.2f, -0.16f), new(0.1f, 0.08f), new(0.01f, 0.26f)]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            using IDisposable hook = b.At(end * side);
            b.Paint = Palette.Brass;
            for (int i = 0; i < 3; i++)
                b.Rod(Vector3.Zero, new(MathF.Sin(i * MathF.Tau / 3) * Pan, -Drop, MathF.Cos(i * MathF.Tau / 3) * Pan), 0.014f, 5);
            b.Ring(new(0, -Drop, 0), Pan, 0.03f, Vector3.UnitY);
            b.Paint = Palette.Cloth(side < 0 ? "C03C2C" : "3458B0");
            b.Loft(Outline.Round(14), [new(0.12f, -Drop - 0.14f), new(Pan, -Drop)]);
        }
    }
}
