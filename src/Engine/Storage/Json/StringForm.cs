/*
 * Writes and reads text so that a JSON null, like a number or an object, is skipped and leaves the
 * value as it was.
 */
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>No text is written as the empty text.</summary>
internal sealed class StringForm : JsonForm<string>
{
    /// <summary>
    /// List items start from this as well, so a null among the texts of a list reads as empty text.
    /// </summary>
    public override string Initial => "";

    public override void Write(Utf8JsonWriter writer, ref string value) => writer.WriteStringValue(value ?? "");

    public override void WriteNamed(Utf8JsonWriter writer, JsonEncodedText name, ref string value) =>
        writer.WriteString(name, value ?? "");

    public override void Read(ref Utf8JsonReader reader, ref string value)
    {
        if (reader.TokenType == JsonTokenType.String) value = reader.GetString()!;
        else reader.Skip();
    }
}
