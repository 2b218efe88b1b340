namespace Orvik.Qelm.Extension;

/// <summary>The text by which a member of an enumeration is known in localisation keys.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumStringAttribute(string stringValue) : Attribute
{
    public string StringValue { get; set; } = stringValue;
}
