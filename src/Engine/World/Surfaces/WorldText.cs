namespace Rendmark.Engine.World;

/// <summary>
/// A text in the world, hidden by what stands in front of it. It reads from left to right when one looks along its
/// forward axis, and its middle is the object's place.
/// </summary>
public sealed class WorldText : Renderer
{
    /// <summary>Pixels for one em: enough for a number that fills a cell on a large screen.</summary>
    private const float PixelsPerEm = 96;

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

    public string Text { get => _text; set => Change(ref _text, value); }

    /// <summary>Names the kind of text in the style sheet.</summary>
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>Whether tags are read or shown.</summary>
    public bool IsRich { get => _isRich; set => Change(ref _isRich, value); }

    public override Box Bounds =>
        Box.Around(new Vector3(Offset, 0), new Vector3((_layout?.Extent ?? Vector2.Zero) * Size / PixelsPerEm, 0)).Moved(Transform.ToWorld);

    internal override MaterialKind Kind => MaterialKind.Print;

    /// <summary>The text with some room at its ends.</summary>
    internal Area PlateArea
    {
        get
        {
            Vector2 size = _layout!.Extent * Size / PixelsPerEm + new Vector2(Size * 0.6f, 0);
            return new Area(Offset.X - size.X / 2, Offset.Y - size.Y / 2, size.X, size.Y);
        }
    }

    /// <summary>Signs lie on frames and stains.</summary>
    internal override int Order => base.Order + 1;

    /// <summary>The painted text with its place around the middle, in units of the world; null when it is empty.</summary>
    internal PaintedPicture? GetPicture(out Area place)
    {
        place = default;
        if (_text.Length == 0) return null;
        if (_picture == null)
        {
            // Any ground may lie below it.
            var job = new TextJob(_text, StyleSheet.Find(_style) with { HasShadow = true }, PixelsPerEm, IsRich: _isRich);
            _layout = TextLayouts.Get(job);
            _picture = PaintShop.Take(new TextPainting(_layout, job, IsDark: false, Scale: 1));
        }
        float unit = Size / PixelsPerEm;
        Vector2 size = _layout!.Extent * unit;
        place = _picture.PlaceOn(new Area(Offset.X - size.X / 2, Offset.Y - size.Y / 2, size.X, size.Y));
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
        Forget();
    }

    private void Forget()
    {
        if (_picture != null) PaintShop.GiveBack(_picture);
        _picture = null;
    }
}
