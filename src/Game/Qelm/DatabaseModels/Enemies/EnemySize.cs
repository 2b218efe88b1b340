namespace Orvik.Qelm;

/// <summary>The cells that a figure covers.</summary>
public enum EnemySize
{
    OneByOne = 0,
    TwoByOne = 1,
    TwoByTwo = 2,
    ThreeByTwo = 3
}
