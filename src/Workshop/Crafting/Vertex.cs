namespace Rendmark.Workshop;

/// <summary>A corner of a model in the making, exact and unpacked.</summary>
public struct Vertex
{
    public Vector3 Position, Normal;
    public Vector2 Uv;
    public Vector3 Color;
    public Paint Paint;

    /// <summary>How open it is to the sky, how much of the lamp it sees, and the light of the two groups of fires.</summary>
    public Vector4 Light;

    public readonly MeshVertex Pack()
    {
        Vector3 normal = Normal * short.MaxValue;
        return new MeshVertex
        {
            Position = Position,
            NormalX = (short)normal.X,
            NormalY = (short)normal.Y,
            NormalZ = (short)normal.Z,
            Uv = Uv,
            Color = MeshVertex.Pack(new Vector4(Color, Paint.Tint)),
            Grain = MeshVertex.Pack(GrainWeights),
            Surface = MeshVertex.Pack(new Vector4(Paint.Gloss, Paint.Metal, Paint.Glow, Paint.Thin)),
            Light = PackLight(Light),
        };
    }

    /// <summary>Fires are many times brighter near by than far away, so their light is kept as a root.</summary>
    public static uint PackLight(Vector4 light) =>
        MeshVertex.Pack(light with { Z = MathF.Sqrt(light.Z / 2), W = MathF.Sqrt(light.W / 2) });

    private readonly Vector4 GrainWeights => Paint.Grain switch
    {
        Grain.Stone => new(Paint.Contrast, 0, 0, 0),
        Grain.Wood => new(0, Paint.Contrast, 0, 0),
        Grain.Earth => new(0, 0, Paint.Contrast, 0),
        _ => new(0, 0, 0, Paint.Contrast),
    };
}
