using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>
/// A field that can hold anything keeps texts, numbers and truth values. Whatever else it holds may be part of the
/// running game: that is written as null and never walked into.
/// </summary>
internal sealed class AnyForm : JsonForm<object>
{
    public override void Write(Utf8JsonWriter writer, ref object value)
    {
        switch (value)
        {
            case string text: writer.WriteStringValue(text); break;
            case bool truth: writer.WriteBooleanValue(truth); break;
            case int whole: writer.WriteNumberValue(whole); break;
            case float fraction when float.IsFinite(fraction): writer.WriteNumberValue(fraction); break;
            default: writer.WriteNullValue(); break;
        }
    }

    public override void Read(ref Utf8JsonReader reader, ref object value)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.String: value = reader.GetString()!; break;
            case JsonTokenType.True or JsonTokenType.False: value = reader.GetBoolean(); break;
            case JsonTokenType.Number when reader.TryGetInt32(out int whole): value = whole; break;
            case JsonTokenType.Number when reader.TryGetSingle(out float fraction): value = fraction; break;
            default: reader.Skip(); break;
        }
    }
}
