namespace Orvik.Qelm;

public sealed partial class SaveLoadController
{
    /// <summary>Starts to save the current game to a slot, or beside its saves as its only backup.</summary>
    public void SaveGame(int saveIndex, bool isBackup) => OrvikDebug.LogError("Games can't be saved yet.", SaveTag);
}
