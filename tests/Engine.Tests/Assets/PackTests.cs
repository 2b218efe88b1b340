/*
 * Checks how packs are opened and their assets read: names, references, templates, threads and
 * damage. Each test puts texts into a PackFolder, and most then open them through a library and
 * compare what Load returns, often along with what the engine has logged. xUnit makes a new
 * instance for each test, so engine, folder and cache are fresh each time. ContentReader.Created
 * belongs to no instance, so a test that sets it has to set it back to null.
 */
using Rendmark.Engine.Assets;
using Rendmark.Engine.Notation;
using Rendmark.Engine.Platform;
using Rendmark.Engine.Routines;
using Rendmark.Engine.Scenes;
using Rendmark.Engine.Tests.Notation;

namespace Rendmark.Engine.Tests.Assets;

public sealed class PackTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly PackFolder _folder = new();

    public void Dispose()
    {
        _engine.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// The texts fill these fields by name: friend and home refer to other assets, while Tool is
    /// written out as a child element.
    /// </summary>
    public sealed class Hero : DataAsset
    {
        public Hero? Friend;
        public Ware? Tool;
        public Stall? Home;
        [NotSaved] public int FriendsAtEnd;
    }

    /// <summary>
    /// Steps the engine by hand until the operation is done. If it failed, the test ends with the
    /// operation's own error as its message.
    /// </summary>
    private T Wait<T>(Operation<T> operation) where T : class
    {
        _engine.StepUntil(() => operation.IsDone);
        Assert.True(operation.Succeeded, operation.Error);
        return operation.Result!;
    }

    /// <summary>
    /// Each call makes a new library, so two calls share the files in the cache but not the
    /// library. Tests about reopening need one library and don't use this.
    /// </summary>
    private Pack Open(string name) => Wait(_folder.MakeLibrary().Open([name]))[0];

    [Fact]
    public void Assets_answer_to_path_file_name_and_bare_name_in_any_case()
    {
        _folder.Add("data", new()
        {
            ["Heroes/Ada.asset"] = "<Hero><Tool price='3'/></Hero>",
            ["Terms/Menu.csv"] = "key,en",
        });
        Pack pack = Open("data");
        Hero ada = pack.Load<Hero>("heroes/ada.ASSET")!;

        // The name comes from the file, without folder and ending, and the text '3' has become a
        // number.
        Assert.Equal(("Ada", 3), (ada.Name, ada.Tool!.Price));
        Assert.Same(ada, pack.Load<Hero>("Ada"));
        Assert.Same(ada, Wait(pack.LoadAsync<Hero>("Ada.asset")));
        Assert.Equal("key,en", pack.Load<BytesAsset>("Menu")!.Text);
        // The file is there but is no Hero, which gives null just as an unknown name does. Neither
        // leaves a log entry.
        Assert.Null(pack.Load<Hero>("Menu"));
        Assert.Null(pack.Load<Hero>("Nobody"));
        Assert.Empty(_engine.Entries);
    }

    [Fact]
    public void References_cross_packs_in_long_chains_and_circles()
    {
        var heroes = new Dictionary<string, string>();
        // Each hero points to the next one, and H2999 back to H0. A reader that called itself for
        // each reference would go thousands of calls deep.
        for (int i = 0; i < 3000; i++) heroes[$"H{i}.asset"] = $"<Hero friend='H{(i + 1) % 3000}' home='Shop'/>";
        // Only this pack is opened below; the dependency on places is what makes the shop
        // available.
        _folder.Add("heroes", heroes, "places");
        _folder.Add("places", new() { ["Shop.prefab"] = "<Stall><Best price='5'/></Stall>" });

        Hero first = Open("heroes").Load<Hero>("H0")!;
        Hero last = first;
        // After 3000 steps the walk has gone round the circle once and must be back at H0.
        for (int i = 0; i < 3000; i++) last = last.Friend!;

        Assert.Same(first, last);
        Assert.Equal(5, first.Home!.Best!.Price);
        Assert.Same(first.Home, first.Friend!.Home);
        Assert.Empty(_engine.Entries);
    }

    [Fact]
    public void An_asset_that_is_still_in_use_comes_again_when_its_pack_is_reopened()
    {
        _folder.Add("data", new() { ["Ada.asset"] = "<Hero/>", ["Shop.prefab"] = "<Object><Keeper/></Object>" });
        // All four openings go through this one library, since it has to recognise what it has
        // already handed out.
        PackLibrary library = _folder.MakeLibrary();
        Hero ada = Wait(library.Open(["data"]))[0].Load<Hero>("Ada")!;
        Keeper keeper = Wait(library.Open(["data"]))[0].Load<Keeper>("Shop")!;
        // The test holds on to the two assets but not to their packs, so the packs may go here.
        // Reading an asset anew would then give a second object, and Same would fail.
        GC.Collect();
        Assert.Same(ada, Wait(library.Open(["data"]))[0].Load<Hero>("Ada"));
        Assert.Same(keeper, Wait(library.Open(["data"]))[0].Load<Keeper>("Shop"));
    }

    [Fact]
    public async Task A_second_thread_never_finds_half_of_a_record()
    {
        _folder.Add("data", new() { ["Ada.asset"] = "<Hero friend='Bob'/>", ["Bob.asset"] = "<Hero friend='Ada'/>" });
        Pack pack = Open("data");
        Task<(Hero, Hero?)>? second = null;
        // Ada has no friend yet while Bob is made.
        ContentReader.Created = (_, file, _) =>
        {
            // The hook runs for other files too, and may run again for the second thread, so only
            // the first making of Bob starts a task.
            if (file != "Bob.asset" || second != null) return;
            second = Task.Run(() => (pack.Load<Hero>("Ada")!, pack.Load<Hero>("Ada")!.Friend));
            // The wait has a limit because the second thread may itself have to wait until this
            // load is done; without one, both could wait forever. The 100 ms give it time to find
            // a half-made Ada, if she can be found.
            second.Wait(100);
        };
        Hero ada = pack.Load<Hero>("Ada")!;
        ContentReader.Created = null;
        // The second load may end only after the first one. Once it has, the await below returns
        // at once.
        _engine.StepUntil(() => second!.IsCompleted);
        // Holds only if the second thread got the same Ada and saw her friend already set.
        Assert.Equal((ada, ada.Friend), await second!);
        Assert.NotNull(ada.Friend);
    }

    public sealed class Door : Component
    {
        public Stall? LeadsTo;
    }

    [Fact]
    public async Task A_second_thread_never_finds_half_of_a_template()
    {
        _folder.Add("places", new() { ["Gate.prefab"] = "<Door leadsTo='Shop'/>", ["Shop.prefab"] = "<Stall/>" });
        Pack pack = Open("places");
        Task<Stall?>? second = null;
        // The gate leads nowhere yet while the shop is made.
        ContentReader.Created = (_, file, _) =>
        {
            if (file != "Shop.prefab" || second != null) return;
            // Asks for the gate while its own load is still busy with the shop. LeadsTo would be
            // null here if the template were handed out before its references are set.
            second = Task.Run(() => pack.Load<Door>("Gate")!.LeadsTo);
            second.Wait(100);
        };
        Door gate = pack.Load<Door>("Gate")!;
        ContentReader.Created = null;
        _engine.StepUntil(() => second!.IsCompleted);
        Assert.Same(gate.LeadsTo, await second!);
        Assert.NotNull(gate.LeadsTo);
    }

    [Fact]
    public void A_pack_with_a_turn_of_its_own_is_read_while_others_are()
    {
        _folder.Add("data", new() { ["Ada.asset"] = "<Hero/>" });
        PackRecord record = _folder.Add("first", new() { ["Shop.prefab"] = "<Stall/>", ["Bob.asset"] = "<Hero/>" });
        // Made directly and not through a library, so that the test can give it its own Turn.
        var first = new Pack("first", new PackFile(_folder.Cache.FindFile(record))) { Turn = new() };
        bool isRead = false;
        ContentReader.Created = (_, file, _) =>
        {
            if (file != "Ada.asset") return;
            // Runs in the middle of reading Ada. If this pack had to wait for the other's turn,
            // the task would wait for Ada and Ada for the task, until ten seconds are over and
            // isRead stays false.
            Task<bool> meanwhile = Task.Run(() => first.Load<Stall>("Shop") != null && first.Load<Hero>("Bob") != null);
            isRead = meanwhile.Wait(TimeSpan.FromSeconds(10)) && meanwhile.Result;
        };
        Open("data").Load<Hero>("Ada");
        ContentReader.Created = null;
        Assert.True(isRead);
    }

    [Fact]
    public void A_template_can_hold_others_with_changes()
    {
        // An id names a part within a template: part="room" finds the object in the copied Shop,
        // and "#guest" finds the Keeper in Town itself, although it comes after the copy that
        // refers to it.
        _folder.Add("places", new()
        {
            ["Shop.prefab"] = "<Stall untouched='1'><Object id='room'><Keeper id='smith'/></Object></Stall>",
            ["Town.prefab"] = """
                <Object>
                  <Copy of="Shop" id="first" name="First" untouched="2" keeper="#guest"/>
                  <Copy of="Shop"><Change part="room" name="Cellar" active="false"/><Object name="Sign"/></Copy>
                  <Keeper id="guest"/>
                </Object>
                """,
            ["Mirror.prefab"] = "<Object><Copy of='Mirror'/></Object>",
        });
        Pack pack = Open("places");
        SceneObject town = pack.Load<SceneObject>("Town")!;
        Assert.Empty(_engine.Entries);

        Stall first = town.Children[0].Get<Stall>()!;
        // The attributes of a copy reach two places: name goes to the object, untouched to the
        // Stall on it, where 2 replaces the shop's 1.
        Assert.Equal(("First", 2), (first.Object.Name, first.Untouched));
        Assert.Same(town.Get<Keeper>(), first.Keeper);
        // Cellar is the shop's own room under its changed name, and Sign is added after it.
        Assert.Equal(["Cellar", "Sign"], town.Children[1].Children.Select(child => child.Name));
        // This copy says nothing about untouched and keeps the shop's 1, so the first copy's 2
        // stayed with that copy.
        Assert.Equal(1, town.Children[1].Get<Stall>()!.Untouched);
        Assert.False(town.Children[1].Children[0].IsSwitchedOn);

        // A template that holds itself still loads, and costs exactly one log entry instead of
        // copying without end.
        Assert.NotNull(pack.Load<SceneObject>("Mirror"));
        Assert.Contains("can't hold itself", Assert.Single(_engine.Entries).Text);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    [InlineData(-1)]
    public void A_damaged_pack_fails_to_open_and_is_fetched_again(int length)
    {
        PackRecord record = _folder.Add("data", new() { ["Ada.asset"] = new string(' ', 500) + "<Hero/>" });
        string path = _folder.Cache.PathOf(record);
        // Lengths of 0 and 100 set the file to that many bytes, and -1 puts a web page in its
        // place.
        if (length < 0) File.WriteAllText(path, "<html>Not found</html>");
        else using (FileStream file = File.OpenWrite(path)) file.SetLength(length);

        // Open and Wait can't be used here, as they assert success.
        Operation<Pack[]> opening = _folder.MakeLibrary().Open(["data"]);
        while (!opening.IsDone) _engine.Step();

        Assert.Contains("damaged", opening.Error);
        // The cache must no longer count the file as present, or the pack would not be fetched
        // again.
        Assert.False(_folder.Cache.Contains(record));
    }

    [Fact]
    public void Broken_files_in_a_pack_cost_a_log_line_each()
    {
        // Ada's element is never closed, Bob's names an unknown type, and Cy has an attribute that
        // Hero lacks. The first two give null, while Cy is still made.
        _folder.Add("data", new() { ["Ada.asset"] = "<Hero>", ["Bob.asset"] = "<Horse/>", ["Cy.asset"] = "<Hero age='3'/>" });
        Pack pack = Open("data");
        Assert.Null(pack.Load<Hero>("Ada"));
        Assert.Null(pack.Load<Hero>("Bob"));
        Assert.NotNull(pack.Load<Hero>("Cy"));
        Assert.Equal(3, _engine.Entries.Count(entry => entry.Severity == LogSeverity.Error && entry.Text.Contains(".asset:1: ")));
    }

    [Fact]
    public void The_cache_refuses_a_file_that_is_not_what_the_manifest_promised()
    {
        PackRecord record = _folder.Add("data", new() { ["Ada.asset"] = "<Hero/>" });
        // Add has already stored the good pack, which Contains would otherwise find at the end.
        File.Delete(_folder.Cache.PathOf(record));
        string file = _folder.Cache.UnfinishedPathOf(record);
        File.WriteAllText(file, "half a pack");

        Assert.Throws<InvalidDataException>(() => _folder.Cache.Store(record));
        Assert.False(_folder.Cache.Contains(record));
        // A refused file must not stay behind under its unfinished path.
        Assert.False(File.Exists(file));
    }

    /// <summary>
    /// The cases go from no text at all, over JSON of the wrong shape, to a pack whose file name
    /// leads out of its folder. Throws accepts exactly this type, so an exception from the JSON
    /// reader itself would fail the test.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("""{"assetBundleVersion":"1"}""")]
    [InlineData("""{"assetBundleVersion":"1","packs":[{"name":"a"}]}""")]
    [InlineData(
        """{"assetBundleVersion":"1","packs":[{"name":"a","filename":"../a","fileSize":1,"hash":"00000000000000000000000000000000","assets":[],"dependencies":[]}]}""")]
    public void A_text_that_is_no_manifest_is_refused(string text) =>
        Assert.Throws<FormatException>(() => PackManifest.Parse(text));
}
