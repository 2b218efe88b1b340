namespace Orvik.Core;

/// <summary>Where the message stands on the screen; the camera keeps what it is about clear of it.</summary>
public enum MessageAnchors
{
    Top = 0,
    Bottom = 1,
    Centered = 2,
}
