namespace Rendmark.Workshop;

/// <summary>Who sits at Aumery Lisle's table and can't get up.</summary>
public enum Invited
{
    Picker,
    Woodman,
    Reeve,
    Captain,
    Forger,
}
