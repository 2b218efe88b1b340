/*
 * Collects the packages that the projects under src refer to, cuts each name down to its library
 * with a pattern and looks for it in the text of the splash scene.
 */
using System.Text.RegularExpressions;

namespace Rendmark.Game.Tests.Scenes;

public sealed partial class SplashTests
{
    [Fact]
    public void Every_library_that_the_game_is_built_with_is_named()
    {
        string notice = File.ReadAllText(Path.Combine(Repository.Root, "content/program.pack/Scenes/Splash.scene.xml"));
        // A package that several projects refer to is checked once, since Distinct drops the
        // repeats.
        IEnumerable<string> libraries = Directory.EnumerateFiles(Path.Combine(Repository.Root, "src"),
            "*.csproj", SearchOption.AllDirectories)
            .SelectMany(project => Library().Matches(File.ReadAllText(project))).Select(match => match.Groups[1].Value).Distinct();
        Assert.All(libraries, library => Assert.Contains(library, notice, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The library behind a package: Skia for SkiaSharp.NativeAssets.Linux.</summary>
    [GeneratedRegex("""PackageReference Include="(\w+?)(?:Sharp|-cs|\.|")""")]
    private static partial Regex Library();
}
