using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>The light of one renderer on the graphics card, four bytes for each vertex of its mesh.</summary>
internal sealed unsafe class OwnLight : IDisposable
{
    private readonly uint _buffer;

    public OwnLight(CardMesh mesh)
    {
        Mesh = mesh;
        _buffer = Rlgl.LoadVertexBuffer(null, mesh.VertexCount * sizeof(uint), true);
        Array = mesh.MakeArray(_buffer);
    }

    public CardMesh Mesh { get; }

    public uint Array { get; }

    /// <summary>What the light was worked out for; another value asks for a new one.</summary>
    public int Stamp { get; set; }

    public int LastUsed { get; set; }

    public void Fill(ReadOnlySpan<uint> light)
    {
        fixed (uint* data = light) Rlgl.UpdateVertexBuffer(_buffer, data, light.Length * sizeof(uint), 0);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(Array);
        Rlgl.UnloadVertexBuffer(_buffer);
    }
}
