namespace Rendmark.Look;

/// <summary>What has become of the forger's loft.</summary>
public enum LoftFate
{
    Working,
    Shut,
    Burning,
}
