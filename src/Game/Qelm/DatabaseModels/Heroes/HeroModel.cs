/*
 * Holds a hero's fixed data and picks, by the act of the current game, which pictures, prefab and
 * voice event stand for the hero. The three path properties and the voice both ask IsActII on each
 * call, so their results change with the act and nothing here stores them. Say builds the event
 * name through GenerateHeroBarkEventString and hands it to AudioController, even when it is empty.
 */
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
    [LocalizedPreview] public string VirtueOneKey = "";
    [LocalizedPreview] public string VirtueTwoKey = "";

    public string TextureAssetPath => IsActII ? TextureAssetPathActII : TextureAssetPathActI;

    public string TextureCropAssetPath => IsActII ? TextureCropAssetPathActII : TextureCropAssetPathActI;

    public string AnimatedPrefabAssetPath => IsActII ? AnimatedPrefabAssetPathActII : AnimatedPrefabAssetPathActI;

    private static bool IsActII => GameData.Current?.CurrentAct == Act.ActII;

    /// <summary>The event of the hero's voice at such a moment; empty when the hero has nothing to say.</summary>
    public string GenerateHeroBarkEventString(HeroVoiceBarkType VoiceBarkType)
    {
        string prefix = VoiceBarkType switch
        {
            HeroVoiceBarkType.Attack => AudioConstants.HERO_ATTACK,
            HeroVoiceBarkType.MinorWound => AudioConstants.HERO_MINOR_WOUND,
            HeroVoiceBarkType.MajorWound => AudioConstants.HERO_MAJOR_WOUND,
            HeroVoiceBarkType.GetTreasure => AudioConstants.HERO_TREASURE,
            HeroVoiceBarkType.FeatComplete => AudioConstants.HERO_FEAT,
            HeroVoiceBarkType.QuestSelect => AudioConstants.HERO_SELECT,
            HeroVoiceBarkType.QuestWon => AudioConstants.HERO_WIN,
            HeroVoiceBarkType.QuestLost => AudioConstants.HERO_LOSE,
            _ => ""
        };
        // Without a prefix, as for None, or without a name, the joined string would still hold an
        // underscore and no longer be empty.
        if (prefix == "" || Name == "") return "";
        // Act II only adds an ending: the prefix, "_" and Name in Act I, the same followed by
        // "_01" in Act II.
        return $"{prefix}_{Name}{(IsActII ? "_01" : "")}";
    }

    /// <summary>Lets the hero's voice be heard.</summary>
    public void Say(HeroVoiceBarkType moment) => AudioController.Post(GenerateHeroBarkEventString(moment));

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
