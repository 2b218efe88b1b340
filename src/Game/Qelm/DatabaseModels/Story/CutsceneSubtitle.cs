namespace Orvik.Qelm;

/// <summary>One line under a film.</summary>
public sealed class CutsceneSubtitle
{
    [LocalizedPreview] public string subtitleKeyName = "";

    /// <summary>Seconds into the film.</summary>
    public float displayAt = -1;
}
