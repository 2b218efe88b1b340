/*
 * Builds a small content folder into packs and checks the manifest, the assets, the bytes on the
 * disk and the problems reported. The constructor writes three packs that build without a problem;
 * each test adds to them or overwrites files and builds again in the same folder. Build fails the
 * test on any problem and returns the manifest, while TryBuild leaves the problems to the test.
 * Several tests build good content first, so that what is reported later comes from the change
 * alone.
 */
using Rendmark.Game.Tests.Packs;
using Rendmark.PackBuilder;

namespace Rendmark.Game.Tests.PackBuilding;

public sealed class ContentBuildTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly ContentFolder _content = new() { IsWhole = true };

    public ContentBuildTests()
    {
        // Three packs with four assets. The version is read as 7 despite the line feed after it.
        Write("version.txt", "7\n");
        Write("qelm/data.pack/Models/Axe.asset.xml", "<WeaponModel id='AXE'/>");
        Write("qelm/ui.pack/@UI_Main.prefab.xml", "<Object><Transform/></Object>");
        Write("qelm/act1.pack/Scenes/Mill.scene.xml", "<Scene><Object name='Mill'/></Scene>");
        Write("qelm/act1.pack/Greeting.txt.xml", "<Letter word='hello'/>");
    }

    public void Dispose() => _engine.Dispose();

    /// <summary>Content that is made rather than stored.</summary>
    public sealed class Letter : Workshop.Recipe
    {
        /// <summary>
        /// Filled from the attribute word: Greeting.txt.xml with word='hello' becomes the asset
        /// Greeting.txt with the text "hello world".
        /// </summary>
        public string Word = "";

        public override byte[] Make() => System.Text.Encoding.UTF8.GetBytes(Word + " world");
    }

    private void Write(string path, string text) => _content.Write(path, text);

    /// <summary>
    /// Sorted by path, so that two builds can be compared file by file. The manifest lies in the
    /// same folder and is compared as well.
    /// </summary>
    private byte[][] ReadPacks(string packs) => Directory
        .GetFiles(_engine.PathOf(packs), "*", SearchOption.AllDirectories).Order().Select(File.ReadAllBytes).ToArray();

    [Fact]
    public void Folders_become_packs_with_a_manifest()
    {
        PackManifest manifest = _content.Build();
        Assert.Equal(7, manifest.ContentVersion);
        // The packs are listed by name, not in the order in which they were written, and so are
        // the assets within a pack. Tests that pick a pack by its index rely on this.
        Assert.Equal(["qelm/act1", "qelm/data", "qelm/ui"], manifest.Packs.Select(pack => pack.Name));
        Assert.Equal(["Greeting.txt", "Scenes/Mill.scene"], manifest.Packs[0].Assets);

        var pack = new Pack("act1", new PackFile(_engine.PathOf("packs/" + manifest.Packs[0].FileName)));
        Assert.Equal("hello world", pack.Load<BytesAsset>("Greeting")!.Text);
        Assert.Equal("Mill", pack.ReadScene("Scenes/Mill")![0].Name);
    }

    [Fact]
    public void No_line_of_a_text_ends_within_a_range_of_cells_or_before_a_counted_term_or_a_last_count()
    {
        // Holds each case beside one that must stay as it is: "D to F" is a range but "F to the
        // left" is not, and "6 Breath" counts a term but "2 cells" does not. Only the former get
        // no-break spaces.
        Write("loc/en.pack/Terms.csv", "Key,English [en]\nLAY,Lay A1 to L12 and D to F to the left: 2 cells and 6 Breath. Left: <b>{0}</b>.");
        PackRecord record = _content.Build().Packs.Single(pack => pack.Name == "loc/en");
        var pack = new Pack("en", new PackFile(_engine.PathOf("packs/" + record.FileName)));
        Assert.EndsWith("Lay A1\u00A0to\u00A0L12 and D\u00A0to\u00A0F to the left: 2 cells and 6\u00A0Breath. Left:\u00A0<b>{0}</b>.",
            pack.Load<BytesAsset>("Terms")!.Text);
    }

    [Fact]
    public void The_same_content_gives_the_same_bytes_and_is_written_once()
    {
        // One write for each of the three packs; the manifest isn't counted. After the change
        // below only qelm/data differs from what lies there, so the count is 1.
        Assert.Equal(3, _content.TryBuild().WrittenCount);
        _content.Build("others");
        Assert.Equal(ReadPacks("packs"), ReadPacks("others"));

        Write("qelm/data.pack/Models/Axe.asset.xml", "<WeaponModel id='OTHER_AXE'/>");
        Assert.Equal(1, _content.TryBuild().WrittenCount);
    }

    [Fact]
    public void All_mistakes_are_reported_at_once_and_the_old_packs_stay()
    {
        _content.Build();
        byte[][] before = ReadPacks("packs");
        Write("qelm/data.pack/Bad.asset.xml", "<WeaponModel\n colour='red'/>");
        Write("qelm/ui.pack/Worse.prefab.xml", "<Object>\n<UINothing/>\n<Copy of='Nowhere'/></Object>");
        Write("qelm/ui.pack/Worst.png", "no picture");

        ContentBuild build = _content.TryBuild();
        Assert.Equal(
            ["Bad.asset.xml:2", "Worse.prefab.xml:2", "Worse.prefab.xml:3", "Worst.png:0"],
            build.Problems.Select(problem => $"{Path.GetFileName(problem.File)}:{problem.Line}"));
        Assert.Equal(before, ReadPacks("packs"));
    }

    [Fact]
    public void Names_of_terms_sounds_and_styles_must_be_known()
    {
        Write("loc/en.pack/Terms.csv", "Key,English [en]\nUI_YES,Yes");
        Write("audio.pack/Default.bytes/sounds.json", "{}");
        // Events may be named by a pattern: Step_* covers the Step_3 used below, while Clack
        // matches neither entry.
        Write("audio.pack/Default.bytes/Events.xml", "<SoundTable><SoundBank><SilentCue events='Click, Step_*'/></SoundBank></SoundTable>");
        Write("qelm/ui.pack/Good.prefab.xml", "<Object rect='fill'><Label term='UI_YES' style='Body'/><Noise made='Step_3'/></Object>");
        Assert.Empty(_content.TryBuild().Problems);

        Write("qelm/ui.pack/Bad.prefab.xml",
            "<Object rect='fill'>\n<Label term='UI_YESS'/>\n<Label style='Bodi'/>\n<Panel style='Slap'/>\n<Noise made='Clack'/></Object>");
        Assert.Equal([2, 3, 4, 5], _content.TryBuild().Problems.Select(problem => problem.Line));
    }

    [Fact]
    public void Ids_must_belong_to_something()
    {
        Write("qelm/data.pack/Items.sheet.xml", "<Items><ArmorModel id='COAT'/>\n<ArmorModel id='COAT_PLUS' baseItemId='COAT'/></Items>");
        Assert.Empty(_content.TryBuild().Problems);
        Write("qelm/data.pack/Quest.asset.xml", "<QuestModel id='Q'\n requiredHeroes='COAT, NOBODY'/>");
        Assert.Equal("Nothing has the id \"NOBODY\".", Assert.Single(_content.TryBuild().Problems).Message);

        // Overwrites the quest without NOBODY, so that the next build reports only the mistakes of
        // the scene.
        Write("qelm/data.pack/Quest.asset.xml", "<QuestModel id='Q'/>");
        // Lists are checked entry by entry, so 'Q, R' gives a complaint about R alone. '{Film}'
        // refers to the variable and passes, while 'FILM' is taken as an id and fails.
        Write("qelm/act1.pack/Scenes/Mill.scene.xml",
            "<Scene><Object name='Mill'><DialogueTreeController><Tree><Variable name='Film' type='string' value='Q'/>\n"
            + "<ActionNode><AddActiveDestination destinationIds='Q'/></ActionNode><PlayCutsceneNode cutsceneId='{Film}'/>\n"
            + "<ActionNode><AddActiveDestination destinationIds='Q, R'/></ActionNode>\n<PlayCutsceneNode cutsceneId='FILM'/>\n"
            + "</Tree></DialogueTreeController></Object></Scene>");
        Assert.Equal(["Nothing has the id \"R\".", "Nothing has the id \"FILM\"."],
            _content.TryBuild().Problems.Select(problem => problem.Message));
    }

    [Fact]
    public void The_tree_of_a_dialogue_is_not_taken_for_a_model()
    {
        Write("qelm/act1.pack/Talk.prefab.xml",
            "<Object><DialogueTreeController><Tree><EndNode/></Tree></DialogueTreeController></Object>");
        Assert.Empty(_content.TryBuild().Problems);
    }

    public sealed class Noise : Component
    {
        /// <summary>
        /// The attribute made fills this field, and its type SoundEvent is what makes the build
        /// look the name up among the sounds.
        /// </summary>
        public SoundEvent Made;
    }

    [Fact]
    public void References_across_packs_become_dependencies_and_must_be_clear()
    {
        Write("qelm/ui.pack/Row.prefab.xml", "<Object><Copy of='Tile'/></Object>");
        Write("qelm/shared.pack/Tile.prefab.xml", "<Object/>");
        // qelm/ui is the last pack by name, after qelm/act1, qelm/data and qelm/shared. Its Row
        // copies the Tile of qelm/shared.
        Assert.Equal(["qelm/shared"], _content.Build().Packs[^1].Dependencies);

        // Now two packs have a Tile, so the bare name in Row is no longer clear, and the one
        // problem names both.
        Write("qelm/act1.pack/Tile.prefab.xml", "<Object/>");
        Assert.Contains("qelm/act1 and qelm/shared", Assert.Single(_content.TryBuild().Problems).Message);
    }
}
