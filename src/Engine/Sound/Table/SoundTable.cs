using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>What is heard at each event that the game can post. Every package of sounds has one.</summary>
public sealed class SoundTable : DataAsset
{
    /// <summary>Only heard while the game speaks this language; empty for every language.</summary>
    public string Language = "";

    [Parts] public SoundBank[] Banks = [];

    public bool Knows(string eventName) =>
        Banks.Any(bank => bank.Cues.Any(cue => NamePattern.Fits(cue.Events, eventName)));
}
