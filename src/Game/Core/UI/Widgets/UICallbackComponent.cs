/*
 * Forwards parameterless calls to the audio controller and to the title scene's camera blur,
 * keeping no state.
 */
namespace Orvik.Core;

/// <summary>Sounds and blur that layouts and animations can call by name.</summary>
public sealed class UICallbackComponent : Component
{
    public void PlayButtonClick() => AudioController.Post(AudioConstants.UI_CLICK);

    public void PlayMenuOpening() => AudioController.Post(AudioConstants.UI_MENU_OPEN);

    public void PlayMenuClosing() => AudioController.Post(AudioConstants.UI_MENU_CLOSE);

    /// <summary>
    /// The title scene's controller and its blur must exist when this is called.
    /// </summary>
    public void EnableBlur() => TitlesceneController.Instance.MainCameraBlur.Enabled = true;

    public void DisableBlur() => TitlesceneController.Instance.MainCameraBlur.Enabled = false;
}
