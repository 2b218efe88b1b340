/*
 * Gathers quads in an array in main memory and sends them to the card in one go. The constructor
 * lays down the indices once, as they are the same for every filling; Add then writes only
 * corners, and Flush uploads the used part, draws it and starts again at zero. Add leaves out a
 * quad while the batch is full, so whoever needs each one asks IsFull and calls Flush before.
 * Shader, textures and blending are the caller's and must be set when Flush is called.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Rendmark.Engine.World;

/// <summary>Collects textured quads in the world and draws them at once: flames, sparks, lines, sprites.</summary>
internal sealed unsafe class QuadBatch : IDisposable
{
    private const int Capacity = 4096;

    private readonly Corner[] _corners = new Corner[Capacity * 4];
    private readonly uint _array, _vertices, _indices;
    private int _count;

    public QuadBatch()
    {
        var indices = new int[Capacity * 6];
        // Each quad is two triangles, 0-1-2 and 0-2-3, over four corners of its own: index 10
        // belongs to quad 1, so it gives 4 + 2 = 6.
        for (int i = 0; i < indices.Length; i++) indices[i] = i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _vertices = Rlgl.LoadVertexBuffer(null, _corners.Length * sizeof(Corner), true);
        fixed (int* data = indices) _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(int), false);
        int offset = 0;
        uint place = 0;
        // These are the floats in the fields of Corner, in their order. The offsets come to 0, 12,
        // 20 and 36 bytes in a stride of 44, so a change to Corner needs one here.
        foreach (int parts in (ReadOnlySpan<int>)[3, 2, 4, 2])
        {
            Rlgl.SetVertexAttribute(place, parts, Gl.Float, false, sizeof(Corner), offset);
            Rlgl.EnableVertexAttribute(place++);
            offset += parts * sizeof(float);
        }
        Rlgl.DisableVertexArray();
    }

    public bool IsFull => _count == _corners.Length;

    /// <summary>
    /// Four corners from the lower left on, counter-clockwise. Colours are premultiplied: with alpha 0 they add light.
    /// </summary>
    /// <param name="part">The part of the texture: left, bottom, right, top.</param>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Vector4 color, Vector4 part, Vector2 extra = default)
    {
        if (IsFull) return;
        _corners[_count++] = new Corner { Position = a, Uv = new(part.X, part.Y), Color = color, Extra = extra };
        _corners[_count++] = new Corner { Position = b, Uv = new(part.Z, part.Y), Color = color, Extra = extra };
        _corners[_count++] = new Corner { Position = c, Uv = new(part.Z, part.W), Color = color, Extra = extra };
        _corners[_count++] = new Corner { Position = d, Uv = new(part.X, part.W), Color = color, Extra = extra };
    }

    /// <summary>Draws and empties the batch with the current shader and blending.</summary>
    public void Flush()
    {
        if (_count == 0) return;
        fixed (Corner* data = _corners) Rlgl.UpdateVertexBuffer(_vertices, data, _count * sizeof(Corner), 0);
        Rlgl.EnableVertexArray(_array);
        // Four corners become six indices: 8 corners ask for 12.
        Gl.DrawElements(Gl.Triangles, _count / 4 * 6, Gl.UnsignedInt, 0);
        Rlgl.DisableVertexArray();
        _count = 0;
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Corner
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Vector4 Color;
        public Vector2 Extra;
    }
}
