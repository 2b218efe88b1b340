using System.Text.Json;

namespace Rendmark.Engine.Storage;

/// <summary>What lists and arrays share.</summary>
internal sealed class ItemsForm<T>
{
    // Found on first use: a record may hold a list of its own kind.
    private JsonForm<T>? _item;

    private JsonForm<T> Item => _item ??= JsonForm.Of<T>();

    public bool NeedPreparing => Item.NeedsPreparing;

    public void Prepare(Span<T> items)
    {
        foreach (ref T item in items) Item.Prepare(ref item);
    }

    public void Write(Utf8JsonWriter writer, Span<T> items)
    {
        writer.WriteStartArray();
        foreach (ref T item in items) Item.Write(writer, ref item);
        writer.WriteEndArray();
    }

    /// <summary>Null when the text holds another kind.</summary>
    public List<T>? Read(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            reader.Skip();
            return null;
        }
        var items = new List<T>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            T item = Item.Initial;
            Item.Read(ref reader, ref item);
            items.Add(item);
        }
        return items;
    }
}
