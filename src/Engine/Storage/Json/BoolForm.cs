/*
 * Writes a truth value as JSON true or false and takes only those two tokens back: a 1 or a quoted
 * "true" is skipped and the value stays as it was.
 */
using System.Text.Json;

namespace Rendmark.Engine.Storage;

internal sealed class BoolForm : JsonForm<bool>
{
    public override void Write(Utf8JsonWriter writer, ref bool value) => writer.WriteBooleanValue(value);

    public override void WriteNamed(Utf8JsonWriter writer, JsonEncodedText name, ref bool value) => writer.WriteBoolean(name, value);

    public override void Read(ref Utf8JsonReader reader, ref bool value)
    {
        if (reader.TokenType is JsonTokenType.True or JsonTokenType.False) value = reader.GetBoolean();
        else reader.Skip();
    }
}
