namespace Rendmark.Engine.Interface;

/// <summary>A list that shows the chosen line, and all lines while it is open.</summary>
public sealed class DropDown : Control, IPointerClick
{
    private const float Margin = 22;
    private const float ArrowWidth = 56;

    /// <summary>Raised with the index whenever another line is really chosen, by the player or by code.</summary>
    public Signal<int> Changed = new();

    [Saved] private List<string> _lines = [];
    [Saved] private int _index;
    [Saved] private Label? _caption;

    private DropDownMenu? _menu;

    public DropDown() => Style = WidgetStyles.DropDown;

    public IReadOnlyList<string> Lines => _lines;

    /// <summary>The chosen line; -1 shows none and tells nobody. What lies beyond the end is the last line.</summary>
    public int Index
    {
        get => _index;
        set
        {
            int before = _index;
            SetSilently(value);
            if (_index != before && _index >= 0) Changed.Raise(_index);
        }
    }

    /// <summary>The text that shows while the list is closed.</summary>
    public string Caption => _index >= 0 && _index < _lines.Count ? _lines[_index] : "";

    public bool IsOpen => _menu.Exists();

    protected override bool LooksOn => IsOpen;

    /// <summary>Chooses a line without telling anybody.</summary>
    public void SetSilently(int index)
    {
        _index = Numbers.Clamp(index, -1, Math.Max(0, _lines.Count - 1));
        ShowCaption();
    }

    /// <summary>Empties the list. What is added next stands on its first line.</summary>
    public void Clear()
    {
        _lines.Clear();
        SetSilently(0);
    }

    public void Add(IEnumerable<string> lines)
    {
        _lines.AddRange(lines);
        ShowCaption();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button != 0 || !IsUsable || _lines.Count == 0) return;
        _menu = DropDownMenu.Open(this);
        ShowState();
    }

    public void Close()
    {
        if (!IsOpen) return;
        _menu!.Object.Destroy();
        ShowState();
    }

    protected override void OnCreated()
    {
        if (_caption == null)
        {
            LayoutRect rect = LayoutRect.Create("Caption", Object);
            rect.Fill(Margin, 0, ArrowWidth, 0);
            _caption = rect.Object.Add<Label>();
            _caption.TakesPointer = false;
            _caption.FitsRoom = true;
        }
        ShowCaption();
    }

    protected override void OnDisabled() => Close();

    private void ShowCaption()
    {
        if (_caption.Exists()) _caption.Text = Caption;
    }
}
