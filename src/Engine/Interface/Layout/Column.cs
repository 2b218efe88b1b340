namespace Rendmark.Engine.Interface;

/// <summary>Places its children from top to bottom.</summary>
public sealed class Column() : StackGroup(along: 1);
