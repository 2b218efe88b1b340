namespace Rendmark.Engine.Sound;

/// <summary>
/// All sound goes through here, by the names of events, banks and volumes. A name that nobody knows costs a line in
/// the log, never more.
/// </summary>
public static class Sounds
{
    private const int PostedKept = 256;
    private const string FirstLanguage = "English";

    private static readonly Queue<string> Posted = new(PostedKept);

    /// <summary>The last events that were asked for, the oldest first, known or not.</summary>
    public static IReadOnlyCollection<string> PostedEvents => Posted;

    /// <summary>Voices are heard in this language, given by its English name.</summary>
    public static string Language { get; set; } = FirstLanguage;

    /// <summary>What sounds now.</summary>
    public static SoundOutput Output { get; private set; } = new();

    internal static MusicPlayer Music { get; } = new();

    internal static SoundLevels Levels { get; private set; } = new();

    public static void Post(string eventName)
    {
        if (Posted.Count == PostedKept) Posted.Dequeue();
        Posted.Enqueue(eventName);
        if (SoundPackages.FindCue(eventName) is { } cue) cue.Run(eventName);
        else SoundPackages.Miss("event", eventName);
    }

    /// <summary>Sets a volume, from 0 to 100.</summary>
    public static void SetVolume(string name, float value)
    {
        if (!Levels.Set(name, value)) Log.Warning($"There is no volume called {name}.");
    }

    public static float? GetVolume(string name) => Levels.Get(name);

    /// <summary>Plays on the computer's sound device from now on, if there is one.</summary>
    public static void UseDevice() => UseOutput(DeviceOutput.Open());

    /// <summary>Silences everything until it is called with false.</summary>
    public static void Suspend(bool isSuspended) => Output.Suspend(isSuspended);

    internal static void Update(float seconds)
    {
        Music.Update(seconds, Levels.Music);
        Output.Update(seconds);
    }

    internal static void Clear()
    {
        Posted.Clear();
        Language = FirstLanguage;
        Levels = new SoundLevels();
        UseOutput(new SoundOutput());
        SoundPackages.Clear();
        SoundBanks.Clear();
    }

    private static void UseOutput(SoundOutput output)
    {
        Music.Clear();
        Output.Close();
        Output = output;
    }
}
