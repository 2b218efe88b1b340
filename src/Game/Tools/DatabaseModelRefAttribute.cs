/// <summary>Marks a text, or a list of texts, that holds ids of content models, so that tools can check them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class DatabaseModelRefAttribute(Type type, string? label = null, bool showId = false, bool isRequired = false) : Attribute
{
    public Type Type { get; set; } = type;
    public string? Label { get; set; } = label;
    public bool ShowId { get; set; } = showId;
    public bool IsRequired { get; set; } = isRequired;
}
