namespace Orvik.Qelm;

/// <summary>
/// Colours the cells that a figure covers. On a raised floor it would seem to stand a row farther back, where its body is seen.
/// </summary>
public sealed class FigureGround : Component
{
    /// <summary>However the figure is turned, its cells lie along the board.</summary>
    public void Cover(Cell size)
    {
        Transform.Rotation = Quaternion.Identity;
        Transform.LocalScale = new Vector3(size.X, 1, size.Y);
    }
}
