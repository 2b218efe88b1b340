namespace Orvik.Core;

/// <summary>Whether a press on the board means what lies there.</summary>
internal static class BoardPress
{
    /// <summary>A round is ending, or the second finger shows that the players move the camera.</summary>
    public static bool IsBusy => GameController.IsInitialized && GameController.Instance.IsEndingRound
        || GameSceneController.IsInitialized && GameSceneController.Instance.MultiTouchDetected;

    /// <summary>The players look at this view of the board, and the interface neither lies under the pointer nor asks first.</summary>
    public static bool Reaches(GameView view, bool duringMessage = false) =>
        (duringMessage || !PersistentGameObject.Instance.Messages.IsShowingMessage)
        && !UIGame.Instance.IsQuestUIOpen && !EventSystem.IsPointerOverInterface
        && (!GameSceneController.IsInitialized || GameSceneController.Instance.View == view);
}
