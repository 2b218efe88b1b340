/*
 * Turns a light map into bytes and back: the first cell and the size, the light of the cells, the
 * number of parts, then each part. Nothing in the bytes names a field, so Read must take them in
 * just the order in which Write puts them.
 */
using System.Runtime.InteropServices;

namespace Rendmark.Engine.World;

/// <summary>Baked light as packs hold it.</summary>
public static class LightMapFile
{
    public const string Ending = ".light";

    public static byte[] Write(LightMap map)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (Cell3 cell in (ReadOnlySpan<Cell3>)[map.First, map.Size])
        {
            writer.Write(cell.X);
            writer.Write(cell.Y);
            writer.Write(cell.Z);
        }
        WriteLight(map.Cells);
        writer.Write(map.Parts.Length);
        foreach (uint[] part in map.Parts) WriteLight(part);
        return stream.ToArray();

        void WriteLight(uint[] light)
        {
            // The length goes ahead of the entries, since Read has no other way to tell where a
            // list ends.
            writer.Write(light.Length);
            writer.Write(MemoryMarshal.AsBytes(light.AsSpan()));
        }
    }

    public static LightMap Read(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        Cell3 first = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        Cell3 size = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        uint[] cells = ReadLight();
        // LightMap.At works out its index from the size alone, so a size of 4, 2 and 3 must come
        // with 24 cells.
        if (cells.Length != size.X * size.Y * size.Z) throw new InvalidDataException("The light does not fit its cells.");
        var parts = new uint[reader.ReadInt32()][];
        for (int i = 0; i < parts.Length; i++) parts[i] = ReadLight();
        return new LightMap(parts, first, size, cells);

        uint[] ReadLight()
        {
            int count = reader.ReadInt32();
            // ReadBytes returns fewer bytes at the end of the stream instead of throwing, hence
            // the test below; a count too large for the product throws here.
            byte[] bytes = reader.ReadBytes(checked(count * sizeof(uint)));
            if (bytes.Length != count * sizeof(uint)) throw new InvalidDataException("The light is cut short.");
            return MemoryMarshal.Cast<byte, uint>(bytes).ToArray();
        }
    }
}
