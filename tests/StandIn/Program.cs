using System.IO.Compression;

namespace Rendmark.StandIn;

/// <summary>Runs the stand-in for tools/try-online, with accounts and files that last, until it is ended.</summary>
/// <remarks>While its folder holds a file named "offline", it breaks every connection.</remarks>
internal static class Program
{
    private const string Password = "over-the-river";

    private static int Main(string[] arguments)
    {
        if (arguments is not [var folder])
        {
            Console.Error.WriteLine("Usage: Rendmark.StandIn FOLDER");
            return 2;
        }
        using var store = new SwiftStore(Path.Combine(folder, "store"));
        using var service = new Service(store, Path.Combine(folder, "accounts.json"));
        Find(service, "ferryman").Avatar = $"{service.PlainAddress}/picture";
        if (service.Accounts.Find("ferrychild") == null)
        {
            Account child = Find(service, "ferrychild");
            (child.IsChild, child.IsEmailValid, child.IsValidated) = (true, false, false);
        }
        WriteSampleSave(Path.Combine(folder, "save.zip"));
        string offline = Path.Combine(folder, "offline");
        service.Faults = _ => File.Exists(offline) ? new Fault.Refuse() : null;
        string settings = Path.Combine(folder, "settings.json");
        File.WriteAllText($"{settings}.new", service.Settings.ToJsonString());
        File.Move($"{settings}.new", settings, overwrite: true);
        service.WaitForShutdown();
        File.Delete(settings);
        return 0;
    }

    private static Account Find(Service service, string login) =>
        service.Accounts.Find(login) ?? service.Accounts.Add(login, $"{login}@example.org", Password);

    /// <summary>What the sample of the cloud's files sends up. It goes by the names, and reads any kind of picture.</summary>
    private static void WriteSampleSave(string path)
    {
        using var save = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        Add("cover.jpg", Portrait.Draw(0x74C7AC));
        Add("lyrics.txt", "Row across the dark,\nwith one lamp for two."u8);
        using var song = typeof(Program).Assembly.GetManifestResourceStream("song.ogg")!;
        using Stream entry = save.CreateEntry("song.ogg").Open();
        song.CopyTo(entry);

        void Add(string name, ReadOnlySpan<byte> content)
        {
            using Stream file = save.CreateEntry(name).Open();
            file.Write(content);
        }
    }
}
