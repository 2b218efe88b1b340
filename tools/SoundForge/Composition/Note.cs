namespace Rendmark.SoundForge.Composition;

/// <summary>One note; times in beats, weight 0 to 1 (how strongly it's played).</summary>
public readonly record struct Note(double Start, double Length, int Key, double Weight = 0.7, bool Detached = false)
{
    public double End => Start + Length;
}
