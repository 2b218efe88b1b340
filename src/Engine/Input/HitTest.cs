namespace Rendmark.Engine.Input;

/// <summary>
/// Finds the elements of the interface under a point of the screen. An element counts when it takes the pointer; what
/// an opacity group lets through or a mask cuts away does not.
/// </summary>
public static class HitTest
{
    private static readonly List<Graphic> First = [];

    /// <summary>The foremost element of all canvases; null over the bare board.</summary>
    public static Graphic? Foremost(Vector2 point)
    {
        First.Clear();
        for (int i = Canvas.InDrawingOrder.Count - 1; i >= 0 && First.Count == 0; i--)
            Search(Canvas.InDrawingOrder[i], point, First, onlyFirst: true);
        return First.Count > 0 ? First[0] : null;
    }

    /// <summary>All elements of a canvas, the foremost first; one that only groups parts of another will do.</summary>
    public static void Under(Canvas canvas, Vector2 point, List<Graphic> found)
    {
        found.Clear();
        Search(canvas, point, found, onlyFirst: false);
    }

    private static void Search(Canvas canvas, Vector2 point, List<Graphic> found, bool onlyFirst)
    {
        if (OpacityGroup.TakesPointer(canvas.Object))
            Search(canvas.Object, ScreenSpace.RayOnto(canvas, point), found, onlyFirst);
    }

    // From the last child back, since later ones lie in front.
    private static bool Search(SceneObject at, Ray sight, List<Graphic> found, bool onlyFirst)
    {
        if (!at.IsActive || IsClosed(at, sight)) return false;
        for (int i = at.Children.Count - 1; i >= 0; i--)
            if (Search(at.Children[i], sight, found, onlyFirst)) return true;
        for (int i = at.Components.Count - 1; i >= 0; i--)
        {
            if (at.Components[i] is not Graphic { IsRunning: true, TakesPointer: true } graphic) continue;
            if (!ScreenSpace.Meets(graphic.Rect, sight)) continue;
            found.Add(graphic);
            if (onlyFirst) return true;
        }
        return false;
    }

    private static bool IsClosed(SceneObject at, Ray sight)
    {
        for (int i = 0; i < at.Components.Count; i++)
        {
            switch (at.Components[i])
            {
                case Canvas { Enabled: false }:
                case OpacityGroup { Enabled: true, BlocksPointer: false }:
                case ClippingMask { Enabled: true } mask when !ScreenSpace.Meets(mask.Rect, sight):
                    return true;
            }
        }
        return false;
    }
}
