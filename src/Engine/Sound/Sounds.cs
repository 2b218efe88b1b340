namespace Rendmark.Engine.Sound;

/// <summary>
/// All sound goes through here, by the names of events. A name that nobody knows costs a line in the log, never more.
/// </summary>
public static class Sounds
{
    private const int PostedKept = 256;

    private static readonly Queue<string> Posted = new(PostedKept);

    /// <summary>The last events that were asked for, the oldest first, known or not.</summary>
    public static IReadOnlyCollection<string> PostedEvents => Posted;

    public static void Post(string eventName)
    {
        if (Posted.Count == PostedKept) Posted.Dequeue();
        Posted.Enqueue(eventName);
    }

    internal static void Clear() => Posted.Clear();
}
