namespace Rendmark.Engine.World;

/// <summary>
/// While it is switched on, the picture of the camera on the same object is blurred and dimmed, so that a dialog stands
/// out. The interface stays sharp.
/// </summary>
public sealed class CameraBlur : Component;
