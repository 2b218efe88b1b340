/*
 * Hands a one-dimensional array to ItemsForm as a span and copies the list that comes back from
 * reading into a new array.
 */
using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>No array is written as an empty one.</summary>
internal sealed class ArrayForm<T> : JsonForm<T[]>
{
    private readonly ItemsForm<T> _items = new();

    public override bool NeedsPreparing => _items.NeedPreparing;

    public override T[] Initial => [];

    public override void Prepare(ref T[] value) => _items.Prepare(value);

    /// <summary>
    /// A null array converts to an empty span, so the writer needs no check for it.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, ref T[] value) => _items.Write(writer, value);

    public override void Read(ref Utf8JsonReader reader, ref T[] value)
    {
        if (_items.Read(ref reader) is { } items) value = items.ToArray();
    }
}
