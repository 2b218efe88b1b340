namespace Rendmark.Engine.Graphs;

/// <summary>Named variables that dialogue trees and the game share.</summary>
public interface IBlackboard
{
    string Name { get; }

    /// <summary>Where the variables are kept. Writing there goes past whatever <see cref="SetValue"/> does besides.</summary>
    BlackboardSource Source { get; }

    /// <summary>Writes a variable, or adds it. Null when the value does not fit the variable's type.</summary>
    Variable? SetValue(string name, object? value);
}
