/*
 * Takes the package names out of two dependency lists, each with its own pattern, and requires
 * that the notices mention them.
 */
using System.Text.RegularExpressions;

namespace Rendmark.Game.Tests.Content;

public sealed class NoticeTests
{
    [Theory]
    [InlineData("Directory.Packages.props", "PackageVersion Include=\"([^\"]+)\"")]
    [InlineData("art/package.json", "\"(@[^\"]+)\":")]
    public void Every_package_is_credited(string list, string pattern)
    {
        string notices = File.ReadAllText(Path.Combine(Repository.Root, "THIRD-PARTY-NOTICES.md"));
        MatchCollection packages = Regex.Matches(File.ReadAllText(Path.Combine(Repository.Root, list)), pattern);
        // Without this, a pattern that matches nothing would pass, as there would be nothing to
        // check.
        Assert.NotEmpty(packages);
        Assert.All(packages, package => Assert.Contains(package.Groups[1].Value, notices));
    }
}
