/*
 * Toggles two sliding menus, with a visibility flag and a resting place for each. A click flips
 * the flag, slides the menu by its own height and then sends the other one back if it is open.
 * Closing from elsewhere, as when a message ends, returns a menu to its remembered place instead.
 * RememberSubmenuPlaces therefore has to run while both menus are closed, before a reset or such a
 * closing needs those places.
 */
namespace Orvik.Qelm;

// Two menus that slide in below their buttons. Only one is open at a time.
public sealed partial class UIGame
{
    public UIDialogAlpha SubmenuOptions = null!;
    public Button SubmenuOptionsButton = null!;
    public SceneObject SubmenuOptionsHolder = null!;

    /// <summary>What makes sense only in quests.</summary>
    public SceneObject SubmenuOptionQuestContent = null!;

    public Button LOSButton = null!;
    public Button SaveButton = null!;
    public Button SaveAndQuitButton = null!;

    public UIDialogAlpha SubMenuParty = null!;
    public Button SubmenuPartyButton = null!;
    public SceneObject SubmenuPartyHolder = null!;

    /// <summary>
    /// Tells where the menu is heading, not where it is: the flag changes before the slide ends.
    /// </summary>
    private bool _isSubMenuOptionsVisible;
    private bool _isSubMenuPartyVisible;
    private Vector3 _subMenuOptionsStartingLocation;
    private Vector3 _subMenuPartyStartingLocation;

    public void OnSubmenuOptionsClicked()
    {
        // Slide counts from the present position, so a click in mid-slide would send the menu to a
        // wrong place. Such a click is dropped before the flag flips.
        if (Tween.IsAnyRunning(SubmenuOptions.Object)) return;
        _isSubMenuOptionsVisible = !_isSubMenuOptionsVisible;
        Slide(SubmenuOptions, _isSubMenuOptionsVisible);
        if (_isSubMenuOptionsVisible)
        {
            RefreshOptions();
            SubmenuOptionsHolder.SiblingIndex = 1;
        }
        OnCloseSubmenus(closeOptions: false, closeParty: true);
    }

    public void OnSubmenuPartyClicked()
    {
        if (Tween.IsAnyRunning(SubMenuParty.Object)) return;
        _isSubMenuPartyVisible = !_isSubMenuPartyVisible;
        Slide(SubMenuParty, _isSubMenuPartyVisible);
        if (_isSubMenuPartyVisible) SubmenuPartyHolder.SiblingIndex = 1;
        OnCloseSubmenus(closeOptions: true, closeParty: false);
    }

    public void OnCloseSubmenus(bool closeOptions, bool closeParty)
    {
        if (closeOptions && _isSubMenuOptionsVisible)
            SlideBack(SubmenuOptions, ref _isSubMenuOptionsVisible, _subMenuOptionsStartingLocation);
        if (closeParty && _isSubMenuPartyVisible) SlideBack(SubMenuParty, ref _isSubMenuPartyVisible, _subMenuPartyStartingLocation);
    }

    /// <summary>Keeps the players from opening a menu while the party travels.</summary>
    public void SetSubmenusState(bool interactable) => SubmenuPartyButton.Interactable = SubmenuOptionsButton.Interactable = interactable;

    private bool IsAnySubmenuFading => SubmenuOptions.IsTweening || SubMenuParty.IsTweening;

    private void RememberSubmenuPlaces()
    {
        _subMenuOptionsStartingLocation = SubmenuOptions.Transform.LocalPosition;
        _subMenuPartyStartingLocation = SubMenuParty.Transform.LocalPosition;
    }

    private void ResetSubmenus()
    {
        (_isSubMenuOptionsVisible, _isSubMenuPartyVisible) = (false, false);
        // Slides still running have to stop first, or they would move the menus away from the
        // places set below.
        foreach (UIDialogAlpha menu in (UIDialogAlpha[])[SubmenuOptions, SubMenuParty]) Tween.CancelAll(menu.Object);
        SubmenuOptions.Transform.LocalPosition = _subMenuOptionsStartingLocation;
        SubMenuParty.Transform.LocalPosition = _subMenuPartyStartingLocation;
    }

    /// <summary>Nobody saves while a message waits for an answer, the enemies act or the party travels.</summary>
    private void RefreshOptions()
    {
        // Read only when the menu opens. On the world map LOSButton keeps its last state.
        if (GameSceneController.IsInitialized)
        {
            LOSButton.Interactable = GameSceneController.Instance.View == GameView.Normal && !IsMessageOpen;
            // Without a current game the phase is null, which differs from Shadow, so only an open
            // message forbids saving.
            AllowSaving(!IsMessageOpen && GameData.Current?.CurrentGamePhase != GamePhase.Shadow);
        }
        else if (WorldMapSceneController.IsInitialized) AllowSaving(!IsMessageOpen);
    }

    private void AllowSaving(bool isAllowed) => SaveButton.Interactable = SaveAndQuitButton.Interactable = isAllowed;

    private static void Slide(UIDialogAlpha menu, bool isOpening)
    {
        AudioController.Post(isOpening ? AudioConstants.UI_MENU_OPEN : AudioConstants.UI_MENU_CLOSE);
        float height = ((LayoutRect)menu.Transform).Size.Y;
        // With a height of 300, a menu at -300 opens to 0 and closes to -300 again.
        SlideTo(menu, menu.Transform.LocalPosition.Y + (isOpening ? height : -height));
    }

    /// <summary>
    /// The target is fixed, so this may interrupt a slide: a menu caught at -120 still returns to
    /// -300. Clearing the caller's flag through the reference makes the next click open it.
    /// </summary>
    private static void SlideBack(UIDialogAlpha menu, ref bool isVisible, Vector3 start)
    {
        isVisible = false;
        Tween.CancelAll(menu.Object);
        SlideTo(menu, start.Y);
    }

    private static void SlideTo(UIDialogAlpha menu, float y) =>
        Tween.MoveLocalY(menu.Transform, y, menu.TweenDuration).Ease(Curve.InOutCubic);
}
