namespace Orvik.Qelm.Titlescene;

/// <summary>Opens the title: the picture, then what players are told once, then the menu.</summary>
public sealed class UITitleAnimationController : SingletonBehaviour<UITitleAnimationController>
{
    public Button SkipButton = null!;

    /// <summary>As if the player had pressed the button.</summary>
    public void SkipAnimation() => SkipButton.Click();
}
