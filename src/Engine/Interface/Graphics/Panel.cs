namespace Rendmark.Engine.Interface;

/// <summary>
/// A part in one of the game's styles: the ground of a dialog, a button, a mask. Without a style it can't be seen, but
/// still takes the pointer.
/// </summary>
public class Panel : Graphic
{
    [Saved] private string _style = "";
    [Saved] private string _state = "";
    [Saved] private string _detail = "";

    /// <summary>Names the painter.</summary>
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>One of <see cref="WidgetStates"/>, or whatever else the style knows; empty for the normal look.</summary>
    public string State { get => _state; set => Change(ref _state, value); }

    /// <summary>What else the style needs: an icon, a face, a colour.</summary>
    public string Detail { get => _detail; set => Change(ref _detail, value); }

    protected override void Build(Shape shape)
    {
        // Margins can be larger than the place around them, above all while things are laid out.
        if (_style.Length == 0 || Rect.Size is { X: < 0 } or { Y: < 0 }) return;
        if (Painters.Find(_style) is not { } painter) throw new InvalidOperationException($"There is no style called \"{_style}\".");
        var job = new PaintJob(_style, Rect.Size, PixelScale, _state, _detail);
        if (GetPainted(new StylePainting(job, painter)) is { } picture) shape.Add(picture, Rect.Area);
    }

    private void Change(ref string field, string value)
    {
        if (field == value) return;
        field = value;
        Rebuild();
    }
}
