namespace Rendmark.Engine.Interface;

/// <summary>What can be typed into a text field.</summary>
public enum InputForm
{
    Any,

    /// <summary>Digits, with a minus before them.</summary>
    Integer,

    /// <summary>Digits, with a minus before and one point between them.</summary>
    Decimal,
}
