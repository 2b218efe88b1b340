using System.Text;

namespace Rendmark.Support;

/// <summary>What a player sees on the screen just now.</summary>
public static class ScreenWatch
{
    private const int MostLines = 80;

    /// <summary>The foremost visible thing that shows exactly this text, or else has this name.</summary>
    public static SceneObject? Find(string what)
    {
        List<SceneObject> visible = ListVisible();
        return visible.FindLast(thing => TextOf(thing) == what) ?? visible.FindLast(thing => thing.Name == what);
    }

    /// <summary>Whether nothing above it is switched off or faded out.</summary>
    public static bool IsVisible(SceneObject thing) => Shows(thing) && (thing.Parent == null || IsVisible(thing.Parent));

    /// <summary>The middle of a thing, in pixels.</summary>
    public static Vector2 PlaceOf(SceneObject thing) => ScreenSpace.Cover((LayoutRect)thing.Transform).Center;

    /// <summary>True when one of the two is, or lies inside, the other.</summary>
    public static bool AreNested(SceneObject a, SceneObject b) => IsInside(a, b) || IsInside(b, a);

    public static void Fail(string problem) => Assert.Fail($"{problem}\nThe screen shows:\n{Describe()}");

    /// <summary>All texts and controls that can be seen, from the rearmost to the foremost.</summary>
    public static string Describe()
    {
        var lines = new StringBuilder();
        int count = 0;
        foreach (SceneObject thing in ListVisible())
        {
            if (Describe(thing) is { } line && ++count <= MostLines) lines.Append("  ").AppendLine(line);
        }
        if (count > MostLines) lines.AppendLine($"  and {count - MostLines} more");
        return count == 0 ? "  nothing" : lines.ToString();
    }

    private static string? Describe(SceneObject thing)
    {
        if (thing.Get<Control>() is { } control)
            return $"{control.GetType().Name} {thing.Name}{(control.IsUsable ? "" : " (disabled)")}";
        return TextOf(thing) is { Length: > 0 } text ? $"\"{text}\"" : null;
    }

    private static string? TextOf(SceneObject thing) => thing.Get<Label>() is { IsRunning: true } label ? label.Layout.Text.Trim() : null;

    public static List<SceneObject> ListVisible()
    {
        var visible = new List<SceneObject>();
        foreach (Canvas canvas in Canvas.InDrawingOrder) Collect(canvas.Object, visible);
        return visible;
    }

    private static void Collect(SceneObject thing, List<SceneObject> visible)
    {
        if (!Shows(thing)) return;
        visible.Add(thing);
        foreach (SceneObject child in thing.Children) Collect(child, visible);
    }

    private static bool Shows(SceneObject thing) =>
        thing.IsActive && thing.Get<Canvas>() is not { Enabled: false }
            && thing.Get<OpacityGroup>() is not { Enabled: true, Alpha: <= 0.01f };

    private static bool IsInside(SceneObject thing, SceneObject around)
    {
        for (SceneObject? at = thing; at != null; at = at.Parent)
            if (at == around) return true;
        return false;
    }
}
