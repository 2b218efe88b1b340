namespace Orvik.Core;

/// <summary>How the players answer a message.</summary>
public enum MessageTypes
{
    Normal = 0,
    MultipleChoice = 1,
    Challenge = 2,
    EnemySelect = 3,
    PlayerSelect = 4,
    Interact = 5,
    VirtueChoice = 6,
}
