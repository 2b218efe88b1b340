namespace Orvik.Qelm;

// What heroes did in this phase.
public sealed partial class UIHeroStatusDialog
{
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
        string heroId = view.GetHeroId();
        string? price = ActionPrice.Tell(heroId, type);
        view.SetActionIcon(type, animate: true);
        GameData.Game.AddSavedAction(new SerializedActionIcon(type, heroId));
        // That of an attack stood beside the choice of the weapon. Told twice, it would be paid twice.
        if (price == null || type == ActionIconType.Combat) return;
        int actions = ActionPrice.CountActions(heroId);
        // The next action has a price of its own, and one that is taken back has none.
        UIGame.Instance.ShowNotification(price, NewsTiming.InHeroPhase, () => ActionPrice.CountActions(heroId) == actions);
    }
}
