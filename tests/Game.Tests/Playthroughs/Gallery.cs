namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>The folder build/gallery, for pictures of a game that is running.</summary>
public static class Gallery
{
    /// <summary>Draws the screen in a tall, a large and a small window.</summary>
    public static void Save(Headless engine, string name)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Repository.Root, "build", "gallery")).FullName;
        foreach ((int width, int height) in new[] { (720, 1280), (1920, 1080), (1280, 720) })
        {
            Screen.Resize(width, height);
            engine.Step(90);
            Screenshot.Save(Path.Combine(folder, $"{name}-{width}.png"), width, height);
        }
    }
}
