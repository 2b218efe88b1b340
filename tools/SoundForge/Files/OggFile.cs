using OggVorbisEncoder;
using Rendmark.SoundForge.Rendering;

namespace Rendmark.SoundForge.Files;

/// <summary>Writes Ogg Vorbis without any native part.</summary>
public static class OggFile
{
    /// <summary>The encoder (1.2.2) swallows this many samples at the start, so they are given to it on top.</summary>
    private const int Swallowed = 1024;

    /// <summary>
    /// Quality 0 to 1; 0.5 is about 150 kbit/s for stereo. The file has exactly the length of the signal, so loops stay whole.
    /// </summary>
    public static void Write(string path, Signal signal, bool loops, float quality = 0.5f)
    {
        VorbisInfo info = VorbisInfo.InitVariableBitRate(2, Signal.Rate, quality);
        var stream = new OggStream(1);
        var comments = new Comments();
        comments.AddTag("ENCODER", "Rendmark SoundForge");
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(comments));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));

        using FileStream file = File.Create(path);
        Flush(stream, file, force: true);
        ProcessingState state = ProcessingState.Create(info);
        var lead = new Signal(Swallowed);
        if (loops)
            for (int i = 0; i < Swallowed; i++)
                (lead.Left[i], lead.Right[i]) = (signal.Left[^(Swallowed - i)], signal.Right[^(Swallowed - i)]);
        state.WriteData([lead.Left, lead.Right], Swallowed);
        const int block = 1024;
        for (int at = 0; at < signal.Length; at += block)
        {
            int count = Math.Min(block, signal.Length - at);
            state.WriteData([signal.Left[at..(at + count)], signal.Right[at..(at + count)]], count);
            Drain(state, stream, file);
        }
        state.WriteEndOfStream();
        Drain(state, stream, file);
        Flush(stream, file, force: true);
    }

    private static void Drain(ProcessingState state, OggStream stream, Stream file)
    {
        while (!stream.Finished && state.PacketOut(out OggPacket packet))
        {
            stream.PacketIn(packet);
            Flush(stream, file, force: false);
        }
    }

    private static void Flush(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out OggPage page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
