namespace Rendmark.Engine.Interface;

/// <summary>The screen as it was when this appeared, out of focus: it lies behind a dialog and keeps eyes on that.</summary>
public sealed class BlurredScreen : Graphic
{
    private BlurredPicture? _picture;

    protected override void OnEnabled() => _picture = BlurredPicture.OfScreen();

    protected override void OnDisabled() => _picture = null;

    protected override void Build(Shape shape)
    {
        if (_picture == null) return;
        shape.Texture = GetReady(_picture);
        shape.Add(Rect.Area);
    }
}
