using System.Security.Cryptography;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Orvik.Qelm;

/// <summary>
/// Makes one of two copies a campaign of its own. Its saves are changed as text, so that they keep what only another
/// version of the game understands.
/// </summary>
internal static partial class SlotTwin
{
    private static readonly JsonDocumentOptions Deep = new() { MaxDepth = int.MaxValue };
    private static readonly JsonSerializerOptions Readable =
        new() { MaxDepth = int.MaxValue, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>The party's name with the first number that no campaign here has, such as "The Wet Socks (2)".</summary>
    public static string FindName(string partyName)
    {
        HashSet<string> taken = [.. SaveLoadController.GetAllMostRecentSlotInfos(ignoreDebug: true).Values.Select(save => save.PartyName)];
        string stem = Number().Replace(partyName, "");
        int number = 2;
        while (taken.Contains(NameOf(number))) number++;
        return NameOf(number);

        string NameOf(int at) => $"{stem} ({at})";
    }

    /// <summary>
    /// The id of a copy that was set aside. It is the same on every computer, so that each can tell that another has done it.
    /// </summary>
    /// <param name="newestCheckSum">Of the newest save in the copy.</param>
    public static string FindGUID(string slotGUID, string newestCheckSum) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(slotGUID + newestCheckSum)));

    /// <summary>Gives the saves and logs in a folder an id and a name that no other campaign has.</summary>
    public static void Separate(string folder, string slotGUID, string partyName)
    {
        foreach (string path in Directory.GetFiles(folder).Where(LocalSlot.BelongsInSlot))
        {
            if (Path.GetExtension(path) == DataConstants.QLOG_FILE_EXT) RenameLog(path, slotGUID);
            else RenameSave(path, slotGUID, partyName);
        }
    }

    [GeneratedRegex(@" \(\d+\)\z")]
    private static partial Regex Number();

    private static void RenameSave(string path, string slotGUID, string partyName)
    {
        if (ReadOrNone(path) is not { } save) return;
        (save["SlotGUID"], save["PartyName"], save["IsSetAside"]) = (slotGUID, partyName, true);
        if (save["GameSceneData"]?["GameState"] is JsonObject game) (game["SaveSlotGUID"], game["PartyName"]) = (slotGUID, partyName);
        Files.Write(path, save.ToJsonString(Readable));
    }

    /// <summary>A damaged save can't be loaded under any name, and stays as it is.</summary>
    private static JsonObject? ReadOrNone(string path)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllBytes(path), documentOptions: Deep) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static void RenameLog(string path, string slotGUID)
    {
        string text = File.ReadAllText(path);
        int end = text.IndexOf(UIConstants.LOG_SEPARATION_KEY, StringComparison.Ordinal);
        if (end >= 0) Files.Write(path, slotGUID + text[end..]);
    }
}
