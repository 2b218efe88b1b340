/*
 * Indexes the glossary terms by title key and by localized title. AddGlossaryTerms takes the terms
 * at the top, and IndexTerm walks down from each, setting the parent on the way. After
 * ResetGlossary both indexes are empty until AddGlossaryTerms runs again, while the list of title
 * terms is kept.
 */
namespace Orvik.Qelm;

// The rules glossary, three levels deep.
public static partial class UserCollectionManager
{
    private const int GlossaryLevels = 3;

    private static readonly List<GlossaryTermModel> s_allTitleTerms = [];
    private static readonly Dictionary<string, GlossaryTermModel> s_allGlossaryTerms = [];
    private static SortedList<string, GlossaryTermModel> s_allLocalizedTerms = NewLocalizedTerms();

    public static GlossaryTermModel? GetGlossaryTerm(string term) => s_allGlossaryTerms.GetValueOrDefault(term);

    /// <summary>All terms by their titles, sorted as the current language sorts.</summary>
    public static IReadOnlyDictionary<string, GlossaryTermModel> GetLocalizedGlossaryTerms() => s_allLocalizedTerms;

    /// <summary>The terms at the top of the glossary.</summary>
    public static IReadOnlyList<GlossaryTermModel> GetAllTitleTerms() => s_allTitleTerms;

    public static void AddGlossaryTerms(GlossaryTermModel[] Terms)
    {
        foreach (GlossaryTermModel? term in Terms)
        {
            if (term == null) continue;
            s_allTitleTerms.AddUniqueItem(term);
            IndexTerm(term, null, 1);
        }
    }

    /// <summary>Forgets the titles, which change with the language.</summary>
    public static void ResetGlossary()
    {
        s_allGlossaryTerms.Clear();
        // Made anew rather than cleared, because the comparer keeps the culture that was current
        // when it was created.
        s_allLocalizedTerms = NewLocalizedTerms();
    }

    private static void IndexTerm(GlossaryTermModel term, GlossaryTermModel? parent, int level)
    {
        term.ParentTerm = parent;
        s_allGlossaryTerms.TryAdd(term.TitleKey, term);
        // When two terms have the same title, the first keeps the entry; the second can still be
        // found by its own key.
        s_allLocalizedTerms.TryAdd(OrvikLocalization.Get(term.TitleKey), term);
        // Title terms are level 1, so terms at level 3 are indexed but those below them are not.
        if (level == GlossaryLevels) return;
        foreach (GlossaryTermModel? below in term.SubTerms)
            if (below != null) IndexTerm(below, term, level + 1);
    }

    private static SortedList<string, GlossaryTermModel> NewLocalizedTerms() => new(StringComparer.CurrentCulture);
}
