namespace Rendmark.Engine.World;

/// <summary>
/// A text in the world, hidden by what stands in front of it. It reads from left to right when one looks along its
/// forward axis, and its middle is the object's place.
/// </summary>
public sealed class WorldText : Renderer
{
    /// <summary>Pixels for one em: enough for a number that fills a cell on a large screen, and for small print on the ground.</summary>
    private const float PixelsOfTag = 96, PixelsOfSign = 56;

    /// <summary>The room at the ends of a plate, in heights of a letter.</summary>
    private const float PlateEnds = 0.6f;

    [Saved] private string _text = "";
    [Saved] private string _style = "Number";
    [Saved] private bool _isRich;

    private TextLayout? _layout;
    private PaintedPicture? _picture;

    /// <summary>The height of one em in the world.</summary>
    public float Size = 0.4f;

    /// <summary>How far the middle of the text is from the object's place, to its right and up. It turns with the text.</summary>
    public Vector2 Offset;

    /// <summary>A text with a plate of this colour behind it is a name tag, which nothing hides.</summary>
    public Color? Plate;

    /// <summary>Not even other name tags cover it.</summary>
    public bool IsForemost;

    public string Text { get => _text; set => Change(ref _text, value); }

    /// <summary>Names the kind of text in the style sheet.</summary>
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>Whether tags are read or shown.</summary>
    public bool IsRich { get => _isRich; set => Change(ref _isRich, value); }

    public override Box Bounds =>
        Box.Around(new Vector3(Offset, 0), new Vector3(TextSize, 0)).Moved(Transform.ToWorld);

    /// <summary>The text with some room at its ends.</summary>
    public Vector2 PlateSize => TextSize + new Vector2(Size * PlateEnds, 0);

    internal override MaterialKind Kind => MaterialKind.Print;

    internal Area PlateArea => AroundMiddle(PlateSize);

    /// <summary>Signs lie on frames and tinted cells, and plates that can be seen on signs.</summary>
    internal override int Order => base.Order + (IsForemost ? 3 : Plate is { A: > 0 } ? 2 : 1);

    private Vector2 TextSize => _text.Length == 0 ? Vector2.Zero : Layout.Extent * Size / PixelsPerEm;

    private float PixelsPerEm => Plate == null ? PixelsOfSign : PixelsOfTag;

    private TextLayout Layout => _layout ??= TextLayouts.Get(Job);

    // Any ground may lie below it.
    private TextJob Job => new(_text, StyleSheet.Find(_style) with { HasShadow = true }, PixelsPerEm, IsRich: _isRich);

    /// <summary>The painted text with its place around the middle, in units of the world; null when it is empty.</summary>
    internal PaintedPicture? GetPicture(out Area place)
    {
        place = default;
        if (_text.Length == 0) return null;
        _picture ??= PaintShop.Take(new TextPainting(Layout, Job, IsDark: false, Scale: 1));
        place = _picture.PlaceOn(AroundMiddle(TextSize));
        return _picture;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Forget();
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        _layout = null;
        Forget();
    }

    private Area AroundMiddle(Vector2 size) => new(Offset.X - size.X / 2, Offset.Y - size.Y / 2, size.X, size.Y);

    private void Forget()
    {
        if (_picture != null) PaintShop.GiveBack(_picture);
        _picture = null;
    }
}
