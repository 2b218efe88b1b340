using System.Runtime.InteropServices;

namespace Rendmark.Engine.World;

/// <summary>Meshes as packs hold them: the numbers of corners and indices, then both as they are in memory.</summary>
public static class MeshFile
{
    public const string Ending = ".mesh";

    private const int HeaderSize = 2 * sizeof(int);

    public static byte[] Write(Mesh mesh) =>
    [
        .. BitConverter.GetBytes(mesh.Vertices.Length),
        .. BitConverter.GetBytes(mesh.Indices.Length),
        .. MemoryMarshal.AsBytes(mesh.Vertices.AsSpan()),
        .. MemoryMarshal.AsBytes(mesh.Indices.AsSpan()),
    ];

    public static Mesh Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderSize) throw new InvalidDataException("The mesh has no header.");
        int vertexCount = BitConverter.ToInt32(file), indexCount = BitConverter.ToInt32(file[sizeof(int)..]);
        long vertexBytes = (long)vertexCount * Marshal.SizeOf<MeshVertex>(), indexBytes = (long)indexCount * sizeof(int);
        if (vertexCount < 0 || indexCount < 0 || file.Length != HeaderSize + vertexBytes + indexBytes)
            throw new InvalidDataException("The mesh is cut short.");
        ReadOnlySpan<byte> body = file[HeaderSize..];
        int[] indices = MemoryMarshal.Cast<byte, int>(body[(int)vertexBytes..]).ToArray();
        // The graphics card would read beyond its buffers.
        foreach (int index in indices)
            if ((uint)index >= (uint)vertexCount) throw new InvalidDataException("The mesh names corners that it lacks.");
        return new Mesh(MemoryMarshal.Cast<byte, MeshVertex>(body[..(int)vertexBytes]).ToArray(), indices);
    }
}
