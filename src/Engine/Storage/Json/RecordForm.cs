using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>A record is an object of its saved fields; no record is written as null.</summary>
internal sealed class RecordForm<T> : JsonForm<T>, IRecordForm
{
    private static readonly bool HasEmptyConstructor = typeof(T).IsValueType || typeof(T).GetConstructor(
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) != null;

    // Found on first use: a record may hold others of its own kind.
    private RecordField<T>[]? _fields;
    private bool? _needsPreparing;

    public override bool NeedsPreparing => _needsPreparing ?? FindWhetherToPrepare();

    private RecordField<T>[] Fields => _fields ??= SavedFields.Of(typeof(T)).Select(RecordField<T>.For).ToArray();

    /// <summary>A record with its initial values; those of a type without an empty constructor are empty.</summary>
    public T Create()
    {
        if (HasEmptyConstructor) return (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
        var record = (T)RuntimeHelpers.GetUninitializedObject(typeof(T));
        foreach (RecordField<T> field in Fields) field.SetInitial(ref record);
        return record;
    }

    /// <summary>A record of which each field was read once.</summary>
    public T ReadFront(ref Utf8JsonReader reader)
    {
        T record = Create();
        ReadFields(ref reader, ref record, Fields.Length);
        return record;
    }

    public override void Prepare(ref T value)
    {
        if (value == null || !NeedsPreparing) return;
        // Records that hold each other in a circle end here, with an error in place of the program's end.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        foreach (RecordField<T> field in Fields) field.Prepare(ref value);
        if (value is not IBeforeWriting listener) return;
        listener.BeforeWriting();
        value = (T)listener;
    }

    public override void Write(Utf8JsonWriter writer, ref T value)
    {
        if (value == null)
        {
            writer.WriteNullValue();
            return;
        }
        writer.WriteStartObject();
        foreach (RecordField<T> field in Fields) field.Write(writer, ref value);
        writer.WriteEndObject();
    }

    public override void Read(ref Utf8JsonReader reader, ref T value)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                T record = Create();
                ReadFields(ref reader, ref record);
                value = record;
                break;
            case JsonTokenType.Null when !typeof(T).IsValueType:
                value = default!;
                break;
            default:
                reader.Skip();
                break;
        }
    }

    void IRecordForm.GetReady()
    {
        // The runtime prepares code when it first runs, so an empty record is written for nobody.
        T record = Create();
        using var writer = new Utf8JsonWriter(Stream.Null);
        Write(writer, ref record);
    }

    void IRecordForm.Prepare(object record)
    {
        var typed = (T)record;
        Prepare(ref typed);
    }

    void IRecordForm.Write(Utf8JsonWriter writer, object record)
    {
        var typed = (T)record;
        Write(writer, ref typed);
    }

    void IRecordForm.ReadOver(ref Utf8JsonReader reader, object record)
    {
        var typed = (T)record;
        ReadFields(ref reader, ref typed);
    }

    private void ReadFields(ref Utf8JsonReader reader, ref T record, int most = int.MaxValue)
    {
        int next = 0;
        while (most > 0 && reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            RecordField<T>? field = Find(ref reader, ref next);
            reader.Read();
            if (field == null)
            {
                reader.Skip();
                continue;
            }
            field.Read(ref reader, ref record);
            most--;
        }
        if (record is not IAfterReading listener) return;
        listener.AfterReading();
        record = (T)listener;
    }

    /// <summary>Fields mostly come in their own order, so the search goes on where the last one ended.</summary>
    private RecordField<T>? Find(ref Utf8JsonReader reader, ref int next)
    {
        RecordField<T>[] fields = Fields;
        for (int tried = 0; tried < fields.Length; tried++)
        {
            RecordField<T> field = fields[next];
            next = next + 1 < fields.Length ? next + 1 : 0;
            if (reader.ValueTextEquals(field.Name.EncodedUtf8Bytes)) return field;
        }
        return null;
    }

    private bool FindWhetherToPrepare()
    {
        // A type that holds itself asks again on the way, and is looked through in any case.
        _needsPreparing = true;
        bool needs = typeof(T).IsAssignableTo(typeof(IBeforeWriting)) || Fields.Any(field => field.NeedsPreparing);
        _needsPreparing = needs;
        return needs;
    }
}
