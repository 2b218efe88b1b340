using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>Events whose sounds are kept ready together. A bank without a name always is.</summary>
public sealed class SoundBank
{
    public string Name = "";
    [Parts] public SoundCue[] Cues = [];
}
