/*
 * Builds a four-legged frame, two rollers, a crank wheel at the side and a sheet that passes
 * between the rollers and hangs down in front.
 */
namespace Rendmark.Workshop;

/// <summary>Two rollers in a frame of cast iron, with a sheet between them.</summary>
public sealed class Mangle : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Teal;
        foreach (float x in (ReadOnlySpan<float>)[-0.3f, 0.3f])
            foreach (float z in (ReadOnlySpan<float>)[-0.22f, 0.22f]) b.Beam(new(x, 0, z), new(x, 0.74f, z * 0.15f), 0.055f);
        b.Beam(new(-0.32f, 0.74f, 0), new(0.32f, 0.74f, 0), 0.06f);
        b.Paint = Palette.Pine;
        foreach (float y in (ReadOnlySpan<float>)[0.46f, 0.61f]) b.Rod(new(-0.3f, y, 0), new(0.3f, y, 0), 0.07f, 10);
        b.Paint = Palette.Brass;
        b.Ring(new(0.38f, 0.5f, 0), 0.2f, 0.022f, Vector3.UnitX);
        b.Rod(new(0.38f, 0.3f, 0), new(0.38f, 0.7f, 0), 0.016f);
        b.Paint = Palette.Chalk;
        // The rollers leave a gap from 0.53 to 0.54; the sheet, 0.015 thick, fills it and sinks
        // slightly into both.
        b.BlockAt(new(0, 0.535f, -0.08f), new(0.42f, 0.015f, 0.2f), 0.005f);
        b.BlockAt(new(0, 0.36f, -0.18f), new(0.42f, 0.36f, 0.015f), 0.005f);
    }
}
