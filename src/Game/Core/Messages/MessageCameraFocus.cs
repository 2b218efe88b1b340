namespace Orvik.Core;

/// <summary>What the camera looks at while a message shows.</summary>
public enum MessageCameraFocus
{
    /// <summary>The speaker.</summary>
    Self = 0,
    Other = 1,
    None = 2,
}
