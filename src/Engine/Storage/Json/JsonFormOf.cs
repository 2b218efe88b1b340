using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>Writes and reads the values of one type.</summary>
internal abstract class JsonForm<T> : JsonForm
{
    /// <summary>What a field of a new record holds when no constructor has filled it.</summary>
    public virtual T Initial => default!;

    /// <summary>Tells the records in there that they are about to be written, inner ones first.</summary>
    public virtual void Prepare(ref T value) { }

    public abstract void Write(Utf8JsonWriter writer, ref T value);

    /// <summary>Writes a name and its value. The most common kinds write both at once, which is quicker.</summary>
    public virtual void WriteNamed(Utf8JsonWriter writer, JsonEncodedText name, ref T value)
    {
        writer.WritePropertyName(name);
        Write(writer, ref value);
    }

    /// <summary>Leaves the value as it is when the text holds another kind. Ends on the value's last token.</summary>
    public abstract void Read(ref Utf8JsonReader reader, ref T value);
}
