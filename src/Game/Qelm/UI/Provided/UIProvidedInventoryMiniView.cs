using Orvik.Qelm.Glossary;

namespace Orvik.Qelm;

/// <summary>A card that the party is provided with.</summary>
public class UIProvidedInventoryMiniView : Component, ILayoutNeed
{
    public Label ProvidedCardNameText = null!;
    public Label ProvidedCardSubText = null!;
    public Label ProvidedCardRuleText = null!;

    public virtual void Reset()
    {
        ProvidedCardNameText.Text = ProvidedCardRuleText.Text = "";
        SetSubText("");
    }

    public virtual void SyncTo(ItemModel item)
    {
        SetName(item.KeyName);
        ProvidedCardRuleText.Text = ItemTexts.DescribeWithSign(item);
    }

    public virtual void SetName(string key) => ProvidedCardNameText.Text = OrvikLocalization.Get(key);

    /// <summary>
    /// A card without room for its rule tells it below all cards, so that the next one can be pressed at once, and the story's
    /// words below the page stay in sight while there is room above them.
    /// </summary>
    public void OnPressed()
    {
        UIInventoryProvidedDialog page = UIGame.Instance.InventoryProvidedDialog;
        Area cards = ScreenSpace.Cover((LayoutRect)page.GridShortCards.Transform);
        UIGame.Instance.Find<UIGlossaryTip>().Show(ProvidedCardNameText.Text, ProvidedCardRuleText.Text, ProvidedCardNameText,
            cards.Intersect(ScreenSpace.Cover((LayoutRect)page.Slab.Transform)));
    }

    /// <summary>So tall that a long rule isn't in smaller print than those beside it.</summary>
    LayoutNeed ILayoutNeed.GetNeed(int axis)
    {
        if (axis == 0) return LayoutNeed.None;
        LayoutRect rule = ProvidedCardRuleText.Rect;
        return new(Preferred: ((LayoutRect)Transform).Size.Y - rule.Size.Y + rule.GetNeed(1).Preferred);
    }

    protected void SetSubText(string text)
    {
        ProvidedCardSubText.Text = text;
        ProvidedCardSubText.Object.IsSwitchedOn = text != "";
    }
}
