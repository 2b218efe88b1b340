namespace Rendmark.Workshop;

/// <summary>A round-headed gravestone that leans as the mud lets it.</summary>
public sealed class Headstone : Model
{
    /// <summary>The names that are cut into it.</summary>
    public int Lines = 3;

    public override void Build(MeshBuilder b)
    {
        using IDisposable lean = b.At(Matrix4x4.CreateFromYawPitchRoll(b.Jitter(0.3f), 0.15f + b.Jitter(0.1f), b.Jitter(0.2f)));
        float height = 0.2f + Lines * 0.05f;
        b.Paint = Palette.Limestone.Towards(Palette.Moss, 0.4f * b.Random.NextSingle());
        b.Block(new(-0.16f, -0.1f, -0.04f), new(0.16f, height, 0.04f), 0.015f);
        using (b.Along(new(0, height, 0.036f), -Vector3.UnitZ)) b.Loft(Outline.Round(12), [new(0.15f, 0), new(0.15f, 0.072f)]);
        b.Paint = Palette.Shadow;
        for (int i = 0; i < Lines; i++) b.BlockAt(new(0, height - i * 0.05f, -0.04f), new(0.18f + b.Jitter(0.05f), 0.016f, 0.01f), 0.002f);
    }
}
