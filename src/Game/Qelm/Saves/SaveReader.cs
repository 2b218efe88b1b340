namespace Orvik.Qelm;

/// <summary>Reads save files, whole or only their headers. One that can't be read is logged and counts as none.</summary>
internal static class SaveReader
{
    public static async Task<List<T>?> ReadAllAsync<T>(int saveIndex) where T : class
    {
        if (!SaveLoadController.SaveDataExists(saveIndex)) return null;
        var saves = new List<T>();
        foreach (string path in SaveLoadController.GetAllSaveFilePaths(saveIndex, logFile: false)!)
        {
            if (await IOUtility.ReadJsonFromFileAsync<T>(path) is not { } save)
            {
                LogUnreadable(path);
                continue;
            }
            if (save is SerializedSaveDataInfo info) Complete(info, saveIndex, path);
            saves.Add(save);
        }
        return saves;
    }

    public static SerializedSaveDataInfo Complete(SerializedSaveDataInfo info, int saveIndex, string path)
    {
        (info.Index, info.FileName) = (saveIndex, path);
        return info;
    }

    public static T? ReadMostRecent<T>(int slotIndex) where T : class =>
        SaveLoadController.GetMostRecentSaveFilePath(slotIndex, out string? path) ? Read<T>(path) : null;

    public static T? Read<T>(string path) where T : class
    {
        T? save = IOUtility.ReadJsonFromFile<T>(path);
        if (save == null) LogUnreadable(path);
        return save;
    }

    private static void LogUnreadable(string path) =>
        OrvikDebug.LogErrorFormat("File at path {0} doesn't exist or is not in json format!", path);
}
