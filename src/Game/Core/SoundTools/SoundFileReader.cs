using System.Text;

namespace Orvik.Core.SoundTools;

/// <summary>Reads a file of sounds without believing it: what would lie beyond its end is an <see cref="InvalidDataException"/>.</summary>
internal sealed class SoundFileReader(string path) : IDisposable
{
    private readonly BinaryReader _reader = new(File.OpenRead(path));

    public long Length => _reader.BaseStream.Length;

    public long Position => _reader.BaseStream.Position;

    public static string Hex(uint id) => $"0x{id:X8}";

    public void MoveTo(long position, string what)
    {
        if (position > Length) throw Lie(what);
        _reader.BaseStream.Position = position;
    }

    /// <summary>So many bytes must follow.</summary>
    public void Expect(long count, string what)
    {
        if (count < 0 || count > Length - Position) throw Lie(what);
    }

    /// <summary>Four letters; fewer at the end of the file.</summary>
    public string ReadTag() => Encoding.ASCII.GetString(_reader.ReadBytes(4));

    public uint ReadNumber(string what)
    {
        Expect(sizeof(uint), what);
        return _reader.ReadUInt32();
    }

    public byte[] ReadBytes(long count, string what)
    {
        Expect(count, what);
        return count <= Array.MaxLength ? _reader.ReadBytes((int)count) : throw Lie(what);
    }

    public void Dispose() => _reader.Dispose();

    private static InvalidDataException Lie(string what) => new($"The file is damaged: {what} doesn't fit into it.");
}
