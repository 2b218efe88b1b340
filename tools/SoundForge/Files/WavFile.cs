using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Files;

public static class WavFile
{
    public static void Write(string path, Signal signal)
    {
        using var file = new BinaryWriter(File.Create(path));
        int bytes = signal.Length * 4;
        file.Write("RIFF"u8); file.Write(36 + bytes); file.Write("WAVEfmt "u8); file.Write(16);
        file.Write((short)1); file.Write((short)2); file.Write(Signal.Rate); file.Write(Signal.Rate * 4); file.Write(
            (short)4); file.Write((short)16);
        file.Write("data"u8); file.Write(bytes);
        var chance = new Random(1);
        // dither
        short Round(float v) => (short)Math.Clamp(Math.Round(v * 32767 + chance.NextDouble() - chance.NextDouble()), -32768, 32767);
        for (int i = 0; i < signal.Length; i++) { file.Write(Round(signal.Left[i])); file.Write(Round(signal.Right[i])); }
    }
}
