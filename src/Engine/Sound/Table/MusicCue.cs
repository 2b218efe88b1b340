using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>Starts a music in place of the one that plays.</summary>
public sealed class MusicCue : SoundCue
{
    /// <summary>All clips of the music. They run side by side, so that a change of mood never breaks the beat.</summary>
    public string[] Pieces = [];

    /// <summary>The other music waits and goes on from where it was.</summary>
    public bool IsInterlude;

    /// <summary>Seconds until the music is there.</summary>
    public float Fade = 1.5f;

    /// <summary>Which pieces are heard in which mood. Without any, all are.</summary>
    [Parts] public MusicMix[] Mixes = [];

    internal override void Run(string eventName) => Sounds.Music.Start(this);

    internal string[] HeardIn(string mood)
    {
        foreach (MusicMix mix in Mixes)
            if (NamePattern.Fits(mix.Moods, mood)) return mix.Pieces;
        return Array.Find(Mixes, mix => mix.Moods.Length == 0)?.Pieces ?? Pieces;
    }
}
