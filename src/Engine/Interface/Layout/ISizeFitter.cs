namespace Rendmark.Engine.Interface;

/// <summary>A component that sets the size of its own object.</summary>
internal interface ISizeFitter
{
    /// <summary>Settles one axis: first 0, across, and when all widths are known 1, up.</summary>
    void Fit(int axis);
}
