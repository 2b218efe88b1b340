namespace Orvik.Qelm;

/// <summary>Whose turn it is in a quest; 0 before the first phase.</summary>
public enum GamePhase
{
    Hero = 1,
    Shadow = 2,
    Setup = 3
}
