namespace Orvik.Qelm.Glossary;

// Finding terms by their titles, then by their rules, or by a mistyped title if neither has the word.
public sealed partial class GlossaryController
{
    /// <summary>Shorter words stand in too many rules.</summary>
    private const int ShortestWordOfRules = 3;

    /// <summary>The greatest <see cref="SentenceDistance"/> that still matches.</summary>
    public int TypoLimit = 3;

    public TextField InputSearch = null!;
    public PrefabPool SearchedTermPool = null!;
    public SceneObject TextNothingFound = null!;
    public SceneObject ButtonClearSearch = null!;

    private readonly List<UITerm> _UISearchedTerms = [];

    /// <summary>A term, not a row: the rows change with each letter.</summary>
    private GlossaryTermModel? _selectedSearchResult;

    private string _currentlySearchedTerm = "";

    private bool IsSearching => InputSearch.Text != "";

    /// <summary>One more than the edits that lead from the word to the beginning of the key, so equal texts give 1.</summary>
    public static int SentenceDistance(string searchingWord, string savedKey)
    {
        string key = savedKey[..Math.Min(savedKey.Length, searchingWord.Length)];
        if (key == "") return searchingWord.Length;
        int[] above = [.. Enumerable.Range(1, key.Length + 1)];
        foreach (char letter in searchingWord)
        {
            int[] row = new int[key.Length + 1];
            row[0] = above[0] + 1;
            for (int j = 1; j <= key.Length; j++)
                row[j] = Math.Min(Math.Min(above[j], row[j - 1]) + 1, above[j - 1] + (letter == key[j - 1] ? 0 : 1));
            above = row;
        }
        return above[^1];
    }

    public void OnInputSearchChanged()
    {
        TitleTermPool.Object.IsSwitchedOn = !IsSearching;
        SearchedTermPool.Object.IsSwitchedOn = ButtonClearSearch.IsSwitchedOn = IsSearching;
        LeftScrollView.Content = (LayoutRect)(IsSearching ? SearchedTermPool : TitleTermPool).Transform;
        if (InputSearch.Text == _currentlySearchedTerm) return;
        _currentlySearchedTerm = InputSearch.Text;
        if (IsSearching) FillSearchTerm(_currentlySearchedTerm);
        else SelectTermModel(GetCurrentSelectedTermModel());
    }

    public void OnInputSearchSubmitted()
    {
        if (IsSearching && _UISearchedTerms.FirstOrDefault() is { IsSelected: false } nearest) nearest.OnTermClicked(UIClick: true);
    }

    public void FillSearchTerm(string searchingFor)
    {
        string query = searchingFor.ToLower(CultureInfo.CurrentCulture);
        (string Title, GlossaryTermModel Term)[] all = [.. UserCollectionManager.GetLocalizedGlossaryTerms()
            .Select(pair => (pair.Key.ToLower(CultureInfo.CurrentCulture), pair.Value))
            .OrderByDescending(entry => entry.Item1 == query).ThenBy(entry => DistanceOf(query, entry.Item1))];
        // A word of one or two letters is close to every title.
        int limit = Math.Min(TypoLimit, (query.Length + 1) / 2);
        GlossaryTermModel[] found = Find(entry => DistanceOf(query, entry.Title) == 1);
        if (found.Length == 0) found = Find(entry => entry.Title.Contains(query, StringComparison.Ordinal));
        if (query.Length >= ShortestWordOfRules)
            found = [.. found.Union(Find(entry => HasInRules(entry.Term, query)).OrderByDescending(term => IsAlsoCalled(term, query)))];
        if (found.Length == 0) found = Find(entry => SentenceDistance(query, entry.Title) <= limit);
        UpdateUISearchTerms(found);

        GlossaryTermModel[] Find(Func<(string Title, GlossaryTermModel Term), bool> matches) =>
            [.. all.Where(matches).Select(entry => entry.Term)];
    }

    public void UpdateUISearchTerms(IEnumerable<GlossaryTermModel> terms)
    {
        SearchedTermPool.ReturnAll();
        _UISearchedTerms.Clear();
        SpawnRows(SearchedTermPool, _UISearchedTerms, terms);
        TextNothingFound.IsSwitchedOn = _UISearchedTerms.Count == 0;
        LeftScrollView.Position = Vector2.UnitY;
    }

    public void ClearSearchText() => InputSearch.Text = "";

    /// <summary>Only at the beginning of a word: nobody who looks for a die wants every soldier.</summary>
    private static bool HasInRules(GlossaryTermModel term, string word) => ReadRules(term).Any(text => HasWord(text, word));

    /// <summary>The rules of an entry give its other names in quotes, which differ by language.</summary>
    private static bool IsAlsoCalled(GlossaryTermModel term, string name) => ReadRules(term).Any(text =>
        text.Contains($"“{name}”", StringComparison.OrdinalIgnoreCase) || text.Contains($"«{name}»", StringComparison.OrdinalIgnoreCase));

    private static IEnumerable<string> ReadRules(GlossaryTermModel term) => term.OptionalInfos.Where(info => info.IsTermKey)
        .Select(info => info.TermKeyOrImagePath).Append(term.DescriptionKey)
        .Select(key => OrvikTools.StripHTMLTags(OrvikLocalization.Get(key)).Replace('\u00A0', ' '));

    private static bool HasWord(string text, string word)
    {
        for (int at = 0; (at = text.IndexOf(word, at, StringComparison.OrdinalIgnoreCase)) >= 0; at++)
            if (at == 0 || !char.IsLetter(text[at - 1])) return true;
        return false;
    }

    /// <summary>How far the search is from the beginning of the title, or of the nearest of its words.</summary>
    private static int DistanceOf(string query, string title) =>
        title.Split([' ', '('], StringSplitOptions.RemoveEmptyEntries).Append(title).Min(word => SentenceDistance(query, word));

    /// <summary>The tree lets go of its selection, so that it opens at the result when the search ends.</summary>
    private void SelectSearchResult(GlossaryTermModel? term)
    {
        ClearMainTerms();
        ClearSelectedTerm(_UISelectedTitleTerm);
        _selectedSearchResult = term;
        foreach (UITerm row in _UISearchedTerms) row.IsSelected = row.TermModel == term;
    }
}
