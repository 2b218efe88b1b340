namespace Orvik.Qelm;

/// <summary>The title scene.</summary>
public sealed partial class TitlesceneController : SingletonBehaviour<TitlesceneController>
{
    public CameraBlur MainCameraBlur = null!;

    /// <summary>The title of the game in the language of the player.</summary>
    public RawImage LocalizedLogo = null!;
}
