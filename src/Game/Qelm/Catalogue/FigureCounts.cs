namespace Orvik.Qelm;

/// <summary>How many figures lie in the boxes that the players own, by their type or by the colour of their base.</summary>
internal sealed class FigureCounts<T>(Func<ProductModel, IEnumerable<(T Key, int Count)>> countsOf) where T : struct, Enum
{
    private readonly Dictionary<T, int> _counts = [];
    private bool _isOutdated = true;

    /// <summary>Those of which there is a figure.</summary>
    public IReadOnlyCollection<T> Keys
    {
        get
        {
            if (_isOutdated) CountAgain();
            return _counts.Keys;
        }
    }

    public int Get(T key)
    {
        if (_isOutdated) CountAgain();
        return _counts.GetValueOrDefault(key);
    }

    /// <summary>To be called when the players own something else.</summary>
    public void MarkOutdated() => _isOutdated = true;

    public void CountAgain()
    {
        _counts.Clear();
        foreach ((T key, int count) in UserCollectionManager.GetProducts(ownedOnly: true).SelectMany(countsOf))
            _counts[key] = _counts.GetValueOrDefault(key) + count;
        _isOutdated = false;
    }
}
