namespace Rendmark.Workshop;

/// <summary>The faces of a block that are made; hidden ones are left out.</summary>
[Flags]
public enum Sides
{
    Left = 1,
    Right = 2,
    Bottom = 4,
    Top = 8,
    Back = 16,
    Front = 32,
    All = 63,
    NoBottom = All & ~Bottom,
}
