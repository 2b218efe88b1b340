/*
 * Fixes mast and jib between shared points, Top and Tip, from which ropes, pulleys and load are
 * also measured, so moving either carries the rest along. Build raises the timber, Winch adds the
 * wheel and the ropes over the mast, and Load hangs the block 0.55 below the tip.
 */
namespace Rendmark.Workshop;

/// <summary>A timber derrick with a winch. Its jib reaches along +x, and a dressed block hangs from it.</summary>
public sealed class Crane : Model
{
    private static readonly Vector3 Top = new(0, 2, 0), Tip = new(2.7f, 2.15f, 0.9f);

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.3f;
        b.Paint = Palette.Oak;
        // The mast goes 1 below the origin, so it needs ground or a structure to stand in.
        b.Beam(new(0, -1, 0), Top, 0.15f);
        b.Beam(new(0, 0.9f, 0), Tip, 0.11f);
        b.Paint = Palette.Pine;
        b.Beam(new(0, 1.3f, 0), new(-0.35f, 0, 0.6f), 0.07f);
        b.Beam(new(0, 1.3f, 0), new(0.3f, 0, 0.7f), 0.07f);
        Winch(b, new Vector3(0, 0.45f, -0.12f));
        b.Paint = Palette.Iron;
        foreach (Vector3 pulley in (ReadOnlySpan<Vector3>)[Top, Tip]) b.Ring(pulley, 0.1f, 0.03f, Vector3.UnitZ);
        Load(b, Tip - new Vector3(0, 0.55f, 0));
    }

    private static void Winch(MeshBuilder b, Vector3 hub)
    {
        const float radius = 0.3f;
        b.Paint = Palette.Oxblood;
        b.Ring(hub, radius, 0.028f, Vector3.UnitZ, 20);
        // Four rods through the hub make eight handles, each 0.07 past the rim.
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 4);
            Vector3 spoke = new Vector3(cos, sin, 0) * (radius + 0.07f);
            b.Rod(hub - spoke, hub + spoke, 0.016f);
        }
        b.Paint = Palette.Rope;
        b.Rod(hub, Top + new Vector3(0, 0, -0.1f), 0.013f);
        b.Rod(Top, Tip, 0.015f);
    }

    private static void Load(MeshBuilder b, Vector3 hook)
    {
        b.Paint = Palette.Rope;
        b.Rod(Tip, hook, 0.015f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) b.Rod(hook, hook + new Vector3(side * 0.22f, -0.22f, 0), 0.013f);
        b.Paint = Palette.Chalk;
        // The slings end 0.22 below the hook, and 0.22 plus half the block's height of 0.32 is
        // 0.38, so they just touch its top.
        b.BlockAt(hook - new Vector3(0, 0.38f, 0), new(0.56f, 0.32f, 0.36f), 0.03f, 0.01f);
    }
}
