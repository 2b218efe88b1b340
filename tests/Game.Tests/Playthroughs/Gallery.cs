using SkiaSharp;

namespace Rendmark.Game.Tests.Playthroughs;

/// <summary>
/// The folder build/gallery, for pictures of a game that is running: each screen in a tall, a large and a small window,
/// and four screens to a sheet.
/// </summary>
public sealed class Gallery
{
    public const int PicturesOnSheet = 4;

    private static readonly Cell[] Windows = [new(720, 1280), new(1920, 1080), new(1280, 720)];

    private readonly Headless _engine;
    private readonly List<string> _names = [];

    public Gallery(Headless engine)
    {
        _engine = engine;
        Drawing.IsSeen = true;
    }

    private static string Folder => Directory.CreateDirectory(Path.Combine(Repository.Root, "build", "gallery")).FullName;

    /// <summary>Gives each window a second and a half to lay the screen out anew.</summary>
    public void Save(string name) => Save(name, framesBetween: 90);

    /// <summary>All windows show the same moment.</summary>
    public void SaveInMotion(string name, int framesBefore)
    {
        _engine.Step(framesBefore);
        Save(name, framesBetween: 0);
    }

    /// <summary>Puts the screens saved so far on sheets, those of each window by themselves.</summary>
    public void SaveSheets()
    {
        foreach (string[] names in _names.Chunk(PicturesOnSheet))
            foreach (Cell window in Windows)
                SaveSheet(Array.ConvertAll(names, name => PathOf(name, window)), PathOf($"sheet-{names[0]}", window));
        _names.Clear();
    }

    /// <summary>Four tall pictures in a row, or wide ones two by two.</summary>
    public static void SaveSheet(string[] files, string path)
    {
        SKImage[] pictures = Array.ConvertAll(files, SKImage.FromEncodedData);
        (int width, int height) = (pictures[0].Width, pictures[0].Height);
        int columns = height > width ? PicturesOnSheet : 2;
        using var surface = SKSurface.Create(new SKImageInfo(width * columns, height * PicturesOnSheet / columns));
        foreach ((int place, SKImage picture) in pictures.Index())
        {
            surface.Canvas.DrawImage(picture, place % columns * width, place / columns * height, SKSamplingOptions.Default);
            picture.Dispose();
        }
        using SKImage sheet = surface.Snapshot();
        using SKData data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.ToArray());
    }

    private static string PathOf(string name, Cell window) => Path.Combine(Folder, $"{name}-{window.X}.png");

    private void Save(string name, int framesBetween)
    {
        foreach (Cell window in Windows)
        {
            if (framesBetween > 0) Screen.Resize(window.X, window.Y);
            _engine.Step(framesBetween);
            Screenshot.Save(PathOf(name, window), window.X, window.Y);
        }
        _names.Add(name);
    }
}
