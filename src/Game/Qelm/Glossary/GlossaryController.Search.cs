namespace Orvik.Qelm.Glossary;

// Finding terms by their titles, mistyped or not, and by their rules if no title has the word.
public sealed partial class GlossaryController
{
    private const float FarMatchAlpha = 0.7f;

    /// <summary>Shorter words stand in too many rules.</summary>
    private const int ShortestWordOfRules = 4;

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

    /// <summary>The word that is looked for in the rules too; empty when a title has it.</summary>
    private string _wordOfRules = "";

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
            .Select(pair => (pair.Key.ToLower(CultureInfo.CurrentCulture), pair.Value))];
        bool isInTitle = all.Any(entry => entry.Title.Contains(query, StringComparison.Ordinal));
        _wordOfRules = isInTitle || query.Length < ShortestWordOfRules ? "" : query;
        UpdateUISearchTerms(all.Where(entry => SentenceDistance(query, entry.Title) <= TypoLimit
            || entry.Title.Contains(query, StringComparison.Ordinal) || HasWordInRules(entry.Term))
            .Select(entry => entry.Term).OrderBy(DistanceOf));
    }

    public void UpdateUISearchTerms(IEnumerable<GlossaryTermModel> terms)
    {
        SearchedTermPool.ReturnAll();
        _UISearchedTerms.Clear();
        SpawnRows(SearchedTermPool, _UISearchedTerms, terms);
        // A short word is like many titles: the nearest ones come first, and stand out.
        int[] distances = [.. _UISearchedTerms.Select(row => DistanceOf(row.TermModel!))];
        for (int i = 0; i < distances.Length; i++)
            _UISearchedTerms[i].TextTerm.Opacity = distances[i] == distances[0] ? 1 : FarMatchAlpha;
        TextNothingFound.IsSwitchedOn = _UISearchedTerms.Count == 0;
        LeftScrollView.Position = Vector2.UnitY;
    }

    public void ClearSearchText() => InputSearch.Text = "";

    private bool HasWordInRules(GlossaryTermModel term) => _wordOfRules != "" && term.OptionalInfos.Where(info => info.IsTermKey)
        .Select(info => info.TermKeyOrImagePath).Append(term.DescriptionKey)
        .Any(key => OrvikTools.StripHTMLTags(OrvikLocalization.Get(key)).Contains(_wordOfRules, StringComparison.CurrentCultureIgnoreCase));

    /// <summary>How far the search is from the whole title, or from the nearest of its words.</summary>
    private int DistanceOf(GlossaryTermModel term)
    {
        if (HasWordInRules(term)) return 1;
        string query = _currentlySearchedTerm.ToLower(CultureInfo.CurrentCulture);
        string title = OrvikLocalization.Get(term.TitleKey).ToLower(CultureInfo.CurrentCulture);
        return title.Split([' ', '('], StringSplitOptions.RemoveEmptyEntries).Append(title).Min(word => SentenceDistance(query, word));
    }

    /// <summary>The tree lets go of its selection, so that it opens at the result when the search ends.</summary>
    private void SelectSearchResult(GlossaryTermModel? term)
    {
        ClearMainTerms();
        ClearSelectedTerm(_UISelectedTitleTerm);
        _selectedSearchResult = term;
        foreach (UITerm row in _UISearchedTerms) row.IsSelected = row.TermModel == term;
    }
}
