namespace Orvik.Qelm;

/// <summary>A ghost of a graphic that grows out from behind it and fades.</summary>
public sealed class UIPulseGraphicEffect : Component, IShapeEditor
{
    private static readonly List<UIPulseGraphicEffect> _effectsPool = [];

    private float _intensity = 0.5f;
    private float _alpha = 1;
    private Graphic? _target;

    /// <summary>The size of the ghost; 1 is that of the graphic.</summary>
    public float Intensity { get => _intensity; set => Set(ref _intensity, value); }

    public float Alpha { get => _alpha; set => Set(ref _alpha, value); }

    /// <summary>The effect of a graphic, made when it has none yet.</summary>
    public static UIPulseGraphicEffect Get(Graphic graphic)
    {
        if (_effectsPool.Find(known => known._target == graphic) is { } effect) return effect;
        effect = graphic.Object.Add<UIPulseGraphicEffect>();
        effect._target = graphic;
        _effectsPool.Add(effect);
        return effect;
    }

    public void Pulse(float intensity, float startAlpha, float time)
    {
        if (!_target.Exists()) return;
        Tween.CancelAll(_target.Object);
        Tween.Number(this, 0, 1, time, part =>
        {
            Intensity = 1 + part * (intensity - 1);
            Alpha = startAlpha * (1 - part);
        }).Ease(Curve.OutSine);
    }

    void IShapeEditor.Edit(Shape shape) => ModifyMesh(shape);

    protected override void OnDestroyed() => _effectsPool.Remove(this);

    /// <summary>Puts the ghost in the place of the graphic's pieces and the pieces themselves on top.</summary>
    private void ModifyMesh(Shape shape)
    {
        if (_alpha > 0) ApplySizeAndAlpha(shape.Corners, 0, shape.Corners.Count, _intensity, _alpha);
    }

    private static void ApplySizeAndAlpha(List<Corner> vertices, int start, int end, float size, float alpha)
    {
        for (int i = start; i < end; i++)
        {
            Corner own = vertices[i];
            vertices.Add(own);
            vertices[i] = own with { Place = own.Place * size, Color = own.Color.WithAlpha(alpha) };
        }
    }

    private void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        _target.OrNone()?.Rebuild();
    }
}
