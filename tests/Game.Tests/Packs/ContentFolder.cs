using Rendmark.Engine.Notation;
using Rendmark.Look;
using Rendmark.PackBuilder;

namespace Rendmark.Game.Tests.Packs;

/// <summary>Content of a test's own, in the engine's data folder, built into packs as real content is.</summary>
public sealed class ContentFolder
{
    private readonly string _content = Path.Combine(Folders.Data, "content");

    static ContentFolder()
    {
        HouseStyle.Register();
        HouseStyle.RegisterPlaces();
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(ContentBuild).Assembly);
        ContentTypes.Register(typeof(Workshop.Model).Assembly);
        ContentTypes.Register(typeof(ContentFolder).Assembly);
    }

    public ContentFolder() => Write("version.txt", "1");

    /// <summary>Most tests write only what they need. Whole content must also hold all that it looks up in play.</summary>
    public bool IsWhole { get; init; }

    /// <summary>Writes a file under its path in the content folder.</summary>
    public void Write(string path, string text)
    {
        string file = Path.Combine(_content, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>Takes over packs of the content that ships.</summary>
    public void CopyShipped(params string[] packs)
    {
        string shipped = Path.GetDirectoryName(Folders.FindAround(Path.Combine("content", "version.txt")))!;
        foreach (string pack in packs)
            foreach (string file in Directory.GetFiles(Path.Combine(shipped, pack + SourcePack.FolderEnding),
                "*", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(_content, Path.GetRelativePath(shipped, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
    }

    /// <summary>Builds packs into a folder below the data folder. Mistakes are left to the test.</summary>
    public ContentBuild TryBuild(string packs = "packs")
    {
        var build = new ContentBuild(_content, Path.Combine(Folders.Data, packs)) { IsExcerpt = !IsWhole };
        build.Run();
        return build;
    }

    public PackManifest Build(string packs = "packs")
    {
        Assert.Empty(TryBuild(packs).Problems);
        return PackManifest.Parse(File.ReadAllText(Path.Combine(Folders.Data, packs, PackManifest.FileName)));
    }

    /// <summary>Builds the packs and makes them available, as a start of the program does.</summary>
    public void BuildFor(AssetBundleLoader loader)
    {
        PackManifest manifest = Build();
        foreach (PackRecord pack in manifest.Packs)
        {
            File.Copy(Path.Combine(Folders.Data, "packs", pack.FileName), loader.Cache.UnfinishedPathOf(pack));
            loader.Cache.Store(pack);
        }
        loader.CreateResources(manifest);
    }
}
