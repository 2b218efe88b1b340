namespace Orvik.Qelm;

/// <summary>A keepsake that a hero wears for its ability.</summary>
public sealed class TrinketModel : ItemModel
{
    [LocalizedPreview] public string AbilityKey = "";
    public TrinketAbilityType AbilityType;

    /// <summary>A trinket helps its wearer only.</summary>
    public GuardedHeroes Guards;

    /// <summary>The ability runs as a dialogue tree, found at <see cref="LogicAssetPath"/>.</summary>
    public bool hasLogic;

    /// <summary>The ability acts whichever hero acts, not only for its wearer.</summary>
    public bool isGlobal;

    public string LogicAssetPath = "";

    /// <summary>Whether to think of it in an attack. Other trinkets of cardboard help in moves and against enemies.</summary>
    public bool HelpsInAttacks => AbilityType == TrinketAbilityType.MageSightGoggles;

    public enum TrinketAbilityType
    {
        None = 0,
        BloodthirstyBracers = 10,
        BrewBasket = 20,
        HornOfCourage = 30,
        LuckyCharm = 40,
        ShadowBracers = 50,
        StormboundPendant = 60,
        DeadMansCompass = 70,
        UndyingSkull = 80,
        WarRune = 90,
        ManaWeave = 100,
        IronboundRune = 110,
        WandersStone = 120,
        PrescientCharm = 130,
        RustedNail = 140,
        MageSightGoggles = 150,
        BootsOfTheWindingRoad = 160,
        TarnishedBrooch = 170,
        FaeCrystal = 180,
        HeartThornRoot = 190,
        CrackedMirror = 200,
        BoltOfBlood = 210
    }
}
