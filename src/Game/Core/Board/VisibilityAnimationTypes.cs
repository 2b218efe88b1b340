namespace Orvik.Core;

/// <summary>How things on the board appear and vanish.</summary>
public enum VisibilityAnimationTypes
{
    Drop = 0,
    Scale = 1,
    AlphaSprites = 2,
    AlphaMesh = 3,
}
