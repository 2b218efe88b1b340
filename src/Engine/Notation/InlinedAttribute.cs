namespace Rendmark.Engine.Notation;

/// <summary>
/// Marks a record whose fields a content file writes as if they were those of its owner: a message node has the key
/// of its message.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InlinedAttribute : Attribute;
