namespace Rendmark.Engine.Text;

/// <summary>
/// A text on the screen or in the world. It looks as its style says; a colour other than white and a size of its own
/// come before the style's. Tags show as text: <see cref="RichLabel"/> reads them.
/// </summary>
public class Label : Graphic, ILayoutNeed
{
    [Saved] private string _text = "";
    [Saved] private string _term = "";
    [Saved] private string _style = "Body";
    [Saved] private float _size;
    [Saved] private Alignment _align = Alignment.MiddleLeft;
    [Saved] private bool _wraps = true;
    [Saved] private bool _fitsRoom;
    [Saved] private float _smallestSize = 16;
    [Saved] private bool _shortens;

    private string _state = "";
    private TextLayout? _layout;
    private TextJob _job;
    private Color[]? _corners;

    static Label()
    {
        TextLayouts.Outdated += RefreshAll;
        TermTables.Refreshed += TranslateAll;
    }

    /// <summary>What it shows. Setting it ends the tie to a term.</summary>
    public string Text
    {
        get => _text;
        set
        {
            _term = "";
            Change(ref _text, value);
        }
    }

    /// <summary>
    /// The key of a term: the label shows its text in the player's language, also when that changes. Without a key it
    /// shows nothing.
    /// </summary>
    public string Term
    {
        get => _term;
        set
        {
            _term = value;
            if (value == "") Change(ref _text, "");
            else Translate();
        }
    }

    /// <summary>Names the kind of text in the style sheet.</summary>
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>How the widget around the text stands, one of <see cref="WidgetStates"/>. Some styles have other colours then.</summary>
    public string State { get => _state; set => Change(ref _state, value); }

    /// <summary>In layout units for one em. While the text fits itself to its room this is the size that it found.</summary>
    public float Size { get => ToJob().Size; set => Change(ref _size, value); }

    public Alignment Align { get => _align; set => Change(ref _align, value); }

    /// <summary>Whether lines are broken at the label's width.</summary>
    public bool Wraps { get => _wraps; set => Change(ref _wraps, value); }

    /// <summary>Makes the text smaller where its room is too small.</summary>
    public bool FitsRoom { get => _fitsRoom; set => Change(ref _fitsRoom, value); }

    /// <summary>Where <see cref="FitsRoom"/> ends.</summary>
    public float SmallestSize { get => _smallestSize; set => Change(ref _smallestSize, value); }

    /// <summary>Ends a text that is too long for its one line with an ellipsis.</summary>
    public bool Shortens { get => _shortens; set => Change(ref _shortens, value); }

    /// <summary>Every character in its place, as the label is now.</summary>
    public TextLayout Layout
    {
        get
        {
            TextJob job = ToJob();
            if (_layout != null && job == _job) return _layout;
            _job = job;
            _corners = null;
            return _layout = TextLayouts.Get(job);
        }
    }

    /// <summary>
    /// Four colours for each character: lower left, upper left, upper right, lower right. Change them and call
    /// <see cref="ShowCorners"/>; they last until the text is laid out anew.
    /// </summary>
    public Color[] Corners
    {
        get
        {
            TextLayout layout = Layout;
            return _corners ??= [.. layout.Characters.SelectMany(letter => Enumerable.Repeat(ColorOf(letter), 4))];
        }
    }

    protected internal override bool ColorsItself => true;

    protected virtual bool IsRich => false;

    public void ShowCorners() => Rebuild();

    /// <summary>Gives the characters their own colours again.</summary>
    public void ResetCorners()
    {
        _corners = null;
        Rebuild();
    }

    /// <summary>The index in <see cref="TextLayout.Links"/> of the link under a point of the screen, or -1.</summary>
    public int LinkAt(Vector2 screenPoint)
    {
        Vector2 point = ScreenSpace.ToLocalPoint(Rect, screenPoint);
        Area place = PlaceOf(Layout);
        return Layout.LinkAt(new(point.X - place.X, place.Top - point.Y));
    }

    /// <summary>The id of the link under a point of the screen; null where there is none.</summary>
    public string? LinkIdAt(Vector2 screenPoint) => LinkAt(screenPoint) is >= 0 and var link ? Layout.Links[link].Id : null;

    /// <summary>The part of the screen that a link covers, with the whole height of its lines.</summary>
    /// <param name="link">Its index in <see cref="TextLayout.Links"/>.</param>
    public Area CoverOfLink(int link)
    {
        TextCharacter[] letters = [.. Layout.Characters.Where(letter => letter.Link == link)];
        Area text = PlaceOf(Layout), room = Rect.Area, cover = ScreenSpace.Cover(Rect);
        Vector2 scale = cover.Size / room.Size;
        Vector2 min = new(text.X + letters.Min(letter => letter.Left), text.Top - Layout.Lines[letters[^1].Line].Bottom);
        Vector2 max = new(text.X + letters.Max(letter => letter.Right), text.Top - Layout.Lines[letters[0].Line].Top);
        Vector2 corner = new Vector2(cover.X, cover.Y) + (min - new Vector2(room.X, room.Y)) * scale, size = (max - min) * scale;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    LayoutNeed ILayoutNeed.GetNeed(int axis)
    {
        // At its full size: a text that was made smaller for its room would never ask for more.
        TextJob job = ToFullJob();
        float width = axis == 1 && _wraps ? Rect.Size.X : float.PositiveInfinity;
        return new(Preferred: TextLayouts.Get(job with { Width = width, Align = TextAlign.Left }).Size.On(axis));
    }

    protected override void OnEnabled()
    {
        // The widget around the text tells it all later changes.
        if (Object.FindAbove<Control>(includeInactive: true) is { } control) State = control.State;
    }

    protected override void Build(Shape shape)
    {
        TextLayout layout = Layout;
        if (layout.Characters.Count == 0 || GetPainted(new TextPainting(layout, _job, IsDark(OwnColor), PixelScale)) is not { } picture)
            return;
        new LabelPieces(layout, picture, PlaceOf(layout), _job.Size).AddTo(shape, _corners, ColorOf);
    }

    protected override void OnCreated() => Translate();

    private static void TranslateAll()
    {
        foreach (Label label in Stage.FindAll<Label>(includeInactive: true)) label.Translate();
    }

    private void Translate()
    {
        if (_term != "") Change(ref _text, TermTables.Show(_term));
    }

    private static void RefreshAll()
    {
        foreach (Label label in Stage.FindAll<Label>(includeInactive: true)) label.Refresh();
    }

    private void Refresh()
    {
        _layout = null;
        Rebuild();
        Rect.MarkForLayout();
    }

    private TextJob ToFullJob()
    {
        TextStyle style = StyleSheet.Find(_style, _state);
        return new TextJob(_text, style, _size > 0 ? _size : style.Size, _wraps ? Rect.Size.X : float.PositiveInfinity,
            IsRich, ToTextAlign());
    }

    /// <summary>The text as it stands in its room.</summary>
    private TextJob ToJob()
    {
        TextJob job = ToFullJob();
        Vector2 room = Rect.Size;
        if (_fitsRoom) job = job with { Size = TextLayouts.FindSize(job, room, _smallestSize) };
        return _shortens ? job with { Text = TextLayouts.Shorten(job, room.X) } : job;
    }

    private TextAlign ToTextAlign() => (TextAlign)((int)_align % 3);

    /// <summary>Where the lines stand, measured from the pivot.</summary>
    private Area PlaceOf(TextLayout layout)
    {
        Area room = Rect.Area;
        Vector2 size = layout.Extent;
        float across = _wraps ? 0 : (int)_align % 3 / 2f, down = (int)_align / 3 / 2f;
        return new(room.X + (room.Width - size.X) * across, room.Top - size.Y - (room.Height - size.Y) * down, size.X, size.Y);
    }

    private Color OwnColor => Color with { A = 1 } == Color.White ? _job.Style.Color : Color with { A = 1 };

    private static bool IsDark(Color color) => color.R * 0.3f + color.G * 0.6f + color.B * 0.1f < 0.4f;

    private Color ColorOf(TextCharacter letter) => letter.Color ?? OwnColor;

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Object == null) return;
        Rebuild();
        Rect.MarkForLayout();
    }
}
