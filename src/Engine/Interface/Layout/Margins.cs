namespace Rendmark.Engine.Interface;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    /// <summary>What both edges of an axis take together; 0 is across, 1 is up.</summary>
    public float Sum(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}
