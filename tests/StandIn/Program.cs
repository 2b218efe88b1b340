namespace Rendmark.StandIn;

/// <summary>Runs the stand-in for tools/try-online, with accounts and files that last, until it is ended.</summary>
/// <remarks>While its folder holds a file named "offline", it breaks every connection.</remarks>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments is not [var folder])
        {
            Console.Error.WriteLine("Usage: Rendmark.StandIn FOLDER");
            return 2;
        }
        using var store = new SwiftStore(Path.Combine(folder, "store"));
        using var service = new Service(store, Path.Combine(folder, "accounts.json"));
        if (service.Accounts.Find("ferryman") == null) service.Accounts.Add("ferryman", "ferryman@example.org", "over-the-river");
        string offline = Path.Combine(folder, "offline");
        service.Faults = _ => File.Exists(offline) ? new Fault.Refuse() : null;
        string settings = Path.Combine(folder, "settings.json");
        File.WriteAllText($"{settings}.new", service.Settings.ToJsonString());
        File.Move($"{settings}.new", settings, overwrite: true);
        service.WaitForShutdown();
        File.Delete(settings);
        return 0;
    }
}
