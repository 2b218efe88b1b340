namespace Orvik.Qelm;

/// <summary>A menu that slides out below its button. Only one is open at a time.</summary>
public abstract class UISubmenu : Component, IHubPart
{
    private const float TopOfMenu = 110;

    public Button Button = null!;

    /// <summary>The slate with the entries. It hangs below the upper edge of its window while it is open, and above it else.</summary>
    public LayoutRect Menu = null!;

    /// <summary>The entries that make sense only in quests.</summary>
    public SceneObject[] QuestContent = [];

    /// <summary>Where the menu stands while the story covers the screen. The story does without a menu that has none.</summary>
    public SceneObject? PlaceInStory;

    [Saved] private float _slideDuration = 0.22f;

    private float _openY;

    /// <summary>Where the menu hangs while it is closed, behind all dialogs.</summary>
    private SceneObject _home = null!;

    private int _placeAtHome;
    private SceneObject? _storyHome;

    private bool _isInStory;

    /// <summary>Escape closes an open menu before anything behind it.</summary>
    public bool IsOpen { get => Button.AnswersEscape; private set => Button.AnswersEscape = value; }

    public bool IsSliding => Tween.IsAnyRunning(Menu.Object);

    /// <summary>How far it reaches down the screen.</summary>
    public float Depth => IsOpen ? TopOfMenu + Menu.Size.Y : 0;

    protected static UIGame Hub => UIGame.Instance;

    private Button? FirstEntry => Menu.Object.FindAllBelow<Button>().Find(entry => entry.IsUsable);

    /// <summary>Who goes by keys may press the next one at once, and what still slides can't be reached.</summary>
    private static bool IsLedByKeys =>
        EventSystem.Current is { HasPressedByKey: true } or { ShowsSelection: true } || Keyboard.WentDown(Key.Escape);

    private float ClosedY => _openY + ((LayoutRect)Menu.Object.Parent!.Transform).Size.Y;

    public virtual void Initialize()
    {
        _openY = Menu.AnchoredPosition.Y;
        (_home, _placeAtHome, _storyHome) = (Object.Parent!, Object.SiblingIndex, PlaceInStory?.Parent);
    }

    public void ResetForScene(UIScene scene)
    {
        IsOpen = false;
        FollowStory(isTold: false);
        Tween.CancelAll(Menu.Object);
        Menu.Object.IsSwitchedOn = false;
        Object.IsSwitchedOn = scene is UIScene.Game or UIScene.World or UIScene.City;
        foreach (SceneObject entry in QuestContent) entry.IsSwitchedOn = scene == UIScene.Game;
    }

    public void OnButtonClicked()
    {
        if (IsSliding) return;
        AudioController.Post(IsOpen ? AudioConstants.UI_MENU_CLOSE : AudioConstants.UI_MENU_OPEN);
        bool wasOpen = IsOpen;
        Hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        if (wasOpen) return;
        IsOpen = true;
        RefreshEntries();
        // A message leaves the buttons free, but may reach over the entries.
        SetRaised(true);
        Menu.Object.IsSwitchedOn = true;
        Slide(ClosedY, _openY);
        if (IsLedByKeys && FirstEntry is { } entry) EventSystem.Current?.Focus(entry.Object);
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        // The entries go away, and whoever was among them by key would have to begin anew.
        if (EventSystem.Current is { Selected: { } selected } keys && IsEntry(selected)) keys.Selected = Button.Object;
        SetRaised(false);
        Slide(Menu.AnchoredPosition.Y, ClosedY).Then(() => Menu.Object.IsSwitchedOn = false);
    }

    /// <summary>Keeps the menu at hand while the story is told, which covers its usual place.</summary>
    public void FollowStory(bool isTold)
    {
        Close();
        SetRaised(false);
        _isInStory = isTold && PlaceInStory != null;
        Object.SetParent(_isInStory ? PlaceInStory : _home, keepWorldPlace: false);
        KeepOrder();
    }

    /// <summary>Locks what can't be done at the moment. Called when the menu opens.</summary>
    protected abstract void RefreshEntries();

    /// <summary>Answers the press on an entry and closes the menu. False for a press on a menu that is closing already.</summary>
    protected bool TakePress()
    {
        if (!IsOpen) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        Close();
        return true;
    }

    /// <summary>Shows a whole screen over the blurred board. It brings the heroes' portraits back itself when it closes.</summary>
    protected static void ShowScreen(UIDialogBase screen)
    {
        screen.Show(tween: true, blur: true);
        Hub.HeroMenu.SetContentVisibility(false);
    }

    private bool IsEntry(SceneObject control) => control.Parent == Menu.Object;

    private void SetRaised(bool isRaised)
    {
        SceneObject moved = _isInStory ? PlaceInStory! : Object;
        moved.SetParent(isRaised ? Hub.DepthMarker_HUDEnd : _isInStory ? _storyHome : _home, keepWorldPlace: false);
        KeepOrder();
    }

    /// <summary>Tab follows the order of the tree, and would pass over the neighbour of a menu that came back behind it.</summary>
    private void KeepOrder()
    {
        if (Object.Parent == _home) Object.SiblingIndex = _placeAtHome;
    }

    private Tween Slide(float from, float to)
    {
        Tween.CancelAll(Menu.Object);
        MoveTo(from);
        return Tween.Number(Menu, from, to, Settings.SkipAnimations || IsLedByKeys ? 0 : _slideDuration, MoveTo).Ease(Curve.InOutCubic);
    }

    private void MoveTo(float y) => Menu.AnchoredPosition = Menu.AnchoredPosition with { Y = y };
}
