namespace Orvik.Qelm;

/// <summary>One of the three parts that a weapon is built from.</summary>
public sealed class WeaponPartsModel : ItemModel
{
    public WeaponClasses Class;
    public WeaponPartSlots Slot;
    public bool IsUnique;
    public DamageTraits[] Traits = [];
    public int Damage;

    /// <summary>For authors who balance weapons: damage (y) at a progress through the campaign (x). No rule reads it.</summary>
    public Vector2[] DamageCurve = [];

    public WeaponAbilityModel? Ability;

    /// <summary>The armoury has no picture of the part.</summary>
    public bool NoTexture;

    public bool HasLogic;

    /// <summary>The part has promotional art.</summary>
    public bool IsPromo;

    public string PromoAssetPath = "";
    public string ArmoryAssetPath = "";
    public string LogicAssetPath = "";
}
