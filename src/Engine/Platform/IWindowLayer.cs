namespace Rendmark.Engine.Platform;

/// <summary>What the window draws below the interface: the world.</summary>
public interface IWindowLayer
{
    /// <summary>Whether it looks different from what it drew last. A still window is not drawn again.</summary>
    bool HasChanged { get; }

    /// <summary>Draws over the whole window, which has been cleared.</summary>
    void Draw();
}
