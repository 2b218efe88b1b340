namespace Orvik.Qelm;

/// <summary>The values of a record that dialogue trees know by number: how each is read, and how it is written.</summary>
internal sealed class FieldTable<TRecord, TField, TValue> : IEnumerable where TField : struct, Enum
{
    private readonly Dictionary<TField, (Func<TRecord, TValue?> Read, Action<TRecord, TValue>? Write)> _fields = [];

    public delegate ref TValue Place(TRecord record);

    public void Add(TField field, Func<TRecord, TValue?> read, Action<TRecord, TValue>? write = null) =>
        _fields.Add(field, (read, write));

    /// <summary>A field of the record, whose changes mark the game dirty.</summary>
    /// <param name="limit">Gives the value that takes the place of the one to be written.</param>
    public void Add(TField field, Place place, Func<TRecord, TValue, TValue>? limit = null) => _fields.Add(field,
        (record => place(record),
        (record, value) => SavedRecords.Change(ref place(record), limit == null ? value : limit(record, value))));

    /// <summary>Nothing, or 0, for a number without a meaning.</summary>
    public TValue? Get(TRecord record, TField field) => _fields.TryGetValue(field, out var known) ? known.Read(record) : default;

    /// <summary>A value that can only be read stays as it is.</summary>
    public void Set(TRecord record, TField field, TValue value)
    {
        if (_fields.TryGetValue(field, out var known)) known.Write?.Invoke(record, value);
    }

    IEnumerator IEnumerable.GetEnumerator() => _fields.Keys.GetEnumerator();
}
