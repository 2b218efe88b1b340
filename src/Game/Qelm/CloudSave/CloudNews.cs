namespace Orvik.Qelm;

/// <summary>
/// What has become of the campaigns here, mostly through other computers. A family leaves the title open and comes back later, or
/// ends the program, so it is kept on the disk until somebody has read it.
/// </summary>
internal sealed class CloudNews
{
    private List<string>? _unread;

    public bool IsWaiting => Unread.Count > 0;

    private List<string> Unread => _unread ??= Read();

    /// <summary>A line for each.</summary>
    private static string NotePath => Path.Combine(SaveLoadController.GetSaveDirectoryParent(), "news.txt");

    public void Add(string term, params ReadOnlySpan<string> campaigns)
    {
        Unread.AddUniqueItem(OrvikLocalization.Format(term, [.. campaigns]));
        Keep();
    }

    /// <summary>What arrives while the panel is open comes after it.</summary>
    public void Show()
    {
        UICloudNews panel = UITitlescreen.Instance.PanelCloudNews;
        if (panel.IsVisible) return;
        string[] shown = [.. Unread];
        panel.Show(string.Join("\n\n", shown), onRead: () =>
        {
            Unread.RemoveAll(shown.Contains);
            Keep();
        });
    }

    private static List<string> Read()
    {
        try
        {
            return File.Exists(NotePath) ? [.. File.ReadLines(NotePath).Where(line => line != "")] : [];
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The news of the campaigns can't be read. {error.Message}");
            return [];
        }
    }

    /// <summary>A full disk shall not end the sync that brings them.</summary>
    private void Keep()
    {
        try
        {
            if (IsWaiting) Files.Write(NotePath, string.Concat(Unread.Select(news => news + "\n")));
            else Files.Delete(NotePath);
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"The news of the campaigns can't be kept. {error.Message}");
        }
    }
}
