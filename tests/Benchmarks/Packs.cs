using System.Diagnostics;

namespace Rendmark.Benchmarks;

/// <summary>The content that the game is measured with.</summary>
internal static class Packs
{
    /// <summary>Builds the packs where there are none yet, which takes some minutes. False when that fails.</summary>
    public static bool AreBuilt()
    {
        string content = Folders.FindAround("content"), packs = Path.Combine(Path.GetDirectoryName(content)!, "packs");
        if (File.Exists(Path.Combine(packs, PackManifest.FileName))) return true;
        Console.WriteLine("Building the content packs...");
        using Process build = Process.Start("dotnet", [Path.Combine(AppContext.BaseDirectory, "PackBuilder.dll"), content, packs]);
        build.WaitForExit();
        return build.ExitCode == 0;
    }
}
