/*
 * Keeps in _items the console's entries that reach the chosen severity, with the newest at index
 * 0, and feeds them to the table view as its data source. Enabling binds to the console and
 * rebuilds the list; after that, insertions and removals patch _items and the table in step until
 * disabling unbinds. A change of severity rebuilds the list from the console. The log and the
 * details take turns on the screen, and ShowDetails does the switching.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Lists the console's lines, the newest at the bottom, and shows one whole or the stored values.</summary>
public sealed class ConsoleContentController : Component, ITableViewDataSource
{
    /// <summary>Together these two would give the stored sign-in away.</summary>
    private static readonly string[] SecretKeys = ["key", "RefreshToken"];

    [Saved] private TableView _tableView = null!;
    [Saved] private Label _messageLabel = null!;
    [Saved] private Label _detailsLabel = null!;
    [Saved] private Label _severityLabel = null!;
    [Saved] private SceneObject _keysButton = null!;
    [Saved] private ConsoleTableViewCell _cellPrefab = null!;
    [Saved] private SceneObject _logContent = null!;
    [Saved] private SceneObject _detailsContent = null!;

    private ZorvLogger.Severity _severity;
    private List<Console.Item> _items = [];
    private Console? _console;

    protected override void OnCreated()
    {
        _tableView.DataSource = this;
        _tableView.OnCellSelected += index => ShowDetails($"{_items[index].CompleteLogString}\n\n{_items[index].CompleteStackTrace}");
        // The pattern is false for a null store too, so the button is hidden both without a store
        // and without usage tracking.
        _keysButton.IsSwitchedOn = KeyValueStore.Instance is { TrackKeyValueStoreUsage: true };
    }

    protected override void OnEnabled()
    {
        _console = CoreApplication.Instance.CoreApplicationDelegate?.Console;
        _console?.Bind(Reload, OnInserted, OnRemoved);
        // Going through the slider's handler refreshes the label and the list together, and so
        // picks up entries that came while nothing was bound.
        OnServeritySliderValueChanged((int)_severity);
    }

    protected override void OnDisabled() => _console?.UnBind();

    public int GetNumberOfCellsInTableView(TableView tableView) => _items.Count;

    /// <summary>
    /// Rows share the template's height whatever their text, so no entry has to be measured.
    /// </summary>
    public float GetHeightForCellIndexInTableView(TableView tableView, int index) => _cellPrefab.ComputePreferredHeight();

    public TableViewCell GetCellForIndexInTableView(TableView tableView, int index)
    {
        // A cell that is free for reuse comes first; a new copy is made when there is none. Either
        // way Setup must follow, as a reused cell still shows its former entry.
        var cell = tableView.GetReusableCell(_cellPrefab.ReuseIdentifier) as ConsoleTableViewCell
            ?? _cellPrefab.Object.Copy(tableView.Object).Get<ConsoleTableViewCell>()!;
        cell.Setup(_items[index]);
        return cell;
    }

    public void OnServeritySliderValueChanged(float value)
    {
        // The cast cuts the fraction off, so 2.9 counts as 2.
        _severity = (ZorvLogger.Severity)(int)value;
        _severityLabel.Text = $"Verbose: {_severity}";
        Reload();
    }

    public void OnClearButtonClicked() => _console?.Clear();

    /// <summary>A line that stayed selected would open again with the next entry of the log, which moves it.</summary>
    public void OnCloseDetailsButtonClicked()
    {
        _tableView.SelectedCellIndex = -1;
        ShowDetails(null);
    }

    public void OnDisplayPlayerPrefButtonClicked() =>
        ShowDetails(
            $"<b>Key Value Store</b>\n{string.Concat(KeyValueStore.Instance!.Keys.ToArray().Select(key => Describe(key.Key, key.Value)))}");

    public void OnDeletePlayerPrefButtonClicked() => KeyValueStore.DeleteAll();

    /// <summary>Shows the saves and all else that the game keeps on this computer.</summary>
    public void RevealLocalFilesInFinderButtonClicked() => Browser.OpenFolder(Folders.Data);

    private static string Describe(string key, Type type)
    {
        // The secret keys are tested first, so their values are not even read. Any type but int
        // and float is read as a string.
        string value = SecretKeys.Contains(key) ? "••• <i>(string)</i>"
            : type == typeof(int) ? $"{KeyValueStore.GetInt(key, 0)} <i>(int)</i>"
            : type == typeof(float) ? $"{KeyValueStore.GetFloat(key, 0)} <i>(float)</i>"
            : $"{KeyValueStore.GetString(key, "")} <i>(string)</i>";
        // A key that is listed but not stored turns grey, and the value beside it is then just the
        // default passed above, such as 0.
        return KeyValueStore.HasKey(key) ? $"\n[ <b>{key}</b> = {value} ]" : $"\n<color=#808080FF>[ <b>{key}</b> = {value} ]</color>";
    }

    /// <summary>
    /// Null leads back to the log; an empty text still opens the details.
    /// </summary>
    private void ShowDetails(string? text)
    {
        _detailsLabel.Text = text ?? "";
        (_logContent.IsSwitchedOn, _detailsContent.IsSwitchedOn) = (text == null, text != null);
    }

    /// <summary>
    /// Reads the console itself rather than _items, so the counts include entries that the filter
    /// hides. Without a console it yields nothing.
    /// </summary>
    private IEnumerable<Console.Item> AllItems() => Enumerable.Range(0, _console?.Size ?? 0).Select(index => _console!.ItemAtIndex(index));

    private void Reload()
    {
        _items = [.. AllItems().Where(item => item.Severity >= _severity)];
        ShowCounts();
        _tableView.ReloadData();
    }

    private void OnInserted(int index, Console.Item item)
    {
        ShowCounts();
        if (item.Severity < _severity) return;
        // The list changes before the table is told, so that the number of rows already agrees
        // when the table asks for it.
        _items.Insert(0, item);
        _tableView.InsertCellAtIndex(0);
    }

    /// <summary>It is always the oldest line that goes.</summary>
    private void OnRemoved(int index, Console.Item item)
    {
        ShowCounts();
        // An entry below the chosen severity was never in _items; going on would drop a line that
        // still belongs there.
        if (item.Severity < _severity) return;
        _items.RemoveAt(_items.Count - 1);
        // Count has already shrunk, so it equals the index of the row that went: of 5 rows the
        // last is 4, and 4 remain.
        _tableView.RemoveCellAtIndex(_items.Count);
    }

    private void ShowCounts()
    {
        int errors = AllItems().Count(item => item.Severity >= ZorvLogger.Severity.Error);
        int warnings = AllItems().Count(item => item.Severity == ZorvLogger.Severity.Warning);
        // Info is what is left over: 10 entries with 2 warnings and 1 error give 7. Without a
        // console the subtraction yields null, which prints as a blank.
        _messageLabel.Text =
            $"Info: {_console?.Size - warnings - errors}  <color=#EA9D00>Warning: {warnings}</color>  <color=#FF2E00>Error: {errors}</color>";
    }
}
