namespace Orvik.Qelm;

/// <summary>
/// Moves whole slots, so that a slot is the old one or the new one whenever the program ends. The folders beside the
/// slots have no numbers for names, and no list of slots shows them.
/// </summary>
internal static class SlotSwap
{
    private const string Incoming = "incoming";
    private const string Twin = "twin";
    private const string Leaving = "leaving";
    private const string Replaced = "replaced-";

    /// <summary>An empty folder in which a slot can be put together.</summary>
    public static string MakeIncoming()
    {
        Remove(Beside(Incoming));
        return Directory.CreateDirectory(Beside(Incoming)).FullName;
    }

    /// <summary>Makes the incoming folder a slot, in place of the one with that number.</summary>
    public static void TakeIncoming(int slotIndex)
    {
        string slot = SaveLoadController.GetSaveDirectory(slotIndex), replaced = Beside(Replaced + slotIndex);
        try
        {
            SlotHome.Copy(slot, Beside(Incoming));
            if (Directory.Exists(slot)) Directory.Move(slot, replaced);
            Directory.Move(Beside(Incoming), slot);
        }
        finally
        {
            Tidy();
        }
    }

    /// <summary>Copies a slot's saves beside the slots, as a campaign of its own.</summary>
    public static void MakeTwin(int slotIndex, string twinGUID, string partyName)
    {
        Remove(Beside(Twin));
        string twin = Directory.CreateDirectory(Beside(Twin)).FullName;
        foreach (string file in Directory.GetFiles(SaveLoadController.GetSaveDirectory(slotIndex)).Where(LocalSlot.BelongsInSlot))
            File.Copy(file, Path.Combine(twin, Path.GetFileName(file)));
        SlotOwner.Read(SaveLoadController.GetSaveDirectory(slotIndex))?.Write(twin);
        SlotHome.Copy(SaveLoadController.GetSaveDirectory(slotIndex), twin);
        SlotTwin.Separate(twin, twinGUID, partyName);
    }

    /// <summary>Makes that copy a slot, and returns its number.</summary>
    public static int TakeTwin()
    {
        int index = FindFreeIndex();
        Directory.Move(Beside(Twin), SaveLoadController.GetSaveDirectory(index));
        return index;
    }

    /// <summary>The first number without a folder, but not the one that a new campaign has taken before its first save.</summary>
    public static int FindFreeIndex()
    {
        int index = DataConstants.FIRST_SAVE_INDEX;
        while (Path.Exists(SaveLoadController.GetSaveDirectory(index)) || TitlesceneController.Instance.PartyName.ClaimedSlot == index)
            index++;
        return index;
    }

    /// <summary>A slot that the disk doesn't let go of stays whole, and is logged.</summary>
    public static void Delete(int slotIndex)
    {
        try
        {
            Remove(Beside(Leaving));
            Directory.Move(SaveLoadController.GetSaveDirectory(slotIndex), Beside(Leaving));
            Remove(Beside(Leaving));
        }
        catch (Exception error) when (Files.IsDiskError(error))
        {
            OrvikDebug.LogError($"Slot {slotIndex} can't be deleted. {error.Message}");
        }
    }

    /// <summary>Brings back a slot whose replacement never took its place, and removes what is left over.</summary>
    public static void Tidy()
    {
        if (!Directory.Exists(Beside(""))) return;
        foreach (string replaced in Directory.GetDirectories(Beside(""), $"{Replaced}*"))
        {
            string slot = Beside(Path.GetFileName(replaced)[Replaced.Length..]);
            if (Directory.Exists(slot)) Remove(replaced);
            else Directory.Move(replaced, slot);
        }
        Remove(Beside(Incoming));
        Remove(Beside(Twin));
    }

    private static string Beside(string name) => Path.Combine(SaveLoadController.GetSaveDirectoryParent(), name);

    private static void Remove(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }
}
