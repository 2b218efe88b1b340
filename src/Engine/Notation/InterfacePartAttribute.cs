namespace Rendmark.Engine.Notation;

/// <summary>
/// Marks components that players see as a part of the interface: in a scene file, such an element makes an object
/// with a rectangle of its own below the one around it, instead of joining that.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class InterfacePartAttribute : Attribute;
