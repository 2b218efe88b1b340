namespace Orvik.Qelm;

/// <summary>Players drop a hero here to note an action that the program doesn't see: a Move or a Breathe.</summary>
public sealed class UIGenericActionTab : Component, IPointerDrop
{
    public Graphic Highlight = null!;
    public Graphic HeroColorBG = null!;
    public Canvas Raycaster = null!;
    public Label TextAction = null!;

    public void ShowHighlight(bool isVisible) => Highlight.Object.IsSwitchedOn = isVisible;

    /// <summary>It is there while a hero is dragged.</summary>
    public void SetActive(bool isActive, Color heroColor)
    {
        Object.IsSwitchedOn = isActive;
        HeroColorBG.Color = heroColor;
        if (!isActive) ShowHighlight(false);
        else if (UIGame.Instance.HeroMenu.Selected is { } hero) TextAction.Term = ActionPrice.TermOfNoted(hero.GetHeroId());
    }

    public void OnDrop(PointerEvent pointer)
    {
        if (GameSceneController.IsInitialized && GameSceneController.Instance.MultiTouchDetected) return;
        UIHeroStatusDialog heroes = UIGame.Instance.HeroMenu;
        if (heroes.SelectedIndex < 0) return;
        heroes.OnMiniViewActionIconChange(ActionIconType.Generic);
        AudioController.Post(AudioConstants.UI_CLICK);
    }
}
