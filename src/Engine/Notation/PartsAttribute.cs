namespace Rendmark.Engine.Notation;

/// <summary>
/// Marks the one list of a class that takes its child elements directly: the nodes of a tree, the answers of a question.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartsAttribute : Attribute;
