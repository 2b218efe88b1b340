namespace Orvik.Qelm;

/// <summary>One of the heroes that players lead.</summary>
public sealed class HeroModel : ModelBase
{
    /// <summary>Also tells which story character speaks for the hero.</summary>
    public string KeyName = "";

    public Color ColorLight;
    public Color ColorDark;
    public WeaponModel[] StartingWeapons = [];
    public FeatModel? StartingFeat;
    public string DataAssetBundleName = "";
    public string TextureAssetPathActI = "";
    public string TextureCropAssetPathActI = "";
    public string AnimatedPrefabAssetPathActI = "";
    public string TextureAssetPathActII = "";
    public string TextureCropAssetPathActII = "";
    public string AnimatedPrefabAssetPathActII = "";
    public string VirtueOneKey = "";
    public string VirtueTwoKey = "";

    /// <summary>The moments at which a hero says something.</summary>
    public enum HeroVoiceBarkType
    {
        None = 0,
        Attack = 1,
        MinorWound = 2,
        MajorWound = 3,
        GetTreasure = 4,
        FeatComplete = 5,
        QuestSelect = 6,
        QuestWon = 7,
        QuestLost = 8
    }
}
