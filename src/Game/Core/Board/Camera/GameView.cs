namespace Orvik.Core;

/// <summary>How the players look at the board.</summary>
public enum GameView
{
    Normal = 0,
    Enemy = 1,
}
