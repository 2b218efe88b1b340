/*
 * Writes a small mesh with a coarse version into bytes and reads it back, then damages those bytes
 * and expects the reader to throw. The sample sets a different vertex field in each corner, so a
 * field that gets lost or swapped shows up in the comparison.
 */
using Rendmark.Engine.World;

namespace Rendmark.Engine.Tests.World;

public sealed class MeshFileTests
{
    private static readonly Mesh Sample = new([new() { Uv = new(1, 2) }, new() { Sway = 7 }, new() { Color = 0xFF }], [0, 1, 2, 2, 1, 0])
    {
        Coarse = new Mesh([new() { Grain = 3 }, new() { Light = 9 }], [0, 1, 1]) { LightFrom = [2, 0] },
    };

    [Fact]
    public void A_mesh_comes_back_as_it_was_written()
    {
        Mesh read = MeshFile.Read(MeshFile.Write(Sample));
        Assert.Equal(Sample.Vertices, read.Vertices);
        Assert.Equal(Sample.Indices, read.Indices);
        Assert.Equal(Sample.Coarse!.Vertices, read.Coarse!.Vertices);
        Assert.Equal([0, 1, 1], read.Coarse.Indices);
        Assert.Equal([2, 0], read.Coarse.LightFrom!);
        Assert.Null(MeshFile.Read(MeshFile.Write(new Mesh([], []))).Coarse);
    }

    /// <summary>The graphics card reads whatever it is told to, so nothing wrong may reach it.</summary>
    [Fact]
    public void Damaged_meshes_are_refused()
    {
        byte[] file = MeshFile.Write(Sample);
        // Cuts the file at every third byte, from nothing at all up to just before its end. One
        // byte too many is refused as well.
        for (int length = 0; length < file.Length; length += 3) AssertRefused(file[..length]);
        AssertRefused([.. file, 0]);

        // The indices follow four header numbers and the three vertices of the sample.
        int firstIndex = 4 * sizeof(int) + 3 * System.Runtime.InteropServices.Marshal.SizeOf<MeshVertex>();
        // Three vertices allow indices 0 to 2, so 3 is the first one out of range.
        file[firstIndex] = 3;
        AssertRefused(file);
        // The index is mended first, so that the next refusal can come only from the header.
        // There, 0x80 in the highest byte of the first number makes it negative.
        file[firstIndex] = 0;
        file[3] = 0x80;
        AssertRefused(file);

        static void AssertRefused(byte[] file) => Assert.Throws<InvalidDataException>(() => MeshFile.Read(file));
    }
}
