namespace Orvik.Core;

/// <summary>The layers of a quest's scene. Content files write their names: layer="Enemies", layers="Board Sight".</summary>
public enum SceneLayer
{
    Board = 0,

    /// <summary>The line-up of the enemy view.</summary>
    Enemies = 8,

    /// <summary>The ground, while players choose a cell to look from.</summary>
    Sight = 9,

    /// <summary>Colours that a quest lays over cells, as for a lamp's light. They make way for what can be seen from a cell.</summary>
    FloorMarks = 10,

    /// <summary>What has closed cells for the rest of a quest. The view of line of sight doesn't look through it.</summary>
    Burial = 11,

    /// <summary>The names that are written on the floor. They make way for larger ones.</summary>
    CellNames = 12,

    /// <summary>Scenery that the camera has entered.</summary>
    Hidden = 15,
    HeroPortrait = 20,
    EnemyPortrait = 21,

    /// <summary>The lamp of the line-up and of the figures in dialogs.</summary>
    PortraitLamp = 22,
}
