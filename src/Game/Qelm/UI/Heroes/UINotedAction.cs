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

    /// <summary>The chosen hero, while it is the heroes' turn.</summary>
    private static UIHeroMiniView? Acting => GameData.Current is { CurrentGamePhase: GamePhase.Hero } ? Heroes.Selected : null;

    public void OnNoteClicked()
    {
        if (Acting == null) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        Heroes.OnMiniViewActionIconChange(ActionIconType.Generic);
    }

    public void OnTakeBackClicked()
    {
        if (Heroes.Selected is not { } hero) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        if (GameData.Game.RemoveSavedAction(ActionIconType.Generic, hero.GetHeroId())) hero.RemoveActionIcon(ActionIconType.Generic);
    }

    protected override void OnLateUpdate()
    {
        string? heroId = Acting?.GetHeroId();
        Note.IsSwitchedOn = heroId != null;
        TakeBack.IsSwitchedOn = heroId != null && ActionPrice.HasDone(heroId, ActionIconType.Generic);
        if (heroId == null) return;
        string term = ActionPrice.TermOfNoted(heroId);
        if (TextNote.Term != term) TextNote.Term = term;
    }
}
