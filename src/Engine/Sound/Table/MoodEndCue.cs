namespace Rendmark.Engine.Sound;

/// <summary>Ends a passing mood.</summary>
public sealed class MoodEndCue : SoundCue
{
    internal override void Run(string eventName) => Sounds.Music.SetMood("", isPassing: true);
}
