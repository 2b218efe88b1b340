namespace Orvik.Qelm;

/// <summary>The kinds of scene that have music.</summary>
public enum SceneMusic
{
    None = 0,
    Titlescreen = 1,
    Campaign = 2,
    Quest = 3
}
