namespace Rendmark.SoundForge.Composition;

/// <summary>The range that a voice of the harmony may use, as keys.</summary>
public readonly record struct Range(int Low, int High);
