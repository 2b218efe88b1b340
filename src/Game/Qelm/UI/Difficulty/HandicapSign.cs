namespace Orvik.Qelm;

/// <summary>Whether a difficulty gives the enemies more of something, or less.</summary>
public enum HandicapSign
{
    Plus = 0,
    Minus = 1,
}
