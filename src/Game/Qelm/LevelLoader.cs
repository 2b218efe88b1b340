namespace Orvik.Qelm;

/// <summary>Changes the scene.</summary>
public sealed partial class LevelLoader : SingletonBehaviour<LevelLoader>
{
    /// <summary>The kind of the current scene.</summary>
    public static Scene CurrentScene { get; set; }
}
