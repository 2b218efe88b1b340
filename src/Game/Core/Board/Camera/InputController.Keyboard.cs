namespace Orvik.Core;

// Keys: who gets one, from what lies on top down to the camera.
public sealed partial class InputController
{
    /// <summary>Speeds count for a frame of this length. A held key does more in a longer one; a notch of the wheel does not.</summary>
    private const float KeyFrame = 1 / 60f;

    private static bool IsShortcutHeld => Keyboard.IsHeld(Key.Alt) || Keyboard.IsHeld(Key.Control) || Keyboard.IsHeld(Key.Meta);

    private void ProcessKeyboard()
    {
        if (!UIGame.IsInitialized || IsShortcutHeld) return;
        UIGame hub = UIGame.Instance;
        if (HasOwnKeysOpen(hub) || EventSystem.Current is { HasPressedByKey: true }) return;
        bool continues = Keyboard.WentDown(Key.Return) || Keyboard.WentDown(Key.Space), leaves = Keyboard.WentDown(Key.Escape);
        if (hub.IsQuestUIOpen)
        {
            ProcessQuestKeys(hub, leaves);
            return;
        }
        // What the party meets on a journey is answered by keys too, though the map rests meanwhile.
        if (EnableInputs) ProcessCameraKeys();
        if (continues) hub.MessageDialog.OnContinue();
        else if (!leaves || !(LeaveMessage(hub) || LeaveView(hub))) hub.MessageDialog.OnDigit();
    }

    /// <summary>Keys that are meant for these must not answer a message behind them as well.</summary>
    private static bool HasOwnKeysOpen(UIGame hub) =>
        hub.Glossary.IsVisible || hub.IntroSequenceHeroSelectDialog.IsVisible || hub.InventoryDialog.IsVisible
        || hub.QuestLog.IsVisible || hub.CampaignLog.IsVisible || hub.Find<UILeaveQuestion>().IsVisible;

    private static void ProcessQuestKeys(UIGame hub, bool leaves)
    {
        if (hub.SettingsDialog.IsVisible)
        {
            if (leaves) hub.SettingsDialog.OnEscapePressed();
        }
        else if (!hub.StoryMessageDialog.IsVisible) return;
        else if (leaves && hub.OptionsMenu.Button.IsUsable) hub.OptionsMenu.OnButtonClicked();
        else hub.AnswerStoryByKey();
    }

    /// <summary>
    /// Puts away news and the city's lessons, on which nothing hangs. Any other page goes on only when the players agree, so this
    /// presses its Back. The options open over one that has none.
    /// </summary>
    private static bool LeaveMessage(UIGame hub)
    {
        if (!hub.IsMessageOpen) return false;
        bool isInCity = WorldMapSceneController.IsInitialized;
        MessageController messages = PersistentGameObject.Instance.Messages;
        if (messages.IsShowingNews || isInCity && messages.IsShowingTutorialMessage) hub.MessageDialog.OnContinue();
        else if (hub.MessageDialog.ButtonBack.IsUsable) hub.MessageDialog.OnButtonBackClicked();
        else return false;
        return true;
    }

    /// <summary>Goes back to the plain board, and from there to the options.</summary>
    private bool LeaveView(UIGame hub)
    {
        GameSceneController? board = GameSceneController.IsInitialized ? GameSceneController.Instance : null;
        if (board is { IsLosEnabled: true }) hub.CloseLOS();
        else if (hub.OptionsMenu.IsOpen || hub.PartyMenu.IsOpen) hub.OnCloseSubmenus(closeOptions: true, closeParty: true);
        else if (!EnableInputs) return false;
        else if (board is { View: GameView.Enemy }) board.View = GameView.Normal;
        else hub.OnOpenGameSettings();
        return true;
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
