namespace Rendmark.Workshop;

/// <summary>A crate in a frame of slats.</summary>
public sealed class Crate : Model
{
    public float Size = 0.42f;

    public override void Build(MeshBuilder b)
    {
        const float beam = 0.062f, inset = 0.022f, slat = 0.035f;
        float half = Size / 2;
        b.GrainSize = 1.1f;
        b.Paint = Palette.Oak.Vary(b.Random, 0.1f);
        // Three crossed boxes: the corners of each face stay in the open, so that baked light reaches them.
        b.Block(new(-half + inset, beam, -half + beam), new(half - inset, Size - beam, half - beam), 0.004f);
        b.Block(new(-half + beam, inset, -half + beam), new(half - beam, Size - inset, half - beam), 0.004f);
        b.Block(new(-half + beam, beam, -half + inset), new(half - beam, Size - beam, half - inset), 0.004f);
        float rim = half - slat / 2;
        for (int i = 0; i < 12; i++)
        {
            float u = i % 2 == 0 ? -rim : rim, v = i / 2 % 2 == 0 ? -rim : rim;
            b.Paint = Palette.Oak.Towards(Palette.Walnut, 0.45f).Vary(b.Random, 0.1f);
            // Slats of the three directions differ a little, so that none lies in the face of another.
            (Vector3 center, Vector3 size) = (i / 4) switch
            {
                0 => (new Vector3(0, half + u, v), new Vector3(Size + 0.01f, slat * 1.7f, slat * 1.7f)),
                1 => (new Vector3(u, half, v), new Vector3(slat * 1.75f, Size + 0.012f, slat * 1.75f)),
                _ => (new Vector3(u, half + v, 0), new Vector3(slat * 1.65f, slat * 1.65f, Size + 0.014f)),
            };
            b.BlockAt(center, size, 0.01f);
        }
    }
}
