namespace Rendmark.Engine.Sound;

/// <summary>A sound file of a package.</summary>
public sealed class SoundClip(string name, float seconds, bool loops, Func<byte[]> read)
{
    /// <summary>The file name without its ending.</summary>
    public string Name => name;

    public float Seconds => seconds;

    /// <summary>Begins again without a seam when it ends.</summary>
    public bool Loops => loops;

    /// <summary>When it was last started, in real seconds.</summary>
    internal float StartedAt { get; set; } = float.NegativeInfinity;

    /// <summary>The file as it is, in Ogg Vorbis.</summary>
    public byte[] Read() => read();

    public override string ToString() => name;
}
