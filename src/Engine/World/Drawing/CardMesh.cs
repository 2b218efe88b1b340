using System.Runtime.InteropServices;
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>
/// A mesh on the graphics card, with 32-bit indices so that a whole board can be one. (Raylib's own meshes end at
/// 65,535 corners.)
/// </summary>
internal sealed unsafe class CardMesh : IDisposable
{
    private const uint LightAttribute = 4;

    private readonly uint _vertices, _indices;

    public CardMesh(Mesh mesh)
    {
        VertexCount = mesh.Vertices.Length;
        IndexCount = mesh.Indices.Length;
        fixed (MeshVertex* data = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(MeshVertex), false);
        fixed (int* data = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(data, mesh.Indices.Length * sizeof(int), false);
        Array = MakeArray();
    }

    public int VertexCount { get; }

    public int IndexCount { get; }

    /// <summary>How the card finds its way through the buffers; with the light that the mesh brought along.</summary>
    public uint Array { get; }

    /// <summary>The number of the last frame that drew the mesh.</summary>
    public int LastUsed { get; set; }

    /// <summary>Another way through the same mesh that takes its light from a buffer of its own.</summary>
    public uint MakeArray(uint lightBuffer = 0)
    {
        uint array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        Rlgl.EnableVertexBuffer(_vertices);
        Rlgl.EnableVertexBufferElement(_indices);
        Add(0, 3, Gl.Float, nameof(MeshVertex.Position));
        Add(1, 4, Gl.Short, nameof(MeshVertex.NormalX));
        Add(2, 2, Gl.Float, nameof(MeshVertex.Uv));
        Add(3, 4, Gl.UnsignedByte, nameof(MeshVertex.Color));
        Add(LightAttribute, 4, Gl.UnsignedByte, nameof(MeshVertex.Light));
        Add(5, 4, Gl.UnsignedByte, nameof(MeshVertex.Grain));
        Add(6, 4, Gl.UnsignedByte, nameof(MeshVertex.Surface));
        if (lightBuffer != 0)
        {
            Rlgl.EnableVertexBuffer(lightBuffer);
            Rlgl.SetVertexAttribute(LightAttribute, 4, Gl.UnsignedByte, true, sizeof(uint), 0);
        }
        Rlgl.DisableVertexArray();
        return array;
    }

    public void Draw(uint array)
    {
        Rlgl.EnableVertexArray(array);
        Gl.DrawElements(Gl.Triangles, IndexCount, Gl.UnsignedInt, 0);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(Array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    private static void Add(uint place, int parts, int type, string field)
    {
        int offset = (int)Marshal.OffsetOf<MeshVertex>(field);
        Rlgl.SetVertexAttribute(place, parts, type, type != Gl.Float, sizeof(MeshVertex), offset);
        Rlgl.EnableVertexAttribute(place);
    }
}
