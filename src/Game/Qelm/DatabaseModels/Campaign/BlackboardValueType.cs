namespace Orvik.Qelm;

/// <summary>The type of variable that a condition compares.</summary>
public enum BlackboardValueType
{
    String = 0,
    Bool = 1,
    Int = 2
}
