namespace Rendmark.Look;

/// <summary>How far the pig has got.</summary>
public enum Verdict
{
    Pending,
    Heard,
    Eaten,
}
