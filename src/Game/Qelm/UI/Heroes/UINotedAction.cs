namespace Orvik.Qelm;

/// <summary>
/// On the page of a hero: players note a Move or a Breathe here, as on <see cref="UIGenericActionTab"/>, and take it back.
/// Attacks and uses have happened and stay.
/// </summary>
public sealed class UINotedAction : Component
{
    public SceneObject Note = null!;
    public Label TextNote = null!;
    public SceneObject TakeBack = null!;

    private static UIHeroStatusDialog Heroes => UIGame.Instance.HeroMenu;

    private static bool IsHeroesTurn => Heroes.SelectedIndex >= 0 && GameData.Current is { CurrentGamePhase: GamePhase.Hero };

    public void OnNoteClicked()
    {
        if (!IsHeroesTurn) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Heroes.OnMiniViewActionIconChange(ActionIconType.Generic);
    }

    public void OnTakeBackClicked()
    {
        if (Heroes.SelectedIndex < 0) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIHeroMiniView hero = Heroes.MiniViews[Heroes.SelectedIndex];
        if (GameData.Game.RemoveSavedAction(ActionIconType.Generic, hero.GetHeroId())) hero.RemoveActionIcon(ActionIconType.Generic);
    }

    protected override void OnLateUpdate()
    {
        bool isShown = Note.IsSwitchedOn = IsHeroesTurn;
        string heroId = isShown ? Heroes.MiniViews[Heroes.SelectedIndex].GetHeroId() : "";
        TakeBack.IsSwitchedOn = isShown && ActionPrice.HasDone(heroId, ActionIconType.Generic);
        if (!isShown) return;
        string term = ActionPrice.TermOfNoted(heroId);
        if (TextNote.Term != term) TextNote.Term = term;
    }
}
