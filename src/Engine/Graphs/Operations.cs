/*
 * Works out what an operation does to a value, whether a comparison holds, and how each is
 * written. The methods keep no state: Apply returns the new value and leaves storing it to the
 * caller, as SetVariable does. Symbol gives the text between two operands, so its cases must keep
 * step with those of Apply and Holds.
 */
namespace Rendmark.Engine.Graphs;

/// <summary>The operations that tasks offer. A number that names none leaves a value alone, and compares as true.</summary>
public static class Operations
{
    /// <summary>Whole numbers are cut, not rounded; dividing by 0 gives 0.</summary>
    public static T Apply<T>(this ArithmeticOperation operation, T a, T b) where T : INumber<T> => operation switch
    {
        // The zero test in Divide spares whole numbers an exception and floats an infinity. As
        // ints, -7 / 2 gives -3; as floats, -3.5.
        ArithmeticOperation.Set => b,
        ArithmeticOperation.Add => a + b,
        ArithmeticOperation.Subtract => a - b,
        ArithmeticOperation.Multiply => a * b,
        ArithmeticOperation.Divide => b == T.Zero ? T.Zero : a / b,
        _ => a,
    };

    /// <summary>
    /// AndNot clears the bits that are set in b: 6 with 2 gives 4.
    /// </summary>
    public static int Apply(this BitOperation operation, int a, int b) => operation switch
    {
        BitOperation.Set => b,
        BitOperation.And => a & b,
        BitOperation.Or => a | b,
        BitOperation.AndNot => a & ~b,
        BitOperation.Xor => a ^ b,
        _ => a,
    };

    public static bool Apply(this BoolSetMode mode, bool value) => mode switch
    {
        BoolSetMode.False => false,
        BoolSetMode.True => true,
        BoolSetMode.Toggle => !value,
        _ => value,
    };

    /// <summary>
    /// Goes by the sign of CompareTo, so a must not be null, and a float NaN equals NaN here,
    /// unlike with ==.
    /// </summary>
    public static bool Holds<T>(this Comparison comparison, T a, T b) where T : IComparable<T> => comparison switch
    {
        Comparison.Equal => a.CompareTo(b) == 0,
        Comparison.Greater => a.CompareTo(b) > 0,
        Comparison.Less => a.CompareTo(b) < 0,
        Comparison.GreaterOrEqual => a.CompareTo(b) >= 0,
        Comparison.LessOrEqual => a.CompareTo(b) <= 0,
        _ => true,
    };

    public static string Symbol(this ArithmeticOperation operation) => operation switch
    {
        ArithmeticOperation.Set => "=",
        ArithmeticOperation.Add => "+=",
        ArithmeticOperation.Subtract => "-=",
        ArithmeticOperation.Multiply => "*=",
        ArithmeticOperation.Divide => "/=",
        _ => "?",
    };

    public static string Symbol(this BitOperation operation) => operation switch
    {
        BitOperation.Set => "=",
        BitOperation.And => "&=",
        BitOperation.Or => "|=",
        BitOperation.AndNot => "&= ~",
        BitOperation.Xor => "^=",
        _ => "?",
    };

    /// <summary>
    /// A "?" marks a comparison that Holds lets pass.
    /// </summary>
    public static string Symbol(this Comparison comparison) => comparison switch
    {
        Comparison.Equal => "==",
        Comparison.Greater => ">",
        Comparison.Less => "<",
        Comparison.GreaterOrEqual => ">=",
        Comparison.LessOrEqual => "<=",
        _ => "?",
    };
}
