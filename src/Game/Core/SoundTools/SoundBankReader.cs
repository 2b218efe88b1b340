/*
 * Turns a sound bank into indented JSON. ParseBank checks the header, then pulls objects one by
 * one from ParseHirc while Write puts each into a buffer in memory. Both parsing steps share one
 * reader and its position, so the header must be passed before the hierarchy is read. The file is
 * written only after the last object has gone through, so an exception on the way leaves the disk
 * as it was.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Text.Json;

namespace Orvik.Core.SoundTools;

/// <summary>Writes the events, actions and sounds of a sound bank ("BKHD") as JSON beside it.</summary>
public sealed class SoundBankReader(string bankPath)
{
    /// <summary>
    /// A tag of 4 bytes and a length of 4 bytes.
    /// </summary>
    private const int SectionHead = 8;
    /// <summary>
    /// One byte of type, 4 of length and 4 of ID, with an empty body.
    /// </summary>
    private const int SmallestObject = 9;

    public string JsonPath { get; } = bankPath.Replace(".bnk", ".json");

    /// <summary>False when the file is no bank. Nothing is written for a damaged one.</summary>
    public bool ParseBank()
    {
        using var reader = new SoundFileReader(bankPath);
        if (!ParseHeader(reader)) return false;
        // Replace leaves a path without ".bnk" unchanged, and writing would then destroy the
        // input.
        if (JsonPath == bankPath) throw new IOException("The JSON would replace the bank, whose name must contain \".bnk\".");

        var text = new ArrayBufferWriter<byte>();
        // Disposing the writer flushes its last bytes into the buffer, so this block must close
        // before WrittenSpan is read.
        using (var json = new Utf8JsonWriter(text, new JsonWriterOptions { Indented = true }))
        {
            json.WriteStartObject();
            json.WriteStartArray("Objects");
            foreach (HircObject each in ParseHirc(reader)) Write(each, json);
            json.WriteEndArray();
            json.WriteEndObject();
        }
        Files.Write(Path.GetFullPath(JsonPath), text.WrittenSpan);
        return true;
    }

    private static bool ParseHeader(SoundFileReader reader)
    {
        if (reader.ReadTag() != "BKHD") return false;
        // The length doesn't count the section head: a length of 24 moves to position 32. The cast
        // keeps the sum from wrapping in 32 bits.
        reader.MoveTo(SectionHead + (long)reader.ReadNumber("the header"), "the header");
        return true;
    }

    /// <summary>A bank that still has its sounds goes on with another section, and gives no objects.</summary>
    private static IEnumerable<HircObject> ParseHirc(SoundFileReader reader)
    {
        const string what = "the hierarchy";
        if (reader.ReadTag() != "HIRC") yield break;
        reader.Expect(reader.ReadNumber(what), what);
        long count = reader.ReadNumber(what);
        // Checks the count before the loop relies on it: 100 objects need at least 900 bytes.
        reader.Expect(count * SmallestObject, what);
        for (long i = 0; i < count; i++)
        {
            var type = (HircObjectType)reader.ReadBytes(1, what)[0];
            uint length = reader.ReadNumber(what), id = reader.ReadNumber(what);
            // The length includes the ID that was just read, so a length of 20 leaves a body of 16
            // bytes.
            yield return new HircObject(type, length, id,
                reader.ReadBytes((long)length - sizeof(uint), $"object {SoundFileReader.Hex(id)}"));
        }
    }

    private static void Write(HircObject each, Utf8JsonWriter json)
    {
        json.WriteStartObject();
        json.WriteString("Type", each.Type.ToString());
        json.WriteNumber("Length", each.Length);
        json.WriteString("ID", SoundFileReader.Hex(each.Id));
        if (each.Type == HircObjectType.Sound) json.WriteString("soundFileID", SoundFileReader.Hex(each.NumberAt(5)));
        else if (each.Type == HircObjectType.EventAction) WriteAction(each, json);
        else if (each.Type == HircObjectType.Event) WriteEvent(each, json);
        json.WriteString("otherBytes", BitConverter.ToString(each.Body));
        json.WriteEndObject();
    }

    private static void WriteAction(HircObject action, Utf8JsonWriter json)
    {
        // Read first because it needs 6 bytes of body; a shorter one throws here, before bytes 0
        // and 1 are indexed.
        uint target = action.NumberAt(2);
        json.WriteNumber("eventActionScope", action.Body[0]);
        json.WriteNumber("eventActionType", action.Body[1]);
        json.WriteString("soundObjectID", SoundFileReader.Hex(target));
    }

    private static void WriteEvent(HircObject soundEvent, Utf8JsonWriter json)
    {
        json.WriteStartArray("eventActions");
        // The count sits at offset 0 and the IDs follow it: a count of 2 reads offsets 4 and 8. A
        // count too large for the body ends in the exception of NumberAt.
        for (int i = 1; i <= soundEvent.NumberAt(0); i++) json.WriteStringValue(SoundFileReader.Hex(soundEvent.NumberAt(i * sizeof(uint))));
        json.WriteEndArray();
    }

    private sealed record HircObject(HircObjectType Type, uint Length, uint Id, byte[] Body)
    {
        /// <summary>
        /// The last readable offset is the body's length minus 4: with 9 bytes, 5 works and 6
        /// throws.
        /// </summary>
        public uint NumberAt(int offset) => offset + sizeof(uint) <= Body.Length
            ? BinaryPrimitives.ReadUInt32LittleEndian(Body.AsSpan(offset))
            : throw new InvalidDataException($"The file is damaged: object {SoundFileReader.Hex(Id)} is too short for its kind.");
    }
}
