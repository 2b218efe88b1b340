/*
 * Checks which addresses and folders the browser helper agrees to open, without opening anything.
 * The constructor replaces the static Browser.Show with a method that notes the address, and
 * Dispose puts back the delegate that the field initialiser had kept.
 */
namespace Rendmark.Engine.Tests.Platform;

public sealed class BrowserTests : IDisposable
{
    private readonly Action<string> _real = Browser.Show;
    private readonly List<string> _shown = [];

    public BrowserTests() => Browser.Show = _shown.Add;

    public void Dispose() => Browser.Show = _real;

    /// <summary>
    /// An address needs the scheme http or https, in capitals or not. Bare host names, paths and
    /// other schemes return false and never reach Show.
    /// </summary>
    [Theory]
    [InlineData("https://rendmark.example/rules?page=2#traits", true)]
    [InlineData("HTTP://rendmark.example", true)]
    [InlineData("rendmark.example", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("calculator:run", false)]
    [InlineData("", false)]
    public void Opens_only_pages(string address, bool opens)
    {
        Assert.Equal(opens, Browser.Open(address));
        Assert.Equal(opens ? 1 : 0, _shown.Count);
    }

    [Fact]
    public void Opens_folders_that_are_there()
    {
        // The "#" in the name matters: unescaped it would begin the fragment of the URI and cut
        // the path short. Escaped it is %23, hence "%231" for "#1".
        string folder = Directory.CreateTempSubdirectory("Party #1 ").FullName;
        Assert.True(Browser.OpenFolder(folder));
        Assert.Equal(folder, new Uri(Assert.Single(_shown)).LocalPath);
        Assert.Contains("%231", _shown[0]);
        Directory.Delete(folder);
        Assert.False(Browser.OpenFolder(folder));
        // The refused second call added nothing to the one address noted before.
        Assert.Single(_shown);
    }
}
