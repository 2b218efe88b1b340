using System.Runtime.InteropServices;

namespace Rendmark.Engine.World;

/// <summary>
/// A corner of a mesh, laid out as the graphics card reads it. Colours and weights are four bytes each, the first one
/// lowest.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MeshVertex
{
    public Vector3 Position;

    /// <summary>The normal in parts of 32767.</summary>
    public short NormalX, NormalY, NormalZ;

    /// <summary>How far the corner follows the idle movement of its figure, in parts of 32767.</summary>
    public short Sway;

    public Vector2 Uv;

    /// <summary>The paint, and how strongly the material's colour tints it.</summary>
    public uint Color;

    /// <summary>How much of stone, wood, earth and cloth its grain shows.</summary>
    public uint Grain;

    /// <summary>Gloss, metal, glow and thinness.</summary>
    public uint Surface;

    /// <summary>Baked light: how open it is to the sky, how much of the lamp it sees, and the light of two groups of fires.</summary>
    public uint Light;

    /// <summary>Four parts from 0 to 1 as bytes.</summary>
    public static uint Pack(Vector4 parts)
    {
        Vector4 bytes = Vector4.Clamp(parts, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    public static Vector4 Unpack(uint bytes) =>
        new Vector4(bytes & 255, bytes >> 8 & 255, bytes >> 16 & 255, bytes >> 24) / 255;
}
