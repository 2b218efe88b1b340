namespace Rendmark.Engine.Interface;

/// <summary>How a canvas follows a screen of another shape than its reference size.</summary>
public enum ScreenMatch
{
    /// <summary>The canvas is never smaller than the reference size.</summary>
    Expand,

    /// <summary>The canvas is never larger than the reference size.</summary>
    Shrink,
}
