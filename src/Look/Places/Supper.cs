namespace Rendmark.Look;

/// <summary>How far the meal at the Hasks' has come.</summary>
public enum Supper
{
    Waiting,
    Answered,
    Served,
    Cleared,
}
