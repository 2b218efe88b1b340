namespace Rendmark.Look;

/// <summary>What became of an invitation.</summary>
public enum SupperReply
{
    Awaited,
    Accepted,
    Burnt,
}
