namespace Rendmark.Engine.Notation;

/// <summary>
/// Marks a list or a record that takes its elements directly from its owner's: the nodes of a tree, the answers of a
/// question. A class can have several for elements of different classes.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PartsAttribute : Attribute;
