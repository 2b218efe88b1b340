namespace Rendmark.SoundForge.Rendering;

/// <summary>Something that can play one note, and its place on the stage.</summary>
public abstract class Instrument(string name, int low, int high)
{
    public string Name => name;
    public int Low => low;
    public int High => high;
    /// <summary>-1 is left, 1 is right.</summary>
    public double Pan { get; init; }
    /// <summary>0 is near, 1 is at the far wall: duller, and more of the hall.</summary>
    public double Depth { get; init; } = 0.4;
    /// <summary>How far in seconds single notes stray from the beat.</summary>
    public double Looseness { get; init; } = 0.006;
    /// <summary>Delay between the notes of a chord, from the lowest up.</summary>
    public double Roll { get; init; }
    /// <summary>Notes that sound as long as they are held (bowed or blown), as against plucked and struck ones.</summary>
    public bool Sustains { get; init; }

    /// <summary>Time from the start of the sound until it's clearly heard.</summary>
    public virtual double Onset(int key) => 0;
    /// <summary>The key that stands for a drum stroke's letter.</summary>
    public virtual int Stroke(char letter) => throw new InvalidOperationException($"{name} has no strokes");
    /// <summary>Plays a note held for some seconds; force is 0 to 1.</summary>
    public abstract Signal Play(int key, double seconds, double force, Random chance);
}
