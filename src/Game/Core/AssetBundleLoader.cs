namespace Orvik.Core;

/// <summary>Downloads, keeps and opens the content packs.</summary>
public sealed class AssetBundleLoader;
