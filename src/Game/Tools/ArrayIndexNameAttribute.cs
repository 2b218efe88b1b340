/// <summary>Names the elements of a list for authors.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ArrayIndexNameAttribute(string name) : Attribute
{
    public string Name { get; set; } = name;
}
