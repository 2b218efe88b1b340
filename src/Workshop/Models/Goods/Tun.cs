/*
 * Lays a barrel on its side by reusing Barrel inside a turned and scaled frame, then places the
 * tap in the outer frame, where z runs along the cask.
 */
namespace Rendmark.Workshop;

/// <summary>A great cask that lies along z on two chocks, with its tap towards the players.</summary>
public sealed class Tun : Model
{
    /// <summary>
    /// Axis adds 0.08 to the radius, so the cask's underside hangs 0.08 above the ground.
    /// </summary>
    private const float Radius = 0.38f, Length = 0.92f, Axis = Radius + 0.08f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.WetWood;
        foreach (float z in (ReadOnlySpan<float>)[-0.26f, 0.26f]) b.BlockAt(new(0, 0.09f, z), new(0.66f, 0.18f, 0.1f), 0.02f);
        using (b.Along(new(0, Axis, -Length / 2), Vector3.UnitZ))
        {
            // The scale is 0.38 / 0.195, about 1.95, across and 0.92 / 0.5 = 1.84 along the
            // barrel's own y.
            using (b.At(Matrix4x4.CreateScale(Radius / 0.195f, Length / 0.5f, Radius / 0.195f))) new Barrel().Build(b);
            // The head starts 0.1 inside the front end and grows back by 0.05, so it stays 0.05
            // behind the rim.
            using (b.Along(new(0, 0.1f, 0), -Vector3.UnitY))
            {
                b.Paint = Palette.Pine.Vary(b.Random, 0.12f);
                b.Loft(Outline.Round(14), [new(0.28f, 0), new(0.28f, 0.05f)]);
            }
        }
        b.Paint = Palette.Brass;
        b.Tube([new(0, 0.32f, -0.4f), new(0, 0.32f, -0.53f), new(0, 0.25f, -0.55f)], [0.025f]);
        b.Rod(new(-0.05f, 0.37f, -0.5f), new(0.05f, 0.37f, -0.5f), 0.014f);
    }
}
