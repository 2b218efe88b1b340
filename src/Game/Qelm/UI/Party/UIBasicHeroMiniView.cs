namespace Orvik.Qelm.UI;

/// <summary>A hero's portrait that lights up with one click and goes dark with the next.</summary>
public sealed class UIBasicHeroMiniView : Component, IUIClickable
{
    public Image HeroImage = null!;
    public Label TextName = null!;

    /// <summary>Who the hero is and how the hero fights, for those who choose.</summary>
    public Label TextAbout = null!;

    public SceneObject Highlight = null!;
    public Button Button = null!;

    private HeroModel? _heroModel;

    /// <summary>Listeners see the highlight as it was before the click.</summary>
    public event ClickedDelegate? Clicked;

    public HeroModel? HeroModel => _heroModel;

    public bool IsHighlighted => Highlight.IsActive;

    public void Reset()
    {
        SetTexture(null);
        HeroImage.Color = Color.White;
        SetHighlight(false);
        Button.Interactable = true;
    }

    public void SyncTo(HeroModel hero)
    {
        Reset();
        _heroModel = hero;
        SetTexture(Pictures.Load(hero.TextureAssetPath));
        TextName.Term = hero.KeyName;
        TextAbout.Term = $"{hero.KeyName}_DESC";
    }

    public void SetTexture(Picture? sprite) => HeroImage.Show(sprite);

    public void SetHighlight(bool isOn) => Highlight.IsSwitchedOn = isOn;

    public void SetVisibility(bool isVisible) => Object.IsSwitchedOn = isVisible;

    public void OnClicked()
    {
        if (Clicked == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (!IsHighlighted) _heroModel?.Say(HeroModel.HeroVoiceBarkType.QuestSelect);
        Clicked(this);
        SetHighlight(!IsHighlighted);
    }
}
