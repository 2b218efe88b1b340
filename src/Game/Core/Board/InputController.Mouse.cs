namespace Orvik.Core;

// Mouse and keys.
public sealed partial class InputController
{
    /// <summary>Speeds count for a frame of this length. A held key does more in a longer one; a notch of the wheel does not.</summary>
    private const float KeyFrame = 1 / 60f;

    private Vector2 _mouseDown;
    private bool _isDragging;

    /// <summary>Who lets go of something dragged from the interface doesn't click what lies below.</summary>
    private bool _beganOnBoard;

    private void ProcessMouse()
    {
        if (EventSystem.Current == null) return;
        bool isOverInterface = EventSystem.IsPointerOverInterface;
        if (Pointer.WentDown(0) || Pointer.WentDown(1)) (_mouseDown, _isDragging) = (Pointer.Position, false);

        if (Pointer.WentDown(0))
        {
            _isClicking = _beganOnBoard = !isOverInterface;
            if (_isClicking) Press(Pointer.Position, true);
        }
        else if (Pointer.WentUp(0) && !isOverInterface && _beganOnBoard) Press(Pointer.Position, false);
        else ProcessDrag(isOverInterface);
        ProcessWheel(isOverInterface);
    }

    private void ProcessDrag(bool isOverInterface)
    {
        if (Pointer.IsHeld(0) && (CanPanOverUI || !isOverInterface) && HasLeft(DragThreshold))
            (_isPanning, _panDelta) = (true, Pointer.Movement);
        if (!Pointer.IsHeld(1) || isOverInterface) return;
        IsOrbiting = true;
        if (HasLeft(OrbitThreshold)) _orbitDelta = Pointer.Movement.X;
    }

    /// <summary>Once the mouse has left the place where it went down, every small movement counts.</summary>
    private bool HasLeft(float threshold) => _isDragging |= Vector2.Distance(Pointer.Position, _mouseDown) > threshold;

    private void ProcessWheel(bool isOverInterface)
    {
        if (isOverInterface && !CanZoomOverUI) return;
        _scrollDelta = Pointer.Wheel;
        IsScrolling = _scrollDelta != 0;
        _zoomPoint = new Vector3(Pointer.Position, 0);
    }

    private void ProcessKeyboard()
    {
        if (!UIGame.IsInitialized || Keyboard.IsHeld(Key.Alt) || Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta)) return;
        UIGame hub = UIGame.Instance;
        // Keys that are meant for these must not answer a message behind them as well.
        if (hub.Glossary.IsVisible || hub.IntroSequenceHeroSelectDialog.IsVisible || hub.InventoryDialog.IsVisible) return;
        if (hub.QuestLog.IsVisible || hub.CampaignLog.IsVisible || hub.Find<UILeaveQuestion>().IsVisible) return;
        if (EventSystem.Current is { HasPressedByKey: true }) return;
        bool continues = Keyboard.WentDown(Key.Return) || Keyboard.WentDown(Key.Space), leaves = Keyboard.WentDown(Key.Escape);
        if (hub.IsQuestUIOpen)
        {
            if (hub.SettingsDialog.IsVisible && leaves) hub.SettingsDialog.OnEscapePressed();
            else if (hub.SettingsDialog.IsVisible || !hub.StoryMessageDialog.IsVisible) return;
            else if (leaves && hub.OptionsMenu.Button.IsUsable) hub.OptionsMenu.OnButtonClicked();
            else hub.AnswerStoryByKey();
            return;
        }
        // What the party meets on a journey is answered by keys too, though the map rests meanwhile.
        if (EnableInputs) ProcessCameraKeys();
        // A text to read is put away. A question of a quest must be answered, so the options open over it; one of the city can be left.
        bool leavesMessage = leaves && hub.IsMessageOpen && hub.MessageDialog.CurrentMessageType == MessageTypes.Normal;
        bool leavesQuestion = leaves && hub.IsMessageOpen && WorldMapSceneController.IsInitialized && hub.MessageDialog.ButtonBack.IsUsable;
        if (continues || leavesMessage) hub.MessageDialog.OnContinue();
        else if (leavesQuestion) hub.MessageDialog.OnButtonBackClicked();
        else if (leaves && GameSceneController.IsInitialized && GameSceneController.Instance.IsLosEnabled) hub.CloseLOS();
        else if (leaves && (hub.OptionsMenu.IsOpen || hub.PartyMenu.IsOpen)) hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        else if (leaves && EnableInputs && GameSceneController.IsInitialized && GameSceneController.Instance.View == GameView.Enemy)
            GameSceneController.Instance.View = GameView.Normal;
        else if (leaves && EnableInputs) hub.OnOpenGameSettings();
        else hub.MessageDialog.OnDigit();
    }

    private void ProcessCameraKeys()
    {
        float frames = Clock.FrameTime / KeyFrame;
        var pan = new Vector2(Direction(Key.A, Key.D), Direction(Key.S, Key.W));
        if (pan != Vector2.Zero)
        {
            _isPanning = true;
            _panDelta += pan * (PanSpeedKeyboardWithMultiplier * frames);
        }
        if (Direction(Key.Z, Key.X) is var zoom and not 0)
        {
            _scrollDelta = (IsScrolling ? _scrollDelta : 0) + zoom * ZoomSpeedKeyboard * frames;
            IsScrolling = true;
        }
        if (Direction(Key.Q, Key.E) is var turn and not 0)
        {
            IsOrbiting = true;
            _orbitDelta += turn * OrbitSpeedKeyboardWithMultiplier * frames;
        }
        if (Keyboard.WentDown(Key.R)) ShowWholeBoard();
    }

    private static int Direction(Key more, Key less) => (Keyboard.IsHeld(more) ? 1 : 0) - (Keyboard.IsHeld(less) ? 1 : 0);
}
