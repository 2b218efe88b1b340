namespace Orvik.Qelm.Titlescene;

/// <summary>Tells what is new in this version.</summary>
public sealed class UpdateLogController : OnceOnlyPopup
{
    /// <summary>Its term has a place for the version.</summary>
    public Label UpdateTitle = null!;

    /// <summary>Players only see the log when they ask for it.</summary>
    public bool IgnoreDisplay;

    private string? _titleTerm;

    public void Init()
    {
        // Setting the text takes the term away, and the language may change before the log opens again.
        _titleTerm ??= UpdateTitle.Term;
        UpdateTitle.Text = OrvikLocalization.Format(_titleTerm, ProgramFacts.Version);
        ShowAsNews();
    }
}
