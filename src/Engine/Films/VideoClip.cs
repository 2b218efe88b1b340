namespace Rendmark.Engine.Films;

/// <summary>A film without sound, and the stills that take its place where it can't be played.</summary>
public sealed class VideoClip : DataAsset
{
    /// <summary>An MP4 file.</summary>
    public BytesAsset? Film;

    /// <summary>They share the length of the film equally.</summary>
    public Picture?[] Stills = [];

    public float Seconds;
}
