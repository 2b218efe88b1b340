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

    public void SetXPCost(int cost) => SetSubText($"({DescribeCost(cost)})");

    /// <summary>Among the cards of several heroes: whose it is, and what it counts towards that hero's limit.</summary>
    public void SetOwner(XPCardModel card)
    {
        string hero = OrvikLocalization.Get(UserCollectionManager.GetHeroModel(card.Hero)?.KeyName ?? "");
        SetSubText($"{hero}{ItemTexts.NameSeparator}{DescribeCost(card.XPCost)}");
    }

    public void SetBackgroundColor(Color color) => TextBackgroundImage.Color = color;

    private static string DescribeCost(int cost) => OrvikLocalization.Format("UI_CARD_COST", cost);
}
