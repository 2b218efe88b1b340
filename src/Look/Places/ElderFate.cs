namespace Rendmark.Look;

/// <summary>What has become of the Elder Bridge.</summary>
public enum ElderFate
{
    Contested,

    /// <summary>The armies have gone home, and nobody has crossed yet.</summary>
    Quiet,

    Settled,
    Shut,
}
