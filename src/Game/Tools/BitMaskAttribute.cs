/// <summary>Marks a number that is a set of flags. It may only matter while another field has a certain value.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BitMaskAttribute : Attribute
{
    public BitMaskAttribute(Type enumType, bool isReadonly = false)
        : this(enumType, null, false, isReadonly) { }

    public BitMaskAttribute(Type enumType, string? drawIfTruePropertyEqualsValue, bool conditionalValue, bool isReadonly = false)
    {
        EnumType = enumType;
        DrawIfTruePropertyEqualsValue = drawIfTruePropertyEqualsValue;
        ConditionalValue = conditionalValue;
        IsReadonly = isReadonly;
    }

    public Type EnumType { get; set; }
    public string? DrawIfTruePropertyEqualsValue { get; set; }
    public bool ConditionalValue { get; set; }
    public bool IsReadonly { get; set; }
}
