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

    /// <summary>The same art for the armoury, where it has to fit the other parts of the weapon.</summary>
    public string PromoArmoryAssetPath = "";

    public string ArmoryAssetPath = "";
    public string LogicAssetPath = "";

    private bool ShowsPromoArt => IsPromo && UserCollectionManager.PromoArtEnabled;

    public override string? GetTextureAssetPath() => ShowsPromoArt ? PromoAssetPath : TextureAssetPath;

    /// <summary>What the armoury shows: the promotional art if it is wanted and there, or else the usual picture.</summary>
    public Texture? GetArmoryTexture()
    {
        if (NoTexture) return null;
        AssetBundleLoader packs = PersistentGameObject.Instance.ABLoader;
        return (ShowsPromoArt ? packs.LoadAsset<Texture>(PromoArmoryAssetPath) : null) ?? packs.LoadAsset<Texture>(ArmoryAssetPath);
    }

    /// <summary>The finished text. Looked up once more as a key, it comes back unchanged.</summary>
    public override string? GetDescriptionKey() =>
        Ability == null ? OrvikLocalization.Get("UI_NO_ABILITY") : Ability.GetFormattedDescription();

    public override HeroEnum GetHero()
    {
        switch (Class)
        {
            case WeaponClasses.Sword or WeaponClasses.Warhammer: return HeroEnum.Tessaly;
            case WeaponClasses.Gauntlet or WeaponClasses.ThrowingKnives: return HeroEnum.Dorrin;
            case WeaponClasses.DualBlades or WeaponClasses.Bow: return HeroEnum.Meruvel;
            case WeaponClasses.Hammer or WeaponClasses.Crossbow: return HeroEnum.Ostra;
            case WeaponClasses.Wand or WeaponClasses.Staff: return HeroEnum.Pellam;
            case WeaponClasses.Warbell or WeaponClasses.Spear: return HeroEnum.Quillon;
            case WeaponClasses.Rune: return HeroEnum.NONE;
            default:
                OrvikDebug.LogError("Unknown Weapon Part Type");
                return HeroEnum.NONE;
        }
    }

    public WeaponPartSlots GetPartsSlot() => Slot;

    public bool IsWeaponAbilityTiming(EffectTiming timing) => Ability?.EffectTiming == timing;

    /// <summary>Parts B and C that heroes begin with can do nothing yet. Part A tells nothing about it.</summary>
    public bool IsStartingWeaponPart() => Slot != WeaponPartSlots.A && Ability == null;
}
