namespace Rendmark.Engine.Storage;

/// <summary>Marks a public field that no file holds.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;
