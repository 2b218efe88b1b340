namespace Rendmark.Engine.Sound;

/// <summary>Events that are known and make no sound.</summary>
public sealed class SilentCue : SoundCue
{
    internal override void Run(string eventName) { }
}
