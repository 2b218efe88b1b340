using System.Buffers;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>
/// Plain records as JSON text: their saved fields in the order of declaration, the field's name as key. Equal records
/// give equal text. Reading forgives what it does not know: missing keys and values of another kind leave a field as
/// it was, unknown keys are passed over. Only broken text is an error, a <see cref="JsonException"/>.
/// </summary>
public static class Json
{
    // Names and stories in any script stay readable; nothing here ends up inside a web page.
    private static readonly JavaScriptEncoder Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;
    private static readonly JsonWriterOptions Compact = new() { Encoder = Encoder, SkipValidation = true };
    private static readonly JsonWriterOptions Indented =
        new() { Encoder = Encoder, SkipValidation = true, Indented = true, NewLine = "\n" };

    private static ArrayBufferWriter<byte>? s_spareBuffer;

    /// <summary>
    /// Works out how a record and all records inside it are written. The first use would do so too, and hold up a frame
    /// for it: call this on another thread while players wait anyway.
    /// </summary>
    public static void GetReady(Type record)
    {
        var known = new HashSet<Type>();
        var waiting = new Stack<Type>([record]);
        while (waiting.TryPop(out Type? type))
        {
            if (type.HasElementType) type = type.GetElementType()!;
            if (type.IsGenericType) type = type.GetGenericArguments()[0];
            if (!known.Add(type) || JsonForm.Of(type) is not IRecordForm form) continue;
            form.GetReady();
            foreach (FieldInfo field in SavedFields.Of(type)) waiting.Push(field.FieldType);
        }
    }

    public static string ToText(object record, bool indented = false)
    {
        ArrayBufferWriter<byte> buffer = Write(record, indented);
        string text = Encoding.UTF8.GetString(buffer.WrittenSpan);
        GiveBack(buffer);
        return text;
    }

    public static byte[] ToBytes(object record, bool indented = false)
    {
        ArrayBufferWriter<byte> buffer = Write(record, indented);
        // Nobody needs megabytes of zeros first.
        byte[] bytes = GC.AllocateUninitializedArray<byte>(buffer.WrittenCount);
        buffer.WrittenSpan.CopyTo(bytes);
        GiveBack(buffer);
        return bytes;
    }

    public static T Read<T>(string text) where T : class => Read<T>(Encoding.UTF8.GetBytes(text));

    /// <summary>Reads a new record. A type with few of the fields reads a large file quickly.</summary>
    public static T Read<T>(ReadOnlySpan<byte> text) where T : class
    {
        var form = (RecordForm<T>)JsonForm.Of<T>();
        T record = form.Create();
        ReadOver(form, record, text);
        return record;
    }

    /// <summary>The same for a record that stands in front of a long text: what follows its last field is not looked at.</summary>
    public static T ReadFront<T>(ReadOnlySpan<byte> text) where T : class
    {
        var form = (RecordForm<T>)JsonForm.Of<T>();
        Utf8JsonReader reader = Open(text);
        return form.ReadFront(ref reader);
    }

    public static void ReadOver(object record, string text) => ReadOver(record, Encoding.UTF8.GetBytes(text));

    /// <summary>Reads over a record that stays the same object. Lists and records inside it are replaced by new ones.</summary>
    public static void ReadOver(object record, ReadOnlySpan<byte> text) =>
        ReadOver((IRecordForm)JsonForm.Of(record.GetType()), record, text);

    private static void ReadOver(IRecordForm form, object record, ReadOnlySpan<byte> text)
    {
        Utf8JsonReader reader = Open(text);
        form.ReadOver(ref reader, record);
        // Refuses whatever follows the record.
        reader.Read();
    }

    private static Utf8JsonReader Open(ReadOnlySpan<byte> text)
    {
        ReadOnlySpan<byte> byteOrderMark = [0xEF, 0xBB, 0xBF];
        if (text.StartsWith(byteOrderMark)) text = text[byteOrderMark.Length..];
        var reader = new Utf8JsonReader(text, new JsonReaderOptions { MaxDepth = JsonForm.MostDepth });
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException($"A record was expected, but the text holds {reader.TokenType}.");
        return reader;
    }

    private static ArrayBufferWriter<byte> Write(object record, bool indented)
    {
        var form = (IRecordForm)JsonForm.Of(record.GetType());
        form.Prepare(record);
        ArrayBufferWriter<byte> buffer = Interlocked.Exchange(ref s_spareBuffer, null) ?? new ArrayBufferWriter<byte>(4096);
        using var writer = new Utf8JsonWriter(buffer, indented ? Indented : Compact);
        form.Write(writer, record);
        return buffer;
    }

    // A game is written at each step of undo: one buffer of its size is kept.
    private static void GiveBack(ArrayBufferWriter<byte> buffer)
    {
        buffer.ResetWrittenCount();
        s_spareBuffer = buffer;
    }
}
