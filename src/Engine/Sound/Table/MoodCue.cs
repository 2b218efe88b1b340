namespace Rendmark.Engine.Sound;

/// <summary>Changes the mood of the music that plays, and of any that follows, to one called like the event.</summary>
public sealed class MoodCue : SoundCue
{
    /// <summary>The mood lasts until a <see cref="MoodEndCue"/>; then the one before it returns.</summary>
    public bool IsPassing;

    internal override void Run(string eventName) => Sounds.Music.SetMood(eventName, IsPassing);
}
