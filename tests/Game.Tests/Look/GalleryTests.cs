using Rendmark.Look;

namespace Rendmark.Game.Tests.Look;

/// <summary>
/// Draws the look into build/gallery, to be put beside the pictures that it was designed by. Looks are judged by
/// people; the tests only catch a painter that fails.
/// </summary>
[Trait("Category", "Pictures")]
public sealed class GalleryTests : IDisposable
{
    private readonly Headless _engine = new();

    public GalleryTests() => HouseStyle.Register();

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(1280)]
    [InlineData(1920)]
    [InlineData(3840)]
    public void Components(int width)
    {
        ComponentsSheet.Build();
        Save("components", width);
    }

    [Fact]
    public void Message()
    {
        ComponentsSheet.Build();
        Save("behind", 1920);
        MessageSheet.Build();
        Save("message", 1920);
    }

    [Fact]
    public void Quest()
    {
        QuestSheet.Build();
        Save("quest", 1920);
    }

    [Fact]
    public void Everybody()
    {
        CastSheet.Build();
        Save("cast", 1920);
    }

    private void Save(string name, int width)
    {
        _engine.Step(10);
        string folder = Path.Combine(FindSource(), "build", "gallery");
        Directory.CreateDirectory(folder);
        Screenshot.Save(Path.Combine(folder, $"{name}-{width}.png"), width, width * 9 / 16);
        Assert.Empty(_engine.Entries);
    }

    private static string FindSource()
    {
        DirectoryInfo place = new(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(place.FullName, "Rendmark.slnx"))) place = place.Parent!;
        return place.FullName;
    }
}
