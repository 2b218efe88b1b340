namespace Orvik.Qelm;

/// <summary>Why a save was made, which tells players what to expect when they load it.</summary>
public enum SaveOccasion
{
    /// <summary>The game went on, so something may have happened since.</summary>
    Playing = 0,

    /// <summary>The quest had not begun: who loads the save begins it.</summary>
    BeforeQuest = 1,

    /// <summary>The players left.</summary>
    Leaving = 2,

    /// <summary>The last quest is won, and the players look round.</summary>
    AfterTheEnd = 3,

    /// <summary>The players went from one door of the city to the next, and never noticed.</summary>
    InPassing = 4,

    /// <summary>The quest was won, but nothing told or given for that yet: who loads the save hears it all.</summary>
    QuestWon = 5,

    /// <summary>The same for a lost quest.</summary>
    QuestLost = 6,
}
