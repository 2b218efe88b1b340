/*
 * Starts the real program under different conditions of content and server, and follows it to the
 * title or to its way out. The public static routines run inside the program, while the tests
 * prepare the folder and the server beforehand and judge the complaints and requests afterwards.
 * Program and server share one temporary folder: the first keeps its data there, the second hands
 * out files from it.
 */
using System.Collections;
using System.IO.Compression;
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.Play;

/// <summary>From the first picture to the title, in the real program, with all that can go wrong on the way.</summary>
[Trait("Category", "Slow")]
public sealed class StartTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("rendmark-start").FullName;
    private readonly StaticServer _server;

    /// <summary>
    /// The field initialisers have run by now, so the folder exists before the server is given it.
    /// </summary>
    public StartTests() => _server = new StaticServer(_folder);

    public void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    public static IEnumerator WatchEverything()
    {
        // Unlike the other scripts, this one doesn't jump to the Start scene, so the opening
        // screens run and their names must appear in this order.
        yield return Hand.WaitFor("Orvik");
        foreach (string library in (string[])["SDL", "raylib", "Skia", "HarfBuzz"]) yield return Hand.WaitFor(library);
        yield return Hand.WaitFor("Loading Assets...");
        yield return ReachTitle();
    }

    public static IEnumerator SkipSplash()
    {
        BuiltIn.LoadScene("Start");
        yield return ReachTitle();
    }

    public static IEnumerator AgreeToDownload()
    {
        BuiltIn.LoadScene("Start");
        yield return Hand.Click("Download");
        yield return ReachTitle();
        // 1000 is the version that PublishNewRules writes into the manifest, so the two numbers
        // must stay the same.
        Assert.Equal("1000", PersistentGameObject.Instance.ABLoader.GetAssetBundleVersion());
    }

    public static IEnumerator TryAgainInVain()
    {
        // Points the packs at a folder that doesn't exist. This happens in the program's own
        // process, so the test process and later runs keep the real path.
        Folders.ShippedPacks = Path.Combine(Folders.Data, "nothing");
        BuiltIn.LoadScene("Start");
        yield return Hand.WaitFor("Try Again");
        // The old screen is remembered because a new one must replace it. Otherwise Quit could be
        // clicked on the screen that is about to go.
        UIStart first = UIStart.Instance;
        yield return Hand.Click("Try Again");
        yield return Hand.WaitUntil(() => UIStart.IsInitialized && UIStart.Instance != first, "the new start");
        yield return Hand.Click("Quit");
        // A working Quit ends the process during these seconds, so the failure below is never
        // reached.
        yield return Wait.RealSeconds(5);
        Assert.Fail("The button doesn't end the program.");
    }

    [LinuxFact]
    public void The_first_start_and_the_next_one_lead_to_the_title_without_a_complaint()
    {
        // Both runs use the same folder, so the second one starts with whatever the first has left
        // there.
        AssertContent(RealGame.Play(WatchEverything, _folder));
        AssertContent(RealGame.Play(WatchEverything, _folder));
    }

    [LinuxFact]
    public void Newer_content_is_fetched_when_the_player_agrees()
    {
        PublishNewRules();
        AssertContent(RealGame.Play(AgreeToDownload, _folder, _server.Address));
        Assert.Equal(["rules.pack"], _server.Asked);
    }

    [LinuxTheory]
    [InlineData("manifest.dat", 403)]
    [InlineData("manifest.dat", 404)]
    [InlineData("nowhere", 0)]
    public void A_server_that_gives_nothing_stops_nobody(string refused, int status)
    {
        // Status 0 stands for no server at all: the program gets an address where this test runs
        // none, and the refusal entered here plays no part. In all three cases the title must be
        // reached, but not without a complaint.
        _server.Refused[refused] = status;
        string address = status == 0 ? "http://127.0.0.1:1" : _server.Address;
        Assert.NotEmpty(RealGame.Play(SkipSplash, _folder, address));
    }

    [LinuxFact]
    public void Without_any_content_there_is_one_screen_with_a_way_out() => RealGame.Play(TryAgainInVain, _folder);

    /// <summary>
    /// The pattern also copes with a loader that doesn't exist yet: null doesn't match, and the
    /// wait goes on.
    /// </summary>
    private static IEnumerator ReachTitle() => Hand.WaitUntil(
        () => LevelLoader.CurrentScene == Scene.Titlescene && LevelLoader.Instance is { IsLoading: false }, "the title");

    /// <summary>Test machines are mute.</summary>
    private static void AssertContent(string[] complaints) =>
        Assert.DoesNotContain(complaints, line => !line.Contains("There is no sound device."));

    /// <summary>Puts the shipped manifest on the server, with another version of one pack.</summary>
    private void PublishNewRules()
    {
        string folder = Path.Combine(_folder, "qxv/prod", ProgramFacts.Version, "Android");
        string pack = Path.Combine(folder, "qelm/rules.pack");
        Directory.CreateDirectory(Path.GetDirectoryName(pack)!);
        // The archive must be closed before its size and hash are taken, since a zip file is
        // complete only then.
        using (ZipArchive archive = ZipFile.Open(pack, ZipArchiveMode.Create)) archive.CreateEntry("New.txt");

        PackManifest manifest = PackManifest.Parse(File.ReadAllText(Path.Combine(Folders.ShippedPacks, PackManifest.FileName)));
        // Only this record gets a new size and hash. The others stay as shipped, which is why the
        // test expects a request for a single pack.
        PackRecord[] packs = manifest.Packs.Select(known => known.Name == "qelm/rules"
            ? known with { FileSize = new FileInfo(pack).Length, Hash = PackCache.HashOf(pack) } : known).ToArray();
        File.WriteAllText(Path.Combine(folder, PackManifest.FileName), new PackManifest(1000, packs).ToString());
    }
}
