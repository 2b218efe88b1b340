namespace Orvik.Core;

/// <summary>Plays music, voices and effects by the names of their events.</summary>
public sealed class AudioController : Component;
