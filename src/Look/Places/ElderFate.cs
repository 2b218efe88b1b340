namespace Rendmark.Look;

/// <summary>What has become of the Elder Bridge.</summary>
public enum ElderFate
{
    Contested,
    Settled,
    Shut,
}
