namespace Orvik.Qelm;

/// <summary>The terms of the rules glossary, three levels deep.</summary>
internal sealed class GlossaryTerms
{
    private const int Levels = 3;

    private readonly List<GlossaryTermModel> _top = [];
    private readonly Dictionary<string, GlossaryTermModel> _byKey = [];
    private SortedList<string, GlossaryTermModel> _byTitle = NewTitles();

    /// <summary>The terms at the top of the glossary.</summary>
    public IReadOnlyList<GlossaryTermModel> Top => _top;

    /// <summary>All terms, sorted as the current language sorts.</summary>
    public IReadOnlyDictionary<string, GlossaryTermModel> ByTitle => _byTitle;

    public GlossaryTermModel? Find(string key) => _byKey.GetValueOrDefault(key);

    public void Add(IEnumerable<GlossaryTermModel?> terms)
    {
        foreach (GlossaryTermModel? term in terms)
        {
            if (term == null) continue;
            _top.AddUniqueItem(term);
            Index(term, null, 1);
        }
    }

    /// <summary>Forgets the titles, which change with the language. The same terms can then be added again.</summary>
    public void ForgetTitles()
    {
        _byKey.Clear();
        _byTitle = NewTitles();
    }

    public void Clear()
    {
        _top.Clear();
        ForgetTitles();
    }

    private void Index(GlossaryTermModel term, GlossaryTermModel? parent, int level)
    {
        term.ParentTerm = parent;
        _byKey.TryAdd(term.TitleKey, term);
        _byTitle.TryAdd(OrvikLocalization.Get(term.TitleKey), term);
        if (level == Levels) return;
        foreach (GlossaryTermModel? below in term.SubTerms)
            if (below != null) Index(below, term, level + 1);
    }

    private static SortedList<string, GlossaryTermModel> NewTitles() => new(StringComparer.CurrentCulture);
}
