namespace Orvik.Qelm;

public sealed partial class SaveLoadController
{
    /// <summary>Leaves the present scene for that of a saved game.</summary>
    public void LoadGame(string filename, int slotIndex, bool syncProducts) =>
        OrvikDebug.LogError("Games can't be loaded yet.", LoadTag);

    public void LoadGame(SerializedSaveData savedGame, int slotIndex, bool syncProducts) =>
        OrvikDebug.LogError("Games can't be loaded yet.", LoadTag);

    /// <summary>The campaign also gets what the players have come to own since.</summary>
    public void LoadSaveAndSyncProducts(string filename, int slotIndex) => LoadGame(filename, slotIndex, syncProducts: true);

    /// <summary>The newest save of a slot.</summary>
    public void QuickLoadGame(int saveIndex) => OrvikDebug.LogError("Games can't be loaded yet.", LoadTag);
}
