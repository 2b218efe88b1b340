namespace Orvik.Qelm;

/// <summary>A weapon, built from three parts that the armoury can exchange.</summary>
public sealed class WeaponModel : ModelBase
{
    public string KeyName = "";
    public WeaponClasses Class;

    /// <summary>Offered to every hero.</summary>
    public bool IsGlobal;

    public TargetRanges RangeApproximation;

    public bool HasRange => RangeApproximation != TargetRanges.Unknown;

    /// <summary>The part for slot A, B and C, in this order.</summary>
    public WeaponPartsModel[] StartingWeaponParts = [];

    public SoundEvent AttackSound;
    public SoundEvent SelectSound;
    public string PrefabAssetPath = "";
    public string DataAssetBundleName = "";

    public WeaponPartsModel? GetStartingPart(WeaponPartSlots slot) => StartingWeaponParts.ElementAtOrDefault((int)slot);
}
