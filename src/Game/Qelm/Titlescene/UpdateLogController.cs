using System.Globalization;

namespace Orvik.Qelm.Titlescene;

/// <summary>Tells what is new in this version.</summary>
public sealed class UpdateLogController : OnceOnlyPopup
{
    /// <summary>The scene's text has a place for the version.</summary>
    public Label UpdateTitle = null!;

    /// <summary>Players only see the log when they ask for it.</summary>
    public bool IgnoreDisplay;

    public void Init() => ShowAsNews();

    protected override void OnCreated() =>
        UpdateTitle.Text = string.Format(CultureInfo.InvariantCulture, UpdateTitle.Text, ProgramFacts.Version);
}
