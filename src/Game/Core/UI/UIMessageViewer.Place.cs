namespace Orvik.Core;

// Where the box stands: in the middle of the darkened screen, unless the players have to see or touch the board and
// the menus meanwhile. Then it keeps to an edge and lets them.
public partial class UIMessageViewer
{
    [Saved] private Column _frame = null!;

    /// <summary>How far the box keeps from the edges of the screen, and of what the players need of it.</summary>
    [Saved] private Margins _roomOnScreen;
    [Saved] private Margins _roomOverBoard;

    private bool _watchesBoard;
    private MessageAnchors _anchor;

    /// <summary>The pixels below the box while it keeps to an edge, which the board gives up meanwhile.</summary>
    public Area? CoveredArea => IsVisible && !IsModal ? ScreenSpace.Cover((LayoutRect)Object.Children[0].Transform) : null;

    private bool IsAnsweredHere => CurrentMessageType switch
    {
        MessageTypes.MultipleChoice or MessageTypes.VirtueChoice or MessageTypes.Challenge => true,
        MessageTypes.Normal => ButtonContinue.Object.IsSwitchedOn && !UIGame.Instance.IsRemapped(UIElement.MSG_Continue),
        _ => false,
    };

    private void FindPlace()
    {
        // A message can follow before the one before it has hidden, and taken its darkening along.
        if (IsModal && Object.IsSwitchedOn) UIGame.Instance.FullscreenDarknening.Enabled = false;
        IsModal = IsAnsweredHere && !_watchesBoard;
        _frame.Padding = IsModal ? _roomOnScreen : _roomOverBoard;
        _frame.Alignment = IsModal ? Alignment.MiddleCenter
            : _anchor == MessageAnchors.Top ? Alignment.UpperCenter : Alignment.LowerCenter;
    }
}
