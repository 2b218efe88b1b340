namespace Rendmark.Engine.Graphs;

/// <summary>What a task does to a number. Content stores these numbers, as it does those of the other operations.</summary>
public enum ArithmeticOperation
{
    Set = 0,
    Add = 1,
    Subtract = 2,
    Multiply = 3,
    Divide = 4,
}
