/*
 * Turns requests for music and other sounds into events for Sounds, which pass through PostEvent.
 * Main music goes through SwitchMainMusic and the music of story moments through
 * PlayEmotionalBeat; both keep their key in a field and, if a game is open, in GameData.Current.
 * While a story moment's key is set it hides the main one, and StopEmotionalBeat clears it and
 * resumes what lay beneath. The stop event is derived from the key in force, so the main music is
 * paused before another key takes over.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvik.Core;

/// <summary>
/// Plays music, voices and effects by the names of their events. It remembers the music, so that a story moment can
/// play another piece in its place and a step back can restore it.
/// </summary>
public sealed partial class AudioController : Component
{
    private const string TAG_LOG = "AudioController";

    private string? _mainMusicKey;
    private string? _subMusicKey;
    /// <summary>
    /// Guards against posting a stop or a start twice. It can be true with an empty key, after a
    /// switch to silence, so PauseMusic and ResumeMusic test the key as well.
    /// </summary>
    private bool _isMusicPlaying;

    /// <summary>Logs each event that is posted.</summary>
    public static bool IsLoggingEnabled { get; set; }

    /// <summary>The story moment's music, or else the main music.</summary>
    public string? CurrentlyPlayingKey
    {
        get => IsSet(_subMusicKey) ? _subMusicKey : _mainMusicKey;
        private set
        {
            // Writes whichever key is in force. With main "A" and sub "B", setting null clears
            // "B", and the next read gives "A".
            if (IsSet(_subMusicKey)) _subMusicKey = value;
            else _mainMusicKey = value;
        }
    }

    protected override void OnCreated()
    {
        SetVolume(AudioConstants.MusicVolume, PlayerPrefConstants.PREF_MUSIC_VOLUME);
        SetVolume(AudioConstants.SFXVolume, PlayerPrefConstants.PREF_SFX_VOLUME);
        SetVolume(AudioConstants.HeroVoiceVolume, PlayerPrefConstants.PREF_VOICE_VOLUME);
    }

    protected override void OnDestroyed() => UnloadPackages();

    /// <summary>Plays a sound that belongs to no object in particular.</summary>
    public static void Post(string? eventName) => PersistentGameObject.Instance.Audio.PostEvent(eventName);

    public void PostEvent(string? eventName) => PostEvent(eventName, Object);

    public void PostEvent(string? eventName, SceneObject? target)
    {
        if (!IsSet(eventName))
        {
            OrvikDebug.LogWarning("eventName is null", TAG_LOG);
            return;
        }
        if (!target.Exists())
        {
            OrvikDebug.LogWarning($"The object that should sound '{eventName}' is missing", TAG_LOG);
            return;
        }
        // The target isn't handed on: it decides whether the event is posted at all and
        // accompanies the log entry.
        Sounds.Post(eventName);
        if (IsLoggingEnabled) OrvikDebug.Log($"Posted '{eventName}'", TAG_LOG, target);
    }

    public void PostEvent(string? eventName, SceneObject? target, float delay) =>
        Start(PostEventRoutine(eventName, target, delay));

    public void SwitchMusic(SceneMusic music, bool forceSwitch) =>
        SwitchMainMusic(AudioHelper.GetSceneMusicKey(music), forceSwitch);

    public void SwitchMusic(QuestMusic music, bool forceSwitch) =>
        SwitchMainMusic(AudioHelper.GetQuestMusicKey(music), forceSwitch);

    public void SwitchMusic(string musicKey, bool forceSwitch)
    {
        if (!AudioHelper.IsEmotionalBeat(musicKey)) SwitchMainMusic(musicKey, forceSwitch);
        else if (musicKey != CurrentlyPlayingKey) PlayEmotionalBeat(musicKey);
    }

    /// <summary>Stops the music without forgetting it.</summary>
    public void PauseMusic()
    {
        if (!_isMusicPlaying || !IsSet(CurrentlyPlayingKey)) return;
        PostEvent(AudioHelper.GetStopEventKey(CurrentlyPlayingKey));
        _isMusicPlaying = false;
    }

    public void ResumeMusic()
    {
        if (_isMusicPlaying || !IsSet(CurrentlyPlayingKey)) return;
        PostEvent(CurrentlyPlayingKey);
        _isMusicPlaying = true;
    }

    public void PlayEmotionalBeat(EmotionalBeat beat) => PlayEmotionalBeat(AudioHelper.GetEmotionalBeatKey(beat));

    /// <summary>Plays the music of a story moment while the main music waits.</summary>
    public void PlayEmotionalBeat(string beatKey)
    {
        // Skipped when one story moment follows another, as the main music is already paused then.
        // Pausing must precede the new _subMusicKey, or the stop event would be built from the
        // story moment's key.
        if (!IsSet(_subMusicKey))
        {
            PauseMusic();
            PostEvent(AudioConstants.MUSIC_EMOTIONAL_BEAT_START);
        }
        _subMusicKey = beatKey;
        if (GameData.Current is { } game) game.SubMusicKey = beatKey;
        PostEvent(beatKey);
        _isMusicPlaying = true;
    }

    public void StopEmotionalBeat()
    {
        if (!IsSet(_subMusicKey)) return;
        if (GameData.Current is { } game) game.SubMusicKey = "";
        // Clears the sub key and leaves the playing flag false, which lets ResumeMusic fall back
        // to the main key and post it.
        StopMusic();
        ResumeMusic();
    }

    public void PlayWorldmapMusicByAct() => PostEvent(IsMapOfActII()
        ? AudioConstants.MUSIC_CAMPAIGN_MAP_STATE_QXV04
        : AudioConstants.MUSIC_CAMPAIGN_MAP_STATE);

    public void PlayTownMusicByAct() => PostEvent(GameData.Current?.CurrentAct == Act.ActII
        ? AudioConstants.MUSIC_CAMPAIGN_TOWN_STATE_QXV04
        : AudioConstants.MUSIC_CAMPAIGN_TOWN_STATE);

    /// <summary>Restores the music of an earlier moment: "curr" played before the step back, "prev" belongs to the moment.</summary>
    public void OnUndo(string? currMainMusic, string? prevMainMusic, string? currSubMusic, string? prevSubMusic)
    {
        // The first case that fits is the only one carried out, so the main keys are compared just
        // when the story moments call for no change. A missing earlier main key becomes "", which
        // stops the music and starts none.
        if (!IsSet(prevSubMusic) && IsSet(currSubMusic)) StopEmotionalBeat();
        else if (IsSet(prevSubMusic) && prevSubMusic != currSubMusic) PlayEmotionalBeat(prevSubMusic);
        else if (currMainMusic != prevMainMusic) SwitchMusic(prevMainMusic ?? "", forceSwitch: true);
    }

    private static bool IsSet([NotNullWhen(true)] string? key) => !string.IsNullOrEmpty(key);

    private static void SetVolume(string volume, string preference) =>
        Sounds.SetVolume(volume, OrvikPlayerPrefs.GetInt(preference, Settings.DefaultVolume));

    private static bool IsMapOfActII()
    {
        if (GameData.Current is { } game) return game.CurrentAct == Act.ActII;
        if (Stage.SceneName.Contains("Act2")) return true;
        if (!Stage.SceneName.Contains("Act1")) OrvikDebug.LogError("Missing implementation for Act3", TAG_LOG);
        return false;
    }

    private IEnumerator PostEventRoutine(string? eventName, SceneObject? target, float delay)
    {
        // The target is checked after the wait, so an object that vanishes meanwhile gets a
        // warning and no sound.
        if (delay > 0) yield return Wait.Seconds(delay);
        PostEvent(eventName, target);
    }

    private void SwitchMainMusic(string musicKey, bool forceSwitch)
    {
        SerializedGame? game = GameData.Current;
        // The game's own key counts too: if its MainMusicKey differs though the same piece plays,
        // the switch goes on and writes the key into the game. With no game open that test fails,
        // so the music starts afresh.
        if (!forceSwitch && musicKey == _mainMusicKey && musicKey == game?.MainMusicKey) return;

        StopMusic();
        _mainMusicKey = musicKey;
        if (game != null) game.MainMusicKey = musicKey;
        if (IsSet(musicKey)) PostEvent(musicKey);
        _isMusicPlaying = true;
    }

    private void StopMusic()
    {
        if (!IsSet(CurrentlyPlayingKey)) return;
        PauseMusic();
        CurrentlyPlayingKey = null;
    }
}
