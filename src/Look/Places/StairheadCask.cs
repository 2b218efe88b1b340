namespace Rendmark.Look;

/// <summary>How the cask stands at the top of the cellar stairs.</summary>
public enum StairheadCask
{
    Writing,
    Shut,
}
