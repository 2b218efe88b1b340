/*
 * Turns music enums and game phases into the keys of audio events, and the key of playing music
 * into that of the event that stops it. The methods are plain lookups that change nothing, and ""
 * stands for no event, so callers must be ready for it. One array serves the emotional beats both
 * ways: to find a key by its enum value, and to recognise a playing key as a beat when its stop
 * event is wanted.
 */
namespace Orvik.Qelm;

/// <summary>Finds the events that start and stop the music of scenes, quests, phases and story moments.</summary>
public static class AudioHelper
{
    // In the order of the enumeration, from its first value after None.
    private static readonly string[] EmotionalBeatKeys =
    [
        AudioConstants.MUSIC_EMOTIONAL_BEAT_ADVENTUROUS,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_FEAR,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_GRIEF,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_TENSION,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_WARMTH,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_WONDERMENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_TESSALYAMBIENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_TESSALYLOW,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_DORRINAMBIENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_DORRINLOW,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_MERUVELLOW,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_MERUVELHIGH,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_OSTRAAMBIENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_OSTRALOW,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_PELLAMAMBIENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_PELLAMLOW,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_QUILLONAMBIENT,
        AudioConstants.MUSIC_EMOTIONAL_BEAT_QUILLONLOW
    ];

    /// <summary>
    /// Quest falls through to "" like None, since the music of quests is chosen by
    /// GetQuestMusicKey.
    /// </summary>
    public static string GetSceneMusicKey(SceneMusic music) => music switch
    {
        SceneMusic.Titlescreen => AudioConstants.MUSIC_TITLESCREEN_PLAY,
        SceneMusic.Campaign => AudioConstants.MUSIC_CAMPAIGN_PLAY,
        _ => ""
    };

    /// <summary>
    /// A new key here also needs its place in GetStopEventKey, where these three share one stop
    /// event; without it the answer there would be "".
    /// </summary>
    public static string GetQuestMusicKey(QuestMusic music) => music switch
    {
        QuestMusic.Danger => AudioConstants.MUSIC_QUEST_PLAY_DANGER,
        QuestMusic.Desperation => AudioConstants.MUSIC_QUEST_PLAY_DESPERATION,
        QuestMusic.Mystery => AudioConstants.MUSIC_QUEST_PLAY_MYSTERY,
        _ => ""
    };

    public static string GetPhaseMusicKey(GamePhase phase) => phase switch
    {
        GamePhase.Hero => AudioConstants.MUSIC_QUEST_HERO_STATE,
        GamePhase.Shadow => AudioConstants.MUSIC_QUEST_DARKNESS_STATE,
        GamePhase.Setup => AudioConstants.MUSIC_QUEST_SETUP_STATE,
        _ => ""
    };

    /// <summary>
    /// The value minus one is the position: Fear is 2 and takes element 1. None gives -1, for which
    /// ElementAtOrDefault returns null, and so the result is "".
    /// </summary>
    public static string GetEmotionalBeatKey(EmotionalBeat beat) =>
        EmotionalBeatKeys.ElementAtOrDefault((int)beat - 1) ?? "";

    /// <summary>
    /// Null is allowed and gives false, so GetStopEventKey can pass its key on unchecked.
    /// </summary>
    public static bool IsEmotionalBeat(string? key) => EmotionalBeatKeys.Contains(key);

    /// <summary>What stops the music of this key; empty for music that nothing stops.</summary>
    public static string GetStopEventKey(string? playingKey) => playingKey switch
    {
        AudioConstants.MUSIC_QUEST_PLAY_DANGER
            or AudioConstants.MUSIC_QUEST_PLAY_DESPERATION
            or AudioConstants.MUSIC_QUEST_PLAY_MYSTERY => AudioConstants.MUSIC_QUEST_STOP,
        AudioConstants.MUSIC_TITLESCREEN_PLAY => AudioConstants.MUSIC_TITLESCREEN_STOP,
        AudioConstants.MUSIC_CAMPAIGN_PLAY => AudioConstants.MUSIC_CAMPAIGN_STOP,
        _ => IsEmotionalBeat(playingKey) ? AudioConstants.MUSIC_EMOTIONAL_BEAT_STOP : ""
    };
}
