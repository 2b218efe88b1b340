namespace Orvik.Qelm.UI;

/// <summary>Lets a part of the interface keep its shape in windows that are wider than that.</summary>
public sealed class AspectRatioAdjuster : Component
{
    public AspectFitter? AspectRatioContainer;

    protected override void OnEnabled() => Adjust();

    protected override void OnSizeChanged() => Adjust();

    private void Adjust()
    {
        if (UIGame.IsInitialized) UIGame.Instance.OnAdjustAspectRatioFitter(AspectRatioContainer, isActive: true);
    }
}
