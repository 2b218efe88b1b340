namespace Rendmark.Look;

/// <summary>What the bell of Low Sarn says on the last morning.</summary>
public enum LastWord
{
    Mend,
    Shape,
    Shatter,
}
