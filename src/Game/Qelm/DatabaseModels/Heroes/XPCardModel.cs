namespace Orvik.Qelm;

/// <summary>A card that a hero buys with experience.</summary>
public abstract class XPCardModel : ModelBase, IFeatReward
{
    public HeroEnum Hero = HeroEnum.NONE;
    public string KeyName = "";
    public int XPCost;
    public GuardedHeroes Guards;

    /// <summary>Whether the hero's second attack costs no Breath when it is made with the other weapon.</summary>
    public bool FreesOtherWeapon;

    /// <summary>Whether players are reminded of it when its hero attacks.</summary>
    public bool HelpsInAttack;

    /// <summary>What the card lets its hero do at the table.</summary>
    public string RuleKey => $"{KeyName}_DESC";
}
