namespace Rendmark.Engine.Interface;

/// <summary>What lay behind this when it appeared, out of focus: it keeps eyes on the dialog in front.</summary>
public sealed class BlurredScreen : Graphic
{
    private BlurredPicture? _picture;

    protected override void OnEnabled() => _picture = Drawing.IsSeen ? BlurredPicture.Behind(this) : null;

    protected override void OnDisabled() => _picture = null;

    protected override void Build(Shape shape)
    {
        if (_picture == null) return;
        shape.Texture = GetReady(_picture);
        shape.Add(Rect.Area);
    }
}
