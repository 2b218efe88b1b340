namespace Orvik.Core;

/// <summary>Downloads, keeps and opens the content packs.</summary>
public sealed class AssetBundleLoader
{
    public IEnumerator LoadBundleRoutine(string name)
    {
        yield break;
    }

    public T? LoadAsset<T>(string path) where T : Asset => null;
}
