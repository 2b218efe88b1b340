namespace Orvik.Qelm;

/// <summary>
/// On the page of a hero: players take back here what they have noted by hand. Attacks and uses have happened and stay.
/// </summary>
public sealed class UINotedAction : Component
{
    public SceneObject Content = null!;

    private static UIHeroStatusDialog Heroes => UIGame.Instance.HeroMenu;

    public void OnTakeBackClicked()
    {
        if (Heroes.SelectedIndex < 0) return;
        AudioController.Post(AudioConstants.UI_CLICK);
        UIHeroMiniView hero = Heroes.MiniViews[Heroes.SelectedIndex];
        if (GameData.Game.RemoveSavedAction(ActionIconType.Generic, hero.GetHeroId())) hero.RemoveActionIcon(ActionIconType.Generic);
    }

    protected override void OnLateUpdate() => Content.IsSwitchedOn = IsAnyNoted();

    private static bool IsAnyNoted()
    {
        if (Heroes.SelectedIndex < 0 || GameData.Current is not { CurrentGamePhase: GamePhase.Hero } game) return false;
        string heroId = Heroes.MiniViews[Heroes.SelectedIndex].GetHeroId();
        foreach (SerializedActionIcon action in game.SavedActionIcons)
            if (action.ActionType == ActionIconType.Generic && action.HeroID == heroId) return true;
        return false;
    }
}
