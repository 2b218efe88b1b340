namespace Orvik.Qelm;

/// <summary>
/// Reads what every start needs, on other threads: while this one still opens the window, and players look at the splash.
/// </summary>
public static class ContentAhead
{
    public const string DatabaseName = "_Database.asset";
    public const string InterfaceName = "@UI_Main";

    private static Task<(PackManifest Manifest, PackLibrary Library)?>? s_begun;

    /// <summary>Call it when the classes of the content are registered.</summary>
    public static void Begin(Task<PackManifest?> newest) => s_begun = BeginAsync(newest);

    /// <summary>For packs that a download replaces: what is read already would be the older ones.</summary>
    public static void Forget() => s_begun = null;

    /// <summary>
    /// The packs as far as they are read; null when the start has others, because a server has sent newer ones. Nobody gets
    /// them twice: whoever repairs the cache begins afresh.
    /// </summary>
    public static PackLibrary? TakeLibrary(PackManifest manifest)
    {
        Task<(PackManifest Manifest, PackLibrary Library)?>? begun = s_begun;
        s_begun = null;
        return begun?.Result is { } found && HashesOf(found.Manifest).SequenceEqual(HashesOf(manifest)) ? found.Library : null;

        static IEnumerable<string> HashesOf(PackManifest packs) => packs.Packs.Select(pack => pack.Hash);
    }

    /// <summary>Ends when the largest things are read.</summary>
    public static Task Read(PackLibrary library)
    {
        library.ReadAhead(LevelLoader.TitleScenePath);
        Task largest = Task.WhenAll(
            library.ReadAhead(DataConstants.UI_AB_NAME, InterfaceName, typeof(SceneObject)),
            library.ReadAhead(DataConstants.DATABASE_AB_NAME, DatabaseName, typeof(DatabaseModel)));
        foreach (string pack in (string[])[AudioController.DefaultPack, DataConstants.AB_STORY_MSG_BACKGROUNDS, DataConstants.ITEMS_AB_NAME,
            DataConstants.UITEXTURES_AB_NAME, DataConstants.SHARED_MATERIALS_AB_NAME]) library.OpenAhead(pack);
        return largest;
    }

    private static async Task<(PackManifest Manifest, PackLibrary Library)?> BeginAsync(Task<PackManifest?> newest)
    {
        if (await newest.ConfigureAwait(false) is not { } manifest) return null;
        var library = new PackLibrary(manifest, new PackCache(AssetBundleLoader.PackFolder));
        _ = Read(library);
        return (manifest, library);
    }
}
