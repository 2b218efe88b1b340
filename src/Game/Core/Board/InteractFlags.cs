namespace Orvik.Core;

/// <summary>When a thing on the board can be used.</summary>
[Flags]
public enum InteractFlags
{
    None = 0,
    Normal = 1,
    DuringMessage = 2,
}
