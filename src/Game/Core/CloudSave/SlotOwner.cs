namespace Orvik.Core;

/// <summary>
/// The account with whose cloud a slot is kept in line, noted beside its saves. Nobody else's cloud gets the slot, and nobody
/// else's sign-out deletes it.
/// </summary>
/// <param name="Identity">The account's folder in the cloud.</param>
/// <param name="LoginName">For players; empty when it isn't known.</param>
public sealed record SlotOwner(string Identity, string LoginName)
{
    private const string FileName = "owner.txt";

    /// <summary>Earlier versions of the game noted no account.</summary>
    private static readonly SlotOwner Unknown = new("", "");

    /// <summary>Null for a slot that has never been synced: it goes with whoever signs in next.</summary>
    public static SlotOwner? Read(string folder)
    {
        string path = Path.Combine(folder, FileName);
        if (!File.Exists(path)) return LocalSlot.HasAgreed(folder) ? Unknown : null;
        return File.ReadAllLines(path) is [var identity, var loginName, ..] ? new SlotOwner(identity, loginName) : Unknown;
    }

    public void Write(string folder) => Files.Write(Path.Combine(folder, FileName), $"{Identity}\n{LoginName}\n");
}
