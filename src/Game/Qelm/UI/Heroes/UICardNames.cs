namespace Orvik.Qelm;

/// <summary>On a hero's page: the cards that lie before the hero, which players would forget. It leads to what they do.</summary>
public sealed class UICardNames : Component
{
    public Label TextNames = null!;

    private HeroModel? _hero;

    public void SyncTo(HeroModel hero)
    {
        _hero = hero;
        TextNames.Text = ProvidedPages.RemindOf(hero, ProvidedPages.NameCardsOf(hero));
        // Keys would stop at a button without words.
        Object.IsSwitchedOn = TextNames.Text != "";
    }

    public void OnClicked()
    {
        if (_hero == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIGame.Instance.HeroMenu.Hide();
        UIPartyMenu.ShowCards(_hero.Id);
    }
}
