namespace Orvik.Core;

/// <summary>The layers of the quest interface, from the back to the front.</summary>
public enum UIDepths
{
    Game_Normal = 0,
    Game_CombatDialog = 1,
    HUD_End = 2,
}
