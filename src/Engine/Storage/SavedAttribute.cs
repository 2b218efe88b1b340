namespace Rendmark.Engine.Storage;

/// <summary>Marks a private field that scenes, assets and saved games write and read, as they do public fields.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
