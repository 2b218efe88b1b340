using System.Diagnostics;

namespace Rendmark.Engine.Interface;

/// <summary>
/// Has every painting painted once, mostly by other threads. Of all pictures, painted or from files, it keeps those that
/// were shown lately, as far as memory allows.
/// </summary>
public static class PaintShop
{
    /// <summary>So many screens full of pixels may wait to be shown again.</summary>
    private const long ScreensInBudget = 12;

    /// <summary>Every new amount of gold is a small picture, and the graphics card counts them too.</summary>
    private const int MostPictures = 3000;

    private static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(8);

    /// <summary>Hidden pictures wait for so long, and one that is shown earlier is made at once.</summary>
    private static readonly TimeSpan UntilHiddenPictures = TimeSpan.FromSeconds(0.3);

    private static readonly Dictionary<Painting, PaintedPicture> Pictures = [];
    private static readonly HashSet<PixelTexture> Shown = [];
    private static readonly List<(Task Task, PixelTexture Texture)> Running = [];

    private static long s_unusedBytes;
    private static long s_uses;

    internal static int PictureCount => Pictures.Count;

    private static long Budget => ScreensInBudget * 4 * Screen.Width * Screen.Height;

    /// <summary>
    /// Paints everything at and below an object, also what is switched off, so that it is there when it appears. For
    /// the time in which players wait anyway.
    /// </summary>
    public static Operation PaintAhead(SceneObject tree)
    {
        var work = new Operation();
        if (Drawing.IsSeen) work.Run(PaintAhead(tree, work));
        else work.Succeed();
        return work;
    }

    /// <summary>
    /// Makes the pixels of all pictures that a scene shows, and loads the fonts of its texts, before it is in play. Those that
    /// are hidden at first follow while it already is. Any thread may call it.
    /// </summary>
    internal static void Unpack(IReadOnlyList<SceneObject> roots)
    {
        Component[] parts = [.. roots.SelectMany(root => root.FindAllBelow<Component>(includeInactive: true))];
        if (Drawing.IsSeen)
        {
            PixelTexture[] shown = [.. FindTextures(parts.Where(part => IsShownAtFirst(part.Object)))];
            // Parallel.ForEach would have to be compiled first, at every start.
            Task.WaitAll([.. shown.Select(texture => Task.Run(texture.Prepare))]);
            Array.ForEach(shown, EarlyUploads.Add);
            PixelTexture[] hidden = [.. FindTextures(parts).Except(shown)];
            // The scene's first frames need the threads and the memory. What fails here is made when it is shown.
            Task.Delay(UntilHiddenPictures).ContinueWith(_ => Array.ForEach(hidden, texture => texture.Prepare()), TaskScheduler.Default)
                .ContinueWith(work => Log.Exception(work.Exception!), TaskContinuationOptions.OnlyOnFaulted);
        }
        foreach (Label label in parts.OfType<Label>()) _ = label.Layout;
    }

    /// <summary>The picture of a painting, not necessarily painted yet. The caller gives it back in the end.</summary>
    internal static PaintedPicture Take(Painting painting)
    {
        if (!Pictures.TryGetValue(painting, out PaintedPicture? picture))
            Pictures.Add(painting, picture = new PaintedPicture(painting));
        Take(picture);
        return picture;
    }

    internal static void Take(PixelTexture texture)
    {
        if (!Shown.Add(texture) && texture.Users == 0) s_unusedBytes -= texture.Bytes;
        texture.Users++;
    }

    internal static void GiveBack(PixelTexture texture)
    {
        texture.LastUse = ++s_uses;
        if (--texture.Users > 0) return;
        s_unusedBytes += texture.Bytes;
        if (s_unusedBytes > Budget || Shown.Count > MostPictures) DropUnused();
    }

    /// <summary>Has another thread make the pixels.</summary>
    internal static void Queue(PixelTexture texture)
    {
        if (texture.IsQueued) return;
        texture.IsQueued = true;
        Running.Add((Task.Run(() => Make(texture)), texture));
    }

    /// <summary>True when something was finished since the last call.</summary>
    internal static bool Collect()
    {
        int before = Running.Count;
        for (int i = before - 1; i >= 0; i--)
        {
            (Task task, PixelTexture texture) = Running[i];
            if (!task.IsCompleted) continue;
            Running.RemoveAt(i);
            texture.IsQueued = false;
            if (task.Exception != null) Log.Exception(task.Exception, texture);
            // It was given back before its turn came, and asked for again since.
            else if (texture is PaintedPicture { Users: > 0, IsReady: false }) Queue(texture);
        }
        return Running.Count < before;
    }

    /// <summary>Waits for all that is under way; false when there was nothing to wait for.</summary>
    internal static bool Finish()
    {
        Task.WaitAll([.. Running.Select(work => work.Task)]);
        return Running.Count > 0;
    }

    /// <summary>No object is active before its scene is in play, so its switches have to tell.</summary>
    private static bool IsShownAtFirst(SceneObject thing) =>
        thing.IsSwitchedOn && (thing.Parent == null || IsShownAtFirst(thing.Parent));

    private static IEnumerable<PixelTexture> FindTextures(IEnumerable<Component> parts) =>
        parts.Select(part => part switch
        {
            RawImage image => image.Texture,
            Image image => image.Sprite,
            Surroundings surroundings => surroundings.Grain,
            _ => null,
        }).OfType<PixelTexture>().Distinct();

    private static IEnumerator PaintAhead(SceneObject tree, Operation work)
    {
        foreach (Transform place in tree.FindAllBelow<Transform>(includeInactive: true))
            if (place is LayoutRect rect && (place.Object == tree || !place.Object.IsSwitchedOn)) rect.LayOutNow();

        List<Graphic> graphics = tree.FindAllBelow<Graphic>(includeInactive: true);
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < graphics.Count; i++)
        {
            if (graphics[i].Exists()) graphics[i].PaintAhead();
            if (Stopwatch.GetElapsedTime(start) < LongestTurn) continue;
            work.Progress = (float)i / graphics.Count / 2;
            yield return null;
            start = Stopwatch.GetTimestamp();
        }

        int all = Running.Count;
        for (int left = all; left > 0; left = Running.Count(work => !work.Task.IsCompleted))
        {
            work.Progress = 1 - (float)left / all / 2;
            yield return null;
        }
        work.Succeed();
    }

    private static void Make(PixelTexture texture)
    {
        // While players drag the window's edge, every size in between is asked for and soon given back.
        if (texture is not PaintedPicture { Users: 0, IsForLater: false }) texture.Prepare();
    }

    private static void DropUnused()
    {
        foreach (PixelTexture texture in Shown.Where(texture => texture.Users == 0).OrderBy(texture => texture.LastUse).ToList())
        {
            if (s_unusedBytes <= Budget * 3 / 4 && Shown.Count <= MostPictures * 3 / 4) return;
            if (texture is PaintedPicture picture) Pictures.Remove(picture.Painting);
            Shown.Remove(texture);
            s_unusedBytes -= texture.Bytes;
            texture.Forget();
        }
    }
}
