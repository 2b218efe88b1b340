namespace Rendmark.Engine.Sound;

/// <summary>
/// Keeps the short sounds of banks ready. A bank is counted: it stays until everyone who loaded it has released it.
/// Its events are heard without it too, only not as promptly.
/// </summary>
public static class SoundBanks
{
    private static readonly Dictionary<string, int> Users = [];

    /// <summary>Gets a bank ready in the background. The game's thread hears of it in a later frame.</summary>
    public static void Load(string name, Action<SoundResult>? loaded = null)
    {
        if (!SoundPackages.Banks.Any(bank => NamePattern.Fits(bank.Name, name)))
        {
            SoundPackages.Miss("bank", name);
            _ = Tell(SoundResult.UnknownName, Task.CompletedTask, loaded);
            return;
        }
        Users[name] = Users.GetValueOrDefault(name) + 1;
        _ = Tell(Users[name] > 1 ? SoundResult.AlreadyLoaded : SoundResult.Success, Prepare(ClipsOf(name)), loaded);
    }

    /// <summary>Releasing more often than loading does no harm.</summary>
    public static void Release(string name)
    {
        if (Users.GetValueOrDefault(name) > 0) Users[name]--;
    }

    /// <summary>Lets go of the banks that nobody uses any more.</summary>
    public static void CarryOutReleases()
    {
        string[] released = Users.Where(bank => bank.Value == 0).Select(bank => bank.Key).ToArray();
        foreach (string name in released) Users.Remove(name);
        HashSet<SoundClip> needed = Users.Keys.Append("").SelectMany(ClipsOf).ToHashSet();
        foreach (SoundClip clip in released.SelectMany(ClipsOf))
            if (!needed.Contains(clip)) Sounds.Output.Forget(clip);
    }

    /// <summary>How many use a bank.</summary>
    public static int CountUsers(string name) => Users.GetValueOrDefault(name);

    /// <summary>Gets the sounds ready that belong to no bank: they can be heard at any time.</summary>
    internal static void PrepareCommon() => _ = Tell(SoundResult.Success, Prepare(ClipsOf("")), loaded: null);

    internal static void Clear() => Users.Clear();

    private static IEnumerable<SoundClip> ClipsOf(string name) => SoundPackages.Banks
        .Where(bank => NamePattern.Fits(bank.Name, name))
        .SelectMany(bank => bank.Cues.OfType<PlayCue>())
        .Select(cue => SoundPackages.FindClip(cue.Clip))
        .OfType<SoundClip>()
        .Distinct();

    private static Task Prepare(IEnumerable<SoundClip> clips) => Task.WhenAll(clips.Select(Sounds.Output.Prepare));

    private static async Task Tell(SoundResult result, Task work, Action<SoundResult>? loaded)
    {
        try
        {
            await work;
        }
        catch (Exception error) when (Files.IsDiskError(error) || error is InvalidDataException)
        {
            Log.Error($"A bank of sounds can't be loaded: {error.Message}");
            result = SoundResult.DamagedFile;
        }
        if (loaded != null) MainThread.Run(() => loaded(result));
    }
}
