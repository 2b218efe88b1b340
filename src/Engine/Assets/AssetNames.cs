namespace Rendmark.Engine.Assets;

/// <summary>
/// Finds a path by what people call it: the whole path, the file name, either of them without ending. Case doesn't
/// matter. Where several files would answer, the kind of thing that is wanted decides, then their order.
/// </summary>
public sealed class AssetNames
{
    private readonly Dictionary<string, List<string>> _paths = new(StringComparer.OrdinalIgnoreCase);

    public AssetNames(IReadOnlyList<string> paths)
    {
        foreach (string path in paths) Add(path, path);
        foreach (string path in paths)
        {
            string fileName = Path.GetFileName(path);
            Add(fileName, path);
            Add(Path.ChangeExtension(path, null), path);
            Add(Path.GetFileNameWithoutExtension(fileName), path);
        }
    }

    public string? Find(string name, Type wanted) => _paths.GetValueOrDefault(name)?.Find(path => CanBe(path, wanted));

    public string? FindScene(string name) =>
        _paths.GetValueOrDefault(name)?.Find(path => path.EndsWith(".scene", StringComparison.Ordinal));

    private static bool CanBe(string path, Type wanted) => Path.GetExtension(path).ToLowerInvariant() switch
    {
        ".asset" => wanted.IsAssignableTo(typeof(DataAsset)) || wanted.IsAssignableFrom(typeof(DataAsset)) || wanted.IsInterface,
        ".prefab" => wanted == typeof(SceneObject) || wanted.IsAssignableTo(typeof(Component))
            || wanted.IsAssignableFrom(typeof(Template)) || wanted.IsInterface,
        ".scene" or ".sheet" => false,
        _ => wanted.IsAssignableTo(typeof(Asset)) || wanted.IsAssignableFrom(typeof(Asset)),
    };

    private void Add(string name, string path)
    {
        if (!_paths.TryGetValue(name, out List<string>? known)) _paths[name] = [path];
        else if (!known.Contains(path)) known.Add(path);
    }
}
