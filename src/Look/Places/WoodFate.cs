namespace Rendmark.Look;

/// <summary>How far the search for the river's half has come.</summary>
public enum WoodFate
{
    Searching,
    Found,
    Dark,
}
