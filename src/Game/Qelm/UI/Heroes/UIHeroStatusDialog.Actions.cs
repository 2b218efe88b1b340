namespace Orvik.Qelm;

// What heroes did in this phase.
public sealed partial class UIHeroStatusDialog
{
    /// <summary>Notes an action of the chosen hero.</summary>
    public void OnMiniViewActionIconChange(ActionIconType type)
    {
        if (_selectedIndex == None) OrvikDebug.LogError("Attempting to set an action icon when selected index not active.");
        else AddActionIcon(type, MiniViews[_selectedIndex], isPriceTold: false);
    }

    /// <param name="type">What the hero did.</param>
    /// <param name="hero">One of the party.</param>
    /// <param name="isPriceTold">The players knew beforehand what it costs. Told twice, it would be paid twice.</param>
    public void OnMiniViewActionIconChange(ActionIconType type, HeroModel hero, bool isPriceTold = false)
    {
        UIHeroMiniView? view = Array.Find(MiniViews, shown => shown.Object.IsActive && shown.GetHeroId() == hero.Id);
        if (view == null) OrvikDebug.LogError("Attempting to set an action icon on hero with inactive HeroModel.");
        else AddActionIcon(type, view, isPriceTold);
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

    private static void AddActionIcon(ActionIconType type, UIHeroMiniView view, bool isPriceTold)
    {
        string heroId = view.GetHeroId();
        string? price = ActionPrice.Tell(heroId, type);
        view.SetActionIcon(type, animate: true);
        GameData.Game.AddSavedAction(new SerializedActionIcon(type, heroId));
        if (price == null || isPriceTold) return;
        int actions = ActionPrice.CountActions(heroId);
        // The next action has a price of its own, and one that is taken back has none.
        UIGame.Instance.ShowNotification(price, NewsTiming.InHeroPhase, () => ActionPrice.CountActions(heroId) == actions);
    }
}
