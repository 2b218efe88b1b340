namespace Rendmark.Engine.Sound;

/// <summary>The pieces of a music that are heard in some moods, or in all others when it names none.</summary>
public sealed class MusicMix
{
    public string[] Moods = [];
    public string[] Pieces = [];
}
