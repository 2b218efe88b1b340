namespace Rendmark.Look;

/// <summary>How the night goes among the shelves of the Office of Works.</summary>
public enum StacksHour
{
    Night,
    Caught,
    Dawn,
}
