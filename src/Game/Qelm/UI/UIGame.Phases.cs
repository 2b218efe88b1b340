namespace Orvik.Qelm;

// Whose turn it is, and what there is to do.
public sealed partial class UIGame
{
    public void SetGamePhase(GamePhase phase, bool displayDialog, bool recordChange, bool fromUndo) =>
        GameData.Current!.CurrentGamePhase = phase;

    /// <summary>Shows what the players are to do. There is no place for it on the screen yet.</summary>
    public void SetObjectiveText(string text, bool isFinalObjective, string? key, List<MessageArgument>? arguments) { }

    public void LocalizeObjectiveText() { }

    /// <summary>Shows a phase without making it the current one.</summary>
    public void UpdateGamePhaseVisuals(GamePhase phase, bool displayDialog, bool recordChange) { }
}
