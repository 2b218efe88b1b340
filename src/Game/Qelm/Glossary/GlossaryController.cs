/*
 * Runs the glossary screen: it fills the rows of the tree, tracks which are selected and keeps the
 * page beside them in step. Opening resets everything and makes the title rows; the main and sub
 * rows exist only below an opened row, in one container per level that moves beneath it.
 * UITermSelected records a choice, and a choice in the tree and one in the search results replace
 * each other. SelectTermModel goes the other way, from a term to its rows and its page. Links also
 * push the term being left onto a stack, which the back button pops.
 */
namespace Orvik.Qelm.Glossary;

/// <summary>The rule book: a tree of terms on three levels or the results of a search, beside the page of the chosen term.</summary>
public sealed partial class GlossaryController : UIDialogAlpha, IHubPart
{
    // Each pool's object holds its rows. The main terms lie among the title rows, the sub terms among the main rows.
    public PrefabPool TitleTermPool = null!;
    public PrefabPool MainTermPool = null!;
    public PrefabPool SubTermPool = null!;

    public ScrollView LeftScrollView = null!;
    public GlossaryPage Page = null!;
    public SceneObject BackButton = null!;
    public Label BackButtonText = null!;
    public SceneObject ButtonFAQ = null!;

    private readonly List<UITerm> _UITitleTerms = [];
    private readonly List<UITerm> _UIMainTerms = [];
    private readonly List<UITerm> _UISubTerms = [];
    private readonly Stack<GlossaryTermModel> _PreviousTermsStack = [];

    private UITerm? _UISelectedTitleTerm;
    private UITerm? _UISelectedMainTerm;
    private UITerm? _UISelectedSubTerm;

    /// <summary>
    /// A missing language setting and an empty link both lead to the English address.
    /// </summary>
    private static string FAQLink => PersistentGameObject.Instance.CurrentLanguageSettings?.FAQLink is { Length: > 0 } link
        ? link
        : DataConstants.ENGLISH_FAQ_URL;

    /// <summary>
    /// Meant to run once: on Windows each call doubles the scroll speed again.
    /// </summary>
    public void Initialize()
    {
        SetWindowsScrollSpeed();
        Close();
    }

    /// <summary>Opens the book, or turns to the page if it is open.</summary>
    public void ShowTerm(GlossaryTermModel term)
    {
        // Opening comes first, because it clears the page and makes the rows that SelectTermModel
        // searches.
        if (!IsVisible) Show(tween: true, blur: true);
        SelectTermModel(term);
    }

    public void SortTitleTerms()
    {
        // Moving each row to the end in sorted order leaves them all sorted: C, A, B becomes C, B,
        // A, then C, A, B, then A, B, C. Only the display changes; the list keeps its order.
        UITerm[] sorted = [.. _UITitleTerms.OrderBy(row => TitleOf(row.TermModel!), StringComparer.CurrentCulture)];
        foreach (UITerm row in sorted) row.Object.MoveToLast();
    }

    public void FillMainTerms(UITerm titleRow) => FillLevel(MainTermPool, _UIMainTerms, titleRow);

    public void FillSubTerms(UITerm mainRow) => FillLevel(SubTermPool, _UISubTerms, mainRow);

    public void ClearMainTerms()
    {
        // Works from the lowest level up, and drops each selection before its rows return to the
        // pool, so that no field keeps a returned row.
        ClearSubTerms();
        ClearSelectedTerm(_UISelectedMainTerm);
        ClearLevel(MainTermPool, _UIMainTerms);
    }

    public void ClearSubTerms()
    {
        ClearSelectedTerm(_UISelectedSubTerm);
        ClearLevel(SubTermPool, _UISubTerms);
    }

    /// <summary>Makes a row the selected one of its level.</summary>
    public void UITermSelected(UITerm row)
    {
        OrvikDebug.LogFormat("UITermSelected {0}", row.TermModel);
        switch (row)
        {
            case UITitleTerm:
                // Must precede Select: it also clears the selected title, and would undo the new
                // choice if it came after.
                SelectSearchResult(null);
                Select(ref _UISelectedTitleTerm, row);
                break;
            case UIMainTerm: Select(ref _UISelectedMainTerm, row); break;
            case UISubTerm: Select(ref _UISelectedSubTerm, row); break;
            default: SelectSearchResult(row.TermModel); break;
        }
    }

    public void ClearSelectedTerm(UITerm? row)
    {
        if (row == null) return;
        row.IsSelected = false;
        // Rows are compared by reference, and the matching level forgets its selection. A row that
        // is selected nowhere only loses its mark.
        if (row == _UISelectedTitleTerm) _UISelectedTitleTerm = null;
        else if (row == _UISelectedMainTerm) _UISelectedMainTerm = null;
        else if (row == _UISelectedSubTerm) _UISelectedSubTerm = null;
        else if (_UISearchedTerms.Contains(row)) _selectedSearchResult = null;
    }

    /// <summary>The players have closed a row: the page shows the term above it, or nothing.</summary>
    public void FillRightSectionWithHigherTerm(UITerm row)
    {
        OrvikDebug.LogFormat("FillRightSectionWithHigherTerm {0}", row.TermModel);
        // Cleared first, so that the lookup falls through to the level above. Selections below
        // this row must be gone already, since the lookup takes the deepest one.
        ClearSelectedTerm(row);
        if (GetCurrentSelectedTermModel() is { } higher) Page.FillRightSection(higher);
        else Page.ClearRightSection();
    }

    /// <summary>Opens the tree down to a term, and shows its page.</summary>
    public void SelectTermModel(GlossaryTermModel? term)
    {
        if (term == null) return;
        List<GlossaryTermModel> path = [];
        // Inserting at the front puts the topmost ancestor first: a sub term S under M under T
        // gives T, M, S. The chain of parents must end in null.
        for (GlossaryTermModel? step = term; step != null; step = step.ParentTerm) path.Insert(0, step);
        List<UITerm>[] levels = [_UITitleTerms, _UIMainTerms, _UISubTerms];
        // Order matters: each list is searched only when its turn comes, after the click on the
        // level above has had the chance to fill it. A step without a row is skipped.
        foreach ((GlossaryTermModel step, List<UITerm> rows) in path.Zip(levels))
            rows.Find(row => step.IsEqualTo(row.TermModel))?.OnTermClicked(UIClick: false);
        // During a search the tree is switched off; OnInputSearchChanged selects the term again
        // when the search ends, and the scrolling happens then.
        if (!IsSearching) ScrollToSelection();
        Page.FillRightSection(term);
    }

    /// <summary>
    /// The deepest selected row wins, then the search result; null if nothing is chosen.
    /// </summary>
    public GlossaryTermModel? GetCurrentSelectedTermModel() =>
        (_UISelectedSubTerm ?? _UISelectedMainTerm ?? _UISelectedTitleTerm)?.TermModel ?? _selectedSearchResult;

    /// <summary>Turns to a term, and remembers the way back.</summary>
    public void FollowLink(GlossaryTermModel term)
    {
        // Taken before SelectTermModel changes the selection, or the way back would lead to the
        // new term.
        AddTermToHistory(GetCurrentSelectedTermModel());
        SyncRevertButton();
        SelectTermModel(term);
    }

    public void ClearHistory()
    {
        _PreviousTermsStack.Clear();
        SyncRevertButton();
    }

    public void OnRevertSearchClick()
    {
        // The term being left is not pushed, so going back shortens the history each time.
        if (_PreviousTermsStack.TryPop(out GlossaryTermModel? previous)) SelectTermModel(previous);
        SyncRevertButton();
    }

    public void OnBackClicked()
    {
        AudioController.Post(AudioConstants.UI_CLICK);
        Hide();
        UIGame.Instance.HeroMenu.SetContentVisibility(true);
        if (TitlesceneController.IsInitialized) TitlesceneController.Instance.MainCameraBlur.Enabled = false;
    }

    public void OnLinkFAQClicked() => Browser.Open(FAQLink);

    /// <summary>The rows are made at each opening: the catalogue is filled later than the hub, and anew for each language.</summary>
    protected override void OnTweenShowStart()
    {
        // Drops selections and lower rows before FillTitleTerms returns the title rows they depend
        // on.
        Close();
        FillTitleTerms();
        InputSearch.Hint = OrvikLocalization.Get("UI_GLOSSARY_SEARCH");
        ButtonFAQ.IsSwitchedOn = FAQLink != "";
    }

    internal static string TitleOf(GlossaryTermModel term) => OrvikLocalization.Get(term.TitleKey);

    private void Close()
    {
        // Precedes the emptying of the search field, so that an OnInputSearchChanged that follows
        // finds no term to reopen.
        SelectSearchResult(null);
        ClearSearchText();
        ClearHistory();
        Page.ClearRightSection();
        LeftScrollView.Position = Vector2.UnitY;
    }

    private void FillTitleTerms()
    {
        TitleTermPool.ReturnAll();
        _UITitleTerms.Clear();
        SpawnRows(TitleTermPool, _UITitleTerms, UserCollectionManager.GetAllTitleTerms());
        SortTitleTerms();
    }

    private void FillLevel(PrefabPool pool, List<UITerm> rows, UITerm above)
    {
        // Adds to the list without emptying it, so the level must have been cleared before.
        SpawnRows(pool, rows, above.TermModel!.SubTerms);
        // From the first place, the container moves the row up by one as it takes its index.
        pool.Object.MoveToFirst();
        // With the container at 0 and the row at 4, taking index 4 shifts the row to 3, and the
        // container lies right below it.
        pool.Object.SiblingIndex = above.Object.SiblingIndex;
        pool.Object.IsSwitchedOn = rows.Count > 0;
    }

    private void SpawnRows(PrefabPool pool, List<UITerm> rows, IEnumerable<GlossaryTermModel> terms)
    {
        foreach (GlossaryTermModel term in terms.OfType<GlossaryTermModel>())
        {
            UITerm row = pool.SpawnLast<UITerm>();
            row.SyncTo(this, term);
            rows.Add(row);
        }
    }

    /// <summary>
    /// Leaves the selection fields alone; callers clear those first.
    /// </summary>
    private static void ClearLevel(PrefabPool pool, List<UITerm> rows)
    {
        pool.Object.IsSwitchedOn = false;
        pool.ReturnAll();
        rows.Clear();
    }

    private static void Select(ref UITerm? selected, UITerm row)
    {
        // Unmarking comes before marking, so choosing the selected row again leaves it marked.
        selected?.IsSelected = false;
        selected = row;
        row.IsSelected = true;
    }

    /// <summary>The topic goes to the top, unless that leaves the chosen row out of sight.</summary>
    private void ScrollToSelection()
    {
        // Without a selected title there is nothing to scroll to. Otherwise the layout is brought
        // up to date first, as rows may have just been added and the scrolling relies on their
        // places.
        if (_UISelectedTitleTerm is not { } title) return;
        ((LayoutRect)TitleTermPool.Transform).LayOutNow();
        // Starting from the bottom makes the title stop at the upper edge as it comes into view;
        // the second call then moves the view only if the chosen row lies outside.
        LeftScrollView.Position = Vector2.Zero;
        LeftScrollView.BringIntoView((LayoutRect)title.Transform);
        LeftScrollView.BringIntoView((LayoutRect)(_UISelectedSubTerm ?? _UISelectedMainTerm ?? title).Transform);
    }

    private void AddTermToHistory(GlossaryTermModel? term)
    {
        if (term == null) OrvikDebug.Log("No term to push");
        else _PreviousTermsStack.Push(term);
    }

    private void SyncRevertButton()
    {
        // The button shows only while there is a way back, and names the term on top of the stack
        // without removing it.
        BackButton.IsSwitchedOn = _PreviousTermsStack.TryPeek(out GlossaryTermModel? previous);
        BackButtonText.Text = previous == null ? "" : OrvikLocalization.Format("UI_GLOSSARY_BACK_FORMATTED", TitleOf(previous));
    }

    private void SetWindowsScrollSpeed()
    {
        if (!OperatingSystem.IsWindows()) return;
        LeftScrollView.Sensitivity *= 2;
        Page.RightScrollView.Sensitivity *= 2;
    }
}
