namespace Orvik.Qelm;

/// <summary>A speaker of the story.</summary>
public sealed class StoryCharacterModel : ModelBase
{
    private static readonly string[] VariableCharacterIds =
    [
        "STORY_CHARACTER_VARIABLE_HERO1", "STORY_CHARACTER_VARIABLE_HERO2",
        "STORY_CHARACTER_VARIABLE_HERO3", "STORY_CHARACTER_VARIABLE_HERO4"
    ];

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

    public string TextureAssetPath => Choose(TextureAssetPathDefault, TextureAssetPathActI, TextureAssetPathActII);

    public Vector2 TextureAssetSize => Choose(TextureSizeDefault, TextureSizeActI, TextureSizeActII);

    /// <summary>The place in the party of the hero that the character stands for; -1 for one that is itself.</summary>
    public int GetVariableCharacterIndex() => Array.IndexOf(VariableCharacterIds, Id);

    public bool IsVariableCharacter() => GetVariableCharacterIndex() >= 0;

    private T Choose<T>(T usual, T actI, T actII)
    {
        if (!hasProductSpecificArt || GameData.Current is not { } game) return usual;
        return game.CurrentAct == Act.ActII ? actII : actI;
    }
}
