namespace Orvik.Qelm;

/// <summary>The title scene.</summary>
public sealed partial class TitlesceneController : SingletonBehaviour<TitlesceneController>
{
    public CameraBlur MainCameraBlur = null!;
}
