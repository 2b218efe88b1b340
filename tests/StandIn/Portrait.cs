using System.Buffers.Binary;

namespace Rendmark.StandIn;

/// <summary>Draws head and shoulders in one colour, as a bitmap, which needs no library.</summary>
internal static class Portrait
{
    private const int Size = 128, HeaderLength = 54, FileLength = HeaderLength + Size * Size * 3;

    /// <param name="color">Red, green and blue, a byte each.</param>
    public static byte[] Draw(int color)
    {
        byte[] file = new byte[FileLength];
        (int Place, int Value)[] header = [(2, FileLength), (10, HeaderLength), (14, 40), (18, Size), (22, Size), (26, 1 | 24 << 16)];
        "BM"u8.CopyTo(file);
        foreach ((int place, int value) in header) BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(place), value);
        for (int i = 0; i < Size * Size; i++)
        {
            float light = LightAt(i % Size - Size / 2, i / Size);
            for (int part = 0; part < 3; part++) file[HeaderLength + i * 3 + part] = (byte)((color >> part * 8 & 0xFF) * light);
        }
        return file;
    }

    /// <param name="x">From the middle.</param>
    /// <param name="y">From below, as the file counts its rows.</param>
    private static float LightAt(int x, int y)
    {
        bool isHead = x * x + (y - 76) * (y - 76) < 26 * 26, isBody = x * x + y * y * 1.4f < 48 * 48;
        return isHead || isBody ? 1 : 0.25f + 0.2f * y / Size;
    }
}
