namespace Rendmark.Engine.World;

/// <summary>One movement of an animator.</summary>
public sealed class AnimationClip
{
    /// <summary>
    /// The bool or trigger that starts the clip; "!Wings" starts it when the bool goes off. A clip without one can only
    /// be the first.
    /// </summary>
    public string When = "";

    /// <summary>
    /// A float that sets the place in the clip from 0 to 1, in place of the clock. Such a clip shows beside the others.
    /// </summary>
    public string Follows = "";

    public float Length = 1;
    public bool Loops;
    public List<AnimationTrack> Tracks = [];

    /// <summary>The clip came to its end and nothing has left it since. Clips that loop have none.</summary>
    public Signal Ended = new();

    internal bool StartsWith(string parameter, bool value) =>
        value ? When == parameter : When.StartsWith('!') && When.AsSpan(1).SequenceEqual(parameter);

    internal void Show(float seconds)
    {
        foreach (AnimationTrack track in Tracks) track.Apply(seconds);
    }
}
