namespace Orvik.Qelm;

/// <summary>
/// On the page of a hero: players note a Move or a Breathe here, as on <see cref="UIGenericActionTab"/>, and take it back.
/// Attacks and uses have happened and stay.
/// </summary>
public sealed class UINotedAction : Component
{
    public SceneObject Note = null!;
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
        Note.IsSwitchedOn = IsHeroesTurn;
        TakeBack.IsSwitchedOn = IsHeroesTurn && IsAnyNoted();
    }

    private static bool IsAnyNoted()
    {
        string heroId = Heroes.MiniViews[Heroes.SelectedIndex].GetHeroId();
        foreach (SerializedActionIcon action in GameData.Game.SavedActionIcons)
            if (action.ActionType == ActionIconType.Generic && action.HeroID == heroId) return true;
        return false;
    }
}
