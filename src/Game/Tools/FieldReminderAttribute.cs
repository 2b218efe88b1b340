/// <summary>Tells authors what to keep in mind about a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FieldReminderAttribute(string message) : Attribute
{
    public string Message { get; set; } = message;
}
