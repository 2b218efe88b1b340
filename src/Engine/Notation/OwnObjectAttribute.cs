namespace Rendmark.Engine.Notation;

/// <summary>
/// Marks components that players see as a thing of their own: in a scene file, such an element makes an object
/// below the one around it instead of joining it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OwnObjectAttribute : Attribute;
