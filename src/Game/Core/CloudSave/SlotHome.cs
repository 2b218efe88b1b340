namespace Orvik.Core;

/// <summary>
/// A campaign is at home on this computer if it was begun here without an account, or if it was deleted elsewhere and its players have
/// yet to say whether it goes here too, or have kept it. No sign-out takes it away. Whether it also goes to the cloud of an account, its
/// players say, and a note beside its saves keeps who doesn't want it.
/// </summary>
public static class SlotHome
{
    /// <summary>A line for each account that has left the campaign alone.</summary>
    private const string FileName = "home.txt";

    public static bool Is(string folder) => File.Exists(PathIn(folder));

    /// <summary>Nobody has said yet that it is theirs.</summary>
    public static bool IsUnclaimed(string folder) => Is(folder) && !SlotOwner.IsNoted(folder);

    public static void Mark(string folder)
    {
        if (!Is(folder)) Files.Write(PathIn(folder), "");
    }

    public static bool IsRefusedBy(string folder, string identity) => ReadRefusals(folder).Contains(identity);

    public static void Refuse(string folder, string identity) => Write(folder, ReadRefusals(folder).Append(identity));

    /// <summary>The players have thought better of it, and are asked again.</summary>
    public static void Reconsider(string folder, string identity) =>
        Write(folder, ReadRefusals(folder).Where(refusing => refusing != identity));

    /// <summary>For a folder whose saves take the place of another's, or come from it.</summary>
    public static void Copy(string from, string to)
    {
        if (Is(from)) File.Copy(PathIn(from), PathIn(to), overwrite: true);
    }

    private static string PathIn(string folder) => Path.Combine(folder, FileName);

    private static string[] ReadRefusals(string folder) => Is(folder) ? File.ReadAllLines(PathIn(folder)) : [];

    private static void Write(string folder, IEnumerable<string> refusals) =>
        Files.Write(PathIn(folder), string.Concat(refusals.Select(identity => identity + "\n")));
}
