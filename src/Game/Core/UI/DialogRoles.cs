namespace Orvik.Core;

/// <summary>How the hub treats a dialog. Each dialog names its roles in its template.</summary>
[Flags]
public enum DialogRoles
{
    None = 0,

    /// <summary>It is gone at once when another scene begins.</summary>
    ClosesWithScene = 1,

    /// <summary>It makes room for a process that can't wait.</summary>
    ClosesOnInterruption = 2,

    /// <summary>While it shows, nobody zooms, drags a hero or uses a thing on the board.</summary>
    BlocksBoard = 4,

    /// <summary>A whole screen over the quest: it blocks the board, and the quest's keys too.</summary>
    CoversQuest = 8,
}
