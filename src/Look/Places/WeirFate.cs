namespace Rendmark.Look;

/// <summary>How things stand at the Great Weir: on the night of the reading, on the morning after it, or when it was broken off.</summary>
public enum WeirFate
{
    Reading,
    Done,
    Adjourned,
}
