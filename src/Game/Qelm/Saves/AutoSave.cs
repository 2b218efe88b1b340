using Orvik.Qelm.WorldMap;

namespace Orvik.Qelm;

/// <summary>
/// The saves that nobody asks for: as a scene opens, after shopping, at the end of a quest and as the window closes. So a power cut
/// costs little. Games without a slot of their own, such as those of developers, are left out.
/// </summary>
public sealed class AutoSave(SaveLoadController saves)
{
    /// <summary>Has all in it and is being written, while the save before it still waits for the cloud.</summary>
    private SaveDraft? _draft;

    /// <summary>The game between quests as it was last saved or loaded; null when that isn't known.</summary>
    private byte[]? _knownGame;

    /// <summary>Who has claimed a feat must choose the next first: a game loaded from in between would give the reward again.</summary>
    private static bool IsMapAtRest =>
        WorldMapSceneController.Instance.IsAtRest && !UIGame.Instance.FeatsDialog.DialogSelectNewFeat.IsChoosing;

    private static bool HasSlot =>
        SaveLoadController.IsInitialized && GameData.Instance.CurrentSaveIndex >= DataConstants.FIRST_SAVE_INDEX;

    /// <summary>
    /// Saves a quest whose scene has just opened. While its story is told and its board laid out no save is possible, so whoever
    /// stops there begins it anew.
    /// </summary>
    public static IEnumerator SaveBeforeQuestRoutine() => SaveSceneRoutine(SaveOccasion.BeforeQuest);

    /// <summary>Saves as a scene opens.</summary>
    public static IEnumerator SaveSceneRoutine(SaveOccasion occasion)
    {
        if (HasSlot) yield return SaveLoadController.Instance.SaveInTurnRoutine(occasion);
    }

    /// <summary>Saves what the party has bought, made or claimed between quests, while the players go on.</summary>
    public static void SaveInPassing()
    {
        if (!SaveLoadController.IsInitialized) return;
        SaveLoadController controller = SaveLoadController.Instance;
        controller.Start(controller.AutoSave.SaveInPassingRoutine());
    }

    /// <summary>
    /// Keeps how a quest has ended before anybody hears or gets anything for it, for players who close the window on its last pages.
    /// </summary>
    public static void SaveOutcome(bool isVictory)
    {
        if (!HasSlot) return;
        SaveLoadController controller = SaveLoadController.Instance;
        controller.Start(controller.AutoSave.SaveAtOnceRoutine(isVictory ? SaveOccasion.QuestWon : SaveOccasion.QuestLost));
    }

    /// <summary>Who closes the window in the shop finds the shopping.</summary>
    /// <param name="isSaving">A save that still ran has taken in all there is.</param>
    internal void SaveOnQuit(bool isSaving)
    {
        if (!isSaving && _draft == null && WorldMapSceneController.IsInitialized && HasNews())
            _draft = saves.MakeDraft(GameData.Instance.CurrentSaveIndex, isBackup: false, SaveOccasion.InPassing);
        _draft?.FinishNow();
    }

    /// <summary>Finishes any save but a backup, and remembers what is in it.</summary>
    internal IEnumerator FinishRoutine(SaveDraft draft)
    {
        Task writing = draft.Finish();
        byte[]? game = CopyGameBetweenQuests();
        yield return SaveDraft.WaitForDiskRoutine(writing);
        _knownGame = game;
    }

    internal void RememberLoadedGame() => _knownGame = CopyGameBetweenQuests();

    private static byte[]? CopyGameBetweenQuests() => WorldMapSceneController.IsInitialized ? Json.ToBytes(GameData.Game) : null;

    /// <summary>Whether the party has something on the map or in its city that no save holds yet. Stories must be over first.</summary>
    private bool HasNews()
    {
        if (saves.IsLoading || !IsMapAtRest) return false;
        if (GameData.Current is not { } game || !HasSlot) return false;
        WorldMapSceneController.Instance.SaveCity();
        return _knownGame == null || !Json.ToBytes(game).AsSpan().SequenceEqual(_knownGame);
    }

    private IEnumerator SaveInPassingRoutine()
    {
        while (WorldMapSceneController.IsInitialized && (saves.IsSaving || !IsMapAtRest)) yield return Wait.Frame;
        if (WorldMapSceneController.IsInitialized && HasNews()) yield return SaveAtOnceRoutine(SaveOccasion.InPassing);
    }

    /// <summary>Takes all in at once, since the players may change something in the next frame.</summary>
    private IEnumerator SaveAtOnceRoutine(SaveOccasion occasion)
    {
        // A save that still runs must not take in what comes after this one, and its file has to be the older of the two.
        saves.FinishDraft();
        _draft?.FinishNow();
        SaveDraft draft = _draft = saves.MakeDraft(GameData.Instance.CurrentSaveIndex, isBackup: false, occasion);
        _ = draft.Finish();
        while (saves.IsSaving) yield return Wait.Frame;
        if (_draft == draft) _draft = null;
        saves.BeginToWrite(draft);
        // The next save needn't wait for the cloud.
        while (saves.IsSaving) yield return Wait.Frame;
        yield return draft.SyncRoutine();
    }
}
