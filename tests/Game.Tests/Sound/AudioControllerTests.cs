/*
 * Drives an AudioController on a headless engine and compares the names of the sound events it
 * posts, in order, with those a change of music should cause. PostedBy wraps a change and returns
 * what it added to the shared Sounds.PostedEvents, so events from the setup or from earlier steps
 * don't count. The steps of a test build on one another, because the music keys in the game's data
 * carry over from call to call.
 */
namespace Rendmark.Game.Tests.Sound;

/// <summary>The order of the events that change music. Nothing has to be heard for it.</summary>
public sealed class AudioControllerTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly AudioController _audio;
    private readonly SerializedGame _game = new(DataConstants.ACT_1_CAMPAIGN_ID);

    public AudioControllerTests()
    {
        SceneObject root = GameRoot.Create();
        _audio = PersistentGameObject.Instance.Audio;
        root.Add<GameData>().SetData(_game, isLoading: false);
    }

    public void Dispose() => _engine.Dispose();

    private static string[] PostedBy(Action change)
    {
        // Skipping the count taken before leaves the new events, and ToArray fixes them before a
        // later change adds more.
        int before = Sounds.PostedEvents.Count;
        change();
        return Sounds.PostedEvents.Skip(before).ToArray();
    }

    [Fact]
    public void A_story_moment_takes_the_place_of_the_music_and_gives_it_back()
    {
        _audio.SwitchMusic(QuestMusic.Danger, forceSwitch: true);
        Assert.Equal(["Music_Quest_Stop", "Beat_Start", "Beat_Fear"], PostedBy(() => _audio.PlayEmotionalBeat(EmotionalBeat.Fear)));
        Assert.Equal(("Music_Quest_Danger", "Beat_Fear"), (_game.MainMusicKey, _game.SubMusicKey));

        // Without force, the beat that already plays posts nothing, and another beat takes over
        // without a second Beat_Start.
        Assert.Equal([], PostedBy(() => _audio.SwitchMusic("Beat_Fear", forceSwitch: false)));
        Assert.Equal(["Beat_Grief"], PostedBy(() => _audio.SwitchMusic("Beat_Grief", forceSwitch: false)));
        // Stopping goes back to the music in MainMusicKey and empties SubMusicKey, after which a
        // second stop posts nothing.
        Assert.Equal(["Beat_Stop", "Music_Quest_Danger"], PostedBy(_audio.StopEmotionalBeat));
        Assert.Equal([], PostedBy(_audio.StopEmotionalBeat));
        Assert.Equal("", _game.SubMusicKey);
    }

    [Fact]
    public void Music_is_switched_paused_and_resumed()
    {
        Assert.Equal(["Music_Campaign_Play"], PostedBy(() => _audio.SwitchMusic(SceneMusic.Campaign, forceSwitch: false)));
        Assert.Equal(["Music_Campaign_Stop"], PostedBy(_audio.PauseMusic));
        Assert.Equal([], PostedBy(_audio.PauseMusic));
        Assert.Equal(["Music_Campaign_Play"], PostedBy(_audio.ResumeMusic));
        Assert.Equal(["Music_Campaign_Stop", "Music_Quest_Mystery"],
            PostedBy(() => _audio.SwitchMusic(QuestMusic.Mystery, forceSwitch: false)));
        Assert.Equal([], PostedBy(() => _audio.SwitchMusic(QuestMusic.Mystery, forceSwitch: false)));
        Assert.Equal(["Music_Quest_Stop", "Music_Quest_Mystery"],
            PostedBy(() => _audio.SwitchMusic(QuestMusic.Mystery, forceSwitch: true)));
    }

    [Theory]
    [InlineData("Beat_Fear", "", "Beat_Stop Music_Quest_Danger")]             // before a moment began
    [InlineData("", "Beat_Warmth", "Music_Quest_Stop Beat_Start Beat_Warmth")] // into a moment that was over
    [InlineData("", "", "Music_Quest_Stop Music_Quest_Mystery")]               // only the quest's music had changed
    public void A_step_back_restores_the_music(string beatNow, string beatThen, string posted)
    {
        _audio.SwitchMusic(QuestMusic.Danger, forceSwitch: true);
        if (beatNow != "") _audio.PlayEmotionalBeat(beatNow);
        // A change of beat wins over a change of music: the first two rows also name Mystery as
        // the music to go back to, yet it isn't posted.
        Assert.Equal(posted.Split(' '), PostedBy(() => _audio.OnUndo("Music_Quest_Danger", "Music_Quest_Mystery", beatNow, beatThen)));
    }

    [Fact]
    public void A_sound_can_wait()
    {
        Assert.Equal(["UI_Click"], PostedBy(() => _audio.PostEvent("UI_Click", _audio.Object, 0)));
        // A delay of 0 posts within the call, while one of 0.5 needs the engine to step.
        Assert.Equal([], PostedBy(() => _audio.PostEvent("UI_Cancel", _audio.Object, 0.5f)));
        Assert.Equal(["UI_Cancel"], PostedBy(() => _engine.Step(40)));
    }
}
