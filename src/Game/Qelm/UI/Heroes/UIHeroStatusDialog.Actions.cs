namespace Orvik.Qelm;

// What heroes did in this phase.
public sealed partial class UIHeroStatusDialog
{
    /// <summary>More than that are a card's gift, or a slip.</summary>
    private const int ActionsInRound = 2;

    /// <summary>Notes an action of the chosen hero.</summary>
    public void OnMiniViewActionIconChange(ActionIconType type)
    {
        if (_selectedIndex == None) OrvikDebug.LogError("Attempting to set an action icon when selected index not active.");
        else AddActionIcon(type, MiniViews[_selectedIndex]);
    }

    public void OnMiniViewActionIconChange(ActionIconType type, HeroModel hero)
    {
        UIHeroMiniView? view = Array.Find(MiniViews, shown => shown.Object.IsActive && shown.GetHeroId() == hero.Id);
        if (view == null) OrvikDebug.LogError("Attempting to set an action icon on hero with inactive HeroModel.");
        else AddActionIcon(type, view);
    }

    /// <summary>Shows or hides what each hero did in this phase. It is forgotten when a new phase of the heroes begins.</summary>
    public void ChangeMiniViewActionIconsVisibility(bool iconsVisible, bool removeIcons)
    {
        UIGame.Instance.SetGenericActionTabActive(false, NobodysColor);
        foreach (UIHeroMiniView view in MiniViews)
            if (view.IconParent != null) view.IconParent.Alpha = iconsVisible ? 1 : 0;
        if (!iconsVisible || !removeIcons) return;
        foreach (UIHeroMiniView view in MiniViews) view.ClearActionIcons();
        GameData.Current?.SavedActionIcons.Clear();
    }

    private static void AddActionIcon(ActionIconType type, UIHeroMiniView view)
    {
        view.SetActionIcon(type, animate: true);
        GameData.Game.AddSavedAction(new SerializedActionIcon(type, view.GetHeroId()));
        int actions = view.ActionIcons.Sum(icon => icon.ActionTotal);
        if (actions <= ActionsInRound && !Array.Exists(view.ActionIcons, icon => icon.ActionType == type && icon.ActionTotal == 2)) return;
        string key = actions > ActionsInRound ? "UI_ONE_ACTION_TOO_MANY" : "UI_SAME_ACTION_TWICE";
        string reminder = ItemTexts.Format(key, OrvikLocalization.Get(view.GetHeroId()));
        UIGame.Instance.ShowNotification(reminder, NewsTiming.InHeroPhase);
    }
}
