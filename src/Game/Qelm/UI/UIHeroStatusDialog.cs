namespace Orvik.Qelm;

/// <summary>The heroes in play, at the foot of the screen.</summary>
public sealed partial class UIHeroStatusDialog : Component, IUICanvasVisibility
{
    /// <summary>One for each place in the party.</summary>
    public UIHeroMiniView[] MiniViews = [];

    /// <summary>The place in the party of the hero who acts next; below 0 while none is chosen.</summary>
    public int SelectedIndex { get; set; } = -1;

    /// <summary>The players are being told of a wound.</summary>
    public bool CurrentlyWounding { get; set; }

    public void SyncTo(List<SerializedPlayer> players) { }

    public void SetVisibility(bool isVisible, bool tween) => Object.IsSwitchedOn = isVisible;

    /// <summary>Fades the portraits out while a whole screen lies over them, and in again. There are none yet.</summary>
    public void SetContentVisibility(bool isVisible) { }

    /// <summary>Notes on a hero's portrait what the hero has done. Portraits have no room for that yet.</summary>
    public void OnMiniViewActionIconChange(ActionIconType type, HeroModel hero) { }

    /// <summary>Shows or hides what each hero did in this phase. It is forgotten when a new phase of the heroes begins.</summary>
    public void ChangeMiniViewActionIconsVisibility(bool iconsVisible, bool removeIcons)
    {
        if (iconsVisible && removeIcons) GameData.Current?.SavedActionIcons.Clear();
    }
}
