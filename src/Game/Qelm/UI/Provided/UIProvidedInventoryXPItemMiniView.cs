namespace Orvik.Qelm;

/// <summary>The card of a skill, a legend or a companion, marked with its hero's colour.</summary>
public sealed class UIProvidedInventoryXPItemMiniView : UIProvidedInventoryMiniView
{
    public Graphic TextBackgroundImage = null!;

    public override void Reset()
    {
        base.Reset();
        SetBackgroundColor(default);
    }

    public void SyncTo(XPCardModel card)
    {
        SetName(card.KeyName);
        SetXPCost(card.XPCost);
        ProvidedCardRuleText.Text = OrvikLocalization.Get(card.RuleKey);
        SetBackgroundColor(UserCollectionManager.GetHeroModel(card.Hero)?.ColorLight ?? default);
    }

    public void SetXPCost(int cost) => SetSubText($"({cost} {OrvikLocalization.Get("UI_XP")})");

    /// <summary>Among the cards of several heroes it matters more whose it is than what it cost.</summary>
    public void SetOwner(HeroEnum hero) => SetSubText(OrvikLocalization.Get(UserCollectionManager.GetHeroModel(hero)?.KeyName ?? ""));

    public void SetBackgroundColor(Color color) => TextBackgroundImage.Color = color;
}
