using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>Whole numbers are exact, and fractions read back to the same value.</summary>
internal sealed class NumberForm<T> : JsonForm<T> where T : unmanaged, INumber<T>
{
    public override void Write(Utf8JsonWriter writer, ref T value)
    {
        // JSON knows no infinity; null keeps the field's initial value when it is read.
        if (!T.IsFinite(value)) writer.WriteNullValue();
        else if (typeof(T) == typeof(int)) writer.WriteNumberValue((int)(object)value);
        else if (typeof(T) == typeof(float)) writer.WriteNumberValue((float)(object)value);
        else if (typeof(T) == typeof(double)) writer.WriteNumberValue((double)(object)value);
        else if (typeof(T) == typeof(ulong)) writer.WriteNumberValue((ulong)(object)value);
        else writer.WriteNumberValue(long.CreateChecked(value));
    }

    public override void WriteNamed(Utf8JsonWriter writer, JsonEncodedText name, ref T value)
    {
        if (typeof(T) == typeof(int)) writer.WriteNumber(name, (int)(object)value);
        else base.WriteNamed(writer, name, ref value);
    }

    public override void Read(ref Utf8JsonReader reader, ref T value)
    {
        if (reader.TokenType != JsonTokenType.Number)
        {
            reader.Skip();
            return;
        }
        if (typeof(T) == typeof(int))
        {
            // Most numbers of a game; this way is twice as fast.
            if (reader.TryGetInt32(out int whole)) value = (T)(object)whole;
        }
        else if (T.TryParse(reader.ValueSpan, NumberStyles.Float, CultureInfo.InvariantCulture, out T read) && T.IsFinite(read))
            value = read;
    }
}
