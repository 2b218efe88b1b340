using System.Runtime.InteropServices;

namespace Rendmark.Engine.World;

/// <summary>
/// Meshes as packs hold them: the numbers of corners and indices of the fine and of the coarse version, then all of them.
/// Every list is written byte by byte, first the lowest byte of all its entries, since packing halves equal bytes that
/// stand side by side. Indices are written as steps from the one before for the same reason.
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
            .. ToColumns(mesh.Vertices),
            .. ToColumns(ToSteps(mesh.Indices)),
            .. ToColumns(coarse.Vertices),
            .. ToColumns(ToSteps(coarse.Indices)),
            .. ToColumns(ToSteps(coarse.LightFrom ?? [])),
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

    private static byte[] ToColumns<T>(T[] list) where T : struct
    {
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(list.AsSpan());
        var columns = new byte[bytes.Length];
        int width = Marshal.SizeOf<T>();
        for (int i = 0; i < bytes.Length; i++) columns[i % width * list.Length + i / width] = bytes[i];
        return columns;
    }

    /// <summary>The sign stands in the lowest bit, so that small steps back are small numbers too.</summary>
    private static int[] ToSteps(int[] indices) =>
        [.. indices.Select((index, i) => index - (i > 0 ? indices[i - 1] : 0)).Select(step => step << 1 ^ step >> 31)];

    private static T[] Take<T>(ref ReadOnlySpan<byte> rest, int count) where T : struct
    {
        int width = Marshal.SizeOf<T>();
        if (count < 0 || (long)count * width > rest.Length) throw new InvalidDataException("The mesh is cut short.");
        // Every byte is written below. Clearing them first took longer than all the rest.
        T[] taken = GC.AllocateUninitializedArray<T>(count);
        Span<uint> words = MemoryMarshal.Cast<T, uint>(taken.AsSpan());
        int wordsInEach = width / sizeof(uint);
        for (int word = 0; word < wordsInEach; word++)
        {
            ReadOnlySpan<byte> lowest = Column(ref rest, count), low = Column(ref rest, count);
            ReadOnlySpan<byte> high = Column(ref rest, count), highest = Column(ref rest, count);
            for (int i = 0, to = word; i < lowest.Length; i++, to += wordsInEach)
                words[to] = lowest[i] | (uint)low[i] << 8 | (uint)high[i] << 16 | (uint)highest[i] << 24;
        }
        return taken;
    }

    private static ReadOnlySpan<byte> Column(ref ReadOnlySpan<byte> rest, int count)
    {
        ReadOnlySpan<byte> column = rest[..count];
        rest = rest[count..];
        return column;
    }

    /// <summary>The graphics card would read beyond its buffers if one of them were too high.</summary>
    private static int[] TakeIndices(ref ReadOnlySpan<byte> rest, int count, int limit)
    {
        int[] indices = Take<int>(ref rest, count);
        int index = 0;
        for (int i = 0; i < indices.Length; i++)
        {
            index += indices[i] >>> 1 ^ -(indices[i] & 1);
            if ((uint)index >= (uint)limit) throw new InvalidDataException("The mesh names corners that it lacks.");
            indices[i] = index;
        }
        return indices;
    }
}
