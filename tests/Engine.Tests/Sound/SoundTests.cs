/*
 * Checks the sound system from posted event to audible voice, without real audio data. The
 * constructor writes a package into a temporary folder and loads it; tests then post events, step
 * the engine by a stretch of time and look at the voices in Sounds.Output. Heard and HeardNames
 * reduce these to what a listener would notice. Since time moves with the steps, clip lengths and
 * fades can be checked exactly.
 */
using System.IO.Compression;
using System.Text;
using Rendmark.Engine.Sound;

namespace Rendmark.Engine.Tests.Sound;

/// <summary>What would be heard, in the time that the test steps.</summary>
public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Ties event names to clips. A star stands for any ending, both in events (Enemy_Wolf) and in
    /// bank names (Music_Quest). Calm has three pieces: without a mood "calm" is heard, in the mood
    /// Attack "danger" and "fury". SilentCue makes an event known that plays nothing.
    /// </summary>
    private const string Table = """
        <SoundTable>
          <SoundBank name="Effects">
            <PlayCue clip="click" events="Click"/>
            <PlayCue clip="growl" events="Enemy_*" pause="0.4"/>
          </SoundBank>
          <SoundBank name="Music_*">
            <MusicCue events="Calm" pieces="calm, danger, fury">
              <MusicMix pieces="calm"/>
              <MusicMix moods="Attack" pieces="danger, fury"/>
            </MusicCue>
            <MusicCue events="Title" pieces="title"/>
            <MusicCue events="Moment" pieces="tender" isInterlude="true"/>
            <StopCue events="Stop" music="Calm, Title"/>
            <StopCue events="MomentStop" music="Moment"/>
            <MoodCue events="Attack" isPassing="true"/>
            <MoodEndCue events="AttackEnd"/>
            <SilentCue events="Nothing"/>
          </SoundBank>
        </SoundTable>
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly Headless _engine = new();

    public SoundTests()
    {
        // The folder has to be known before Load can find a package by its bare file name.
        SoundPackages.AddFolder(_folder);
        WritePackage("Default.pck", Table, "click 0.5", "growl 2", "calm 80", "danger 80", "fury 80", "title 80", "tender 10");
        Assert.Equal(SoundResult.Success, SoundPackages.Load("Default.pck", out _));
    }

    public void Dispose()
    {
        // The engine goes first, then the folder from which it loaded its packages.
        _engine.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Builds a zip archive with the table, a list of clips and an empty .ogg entry for each clip.
    /// A clip is given as "name seconds": "click 0.5" becomes "click": { "seconds": 0.5, "loops":
    /// false }, and a length of exactly "80" marks a loop. The archive is complete only when it is
    /// disposed at the end of the method, so load it after the call.
    /// </summary>
    private void WritePackage(string file, string table, params string[] clips)
    {
        using var archive = new ZipArchive(File.Create(Path.Combine(_folder, file)), ZipArchiveMode.Create);
        void Add(string name, string text)
        {
            using Stream entry = archive.CreateEntry(name).Open();
            entry.Write(Encoding.UTF8.GetBytes(text));
        }
        string[][] known = Array.ConvertAll(clips, clip => clip.Split(' '));
        Add("Events.xml", table);
        Add("sounds.json", "{" + string.Join(",", known.Select(clip =>
            $$"""
            "{{clip[0]}}": { "seconds": {{clip[1]}}, "loops": {{(clip[1] == "80" ? "true" : "false")}} }
            """)) + "}");
        foreach (string[] clip in known) Add(clip[0] + ".ogg", "");
    }

    /// <summary>
    /// Rounds down to whole frames.
    /// </summary>
    private void Wait(float seconds) => _engine.Step((int)(seconds / Headless.Frame));

    /// <summary>
    /// Leaves out voices that exist but are paused or turned down to nothing; tests that care about
    /// those look at Sounds.Output.Voices.
    /// </summary>
    private static IEnumerable<SoundVoice> Heard => Sounds.Output.Voices.Where(voice => !voice.IsPaused && voice.Volume > 0.001f);

    /// <summary>
    /// Sorted by name, so the order of the voices does not matter; a clip that plays twice is
    /// listed twice.
    /// </summary>
    private static string HeardNames => string.Join(' ', Heard.Select(voice => voice.Clip.Name).Order());

    [Fact]
    public void A_change_of_mood_moves_volumes_and_never_the_beat()
    {
        Sounds.Post("Calm");
        Wait(3);
        Assert.Equal("calm", HeardNames);

        Sounds.Post("Attack");
        Wait(0.5f);
        // Half a second into the change the old and new pieces sound together; two seconds later
        // the fade is over.
        Assert.Equal("calm danger fury", HeardNames);
        Wait(2);
        Assert.Equal("danger fury", HeardNames);
        // The voices, silent ones included, share one position, and it is 3 + 0.5 + 2 = 5.5
        // seconds: the change of mood restarted nothing.
        Assert.Single(Sounds.Output.Voices.Select(voice => voice.Time).Distinct());
        Assert.Equal(5.5f, Sounds.Output.Voices[0].Time, 0.1f);

        Sounds.Post("AttackEnd");
        Wait(2);
        Assert.Equal("calm", HeardNames);
    }

    [Theory]
    [InlineData(true)]   // the players went on reading after the moment's music had stopped it
    [InlineData(false)]  // the moment's music ended by itself
    public void Music_waits_for_a_moment_and_goes_on_from_its_place(bool isStopped)
    {
        Sounds.Post("Calm");
        Wait(3);
        Sounds.Post("Stop");
        Sounds.Post("Moment");
        Wait(4);
        Assert.Equal("tender", HeardNames);

        if (isStopped)
        {
            Sounds.Post("MomentStop");
            Sounds.Post("Calm");
            Wait(2);
        }
        else Wait(8);
        Assert.Equal("calm", HeardNames);
        // Calm had played 3 seconds and gets about 2 more, so it stands near 5. Started anew it
        // would be at 2 or less, and had it run on in silence it would be at 9 or more.
        Assert.InRange(Heard.Single().Time, 4, 8);
        Assert.Single(Sounds.Output.Voices.Select(voice => voice.Time).Distinct());
    }

    [Fact]
    public void Other_music_leaves_nothing_of_the_last_one()
    {
        Sounds.Post("Calm");
        Wait(2);
        Sounds.Post("Stop");
        Wait(2);
        Assert.Equal("", HeardNames);
        Sounds.Post("Title");
        Wait(2);
        // Looks at all voices, not just the heard ones, so a paused or silent piece of Calm would
        // be noticed.
        Assert.Equal("title", string.Join(' ', Sounds.Output.Voices.Select(voice => voice.Clip.Name)));
    }

    [Fact]
    public void Effects_overlap_but_a_crowd_is_heard_once()
    {
        Sounds.Post("Click");
        Wait(0.1f);
        Sounds.Post("Click");
        Sounds.Post("Enemy_Wolf");
        // Falls into the 0.4 seconds of pause that the growl's cue demands after the wolf, so one
        // growl is heard. Click has no pause and overlaps itself.
        Sounds.Post("Enemy_Bandit");
        Wait(0.1f);
        Assert.Equal("click click growl", HeardNames);
        Wait(3);
        Assert.Empty(Sounds.Output.Voices);
    }

    [Fact]
    public void Players_choose_volumes_while_music_plays()
    {
        Sounds.Post("Title");
        Wait(2);
        float half = Heard.Single().Volume;
        Sounds.SetVolume("MusicVolume", 100);
        Wait(0.1f);
        // The volume at the start is 50 of 100, so 100 doubles what is heard.
        Assert.Equal(half * 2, Heard.Single().Volume, 0.001f);
        Sounds.SetVolume("MusicVolume", 0);
        Wait(0.1f);
        Assert.Empty(Heard);
    }

    [Fact]
    public void Unknown_names_cost_a_line_each()
    {
        Sounds.Post("Nothing");
        // A SilentCue covers this event, so it is not reported as unknown.
        Assert.Empty(_engine.Entries);
        Sounds.Post("Nonsense");
        Sounds.SetVolume("Nonsense", 1);
        SoundBanks.Load("Nonsense");
        SoundBanks.Release("Nonsense");
        Wait(0.1f);
        // The four calls with the unknown name leave three entries together. Posted names are
        // remembered whether they are known or not.
        Assert.Equal(3, _engine.Entries.Count);
        Assert.Equal(["Nothing", "Nonsense"], Sounds.PostedEvents);
    }

    [Fact]
    public void A_bank_stays_until_all_who_loaded_it_have_released_it()
    {
        var results = new List<SoundResult>();
        SoundBanks.Load("Music_Quest", results.Add);
        SoundBanks.Load("Music_Quest", results.Add);
        // Load answers later, during a step, and not inside the call.
        Assert.Empty(results);
        Wait(0.1f);
        // The second answer is AlreadyLoaded, but it counts as a user all the same: one release
        // leaves one.
        Assert.Equal([SoundResult.Success, SoundResult.AlreadyLoaded], results);

        SoundBanks.Release("Music_Quest");
        SoundBanks.CarryOutReleases();
        Assert.Equal(1, SoundBanks.CountUsers("Music_Quest"));
        // More releases than users must not leave a debt, or the next Load would not bring the
        // count to 1.
        for (int i = 0; i < 10; i++) SoundBanks.Release("Music_Quest");
        SoundBanks.Load("Music_Quest");
        Assert.Equal(1, SoundBanks.CountUsers("Music_Quest"));
    }

    [Fact]
    public void Voices_are_heard_in_the_current_language()
    {
        WritePackage("German.pck",
            """<SoundTable language="German"><SoundBank><PlayCue clip="ja" events="Click"/></SoundBank></SoundTable>""", "ja 1");
        SoundPackages.Load("German.pck", out uint id);
        Sounds.Post("Click");
        // The language counts at the moment of the post: the first Click plays "click", the second
        // "ja". The German voice is heard even after its package is unloaded and the language
        // changed back.
        Sounds.Language = "German";
        Sounds.Post("Click");
        Assert.Equal(SoundResult.Success, SoundPackages.Unload(id));
        Sounds.Language = "English";
        Wait(0.1f);
        Assert.Equal("click ja", HeardNames);
    }

    [Fact]
    public void Packages_are_loaded_once_and_damaged_ones_refused()
    {
        File.WriteAllText(Path.Combine(_folder, "Damaged.pck"), "no archive");
        // The constructor has loaded this package already; loading it again succeeds and gives the
        // same id.
        SoundPackages.Load("Default.pck", out uint first);
        Assert.Equal(SoundResult.Success, SoundPackages.Load("Default.pck", out uint second));
        Assert.Equal(first, second);
        Assert.Equal(SoundResult.DamagedFile, SoundPackages.Load("Damaged.pck", out _));
        Assert.Equal(SoundResult.FileNotFound, SoundPackages.Load("Missing.pck", out _));
    }
}
