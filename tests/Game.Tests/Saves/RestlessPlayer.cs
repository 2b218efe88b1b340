using Rendmark.Game.Tests.Records;

namespace Rendmark.Game.Tests.Saves;

/// <summary>
/// A program of its own that plays, takes steps back, saves and loads in random order without an end, until a test kills
/// it. It writes down each save that it was told is safe.
/// </summary>
public static class RestlessPlayer
{
    public const int Slots = 3;

    // Makes a save large enough to be cut in the middle.
    private const int FirstEntries = 2000;

    private static readonly Random Chance = new();

    private static int s_lastNumber;

    public static void Play(string folder)
    {
        var stage = new SaveStage();
        Directory.Delete(Folders.Data, recursive: true);
        Folders.Data = folder;
        Choose(stage, 1);
        while (true)
        {
            switch (Chance.Next(8))
            {
                case 0: Save(stage); break;
                case 1: Choose(stage, Chance.Next(Slots) + 1); break;
                case 2 when GameData.Instance.History.Count > 0: UndoController.Instance.PerformUndo(); break;
                default: Change(GameData.Current!); break;
            }
        }
    }

    /// <summary>The number of a save whose parts belong together; a later save has a higher one. 0 for any other file.</summary>
    public static int GetNumber(SerializedSaveData? save)
    {
        SerializedGame? game = save?.GameSceneData?.GameState;
        bool isWhole = game != null && game.Gold == game.CampaignLogEntries.Count && save!.PartyName == game.PartyName
            && save.SlotGUID == game.SaveSlotGUID && game.CampaignLogEntries.TrueForAll(entry => entry.EntryId.StartsWith("QUEST_"));
        return isWhole ? game!.PartyXP : 0;
    }

    private static void Save(SaveStage stage)
    {
        bool isBackup = Chance.Next(5) == 0;
        int slot = GameData.Instance.CurrentSaveIndex;
        GameData.Current!.PartyXP = ++s_lastNumber;
        stage.Save(slot, isBackup);
        if (!isBackup) Console.WriteLine($"{slot} {s_lastNumber}");
    }

    /// <summary>Goes on with the newest good save of a slot, or begins a campaign there.</summary>
    private static void Choose(SaveStage stage, int slot)
    {
        SerializedSaveData? save = stage.Finish(SaveLoadController.GetSaveIndexDataAsync(slot))?.Find(save => GetNumber(save) > 0);
        SerializedGame game = save?.GameSceneData!.GameState ?? new SerializedGame(DataConstants.ACT_1_CAMPAIGN_ID);
        PersistentGameObject.Instance.ResetSubsystems();
        GameData.Instance.SetData(game, isLoading: true);
        GameData.Instance.CurrentSaveIndex = slot;
        if (save == null) Add(game, FirstEntries);
        s_lastNumber = Math.Max(s_lastNumber, game.PartyXP);
    }

    private static void Change(SerializedGame game)
    {
        GameData.Instance.SetDirty();
        UndoController.Instance.CaptureSnapshot();
        UndoController.Instance.RecordUndo();
        game.PartyName = $"The {Chance.Next()} | @ \"Lamps\"\n";
        Add(game, Chance.Next(1, 50));
    }

    private static void Add(SerializedGame game, int entries)
    {
        game.Gold += entries;
        for (int i = 0; i < entries; i++)
            game.CampaignLogEntries.Add(new SerializedCampaignLogEntry($"QUEST_{Chance.Next()}", LogEntryType.Quest, "-"));
    }
}
