/// <summary>Marks a field that tools fill and authors only read.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute(bool canEditInEditMode = false) : Attribute
{
    public bool CanEditInEditMode { get; set; } = canEditInEditMode;
}
