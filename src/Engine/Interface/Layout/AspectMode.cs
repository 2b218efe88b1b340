namespace Rendmark.Engine.Interface;

/// <summary>Which side of a rectangle follows, so that its shape holds.</summary>
public enum AspectMode
{
    /// <summary>As large as fits into the parent.</summary>
    FitInside,

    /// <summary>As small as covers the parent.</summary>
    Cover,

    WidthFollowsHeight,
    HeightFollowsWidth,
}
