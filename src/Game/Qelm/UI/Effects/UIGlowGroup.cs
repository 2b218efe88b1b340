namespace Orvik.Qelm;

/// <summary>Things that glow together to draw the players' eyes.</summary>
public sealed class UIGlowGroup : Component
{
    public SceneObject[] ImageGlows = [];
    public Graphic[] ImageColors = [];

    public void EnableGlows(bool enable)
    {
        foreach (SceneObject glow in ImageGlows) glow.IsSwitchedOn = enable;
        foreach (Graphic image in ImageColors) image.Color = enable ? DataConstants.COLOR_UI_HIGHLIGHT : Color.White;
    }
}
