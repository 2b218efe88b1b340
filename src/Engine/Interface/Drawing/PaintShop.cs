namespace Rendmark.Engine.Interface;

/// <summary>
/// Has every painting painted once, mostly by other threads, and keeps what was shown lately as far as memory allows.
/// </summary>
internal static class PaintShop
{
    private const long Budget = 256L << 20;

    private static readonly Dictionary<Painting, PaintedPicture> Pictures = [];
    private static readonly List<Task> Running = [];

    private static long s_bytes;
    private static long s_uses;

    /// <summary>The picture of a painting, not necessarily painted yet. The caller gives it back in the end.</summary>
    public static PaintedPicture Take(Painting painting)
    {
        if (!Pictures.TryGetValue(painting, out PaintedPicture? picture))
        {
            picture = new PaintedPicture(painting);
            Pictures.Add(painting, picture);
            s_bytes += picture.Bytes;
            if (s_bytes > Budget) DropUnused();
        }
        picture.Users++;
        return picture;
    }

    public static void GiveBack(PaintedPicture picture)
    {
        picture.Users--;
        picture.LastUse = ++s_uses;
    }

    /// <summary>Has another thread make the pixels.</summary>
    public static void Queue(PixelTexture texture)
    {
        if (texture.IsQueued) return;
        texture.IsQueued = true;
        Running.Add(Task.Run(() => texture.Pixels));
    }

    /// <summary>True when something was finished since the last call.</summary>
    public static bool Collect() => Running.RemoveAll(task => task.IsCompleted) > 0;

    /// <summary>Waits for all that is under way; false when there was nothing to wait for.</summary>
    public static bool Finish()
    {
        Task.WaitAll([.. Running]);
        return Running.Count > 0;
    }

    private static void DropUnused()
    {
        foreach (PaintedPicture picture in Pictures.Values.Where(picture => picture.Users == 0).OrderBy(picture => picture.LastUse).ToList())
        {
            if (s_bytes <= Budget * 3 / 4) return;
            Pictures.Remove(picture.Painting);
            s_bytes -= picture.Bytes;
            picture.Forget();
        }
    }
}
