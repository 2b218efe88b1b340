namespace ZorvathNet.UserInterface;

/// <summary>Gives the aspect fitter on its object the shape of the window, drawn out along its longer side.</summary>
public sealed class AspectRatioAdjuster : DisplayFollower
{
    [Saved] private float _customAdjuster = 1;

    protected override void Follow()
    {
        if (_customAdjuster == 0) return;
        Get<AspectFitter>()!.Ratio = Screen.Size.X / Screen.Size.Y * (UITools.IsPortrait ? 1 / _customAdjuster : _customAdjuster);
    }
}
