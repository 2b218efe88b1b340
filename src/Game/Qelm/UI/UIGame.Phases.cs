namespace Orvik.Qelm;

// Whose turn it is.
public sealed partial class UIGame
{
    public void SetGamePhase(GamePhase phase, bool displayDialog, bool recordChange, bool fromUndo) =>
        GameData.Current!.CurrentGamePhase = phase;
}
