using System.Text.Json;

namespace Orvik.Qelm;

/// <summary>Reads save files, whole or only their headers. One that can't be read is logged and counts as none.</summary>
internal static class SaveReader
{
    /// <summary>Nine times what stands before the game in a long campaign, in bytes.</summary>
    private const int MostHeader = 1 << 16;

    public static async Task<List<T>?> ReadAllAsync<T>(int saveIndex) where T : class
    {
        if (!SaveLoadController.SaveDataExists(saveIndex)) return null;
        var saves = new List<T>();
        foreach (string path in SaveLoadController.GetAllSaveFilePaths(saveIndex, logFile: false)!)
        {
            if (await ReadAsync<T>(path) is not { } save) continue;
            if (save is SerializedSaveDataInfo info) Complete(info, saveIndex, path);
            saves.Add(save);
        }
        return saves;
    }

    public static List<SerializedSaveDataInfo>? ReadAllHeaders(int saveIndex)
    {
        if (!SaveLoadController.SaveDataExists(saveIndex)) return null;
        var infos = new List<SerializedSaveDataInfo>();
        foreach (string path in SaveLoadController.GetAllSaveFilePaths(saveIndex, logFile: false)!)
            if (Read<SerializedSaveDataInfo>(path) is { } info) infos.Add(Complete(info, saveIndex, path));
        return infos;
    }

    public static SerializedSaveDataInfo Complete(SerializedSaveDataInfo info, int saveIndex, string path)
    {
        (info.Index, info.FileName) = (saveIndex, path);
        return info;
    }

    /// <summary>The header with what players tell two saves apart by.</summary>
    public static SerializedSaveDataInfo? ReadWithProgress(byte[] save)
    {
        var info = Json.Read<SerializedSaveDataInfo>(save);
        if (info == null || Json.Read<SerializedSaveData>(save)?.GameSceneData?.GameState is not { } game) return info;
        (info.Enemies, info.Gold, info.LastQuest) = (game.Enemies, game.Gold, game.CompletedDestinationIds.LastOrDefault(""));
        // What follows are counters, as of water.
        info.Goal = game.CurrentObjectiveData.CurrentObjective.Split('\n')[0];
        return info;
    }

    public static T? ReadMostRecent<T>(int slotIndex) where T : class =>
        SaveLoadController.GetMostRecentSaveFilePath(slotIndex, out string? path) ? Read<T>(path) : null;

    public static T? Read<T>(string path) where T : class
    {
        try
        {
            return LogIfNone(IOUtility.ReadJsonFromFile<T>(path), path);
        }
        catch (Exception error) when (IsGone(error))
        {
            return null;
        }
    }

    /// <summary>
    /// A record whose fields stand before the game, which is most of the file and is left alone. An empty one for a save that
    /// can't be read.
    /// </summary>
    public static T ReadFront<T>(string path) where T : class, new()
    {
        using FileStream file = File.OpenRead(path);
        var front = new byte[Math.Min(file.Length, MostHeader)];
        file.ReadExactly(front);
        try
        {
            return Json.ReadFront<T>(front);
        }
        catch (JsonException)
        {
            // Earlier versions wrote fewer of its fields, and then all is searched for the rest.
            return CloudTransfers.ReadOrNone<T>(File.ReadAllBytes(path)) ?? new T();
        }
    }

    private static async Task<T?> ReadAsync<T>(string path) where T : class
    {
        try
        {
            return LogIfNone(await IOUtility.ReadJsonFromFileAsync<T>(path), path);
        }
        catch (Exception error) when (IsGone(error))
        {
            return null;
        }
    }

    /// <summary>The cloud or a newer save may take a save away between the listing and the reading.</summary>
    private static bool IsGone(Exception error) => error is FileNotFoundException or DirectoryNotFoundException;

    private static T? LogIfNone<T>(T? save, string path) where T : class
    {
        if (save == null) OrvikDebug.LogErrorFormat("File at path {0} doesn't exist or is not in json format!", path);
        return save;
    }
}
