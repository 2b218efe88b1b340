namespace Rendmark.Engine.Notation;

/// <summary>
/// Follows references from file to file only when all that was begun is built, so chains of any length and circles
/// are fine.
/// </summary>
internal static class Linking
{
    [ThreadStatic] private static Queue<Action>? s_links;
    [ThreadStatic] private static Stack<Action>? s_endings;

    /// <summary>Reads something. The outermost call follows the links that piled up.</summary>
    public static T Do<T>(Func<T> read)
    {
        if (s_links != null) return read();
        Queue<Action> links = s_links = new();
        Stack<Action> endings = s_endings = new();
        try
        {
            T result = read();
            while (links.TryDequeue(out Action? link)) link();
            while (endings.TryPop(out Action? ending)) ending();
            return result;
        }
        finally
        {
            s_links = null;
            s_endings = null;
        }
    }

    /// <summary>Reads something to its end in the middle of something else, whose links wait.</summary>
    public static T DoApart<T>(Func<T> read)
    {
        (Queue<Action>? links, Stack<Action>? endings) = (s_links, s_endings);
        s_links = null;
        try
        {
            return Do(read);
        }
        finally
        {
            (s_links, s_endings) = (links, endings);
        }
    }

    public static void Later(Action link) => s_links!.Enqueue(link);

    /// <summary>What is left to do for a file when all links are followed; the files it refers to come first.</summary>
    public static void AtEnd(Action ending) => s_endings!.Push(ending);
}
