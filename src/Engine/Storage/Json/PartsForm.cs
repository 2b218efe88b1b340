/*
 * Writes and reads a small struct as a JSON object by laying a span of numbers over its memory and
 * pairing each number with the name at the same index. The names must therefore follow the order
 * of the fields in memory, one for each number.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>A small value of equal numbers, such as a vector: {"x":1,"y":2}. The type must hold nothing else.</summary>
internal sealed class PartsForm<T, TNumber>(params string[] names) : JsonForm<T>
    where T : unmanaged where TNumber : unmanaged, INumber<TNumber>
{
    private readonly NumberForm<TNumber> _number = new();
    private readonly JsonEncodedText[] _names = names.Select(name => JsonEncodedText.Encode(name)).ToArray();

    public override void Write(Utf8JsonWriter writer, ref T value)
    {
        Span<TNumber> parts = Parts(ref value);
        writer.WriteStartObject();
        for (int i = 0; i < parts.Length; i++)
        {
            writer.WritePropertyName(_names[i]);
            _number.Write(writer, ref parts[i]);
        }
        writer.WriteEndObject();
    }

    public override void Read(ref Utf8JsonReader reader, ref T value)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            reader.Skip();
            return;
        }
        Span<TNumber> parts = Parts(ref value);
        // Keys may come in any order, and a part whose key is missing keeps its number.
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            // An unknown key ends the search at _names.Length, and its value is skipped.
            int at = 0;
            while (at < _names.Length && !reader.ValueTextEquals(_names[at].EncodedUtf8Bytes)) at++;
            reader.Read();
            if (at < _names.Length) _number.Read(ref reader, ref parts[at]);
            else reader.Skip();
        }
    }

    /// <summary>
    /// Two floats take 8 bytes, and 8 / 4 gives 2 parts. The span lies over value itself, so
    /// reading into a part changes value.
    /// </summary>
    private static Span<TNumber> Parts(ref T value) =>
        MemoryMarshal.CreateSpan(ref Unsafe.As<T, TNumber>(ref value), Unsafe.SizeOf<T>() / Unsafe.SizeOf<TNumber>());
}
