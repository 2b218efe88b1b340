namespace Orvik.Qelm;

/// <summary>
/// Deletes what new saves have driven out. Players don't wait for that unless the save goes to the cloud, but whoever wants to
/// look into a slot does.
/// </summary>
internal static class SlotTidying
{
    private static readonly Lock Turn = new();

    /// <summary>Over when nothing is left to tidy.</summary>
    public static Task Last { get; private set; } = Task.CompletedTask;

    /// <summary>Begins once all earlier work is done. The work must not ask for the folder of a slot, which would wait for it.</summary>
    public static void Begin(Action tidy)
    {
        lock (Turn) Last = Last.ContinueWith(_ => Run(tidy), TaskScheduler.Default);
    }

    /// <summary>Never throws: whatever went wrong there, the players must be able to save and load.</summary>
    public static void Wait() => Task.WaitAny(Last);

    private static void Run(Action tidy)
    {
        try
        {
            tidy();
        }
        catch (Exception error)
        {
            // The save is safe, and nobody else would hear of it.
            OrvikDebug.LogError(error);
        }
    }
}
