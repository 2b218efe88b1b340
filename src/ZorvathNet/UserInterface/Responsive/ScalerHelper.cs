namespace ZorvathNet.UserInterface;

/// <summary>Scales things evenly, so that what was laid out for one size fits this object.</summary>
public sealed class ScalerHelper : Component
{
    [Saved] private Vector2 _referenceSize = Vector2.One;
    [Saved] private Transform[] _targets = [];

    protected override void OnEnabled() => OnSizeChanged();

    protected override void OnSizeChanged()
    {
        Vector2 fit = ((LayoutRect)Transform).Size / _referenceSize;
        foreach (Transform target in _targets) target.LocalScale = new(MathF.Min(fit.X, fit.Y));
    }
}
