namespace Orvik.Core;

/// <summary>
/// What all nodes share that ask the players something. The state before the message becomes a step of undo with the
/// answer; Back returns to the step before, which shows the earlier message again.
/// </summary>
public abstract class PlayerMessageNode : DTNode, IYieldable, ISubParameters
{
    /// <summary>What the camera was led to for the message that shows.</summary>
    private Vector3? _place;

    protected abstract IMessageRequest Request { get; }

    /// <summary>Parameters inside the node's own records, besides those of its message.</summary>
    protected virtual IEnumerable<Parameter> OwnSubParameters => [];

    public IEnumerable<Parameter> GetSubParameters() => OwnSubParameters.Concat(MessageRequestUtils.GetDefaultSubParameters(Request));

    protected override void OnBeforeExecute() => UndoController.Instance.CaptureSnapshot();

    /// <summary>Makes the request ready for another showing.</summary>
    protected void Prepare()
    {
        Request.Actor = Actor;
        Request.Source = Tree;
        Request.CallbackUndo = IfWaiting(OnMessageUndo);
    }

    protected virtual void OnMessageUndo()
    {
        Status = NodeStatus.Resting;
        UndoController.Instance.PerformUndo();
    }

    /// <summary>
    /// Makes the step, then keeps what the message drew from coming again at once. The other way round, the step
    /// would hold the shortened lists, and the message would read differently after Back.
    /// </summary>
    protected void AcceptAnswer()
    {
        UndoController.Instance.RecordUndo();
        GameInteractable.FindUsedBy(Tree.Owner as IProcess)?.AcceptPrice();
        MessageRequestUtils.UpdateArguments(Request.Arguments);
        Status = NodeStatus.Success;
        BringCameraBack();
    }

    /// <summary>Whoever has looked around behind a message sees again what it is about.</summary>
    private void BringCameraBack()
    {
        if (_place is not { } place || !GameSceneController.IsInitialized) return;
        GameSceneController board = GameSceneController.Instance;
        if (board.View == GameView.Normal) board.CameraEncounter.FocusOn(place, MessageRequestUtils.GetMessageFocusOffset(Request));
    }

    /// <summary>Shows the request in the message box, with what it is about in sight.</summary>
    protected virtual void Display()
    {
        Request.Settings.HasDefaultFocus = !TryFocusCamera();
        if (Request.Settings.HasDefaultFocus) DefaultCameraFocus();
        PersistentGameObject.Instance.Messages.DisplayMessage(Request, UIGame.Instance.MessageDialog);
        if (GameInteractable.FindUsedBy(Tree.Owner as IProcess)?.FindPrice(Request) is { } price)
            UIGame.Instance.MessageDialog.TellPrice(price);
    }

    /// <summary>Looks at what the node is about when its author chose nothing. Most nodes have no such place.</summary>
    protected virtual void DefaultCameraFocus() => Request.Settings.HasDefaultFocus = false;

    protected bool TryFocusCamera()
    {
        _place = null;
        if (MessageRequestUtils.GetMessageFocusTarget(Request) is not { } target || !GameSceneController.IsInitialized) return false;
        GameSceneController board = GameSceneController.Instance;
        board.View = GameView.Normal;
        Vector3 place = target.Get<GameVisibility>()?.TargetPosition ?? target.Position;
        board.CameraEncounter.FocusOn(place, MessageRequestUtils.GetMessageFocusOffset(Request));
        _place = place;
        return true;
    }
}
