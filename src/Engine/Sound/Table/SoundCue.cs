namespace Rendmark.Engine.Sound;

/// <summary>What happens at one or several events.</summary>
public abstract class SoundCue
{
    /// <summary>The names of the events. A star at the end of one stands for anything.</summary>
    public string[] Events = [];

    /// <summary>Runs for each posted event that it answers to.</summary>
    internal abstract void Run(string eventName);
}
