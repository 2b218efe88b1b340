namespace Rendmark.Engine.Sound;

/// <summary>Fades a music out, if it plays.</summary>
public sealed class StopCue : SoundCue
{
    /// <summary>The events that started the music.</summary>
    public string[] Music = [];

    public float Fade = 1.5f;

    internal override void Run(string eventName) =>
        Sounds.Music.Stop(cue => Array.Exists(cue.Events, name => NamePattern.Fits(Music, name)), Fade);
}
