namespace Rendmark.Engine.Interface;

/// <summary>
/// The base of everything that is drawn in the interface. A derived class says in <see cref="Build"/> which pieces it
/// consists of; they are kept until it calls <see cref="Rebuild"/>, or its size or the screen's scale changes.
/// Colour, alpha, place and clipping come on top and never need a rebuild.
/// </summary>
[InterfacePart]
public abstract class Graphic : Component
{
    [Saved] private Color _color = Color.White;
    [Saved] private Material? _material;
    [Saved] private bool _takesPointer = true;

    private readonly Shape _shape = new();
    private PixelTexture? _shown;
    private PixelTexture? _awaited;
    private Vector2 _builtSize;
    private bool _isBuilt;
    private float _opacity = 1;

    /// <summary>True when the pointer meets the graphic; what lies behind is shielded then.</summary>
    public bool TakesPointer { get => _takesPointer; set => Set(ref _takesPointer, value); }

    public Color Color
    {
        get => _color;
        set
        {
            Set(ref _color, value);
            if (ColorsItself) Rebuild();
        }
    }

    /// <summary>The alpha of the colour.</summary>
    public float Alpha { get => _color.A; set => Color = _color.WithAlpha(value); }

    /// <summary>Fades the graphic apart from its colour, from 0 to 1.</summary>
    public float Opacity { get => _opacity; set => Set(ref _opacity, value); }

    /// <summary>Moves the texture. Shared by all that have the same one; call <see cref="Rebuild"/> after changing it.</summary>
    public Material? Material { get => _material; set => Set(ref _material, value); }

    public LayoutRect Rect => (LayoutRect)Transform;

    /// <summary>Real pixels for one layout unit: the scale to paint in.</summary>
    protected internal float PixelScale { get; private set; } = 1;

    /// <summary>
    /// True when the pieces carry the colour themselves, as the letters of a text do, where some words have another.
    /// Only the alpha of <see cref="Color"/> is laid over them then.
    /// </summary>
    protected internal virtual bool ColorsItself => false;

    /// <summary>Asks for <see cref="Build"/> before the next drawing.</summary>
    public void Rebuild()
    {
        _isBuilt = false;
        Drawing.Touch();
    }

    /// <summary>Fills the empty shape with the pieces of this graphic.</summary>
    protected abstract void Build(Shape shape);

    /// <summary>
    /// The picture of a painting. While a slow one is under way this is the graphic's former picture, or null, and
    /// the graphic is built again when the new one is there.
    /// </summary>
    protected PaintedPicture? GetPainted(Painting painting) => Show(PaintShop.Take(painting));

    /// <summary>Like <see cref="GetPainted"/>, for a picture from a file.</summary>
    protected T? GetReady<T>(T wanted) where T : PixelTexture
    {
        PaintShop.Take(wanted);
        return Show(wanted);
    }

    private T? Show<T>(T wanted) where T : PixelTexture
    {
        LetGo(ref _awaited);
        if (!wanted.IsReady && !wanted.IsQuick)
        {
            _awaited = wanted;
            PaintShop.Queue(wanted);
            return _shown as T;
        }
        LetGo(ref _shown);
        _shown = wanted;
        return wanted;
    }

    /// <summary>The pieces as they are now, built anew if anything changed that they depend on.</summary>
    internal Shape GetShape(float pixelScale)
    {
        if (_isBuilt && _awaited is not { IsReady: true } && pixelScale == PixelScale && Rect.Size == _builtSize) return _shape;
        _isBuilt = true;
        PixelScale = pixelScale;
        _builtSize = Rect.Size;
        _shape.Clear();
        try
        {
            Build(_shape);
            for (int i = 0; i < Object.Components.Count; i++)
                if (Object.Components[i] is IShapeEditor editor && Object.Components[i].IsRunning) editor.Edit(_shape);
        }
        catch (Exception error)
        {
            Log.Exception(error, this);
        }
        return _shape;
    }

    /// <summary>Has everything painted that the graphic will show. What stands in the world shows no fixed size.</summary>
    internal void PaintAhead()
    {
        if (Canvas.Of(Object) is not { Kind: not CanvasKind.World } canvas) return;
        GetShape(PaintScale.For(canvas.Factor, new Vector2(Rect.ToWorld.M11, Rect.ToWorld.M12).Length()));
        if ((_awaited ?? _shown) is { IsReady: false } texture)
        {
            if (texture is PaintedPicture painted) painted.IsForLater = true;
            PaintShop.Queue(texture);
        }
        if (!IsRunning) LetGo();
    }

    private protected override void OnRunningChanged()
    {
        Rebuild();
        if (!IsRunning) LetGo();
    }

    private void LetGo()
    {
        LetGo(ref _shown);
        LetGo(ref _awaited);
    }

    private static void LetGo(ref PixelTexture? texture)
    {
        if (texture != null) PaintShop.GiveBack(texture);
        texture = null;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Drawing.Touch();
    }
}
