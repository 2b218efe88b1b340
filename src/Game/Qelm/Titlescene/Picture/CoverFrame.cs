namespace Orvik.Qelm.Titlescene;

/// <summary>
/// Shows a picture that is put together for one size over any screen: enlarges it until it covers this object, and keeps
/// its focus in view.
/// </summary>
public sealed class CoverFrame : Component
{
    public LayoutRect Picture = null!;

    /// <summary>The part, from 0 to 1 on each axis, that is never cut away.</summary>
    public Vector2 Focus = new(0.5f);

    protected override void OnEnabled() => Fit();

    protected override void OnSizeChanged() => Fit();

    private void Fit()
    {
        Vector2 room = ((LayoutRect)Transform).Size, size = Picture.Size, ratio = room / size;
        float scale = MathF.Max(ratio.X, ratio.Y);
        Picture.LocalScale = new Vector3(scale, scale, 1);
        Picture.AnchoredPosition = (new Vector2(0.5f) - Focus) * (size * scale - room);
    }
}
