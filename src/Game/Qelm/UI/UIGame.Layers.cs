namespace Orvik.Qelm;

// Where dialogs stand, and what they push aside when they open.
public sealed partial class UIGame
{
    /// <summary>Darkens everything behind a modal dialog. It moves to the layer of the dialog that needs it.</summary>
    public Canvas FullscreenDarknening = null!;

    public SceneObject DepthMarker_GameNormal = null!;
    public SceneObject DepthMarker_GameCombatDialog = null!;
    public SceneObject DepthMarker_HUDEnd = null!;

    public SceneObject? GetDepthMarker(UIDepths depth) => depth switch
    {
        UIDepths.Game_Normal => DepthMarker_GameNormal,
        UIDepths.Game_CombatDialog => DepthMarker_GameCombatDialog,
        UIDepths.HUD_End => DepthMarker_HUDEnd,
        _ => null,
    };
}
