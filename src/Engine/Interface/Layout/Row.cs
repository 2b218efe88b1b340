namespace Rendmark.Engine.Interface;

/// <summary>Places its children from left to right.</summary>
public sealed class Row() : StackGroup(along: 0);
