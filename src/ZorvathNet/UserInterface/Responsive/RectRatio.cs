namespace ZorvathNet.UserInterface;

/// <summary>Keeps its object in the shape of a picture, by changing the side that isn't the reference.</summary>
public sealed class RectRatio : Component
{
    public enum AxisToFit
    {
        Width = 0,
        Height = 1,
    }

    [Saved] private Graphic? _target;
    [Saved] private AxisToFit _referenceAxis;

    protected override void OnEnabled() => OnSizeChanged();

    protected override void OnSizeChanged()
    {
        if (((_target as Image)?.Sprite ?? (_target as RawImage)?.Texture) is not { } picture) return;
        var rect = (LayoutRect)Transform;
        rect.SizeDelta = picture.Size * (rect.SizeDelta[(int)_referenceAxis] / picture.Size[(int)_referenceAxis]);
    }
}
