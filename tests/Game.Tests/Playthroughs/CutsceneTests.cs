/*
 * Plays the film that opens STORY_QUEST_1 and short trees of PlayCutsceneNode, and checks
 * subtitles, pausing, skipping, leaving and broken assets. The constructor steps the engine until
 * the film runs and the transition over it is gone, so a test begins in the middle of a playing
 * film. Tests that need another film call Run, which first clears the process stack and with it
 * the opening film. Time passes only when the engine is stepped, so waits are counted in frames.
 */
using Rendmark.Game.Tests.Quests;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The film with which a campaign opens.</summary>
[Trait("Category", "Slow")]
public sealed class CutsceneTests : IDisposable
{
    private const string First = "CUTSCENE_ACT1_INTRO", Second = "CUTSCENE_ACT2_INTRO";

    private readonly ShippedQuest _quest = new("STORY_QUEST_1");
    private readonly TestPlayer _player;

    public CutsceneTests()
    {
        _player = new TestPlayer(Engine);
        Engine.StepUntil(() => IsPlaying && !UIGame.Instance.TransitionerParent.IsSwitchedOn);
    }

    private Headless Engine => _quest.Engine;

    private static bool IsPlaying => PersistentGameObject.Instance.IsPlayingCutscene;

    private static UICutscene Film => UIGame.Instance.Cutscene;

    public void Dispose() => _quest.Dispose();

    [Fact]
    public void It_tells_its_story_waits_while_players_are_away_and_ends_by_itself()
    {
        var lines = new List<string>();
        // The constructor has already played a little of the film; this start value is added back
        // when the whole length is checked.
        float time = Film.videoPlayer.Time;
        Application.TellFocus(false);
        // 600 frames without focus must leave the film's clock exactly where it was.
        Engine.Step(600);
        Assert.Equal(time, Film.videoPlayer.Time);
        Application.TellFocus(true);

        int frames = 0;
        // The subtitle is noted before each step, so the line already on screen at the start
        // counts too. The cap ends the loop for a film that doesn't end by itself.
        for (; IsPlaying && frames < 4000; frames++, Engine.Step()) lines.Add(Film.TextSubtitle.Text);
        Assert.InRange(time + frames * Headless.Frame, 49.5f, 50.5f);
        // Except works on sets: it drops the empty text and repeats but keeps the order of first
        // appearance, so thousands of samples shrink to the six lines in their order.
        Assert.Equal(Enumerable.Range(1, 6).Select(line => OrvikLocalization.Get($"{First}_{line}")), lines.Except([""]));
        // The dialog can outlast the playing, so the check for the next story message and for
        // released music waits until it is hidden.
        Engine.StepUntil(() => !Film.IsVisible);
        Assert.Equal((true, 0), (PersistentGameObject.Instance.StoryMessages.IsShowingMessage, SoundBanks.CountUsers("Music_Cutscene")));
        Assert.Empty(_quest.Complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_press_offers_to_skip_and_the_second_does(bool byKey)
    {
        const string Offer = "Press again to skip";
        Press();
        Assert.True(IsPlaying && _player.Sees(Offer));
        // Whoever lets the offer pass goes on watching: a press much later only offers it anew.
        Engine.StepUntil(() => !_player.Sees(Offer));
        Press();
        Assert.True(IsPlaying && _player.Sees(Offer));
        Press();
        // The skipping press must be used up by the film; Escape must not open the settings as
        // well.
        Assert.False(IsPlaying || UIGame.Instance.SettingsDialog.IsVisible);

        void Press()
        {
            if (byKey) _player.Press(Key.Escape);
            else _player.Click(Film.Object.FindBelow("Anywhere")!);
            Engine.Step(2);
        }
    }

    [Fact]
    public void A_film_that_follows_at_once_is_left_alone_and_a_stopped_tree_takes_its_film_along()
    {
        Run($"<PlayCutsceneNode cutsceneId='{First}'/><PlayCutsceneNode cutsceneId='{Second}'/>");
        Engine.StepUntil(() => IsPlaying);
        // The two calls stand for the offer and the skip. No frame passes between them or before
        // the second film is awaited, and that film must still get as far as its second line.
        Film.OnFinishCutsceneButtonClicked();
        Film.OnFinishCutsceneButtonClicked();
        Engine.StepUntil(() => Film.TextSubtitle.Text == OrvikLocalization.Get($"{Second}_2"));

        PersistentGameObject.Instance.ProcessStack.Clear();
        // No step lies between clearing and checking, so Clear itself has to stop the film.
        Assert.False(IsPlaying || Film.videoPlayer.IsPlaying);
        Assert.Empty(_quest.Complaints);
    }

    [Fact]
    public void Whoever_leaves_as_a_film_begins_sees_no_more_of_the_quest()
    {
        Run($"<PlayCutsceneNode cutsceneId='{Second}'/>");
        Engine.Step(5);
        UIGame.Instance.Start(CampaignExit.QuitRoutine());
        Engine.Step(40);
        // The assertion sits inside the condition, so it is tested at each poll: one look at the
        // quest with the transition off, before the title scene is there, fails the test.
        Engine.StepUntil(() =>
        {
            Assert.True(UIGame.Instance.TransitionerParent.IsSwitchedOn);
            return LevelLoader.CurrentScene == Scene.Titlescene;
        });
    }

    [Theory]
    [InlineData("sound")]
    [InlineData("film")]
    public void What_does_not_load_costs_a_log_line_and_the_story_goes_on_once(string broken)
    {
        // The model is changed in place before the tree runs, so the broken names take effect only
        // if playback reads this same object.
        CutsceneModel cutscene = UserCollectionManager.GetCutscene(Second, true)!;
        if (broken == "sound") cutscene.MusicSoundbank = cutscene.VoiceSoundbank = "Nothing";
        else cutscene.VideoAssetPath = "Nothing.asset";
        Run($"<PlayCutsceneNode cutsceneId='{Second}'/><MessageNode key='UI_YES'/><MessageNode key='UI_NO'/>");
        Engine.StepUntil(() => _player.Sees("Yes"));
        // If the story went on twice, the second message would replace the first. These extra
        // frames give it time to do so, and "Yes" must still be there.
        Engine.Step(120);
        Assert.True(_player.Sees("Yes") && !Film.IsVisible && !UIGame.Instance.TransitionerParent.IsSwitchedOn);
        Assert.Single(Engine.Errors, error => error.Contains($"its {broken} did not load"));
    }

    /// <summary>Where LibVLC is missing, both show stills.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LibVLC_plays_the_film_and_stills_stand_in_for_a_damaged_one(bool isDamaged)
    {
        // The clip is taken before Reset, because its film and stills are needed for the new clip.
        VideoClip whole = Film.videoPlayer.Clip!;
        Film.Reset();
        Film.videoPlayer.PrefersFilm = true;
        Film.SetVideoClip(new VideoClip
        {
            Film = isDamaged ? new BytesAsset(new byte[5000]) : whole.Film,
            Stills = whole.Stills,
            Seconds = 9
        },
            prepare: true);
        Engine.StepUntil(() => Film.VideoIsPrepared);
        // Doesn't wait for the search: a lookup that is unfinished, failed or empty-handed counts
        // as no library.
        bool hasLibrary = VlcLibrary.Find() is { IsCompletedSuccessfully: true, Result: not null };
        Assert.Equal(hasLibrary && !isDamaged, Film.Object.FindBelow<RawImage>()!.Texture is FilmTexture);
        // A damaged film is reported once, and only where the library could try it; without the
        // library stills are the normal case and nothing is logged.
        Assert.Equal(hasLibrary && isDamaged ? 1 : 0, _quest.Complaints.Count());
    }

    private static void Run(string steps)
    {
        PersistentGameObject.Instance.ProcessStack.Clear();
        QuestStage.ReadTree(steps).Run();
    }
}
