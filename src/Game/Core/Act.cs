namespace Orvik.Core;

/// <summary>The part of the campaign that something belongs to.</summary>
public enum Act
{
    ActI = 0,
    ActII = 1,
    ActIII = 2,
}
