/// <summary>The same mark for the fields of tree nodes and tasks.</summary>
public sealed class DatabaseModelRefAttributeNC(Type type, string? label = null, bool showId = false, bool isRequired = false)
    : DatabaseModelRefAttribute(type, label, showId, isRequired);
