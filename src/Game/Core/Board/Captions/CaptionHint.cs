namespace Orvik.Core;

/// <summary>Explains a name on the board that belongs to nothing heroes can use: players press it all the same.</summary>
public sealed class CaptionHint : Component, IClickable
{
    [LocalizedPreview] public string Key = "";

    /// <summary>Who drops a hero here means what lies behind the name.</summary>
    public bool Click()
    {
        GameSceneController board = GameSceneController.Instance;
        MessageController messages = PersistentGameObject.Instance.Messages;
        if (GameController.Instance.IsEndingRound || board.View != GameView.Normal) return false;
        if (board.MultiTouchDetected || board.TargetingArc is { Object.IsActive: true }) return false;
        if (messages.IsShowingMessage || UIGame.Instance.IsQuestUIOpen || EventSystem.IsPointerOverInterface) return false;
        AudioController.Post(AudioConstants.UI_CLICK);
        messages.DisplayQuickMessage(Key, startRunning: true);
        return true;
    }
}
