namespace Orvik.Qelm;

/// <summary>A speaker of the story.</summary>
public sealed class StoryCharacterModel : ModelBase
{
    public string KeyName = "";
    public string DataAssetBundleName = "";
    public string TextureAssetPathDefault = "";
    public string TextureAssetPathActI = "";
    public string TextureAssetPathActII = "";
    public Vector2 TextureSizeDefault;
    public Vector2 TextureSizeActI;
    public Vector2 TextureSizeActII;

    /// <summary>For authors; no screen reads it.</summary>
    public Vector2 TextureSize;

    /// <summary>The speaker looks different in each act.</summary>
    public bool hasProductSpecificArt;
}
