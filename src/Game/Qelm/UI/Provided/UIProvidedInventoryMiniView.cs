namespace Orvik.Qelm;

/// <summary>A card that the party is provided with.</summary>
public class UIProvidedInventoryMiniView : Component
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
        ProvidedCardRuleText.Text = ItemTexts.Describe(item);
    }

    public virtual void SetName(string key) => ProvidedCardNameText.Text = OrvikLocalization.Get(key);

    protected void SetSubText(string text)
    {
        ProvidedCardSubText.Text = text;
        ProvidedCardSubText.Object.IsSwitchedOn = text != "";
    }
}
