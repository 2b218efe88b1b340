/*
 * Keeps the icons on a portrait in step with the hero's noted actions. SetAllActionIcons rebuilds
 * them from the saved list, while SetActionIcon and RemoveActionIcon shift one count and leave
 * that list alone.
 */
namespace Orvik.Qelm;

// What the hero has done in this phase, the latest last.
public sealed partial class UIHeroMiniView
{
    public UIHeroActionIcon[] ActionIcons = [];
    public OpacityGroup? IconParent;
    public Graphic? IconBackground;

    public void SetActionIcon(ActionIconType type, bool animate)
    {
        if (Array.Find(ActionIcons, icon => icon.ActionType == type) is { } counted)
        {
            // Last among its siblings, so Combat, Generic, Combat ends with Generic before a
            // Combat that counts 2.
            counted.Object.MoveToLast();
            counted.UpdateIcon(addToIcon: true, animate);
        }
        ShowIconBackground(true);
    }

    /// <summary>Shows what the game remembers of the hero's actions.</summary>
    public void SetAllActionIcons()
    {
        // SetActionIcon only adds, so without this a second call would double the counts.
        ClearActionIcons();
        foreach (SerializedActionIcon action in GameData.Current?.SavedActionIcons ?? [])
            if (action.HeroID == _heroID) SetActionIcon(action.ActionType, animate: false);
    }

    public void ClearActionIcons()
    {
        foreach (UIHeroActionIcon icon in ActionIcons) icon.ClearIcon();
        ShowIconBackground(false);
    }

    public void RemoveActionIcon(ActionIconType type)
    {
        foreach (UIHeroActionIcon icon in ActionIcons)
            if (icon.ActionType == type) icon.UpdateIcon(addToIcon: false, animateIcon: false);
        // Summed after the update, so the background goes when the last counted action does.
        ShowIconBackground(ActionIcons.Sum(icon => icon.ActionTotal) > 0);
    }

    private void ShowIconBackground(bool isVisible)
    {
        if (IconBackground != null) IconBackground.Object.IsSwitchedOn = isVisible;
    }
}
