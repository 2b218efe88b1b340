namespace Rendmark.Workshop;

/// <summary>A stone arch with a dragon's head for its keystone.</summary>
public sealed class DragonArch : Model
{
    public override void Build(MeshBuilder b)
    {
        Arch.Build(b, Palette.Sandstone);
        using (b.At(new Vector3(0, 1.02f, -0.08f), 0, 0.62f)) DragonHead.Build(b, Palette.Sandstone.Towards(Palette.Brass, 0.35f), 0.024f);
    }
}
