namespace Rendmark.Engine.Notation;

/// <summary>Something in a content file that can't be what its author meant.</summary>
public readonly record struct ContentProblem(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Message}";
}
