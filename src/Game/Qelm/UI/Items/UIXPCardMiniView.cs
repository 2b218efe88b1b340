namespace Orvik.Qelm.UI;

/// <summary>A skill, legend or companion as a small card. A template leaves out what it has no use for.</summary>
public class UIXPCardMiniView : Component
{
    private static readonly Color Locked = new(0.5f, 0.5f, 0.5f);

    public Graphic? CardBG;
    public Label? TextXPCost;
    public Label? TextName;
    public Label? TextDescription;

    public virtual void SyncTo(XPCardModel card, Color heroColor, bool isUnlocked)
    {
        SetName(card.KeyName);
        TextDescription?.Term = card.RuleKey;
        SetXPCost(card.XPCost);
        SetBGColor(heroColor, isUnlocked);
    }

    public virtual void SetName(string key) => TextName?.Text = OrvikLocalization.Get(key);

    public virtual void SetXPCost(int cost) => TextXPCost?.Text = OrvikTools.GetNumeralString(cost);

    public virtual void SetBGColor(Color heroColor, bool isUnlocked) => CardBG?.Color = isUnlocked ? heroColor : Locked;
}
