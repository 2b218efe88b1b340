namespace Orvik.Qelm;

/// <summary>Tells at the end of a quest how it went and what it brought.</summary>
public sealed partial class UIQuestSummary : UIDialogAlpha
{
    /// <summary>Without a callback, the players go on to the world map.</summary>
    public void SyncTo(List<SerializedPlayer> players, SerializedQuestSummary summary, string questId, bool isVictory, Action? continueButtonCallback) { }
}
