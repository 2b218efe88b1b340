namespace Rendmark.Engine.Interface;

/// <summary>How a picture that is only partly filled grows.</summary>
public enum FillWay
{
    Rightwards,
    Upwards,

    /// <summary>Like a clock's hand, from the top.</summary>
    Clockwise,
}
