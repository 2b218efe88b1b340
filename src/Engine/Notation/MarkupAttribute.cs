namespace Rendmark.Engine.Notation;

/// <summary>An attribute as it was written, with its line.</summary>
public readonly record struct MarkupAttribute(string Name, string Value, int Line);
