namespace Orvik.Qelm;

/// <summary>
/// Tells whether somebody has played between two saves. Who only opens a campaign and looks around makes no progress, and a save of
/// that would seem newer than what another computer has really played.
/// </summary>
internal static class SaveLikeness
{
    /// <summary>False also for a file that can't be read.</summary>
    public static bool HoldSameGame(byte[] text, string path) =>
        SaveReader.Read<SerializedSaveData>(path) is { GameSceneData.GameState: not null } other
        && GetProgress(other).AsSpan().SequenceEqual(GetProgress(Json.Read<SerializedSaveData>(text)));

    /// <summary>The scene counts too: its blackboards hold what the players have answered, and the lessons that they have heard.</summary>
    private static byte[] GetProgress(SerializedSaveData save)
    {
        SerializedGameScene scene = save.GameSceneData!;
        SerializedGame game = scene.GameState!;
        (scene.CameraFocusPoint, scene.CameraZoom, scene.CameraOrbitValue) = (default, 0, 0);
        (game.StoryData.TotalSlotTime, game.StoryData.LastPlayedTicks) = (0, 0);
        (game.QuestSummary.QuestTotalTime, game.QuestSummary.TimeSinceLastSave) = (0, 0);
        // The map's own tree notes where the party stands, and begins anew with each load.
        scene.SceneEntities.RemoveAll(thing => thing.GUID == game.WorldMapDTGUID);
        return Json.ToBytes(scene);
    }
}
