/*
 * Moves waiting routines on at two fixed places in the frame. Start runs a routine up to its first
 * wait, where Routine queues itself through WaitInLine; RunWaiting or RunFrameEnd later resumes
 * it. A routine that waits for another is in neither list and goes on through Resume when that one
 * finishes. Owned groups routines by component, so that StopAll can end them together.
 */
namespace Rendmark.Engine.Routines;

/// <summary>
/// Runs routines in the order in which they went to wait. What starts waiting during a frame goes on in the next one.
/// </summary>
public static class RoutineRunner
{
    private static readonly List<Routine> Waiting = [];
    private static readonly List<Routine> AtFrameEnd = [];
    private static readonly Dictionary<Component, List<Routine>> Owned = new(ReferenceEqualityComparer.Instance);

    /// <summary>Starts a routine that belongs to no scene and ends only by itself.</summary>
    public static Routine Start(IEnumerator steps, string name = "") => Start(null, steps, name);

    internal static Routine Start(Component? owner, IEnumerator steps, string name)
    {
        var routine = new Routine(owner, steps, name);
        // The caller gets a stopped routine, not null; a routine that yields it never goes on.
        if (owner is { Object.IsActive: false } or { IsDestroyed: true })
        {
            Log.Error($"{owner} is inactive and cannot start a routine: {name}", owner);
            routine.Stop();
            return routine;
        }
        // Listed before the first step, because a routine that ends within that step is taken out
        // again by Forget.
        if (owner != null) ListOf(owner).Add(routine);
        routine.Advance();
        return routine;
    }

    internal static void StopAll(Component owner, string? name = null)
    {
        if (!Owned.TryGetValue(owner, out List<Routine>? routines)) return;
        if (name == null) Owned.Remove(owner);
        // A copy, since Stop can lead to Forget, which removes from the same list. Names hold the
        // started expression, such as Fade(2), so a method name is compared as a prefix.
        foreach (Routine routine in routines.ToArray())
            if (name == null || routine.Name.StartsWith(name, StringComparison.Ordinal)) routine.Stop();
    }

    internal static void WaitInLine(Routine routine, object? wait)
    {
        if (wait == Wait.EndOfFrame) AtFrameEnd.Add(routine);
        else Waiting.Add(routine);
    }

    internal static void Resume(Routine routine)
    {
        if (CanGoOn(routine)) routine.Advance();
    }

    internal static void Forget(Routine routine)
    {
        if (routine.Owner is { } owner && Owned.TryGetValue(owner, out List<Routine>? routines)) routines.Remove(routine);
    }

    internal static void RunWaiting()
    {
        // What queues itself during the pass lands beyond count. With 5 waiting, 2 kept and 1
        // added, RemoveRange(2, 3) leaves the 2 and then the new one.
        int count = Waiting.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Routine routine = Waiting[i];
            if (!CanGoOn(routine)) continue;
            if (IsReady(routine)) Resume(routine);
            else Waiting[kept++] = routine;
        }
        Waiting.RemoveRange(kept, count - kept);
    }

    internal static void RunFrameEnd()
    {
        int count = AtFrameEnd.Count;
        for (int i = 0; i < count; i++) Resume(AtFrameEnd[i]);
        AtFrameEnd.RemoveRange(0, count);
    }

    internal static void Clear()
    {
        foreach (List<Routine> routines in Owned.Values.ToArray())
            foreach (Routine routine in routines.ToArray()) routine.Stop();
        // Reaches queued routines that have no owner; for those stopped above, Stop returns at
        // once.
        foreach (Routine routine in Waiting.Concat(AtFrameEnd).ToArray()) routine.Stop();
        Owned.Clear();
        Waiting.Clear();
        AtFrameEnd.Clear();
    }

    private static bool CanGoOn(Routine routine) => routine.IsRunning && routine.Owner is null or { IsDestroyed: false };

    private static bool IsReady(Routine routine)
    {
        try
        {
            return routine.IsReady();
        }
        catch (Exception error)
        {
            // A condition that fails ends its routine, as an error inside it would.
            Log.Exception(error, routine.Owner);
            routine.Stop();
            // RunWaiting still keeps the stopped routine in this pass; CanGoOn drops it in the
            // next.
            return false;
        }
    }

    private static List<Routine> ListOf(Component owner)
    {
        if (!Owned.TryGetValue(owner, out List<Routine>? routines)) Owned[owner] = routines = [];
        return routines;
    }
}
