/// <summary>Marks a field that holds the key of a term, so that tools can check it and show its text.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocalizedPreviewAttribute : Attribute;
