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

    /// <summary>In which attacks of its hero players are reminded of it.</summary>
    public HelpedAttacks HelpsIn;

    /// <summary>What the card lets its hero do at the table.</summary>
    public string RuleKey => $"{KeyName}_DESC";
}
