/*
 * Runs the start of the program against packs in a shipped folder and on a small local server, and
 * reads back which texts can then be loaded. Make builds the shipped packs and Publish those of
 * the server; a test calls either, both or neither and then lets Start run the preparation. Start
 * returns false when a pop-up came and leaves its name in _popup. Loader, cache and preferences
 * live on between starts within one test, so a second Start stands for a later launch. The folder
 * and the address are static and are put back in Dispose.
 */
using System.Collections;
using Orvik.Qelm;
using Rendmark.Game.Tests.Saves;

namespace Rendmark.Game.Tests.Packs;

/// <summary>Starts the program's content with shipped packs, with a server, and with all that can go wrong there.</summary>
public sealed class DownloadTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly string _folder;
    /// <summary>
    /// Read before the constructor body changes the static folder, so that Dispose can restore it.
    /// </summary>
    private readonly string _oldPacks = Folders.ShippedPacks;
    private readonly StaticServer _server;
    private readonly AssetBundleLoader _loader;
    /// <summary>
    /// The name of the pop-up at which the last Start stopped, or null when it went through.
    /// </summary>
    private string? _popup;

    public DownloadTests()
    {
        _folder = Folders.Data;
        // Make("shipped", ...) builds into this same folder. Until a test does so, the program has
        // no shipped packs. It is set before GameRoot is created, so that the game's objects never
        // see the real folder.
        Folders.ShippedPacks = Path.Combine(_folder, "shipped");
        _server = new StaticServer(_folder);
        GameRoot.Create();
        _loader = PersistentGameObject.Instance.ABLoader;
    }

    public void Dispose()
    {
        // The server and the engine end first; then the static values are reset, which would
        // otherwise reach the next test.
        _server.Dispose();
        _engine.Dispose();
        AssetBundleLoader.AssetBundlesURL = "";
        Folders.ShippedPacks = _oldPacks;
    }

    /// <summary>Makes a manifest with the packs "hello" and "bye", which hold one text each.</summary>
    private static void Make(string folder, int version, string hello, string bye = "bye")
    {
        // Each call writes to the same content folder and overwrites the texts of the call before.
        // Packs that were already built into another folder stay as they are.
        var content = new ContentFolder();
        content.Write("version.txt", version.ToString());
        content.Write("hello.pack/Hello.txt", hello);
        content.Write("bye.pack/Bye.txt", bye);
        content.Build(folder);
    }

    private void Publish(int version, string hello, string bye = "bye")
    {
        // The server's folder holds the program's version in its path; the parameter version is
        // that of the content. The address is set only here, so a test without Publish has no
        // server.
        Make($"qxv/prod/{ProgramFacts.Version}/Android", version, hello, bye);
        AssetBundleLoader.AssetBundlesURL = _server.Address + "/qxv/prod";
    }

    /// <summary>Runs the preparation; false when it stopped at a pop-up.</summary>
    private bool Start()
    {
        // Switched off, it doesn't go on to the rest of the start by itself.
        Bootstrap bootstrap = Stage.Create("start").Add(new Bootstrap { Enabled = false });
        SceneObject[] popups = [bootstrap.ConnectionFailPopup = Stage.Create("connection"), bootstrap.DiskFailPopup = Stage.Create("disk")];
        foreach (SceneObject popup in popups) popup.IsSwitchedOn = false;
        // Drops what an earlier start has loaded, so that this one has to read from the disk
        // again.
        _loader.UnloadAllBundles();
        Finish(bootstrap.Start(bootstrap.PrepareAssetBundlesRoutine()));
        // Fails when both pop-ups are shown, so every start also checks that there is at most one.
        _popup = popups.SingleOrDefault(popup => popup.IsSwitchedOn)?.Name;
        return _popup == null;
    }

    private void Finish(Routine routine)
    {
        _engine.StepUntil(() => !routine.IsRunning);
    }

    private string? Read(string pack)
    {
        // The pack must be loaded before its asset can be had. The asset has the name of its pack,
        // "hello" finding Hello.txt, and the result is null when the pack couldn't be loaded.
        Finish(PersistentGameObject.Instance.Start(_loader.LoadBundleRoutine(pack)));
        return _loader.LoadAsset<BytesAsset>(pack, pack)?.Text;
    }

    private bool Logged(string text) => _engine.Entries.Any(entry => entry.Text.Contains(text));

    [Fact]
    public void The_first_start_needs_no_network_and_a_replaced_program_brings_its_new_packs()
    {
        Make("shipped", 3, "hello");
        Assert.True(Start());
        Assert.Equal(("hello", "3"), (Read("hello"), _loader.GetAssetBundleVersion()));

        _loader.UnloadAllBundles();
        // The version stays 3 and only the text differs, so the new pack can't be recognised by
        // the number of the content.
        Make("shipped", 3, "hello again");
        Assert.True(Start());
        Assert.Equal("hello again", Read("hello"));
    }

    [Fact]
    public void Shipped_packs_dont_lie_on_the_disk_twice()
    {
        Make("shipped", 3, "hello");
        Assert.True(Start());
        PackRecord hello = LocalManifests.ReadShipped()!.Packs.Single(pack => pack.Name == "hello");
        var past = new DateTime(2001, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        // The time is changed through the shipped name and read through the name in the cache.
        File.SetLastWriteTimeUtc(Path.Combine(Folders.ShippedPacks, hello.FileName), past);

        // Only two names of one file have one time.
        Assert.Equal(past, File.GetLastWriteTimeUtc(_loader.Cache.PathOf(hello)));
    }

    [Fact]
    public void Without_packs_and_server_the_start_stops_at_one_clear_screen()
    {
        // Neither Make nor Publish was called, so there is nothing to take packs from.
        Assert.False(Start());
        Assert.True(Logged("Unable to prime cache with initial assetbundles"));
    }

    [Fact]
    public void A_newer_server_gives_only_what_changed()
    {
        Make("shipped", 3, "hello");
        Publish(4, "hello from afar");
        Assert.True(Start());
        // The text of bye is the same in both builds, so its shipped pack still fits and only
        // hello is asked for. Asked doesn't list the manifest.
        Assert.Equal(["hello.pack"], _server.Asked);
        Assert.Equal(("hello from afar", "bye", "4"), (Read("hello"), Read("bye"), _loader.GetAssetBundleVersion()));
    }

    [Fact]
    public void An_older_server_doesnt_replace_the_kept_manifest()
    {
        Make("shipped", 37, "hello");
        Publish(36, "old hello");
        Assert.True(Start());
        // The version shown and the kept manifest stay at 37, yet the text comes from the server:
        // its packs are used for this run without becoming the kept state.
        Assert.Equal("37", _loader.GetAssetBundleVersion());
        Assert.Equal(37, LocalManifests.ReadKept()!.ContentVersion);
        Assert.Equal("old hello", Read("hello"));
    }

    [Theory]
    [InlineData(403)]
    [InlineData(404)]
    public void A_server_without_a_manifest_leaves_the_packs_there_are(int status)
    {
        Make("shipped", 3, "hello");
        Publish(4, "hello from afar");
        // Both answers, 403 and 404, must count as a missing manifest and not as a lost
        // connection, which would bring a pop-up.
        _server.Refused[PackManifest.FileName] = status;
        Assert.True(Start());
        Assert.True(Logged("Assetbundles are missing from the server!"));
        Assert.Equal("hello", Read("hello"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pack_that_the_server_refuses_or_halves_costs_only_that_pack(bool isHalf)
    {
        // Nothing is shipped, so the server is the only source and hello can't be replaced by an
        // older pack. The start goes through all the same. SendsHalf isn't tied to one pack, which
        // is why bye is checked only in the other case.
        Publish(4, "hello", "bye from afar");
        if (isHalf) _server.SendsHalf = true;
        else _server.Refused["hello"] = 404;
        Assert.True(Start());
        Assert.True(Logged("AssetBundle hello.pack failed to download"));
        Assert.Null(Read("hello"));
        Assert.True(Logged("AssetBundle hello is not loaded."));
        if (!isHalf) Assert.Equal("bye from afar", Read("bye"));
    }

    [Fact]
    public void An_older_version_of_a_pack_does_when_the_new_one_cant_be_had()
    {
        Make("shipped", 3, "hello");
        Publish(4, "hello from afar");
        _server.Refused["hello"] = 404;
        // The shipped hello of version 3 serves instead, although the manifest of version 4 asks
        // for another one.
        Assert.True(Start());
        Assert.Equal("hello", Read("hello"));
    }

    [Fact]
    public void A_lost_connection_is_tried_again()
    {
        Publish(4, "hello");
        Make("shipped", 3, "old hello");
        // Packs are sorted by name, so index 1 is hello. Nothing answers at the address, and the
        // download must end with a connection error instead of waiting on.
        var download = new PackDownload(_loader.Cache, PackManifest.Parse(File.ReadAllText(
            $"{_folder}/qxv/prod/{ProgramFacts.Version}/Android/manifest.dat")).Packs[1], "http://127.0.0.1:1/nobody");
        download.Send();
        while (!download.IsDone) _engine.Step();
        Assert.True(download.IsConnectionError);

        // Points the loader to the server rather than to the shipped packs.
        _loader.SetBaseUri(false);
        _server.HangUps = 3;
        DownloadOperation<bool> all = _loader.DownloadBundles([.. PackManifest.Parse(File.ReadAllText(
            $"{_folder}/qxv/prod/{ProgramFacts.Version}/Android/manifest.dat")).Packs]);
        Finish(PersistentGameObject.Instance.Start(Until(all)));
        Assert.True(all.Result);
        // Three requests are cut off and two packs arrive: 3 + 2 = 5. The progress still ends at
        // exactly 1, so repeated attempts don't count twice.
        Assert.Equal(5, _server.Asked.Count);
        Assert.Equal(1, all.Bytes.Value);

        // Finish waits for a routine, so the operation is wrapped in one that ends with it.
        static IEnumerator Until(Operation operation)
        {
            yield return operation;
        }
    }

    /// <summary>
    /// The damage is a version that is no number, a wrong version that still is one, a name that
    /// stands twice, and a name that no pack has. The 7 is higher than the shipped 3, so a check
    /// for the newer manifest alone would keep it.
    /// </summary>
    [Theory]
    [InlineData("\"3\"", "\"new\"")]
    [InlineData("\"3\"", "\"7\"")]
    [InlineData("\"bye\"", "\"hello\"")]
    [InlineData("\"hello\"", "\"hellm\"")]
    public void A_damaged_kept_manifest_is_replaced(string before, string after)
    {
        Make("shipped", 3, "hello");
        Assert.True(Start());
        string key = PlayerPrefConstants.PREF_CURRENT_VERSION_CACHED_MANIFEST;
        // The quotes belong to the search text, so only whole values are replaced.
        OrvikPlayerPrefs.SetString(key, OrvikPlayerPrefs.GetString(key, "")!.Replace(before, after));
        Assert.True(Start());
        Assert.Equal(("hello", "3", 3), (Read("hello"), _loader.GetAssetBundleVersion(), LocalManifests.ReadKept()!.ContentVersion));
    }

    /// <summary>
    /// Run with and without compression in the cache, as the stored bytes differ between the two.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Any_changed_bit_of_a_cached_pack_is_mended_when_it_is_met(bool compresses)
    {
        Make("shipped", 3, "hello");
        _loader.Cache.Compresses = compresses;
        Assert.True(Start());
        PackManifest manifest = LocalManifests.ReadShipped()!;
        string file = _loader.Cache.PathOf(manifest.Packs.Single(pack => pack.Name == "hello"));
        byte[] whole = File.ReadAllBytes(file);
        // It may be a second name of the shipped pack, which stays as it was.
        File.Delete(file);
        for (int place = 0; place < whole.Length; place++)
        {
            byte[] damaged = [.. whole];
            // Flips one bit in each byte, a different one from byte to byte: place 0 flips bit 0,
            // place 9 bit 1.
            damaged[place] ^= (byte)(1 << place % 8);
            File.WriteAllBytes(file, damaged);
            // Without unloading and making the resources anew, the pack from the round before
            // would answer and the damaged file would never be read.
            _loader.UnloadAllBundles();
            _loader.CreateResources(manifest);
            Assert.Equal("hello", Read("hello"));
            // The damaged file is removed when it is met, and the text comes from the shipped
            // pack. The next round writes the file again.
            Assert.False(File.Exists(file));
        }
    }

    [Fact]
    public void An_update_that_was_declined_locks_nobody_out_while_the_server_is_away()
    {
        Make("shipped", 3, "hello");
        Assert.True(Start());
        Publish(4, "hello from afar");
        _loader.SetBaseUri(isStreamingAsset: false);
        // Fetches the manifest of version 4 but none of its packs, which is the state after an
        // update was declined.
        Operation asking = _loader.DownloadManifest();
        _engine.StepUntil(() => asking.IsDone);

        // From here on the server can't be reached, and the start has to do with the packs of
        // version 3.
        AssetBundleLoader.AssetBundlesURL = "http://127.0.0.1:1";
        Assert.True(Start());
        Assert.Equal("hello", Read("hello"));
    }

    [Fact]
    public void A_cache_that_cant_be_written_is_not_called_a_download()
    {
        Make("shipped", 3, "hello");
        // A file under the folder's name keeps the cache from being created, so storing any pack
        // fails. The pop-up must then be the one for the disk, not the one for the connection.
        File.WriteAllText(Folders.Cache, "A file in the place of the folder.");
        Assert.False(Start());
        Assert.Equal("disk", _popup);
    }

    [Fact]
    public void Every_write_of_a_first_start_can_fail()
    {
        Make("shipped", 3, "hello");
        // The first argument is the start during which a write fails, the second the check after
        // it. A start that showed no pop-up must have all shipped packs; one that did must blame
        // the disk. In both cases the next start, with a working disk, has to mend everything.
        FailingDisk.TryEveryChange(StartAfresh, () =>
        {
            // Preferences that weren't written cost nothing: they are written with the next value.
            if (_popup == null) Assert.False(_loader.LacksShippedPacks());
            else Assert.Equal("disk", _popup);
            Assert.True(Start());
            Assert.Equal(("hello", "bye"), (Read("hello"), Read("bye")));
        });

        void StartAfresh()
        {
            // Without the kept manifest the next start counts as a first one again. The result of
            // Start is not looked at here, as the check reads _popup.
            OrvikPlayerPrefs.DeleteKey(PlayerPrefConstants.PREF_CURRENT_VERSION_CACHED_MANIFEST);
            Start();
        }
    }
}
