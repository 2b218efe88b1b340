namespace Rendmark.Engine.Routines;

/// <summary>Something under way that a routine can wait for, whether it succeeds or fails.</summary>
public interface IPending
{
    bool IsDone { get; }
}
