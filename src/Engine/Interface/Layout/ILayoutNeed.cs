namespace Rendmark.Engine.Interface;

/// <summary>
/// A component that knows how much room its object needs, such as a label. When the need changes it calls
/// <see cref="LayoutRect.MarkForLayout"/>.
/// </summary>
public interface ILayoutNeed
{
    /// <summary>Of several components on an object the highest says each size; among equals the largest size holds.</summary>
    int LayoutPriority => 0;

    /// <summary>
    /// The need along an axis: 0 is across, 1 is up. The height is asked for when the width is settled, so a text can
    /// answer with its lines.
    /// </summary>
    LayoutNeed GetNeed(int axis);
}
