/*
 * Writes and reads a list through ItemsForm, which walks the list's own storage as a span and
 * returns a new list when reading.
 */
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>No list is written as an empty one.</summary>
internal sealed class ListForm<T> : JsonForm<List<T>>
{
    private readonly ItemsForm<T> _items = new();

    public override bool NeedsPreparing => _items.NeedPreparing;

    public override List<T> Initial => [];

    /// <summary>
    /// AsSpan gives an empty span for null. While the span is in use, no BeforeWriting may add to
    /// this list or remove from it.
    /// </summary>
    public override void Prepare(ref List<T> value) => _items.Prepare(CollectionsMarshal.AsSpan(value));

    public override void Write(Utf8JsonWriter writer, ref List<T> value) =>
        _items.Write(writer, CollectionsMarshal.AsSpan(value));

    public override void Read(ref Utf8JsonReader reader, ref List<T> value)
    {
        if (_items.Read(ref reader) is { } items) value = items;
    }
}
