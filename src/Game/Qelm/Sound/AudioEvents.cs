namespace Orvik.Qelm;

/// <summary>The sounds of a thing on the board.</summary>
public sealed class AudioEvents : Component
{
    public SoundEvent EventOnShow;
    public SoundEvent EventOnInteract;
}
