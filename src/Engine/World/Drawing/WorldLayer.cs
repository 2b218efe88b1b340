namespace Rendmark.Engine.World;

/// <summary>The world in the window, below the interface, at the quality that players chose.</summary>
internal sealed class WorldLayer
{
    private WorldPainter? _painter;
    private int _quality;
    private string _scene = "";

    /// <summary>True while a camera shows the world.</summary>
    public bool IsVisible
    {
        get
        {
            foreach (Camera camera in Camera.Running)
                if (IsSeen(camera)) return true;
            return false;
        }
    }

    /// <summary>False for a camera that shows nothing, or nothing that the interface leaves free.</summary>
    public static bool IsSeen(Camera camera) => camera.Layers != 0 && (camera.Target != null || !Interface.Drawing.HidesWorld);

    /// <summary>Fires, water and figures are never quite still, so only a veil spares a frame.</summary>
    public bool HasChanged => IsVisible && (_quality != Display.Quality || _painter?.IsVeiled != true);

    public void Draw()
    {
        if (_painter != null && _quality != Display.Quality) Dispose();
        (_quality, _scene) = (Display.Quality, Stage.SceneName);
        _painter ??= new WorldPainter(DrawingQuality.Levels[_quality]);
        _painter.Draw();
    }

    /// <summary>
    /// Gives back what the graphics card holds of a scene that is gone. A board that is only hidden, as by an attack, comes
    /// back at once.
    /// </summary>
    public void ForgetFormerScene()
    {
        if (_scene != Stage.SceneName) _painter?.ForgetMeshes();
    }

    /// <summary>Gives back what the graphics card holds, before the window closes.</summary>
    public void Dispose()
    {
        _painter?.Dispose();
        _painter = null;
    }
}
