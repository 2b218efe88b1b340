namespace Rendmark.Engine.Sound;

/// <summary>Plays a clip once.</summary>
public sealed class PlayCue : SoundCue
{
    public string Clip = "";

    /// <summary>From 0 to 1.</summary>
    public float Volume = 1;

    /// <summary>Somebody speaks: the volume of voices counts, not that of effects.</summary>
    public bool IsVoice;

    /// <summary>Within so many seconds the clip isn't started again: enemies that wake together sound once.</summary>
    public float Pause = 0.05f;

    internal override void Run(string eventName)
    {
        if (SoundPackages.FindClip(Clip) is not { } clip || Clock.RealNow - clip.StartedAt < Pause) return;
        clip.StartedAt = Clock.RealNow;
        Sounds.Output.Play(clip, Volume * (IsVoice ? Sounds.Levels.Voices : Sounds.Levels.Effects));
    }
}
