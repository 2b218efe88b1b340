namespace Orvik.Qelm;

/// <summary>A film with its sound and subtitles.</summary>
public sealed class CutsceneModel : ModelBase
{
    private static readonly string[] Variants = ["Variant_A", "Variant_B", "Variant_C"];

    public string MusicSoundbank = "";
    public string VoiceSoundbank = "";

    /// <summary>Started together with the film.</summary>
    public string SoundEventName = "";

    /// <summary>All variants of the cutscene show this film.</summary>
    public bool IsSharedVideo;

    public string SubtitlesKeyBase = "";
    public List<CutsceneSubtitle> Subtitles = [];
    public string VideoAssetPath = "";

    /// <summary>The content pack of the film. Later acts keep all variants of a cutscene in one folder.</summary>
    public string GetCutsceneAssetBundlePath()
    {
        string box = $"qelm/cutscenes/box_{(int)Act + 1:00}/";
        if (Act == Act.ActI) return box + Name;

        int end = Name.IndexOf("_Variant", StringComparison.Ordinal);
        string folder = box + (end < 0 ? Name : Name[..end]);
        if (IsSharedVideo) return folder + "/Shared_Resources";
        string? variant = Variants.FirstOrDefault(Name.Contains);
        return variant == null ? "" : $"{folder}/{variant}";
    }
}
