/*
 * Writes save files to disk for the title to find, with the slot, time, products and heroes a test
 * asks for. The times follow from slot and minute alone, so tests can work out in advance which
 * save is the newest.
 */
using Rendmark.Game.Tests.Content;

namespace Rendmark.Game.Tests.Titlescene;

/// <summary>Campaigns that somebody has played before.</summary>
internal static class TestSaves
{
    private static readonly DateTime Day = new(2026, 3, 14, 19, 30, 0);

    /// <param name="minute">Later saves of a slot have higher ones.</param>
    public static string Add(int slot, string partyName, int minute = 0, string[]? products = null,
        string[]? heroes = null, string ending = DataConstants.SAVE_FILE_EXT)
    {
        // Slot 2 at minute 0 is later than slot 1 at minute 1439.
        DateTime time = Day.AddDays(slot).AddMinutes(minute);
        // The played time differs from slot to slot: 7325 seconds, or 2:02:05, for slot 1.
        var save = new SerializedSaveData
        {
            SlotGUID = $"slot{slot}",
            Timestamp = time.Ticks,
            PartyName = partyName,
            RoundNumber = minute,
            AllPlayers = [.. (heroes ?? []).Select((id, place) =>
                new SerializedPlayer(TestContent.Read<HeroModel>($"<HeroModel id='{id}'/>"), place))],
            ProductIDs = [.. products ?? ["PRODUCT_CORE_SET"]],
            StorySlot = new SerializedStorySlot
            {
                LastKnownLocation = "STORY_QUEST_1",
                TotalSlotTime = 3725 + 3600 * slot * slot,
                LastPlayedTicks = time.Ticks
            },
        };
        // The same slot, minute and ending give the same path, so a repeated call replaces the
        // file.
        string file = SaveLoadController.GetFilepath(slot, time, ending);
        IOUtility.WriteJsonToFile(save, file, prettyPrint: true, append: false);
        return file;
    }
}
