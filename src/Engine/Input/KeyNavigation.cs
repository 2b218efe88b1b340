namespace Rendmark.Engine.Input;

/// <summary>
/// Leads the selection over everything that can be clicked or takes keys: with Tab in the order of the tree, with the
/// arrows to what lies there on the screen. What the mouse can't reach behind a shield, the keys can't either.
/// </summary>
internal static class KeyNavigation
{
    /// <summary>How much a step aside counts against a step ahead.</summary>
    private const float SideWeight = 2;

    public static SceneObject? Find(SceneObject? from, Key key, bool isBackwards) => key switch
    {
        Key.Tab => FindLinked(from?.Get<Control>(), isBackwards) ?? FindInOrder(from, isBackwards ? -1 : 1),
        Key.Left => FindAhead(from, -Vector2.UnitX),
        Key.Right => FindAhead(from, Vector2.UnitX),
        Key.Up => FindAhead(from, Vector2.UnitY),
        Key.Down => FindAhead(from, -Vector2.UnitY),
        _ => null,
    };

    /// <summary>What Escape presses: the foremost button that leads back.</summary>
    public static SceneObject? FindWayBack() =>
        CollectStops().FindLast(stop => stop.Get<Button>() is { AnswersEscape: true } && CanReach(stop));

    /// <summary>What Return presses while nothing is selected: the foremost button that leads on.</summary>
    public static SceneObject? FindWayOn() =>
        CollectStops().FindLast(stop => stop.Get<Button>() is { AnswersReturn: true } && CanReach(stop));

    /// <summary>True when the mouse could get at any part of the element, after scrolling if need be.</summary>
    public static bool CanReach(SceneObject element)
    {
        Area place = ScreenSpace.Cover((LayoutRect)element.Transform);
        if (element.Parent?.FindAbove<ScrollView>() is { } view && !ScreenSpace.Cover(view.Viewport).Contains(place.Center))
            return CanReach(view.Object);
        foreach (Vector2 part in (ReadOnlySpan<Vector2>)[new(0.5f), new(0.1f, 0.5f), new(0.9f, 0.5f), new(0.5f, 0.1f), new(0.5f, 0.9f)])
            if (IsInside(HitTest.Foremost(new Vector2(place.X, place.Y) + part * place.Size)?.Object, element)) return true;
        return false;
    }

    /// <summary>Passes over what can't be used. Null when the links end, or come round, before something can.</summary>
    private static SceneObject? FindLinked(Control? from, bool isBackwards)
    {
        var passed = new HashSet<Control>();
        for (Control? at = from; at.Exists() && passed.Add(at); at = isBackwards ? at.PreviousStop : at.NextStop)
            if (at != from && at.IsUsable && CanReach(at.Object)) return at.Object;
        return null;
    }

    private static SceneObject? FindInOrder(SceneObject? from, int step)
    {
        List<SceneObject> stops = CollectStops();
        int start = from == null ? -1 : stops.IndexOf(from);
        if (start < 0 && stops.FindLast(stop => stop.Get<Control>() is { IsFirstStop: true } && CanReach(stop)) is { } first) return first;
        if (start < 0 && step < 0) start = 0;
        for (int i = 1; i <= stops.Count; i++)
        {
            SceneObject stop = stops[((start + i * step) % stops.Count + stops.Count) % stops.Count];
            if (CanReach(stop)) return stop;
        }
        return null;
    }

    private static SceneObject? FindAhead(SceneObject? from, Vector2 direction)
    {
        if (from == null) return FindInOrder(null, 1);
        Vector2 start = CenterOf(from);
        return CollectStops()
            .Where(stop => stop != from && Vector2.Dot(CenterOf(stop) - start, direction) > 1)
            .OrderBy(stop => Effort(CenterOf(stop) - start, direction))
            .FirstOrDefault(CanReach);
    }

    private static float Effort(Vector2 way, Vector2 direction)
    {
        float ahead = Vector2.Dot(way, direction);
        float aside = MathF.Abs(way.X * direction.Y - way.Y * direction.X);
        return way.LengthSquared() * MathF.Max(1, SideWeight * aside / ahead);
    }

    private static Vector2 CenterOf(SceneObject stop) => ScreenSpace.Cover((LayoutRect)stop.Transform).Center;

    private static List<SceneObject> CollectStops()
    {
        var components = new List<Component>();
        foreach (Canvas canvas in Canvas.InDrawingOrder) canvas.Object.FindAllBelow(components);
        var stops = new List<SceneObject>();
        foreach (Component component in components)
        {
            if (component is not { IsRunning: true } or not (IPointerClick or IKeyTarget) or Control { IsUsable: false }) continue;
            if (!stops.Contains(component.Object)) stops.Add(component.Object);
        }
        return stops;
    }

    private static bool IsInside(SceneObject? found, SceneObject element)
    {
        for (SceneObject? at = found; at != null; at = at.Parent)
            if (at == element) return true;
        return false;
    }
}
