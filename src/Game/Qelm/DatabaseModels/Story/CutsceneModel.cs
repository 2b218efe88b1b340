namespace Orvik.Qelm;

/// <summary>A film with its sound and subtitles.</summary>
public sealed class CutsceneModel : ModelBase
{
    public string MusicSoundbank = "";
    public string VoiceSoundbank = "";

    /// <summary>Started together with the film.</summary>
    public string SoundEventName = "";

    /// <summary>All variants of the cutscene show this film.</summary>
    public bool IsSharedVideo;

    public string SubtitlesKeyBase = "";
    public List<CutsceneSubtitle> Subtitles = [];
    public string VideoAssetPath = "";
}
