namespace Rendmark.Engine.World;

/// <summary>The base of everything that cameras see.</summary>
public abstract class Renderer : InPlay<Renderer>
{
    [Saved] private Material? _material;

    private bool _isOwn;

    /// <summary>The material as it came, shared with others. Another one here changes this renderer alone.</summary>
    public Material? SharedMaterial
    {
        get => _material;
        set
        {
            _material = value;
            _isOwn = false;
        }
    }

    /// <summary>A material of this renderer's own, made of the shared one when first asked for.</summary>
    public Material Material
    {
        get
        {
            if (_isOwn) return _material!;
            _isOwn = true;
            return _material = _material?.Copy() ?? new Material();
        }
    }

    internal bool HasOwnMaterial => _isOwn;

    /// <summary>The colour of the renderer's own material.</summary>
    public Color Color
    {
        get => _material?.Color ?? Color.White;
        set => Material.Color = value;
    }

    /// <summary>From 1, solid, down to 0.</summary>
    internal virtual float Alpha => Color.A;

    /// <summary>The box around it in the world.</summary>
    public abstract Box Bounds { get; }

    internal virtual MaterialKind Kind => _material?.Kind ?? MaterialKind.Paint;

    /// <summary>Higher ones are drawn over lower ones, whatever their distance.</summary>
    internal virtual int Order => _material?.Order ?? 0;
}
