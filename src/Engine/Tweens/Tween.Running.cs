namespace Rendmark.Engine.Tweens;

// The one list of all tweens, in the order of their start.
public abstract partial class Tween
{
    private static readonly List<Tween> Running = new(200);

    private static int _lastId;

    /// <summary>True while something moves that will come to an end, and so should be seen smoothly.</summary>
    internal static bool IsAnyOnItsWay
    {
        get
        {
            foreach (Tween tween in Running)
                if (tween is { _isRunning: true, _isEndless: false }) return true;
            return false;
        }
    }

    public static bool IsRunning(int id) => Find(id) != null;

    /// <summary>True while any tween of the object runs or waits to begin.</summary>
    public static bool IsAnyRunning(SceneObject owner)
    {
        foreach (Tween tween in Running)
            if (tween.Owner == owner && tween._isRunning) return true;
        return false;
    }

    /// <summary>Leaves the value where it is and calls nobody. An id that runs no more does no harm.</summary>
    public static void Cancel(int id) => Find(id)?.Cancel();

    public static void CancelAll(SceneObject owner)
    {
        foreach (Tween tween in Running)
            if (tween.Owner == owner) tween.Cancel();
    }

    /// <summary>One step of all tweens. What their callbacks start goes on in the next one.</summary>
    internal static void AdvanceAll(float seconds)
    {
        int count = Running.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Tween tween = Running[i];
            if (tween.Owner.IsDestroyed) tween.Cancel();
            if (tween._isRunning) AdvanceSafely(tween, seconds);
            if (tween._isRunning) Running[kept++] = tween;
        }
        Running.RemoveRange(kept, count - kept);
    }

    internal static void Clear() => Running.Clear();

    private static T Launch<T>(T tween) where T : Tween
    {
        Running.Add(tween);
        if (tween._seconds > 0) return tween;
        tween.BeginOnce();
        tween.Show(1);
        return tween;
    }

    private static void AdvanceSafely(Tween tween, float seconds)
    {
        try
        {
            tween.Advance(seconds);
        }
        catch (Exception error)
        {
            Log.Exception(error, tween.Owner);
            tween.Cancel();
        }
    }

    private static Tween? Find(int id)
    {
        foreach (Tween tween in Running)
            if (tween.Id == id && tween._isRunning) return tween;
        return null;
    }
}
