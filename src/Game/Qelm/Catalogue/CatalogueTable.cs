namespace Orvik.Qelm;

/// <summary>All content of one kind by its id, and the part of it that the players own, each in the order of adding.</summary>
internal sealed class CatalogueTable<T> : ICatalogueTable where T : ModelBase
{
    private readonly OrderedDictionary<string, T> _all = [];
    private readonly OrderedDictionary<string, T> _owned = [];

    /// <summary>The first model that comes with an id keeps it, among all and among the owned ones.</summary>
    public void Add(T? model, bool isOwned)
    {
        if (model == null) return;
        _all.TryAdd(model.Id, model);
        if (isOwned) _owned.TryAdd(model.Id, model);
    }

    public void Add(IEnumerable<T?> models, bool isOwned)
    {
        foreach (T? model in models) Add(model, isOwned);
    }

    public void Clear()
    {
        _all.Clear();
        _owned.Clear();
    }

    public void ClearOwned() => _owned.Clear();

    /// <summary>A view that shows later changes too.</summary>
    public IReadOnlyList<T> List(bool ownedOnly) => Models(ownedOnly).Values;

    public bool Contains(string? id, bool ownedOnly) => !string.IsNullOrEmpty(id) && Models(ownedOnly).ContainsKey(id);

    /// <summary>Looks a model up without a word when there is none.</summary>
    public T? Find(string? id, bool ownedOnly) =>
        string.IsNullOrEmpty(id) ? null : Models(ownedOnly).GetValueOrDefault(id);

    /// <summary>Looks a model up and warns when it is missing.</summary>
    public T? Get(string? id, bool ownedOnly)
    {
        if (Find(id, ownedOnly) is { } model) return model;
        if (ownedOnly && !string.IsNullOrEmpty(id)) OrvikDebug.LogWarning($"{typeof(T).FullName} with id {id} is not owned.");
        else OrvikDebug.LogWarning($"Unable to find {typeof(T).FullName} with id {Show(id)}");
        return null;
    }

    private OrderedDictionary<string, T> Models(bool ownedOnly) => ownedOnly ? _owned : _all;

    private static string Show(string? id) => id switch
    {
        null => "NULL",
        "" => "(Empty String)",
        _ => id
    };
}
