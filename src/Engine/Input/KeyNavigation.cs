namespace Rendmark.Engine.Input;

/// <summary>
/// Leads the selection over everything that can be clicked or takes keys: with Tab in the order of the tree, with the
/// arrows to what lies there on the screen. What the mouse can't reach behind a shield, the keys can't either.
/// </summary>
internal static class KeyNavigation
{
    /// <summary>How much a gap aside counts against a gap ahead.</summary>
    private const float SideWeight = 3;

    /// <summary>The same for middles that are out of line: it only decides between neighbours that are equally near.</summary>
    private const float LineWeight = 0.1f;

    /// <summary>So much further aside than ahead is another direction.</summary>
    private const float Steepest = 2;

    /// <summary>More than any screen is wide: sideways, players follow the row, however far its next part is.</summary>
    private const float RowChange = 100_000;

    public static SceneObject? Find(SceneObject? from, Key key, bool isBackwards) => key switch
    {
        Key.Tab => FindLinked(from?.Get<Control>(), isBackwards) ?? FindInOrder(from, isBackwards ? -1 : 1),
        Key.Left => from == null ? BeginInRow(-Vector2.UnitX) : FindAhead(from, -Vector2.UnitX),
        Key.Right => from == null ? BeginInRow(Vector2.UnitX) : FindAhead(from, Vector2.UnitX),
        Key.Up => from == null ? FindStart() : FindAhead(from, Vector2.UnitY),
        Key.Down => from == null ? FindStart() : FindAhead(from, -Vector2.UnitY),
        _ => null,
    };

    /// <summary>What Escape presses: the foremost button that leads back.</summary>
    public static SceneObject? FindWayBack() =>
        CollectStops().FindLast(stop => stop.Get<Button>() is { AnswersEscape: true } && CanReach(stop));

    /// <summary>What Return presses while nothing is selected: the foremost button that leads on.</summary>
    public static SceneObject? FindWayOn() =>
        CollectStops().FindLast(stop => stop.Get<Button>() is { AnswersReturn: true } && CanReach(stop));

    /// <summary>Where the keys begin while nothing is selected.</summary>
    public static SceneObject? FindStart() => FindInOrder(null, 1);

    /// <summary>True when the mouse could get at any part of the element, after scrolling if need be.</summary>
    public static bool CanReach(SceneObject element)
    {
        Area place = ScreenSpace.Cover((LayoutRect)element.Transform);
        if (ListAround(element) is { } view && !ScreenSpace.Cover(view.Viewport).Contains(place.Center))
            return CanReach(view.Object);
        foreach (Vector2 part in (ReadOnlySpan<Vector2>)[new(0.5f), new(0.1f, 0.5f), new(0.9f, 0.5f), new(0.5f, 0.1f), new(0.5f, 0.9f)])
        {
            Vector2 point = new Vector2(place.X, place.Y) + part * place.Size;
            // A shield ends with the screen, and so does the mouse.
            if (Screen.SafeArea.Contains(point) && IsInside(HitTest.Foremost(point)?.Object, element)) return true;
        }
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
        // What was switched off by its own press is still where the player is.
        List<SceneObject> stops = CollectWanted(kept: from);
        int start = from == null ? -1 : stops.IndexOf(from);
        if (start < 0 && stops.FindLast(stop => stop.Get<Control>() is { IsFirstStop: true } && CanReach(stop)) is { } first) return first;
        // Whoever begins wants to do something rather than look up a word.
        if (start < 0 && step > 0) start = stops.FindIndex(stop => !IsText(stop) && CanReach(stop)) - 1;
        if (start < 0 && step < 0) start = 0;
        for (int i = 1; i <= stops.Count; i++)
        {
            SceneObject stop = stops[((start + i * step) % stops.Count + stops.Count) % stops.Count];
            if (CanReach(stop)) return stop;
        }
        return null;
    }

    /// <summary>Of two buttons side by side, the first Right means the right one.</summary>
    private static SceneObject? BeginInRow(Vector2 direction) =>
        FindStart() is { } first ? FindAhead(first, direction, farthest: RowChange) ?? first : null;

    private static SceneObject? FindAhead(SceneObject from, Vector2 direction, float farthest = float.PositiveInfinity) =>
        CollectWanted()
            .Where(stop => stop != from && !IsScrolledAway(stop, from) && !IsTextInControl(stop))
            .Select(stop => (Stop: stop, Effort: Effort(from, stop, direction)))
            .Where(found => found.Effort < farthest)
            .OrderBy(found => found.Effort)
            .Select(found => found.Stop)
            .FirstOrDefault(CanReach);

    private static float Effort(SceneObject from, SceneObject stop, Vector2 direction)
    {
        Area start = ScreenSpace.Cover((LayoutRect)from.Transform), to = ScreenSpace.Cover((LayoutRect)stop.Transform);
        if (StandsInWorld(from))
            return StandsInWorld(stop) ? EffortInWorld(to.Center - start.Center, direction) : Effort(start, to, direction) + 2 * RowChange;
        return direction.X != 0 ? Effort(start, to, direction) : EffortUpright(from, stop, start, to, direction);
    }

    /// <summary>Upright, players go through a list to its end before they leave it, and enter one only from above or below.</summary>
    private static float EffortUpright(SceneObject from, SceneObject stop, Area start, Area to, Vector2 direction)
    {
        ScrollView? left = ListAround(from), entered = ListAround(stop);
        // A bar has scrolled its text to the end, and goes on from there.
        if (from.Get<ScrollBar>() != null && left != null) start = ScreenSpace.Cover(left.Viewport);
        bool isInList = entered != null && IsInColumn(start, ScreenSpace.Cover(entered.Viewport));
        float effort = isInList ? EffortToRow(start, to, stop, direction) : Effort(start, to, direction);
        if (left != null && left != entered) effort += RowChange;
        // The way back stands in a corner. It comes last for whoever isn't right above it, and Escape presses it anyway.
        bool isAside = entered != null ? !isInList : !IsInColumn(start, to) && stop.Get<Button>() is { AnswersEscape: true };
        return isAside ? effort + RowChange : effort;
    }

    /// <summary>How far it is from edge to edge, so that a large neighbour is as near as a small one. Endless to what lies aside.</summary>
    private static float Effort(Area from, Area to, Vector2 direction)
    {
        Vector2 way = to.Center - from.Center, room = (from.Size + to.Size) / 2;
        float ahead = Vector2.Dot(way, direction), offLine = MathF.Abs(way.X * direction.Y - way.Y * direction.X);
        (float length, float width) = direction.X != 0 ? (room.X, room.Y) : (room.Y, room.X);
        float aside = MathF.Max(0, offLine - width);
        if (ahead <= 1 || aside > ahead * Steepest) return float.PositiveInfinity;
        // What overlaps along the way lies beside it rather than ahead.
        float effort = MathF.Abs(ahead - length) + SideWeight * aside + LineWeight * offLine;
        if (direction.X == 0 || aside <= 0) return effort;
        return ahead < length ? float.PositiveInfinity : effort + RowChange;
    }

    /// <summary>
    /// Signs on a map stand in no rows: each arrow has a quarter of the round, and leads to the nearest there. Without one it takes
    /// the nearest on its side.
    /// </summary>
    private static float EffortInWorld(Vector2 way, Vector2 direction)
    {
        float ahead = Vector2.Dot(way, direction), offLine = MathF.Abs(way.X * direction.Y - way.Y * direction.X);
        if (ahead <= 0) return float.PositiveInfinity;
        return offLine <= ahead ? way.Length() : way.Length() + RowChange;
    }

    /// <summary>The next row of a list is next, however far aside its tiles are. A bar is as far as its middle.</summary>
    private static float EffortToRow(Area from, Area to, SceneObject stop, Vector2 direction)
    {
        Vector2 way = to.Center - from.Center;
        float ahead = Vector2.Dot(way, direction), gap = ahead - (from.Height + to.Height) / 2;
        if (stop.Get<ScrollBar>() != null) gap = ahead;
        else if (gap < -MathF.Min(from.Height, to.Height) / 2) return float.PositiveInfinity;
        return ahead > 1 ? MathF.Max(0, gap) + LineWeight * MathF.Abs(way.X) : float.PositiveInfinity;
    }

    private static ScrollView? ListAround(SceneObject stop) => stop.Parent?.FindAbove<ScrollView>();

    private static bool IsInColumn(Area from, Area to) => to.X < from.Right && from.X < to.Right;

    private static bool StandsInWorld(SceneObject stop) => stop.FindAbove<Canvas>() is { Kind: CanvasKind.World };

    /// <summary>Only from within its list can the keys reach what has been scrolled out of it.</summary>
    private static bool IsScrolledAway(SceneObject stop, SceneObject from) =>
        ListAround(stop) is { } view && ListAround(from) != view
        && !ScreenSpace.Cover(view.Viewport).Contains(ScreenSpace.Cover((LayoutRect)stop.Transform).Center);

    private static List<SceneObject> CollectWanted(SceneObject? kept = null)
    {
        List<SceneObject> stops = CollectStops(kept);
        HashSet<ScrollView> lists =
            [.. stops.Where(stop => stop.Get<Control>() is not (null or ScrollBar)).Select(ListAround).OfType<ScrollView>()];
        return stops.FindAll(stop => stop.Get<Control>() is not { IsForPointerOnly: true } && !IsBarOfList(stop, lists));
    }

    /// <summary>The keys scroll a list by going through it; only what can merely be read needs its bar.</summary>
    private static bool IsBarOfList(SceneObject stop, HashSet<ScrollView> lists) =>
        stop.Get<ScrollBar>() is { View: { } view } && lists.Contains(view);

    private static List<SceneObject> CollectStops(SceneObject? kept = null)
    {
        var components = new List<Component>();
        foreach (Canvas canvas in Canvas.InDrawingOrder) canvas.Object.FindAllBelow(components);
        var stops = new List<SceneObject>();
        foreach (Component component in components)
        {
            if (component is not { IsRunning: true } or not (IPointerClick or IKeyTarget)) continue;
            if (component is Control { IsUsable: false } && component.Object != kept) continue;
            if (component is not IPointerClick && component.Object.Get<Label>() is { Layout.Links.Count: 0 }) continue;
            if (!stops.Contains(component.Object)) stops.Add(component.Object);
        }
        return stops;
    }

    private static bool IsText(SceneObject stop) => stop.Get<Label>() != null;

    /// <summary>The arrows lead from row to row. To the links within a row there is Tab.</summary>
    private static bool IsTextInControl(SceneObject stop) =>
        IsText(stop) && stop.Parent?.FindAbove<Control>() is { IsForPointerOnly: false };

    private static bool IsInside(SceneObject? found, SceneObject element)
    {
        for (SceneObject? at = found; at != null; at = at.Parent)
            if (at == element) return true;
        return false;
    }
}
