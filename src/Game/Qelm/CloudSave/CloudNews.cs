namespace Orvik.Qelm;

/// <summary>
/// What other computers have done to the campaigns here. A family leaves the title open and comes back later, so it stays there until
/// somebody has read it.
/// </summary>
internal sealed class CloudNews
{
    private readonly List<string> _unread = [];

    public bool IsWaiting => _unread.Count > 0;

    public void Add(string term, params ReadOnlySpan<string> campaigns) => _unread.AddUniqueItem(ItemTexts.Format(term, [.. campaigns]));

    public void Show()
    {
        if (IsWaiting) UITitlescreen.Instance.PanelCloudNews.Show(string.Join("\n\n", _unread), onRead: _unread.Clear);
    }
}
