using System.Runtime.InteropServices;

namespace Rendmark.Engine.World;

/// <summary>
/// Meshes as packs hold them: the numbers of corners and indices of the fine and of the coarse version, then all of them
/// as they are in memory.
/// </summary>
public static class MeshFile
{
    public const string Ending = ".mesh";

    private const int HeaderSize = 4 * sizeof(int);

    public static byte[] Write(Mesh mesh)
    {
        Mesh coarse = mesh.Coarse ?? new Mesh([], []);
        return
        [
            .. MemoryMarshal.AsBytes<int>([mesh.Vertices.Length, mesh.Indices.Length, coarse.Vertices.Length, coarse.Indices.Length]),
            .. MemoryMarshal.AsBytes(mesh.Vertices.AsSpan()),
            .. MemoryMarshal.AsBytes(mesh.Indices.AsSpan()),
            .. MemoryMarshal.AsBytes(coarse.Vertices.AsSpan()),
            .. MemoryMarshal.AsBytes(coarse.Indices.AsSpan()),
            .. MemoryMarshal.AsBytes(coarse.LightFrom.AsSpan()),
        ];
    }

    public static Mesh Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < HeaderSize) throw new InvalidDataException("The mesh has no header.");
        ReadOnlySpan<int> counts = MemoryMarshal.Cast<byte, int>(file[..HeaderSize]);
        ReadOnlySpan<byte> rest = file[HeaderSize..];
        MeshVertex[] vertices = Take<MeshVertex>(ref rest, counts[0]);
        int[] indices = TakeIndices(ref rest, counts[1], counts[0]);
        Mesh? coarse = null;
        if (counts[2] > 0)
        {
            MeshVertex[] corners = Take<MeshVertex>(ref rest, counts[2]);
            int[] triangles = TakeIndices(ref rest, counts[3], counts[2]);
            coarse = new Mesh(corners, triangles) { LightFrom = TakeIndices(ref rest, counts[2], counts[0]) };
        }
        if (!rest.IsEmpty) throw new InvalidDataException("The mesh has more in it than it says.");
        return new Mesh(vertices, indices) { Coarse = coarse };
    }

    private static T[] Take<T>(ref ReadOnlySpan<byte> rest, int count) where T : struct
    {
        long size = (long)count * Marshal.SizeOf<T>();
        if (count < 0 || size > rest.Length) throw new InvalidDataException("The mesh is cut short.");
        T[] taken = MemoryMarshal.Cast<byte, T>(rest[..(int)size]).ToArray();
        rest = rest[(int)size..];
        return taken;
    }

    /// <summary>The graphics card would read beyond its buffers if one of them were too high.</summary>
    private static int[] TakeIndices(ref ReadOnlySpan<byte> rest, int count, int limit)
    {
        int[] indices = Take<int>(ref rest, count);
        foreach (int index in indices)
            if ((uint)index >= (uint)limit) throw new InvalidDataException("The mesh names corners that it lacks.");
        return indices;
    }
}
