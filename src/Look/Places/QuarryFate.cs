namespace Rendmark.Look;

/// <summary>How the quarry stands, before its quest and after each of its ends.</summary>
public enum QuarryFate
{
    Unpaid,
    Paid,
    Shut,
    Robbed,

    /// <summary>The golem is clean, and the cliff still on its shoulders.</summary>
    Washed,
}
