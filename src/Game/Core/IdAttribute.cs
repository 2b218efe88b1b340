namespace Orvik.Core;

/// <summary>Marks the field that holds a model's own id.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class IdAttribute : Attribute;
