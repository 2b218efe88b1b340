namespace Rendmark.Look;

/// <summary>What has become of the Upper Ward: still under its sheets, lived in, or looked at from tents.</summary>
public enum WardFate
{
    Shut,
    Open,
    Tents,
}
