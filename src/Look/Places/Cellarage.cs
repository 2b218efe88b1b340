namespace Rendmark.Look;

/// <summary>What is kept in the cellar.</summary>
public enum Cellarage
{
    Empty,
    Writing,
    Drowned,
}
