namespace Rendmark.Engine.Assets;

/// <summary>
/// Finds a path by what people call it: the whole path, the file name, either of them without ending. Case doesn't
/// matter. Where two files would answer to a short name, the first keeps it.
/// </summary>
public sealed class AssetNames
{
    private readonly Dictionary<string, string> _paths = new(StringComparer.OrdinalIgnoreCase);

    public AssetNames(IEnumerable<string> paths)
    {
        string[] all = paths.ToArray();
        foreach (string path in all) _paths.TryAdd(path, path);
        foreach (string path in all)
        {
            string fileName = Path.GetFileName(path);
            _paths.TryAdd(Path.ChangeExtension(path, null), path);
            _paths.TryAdd(fileName, path);
            _paths.TryAdd(Path.GetFileNameWithoutExtension(fileName), path);
        }
    }

    public string? Find(string name) => _paths.GetValueOrDefault(name);
}
