/*
 * Turns objects on the board into the answers to a message. OnExecute takes over the board's click
 * handler, outlines and flags the listed things that still exist, then shows the message. OnClick
 * notes the GUID of a touched entity and continues the box by code, so a touch and a plain
 * Continue both arrive in OnMessageContinue, which turns the noted GUID into a way on. Answer,
 * pause, reset and undo all pass through EndInteraction, which withdraws the offer.
 */
namespace Orvik.Core;

/// <summary>
/// Lets the players answer by touching something on the board: the first thing of the list leads on through way 1,
/// the second through way 2. Continue leads through way 0.
/// </summary>
public sealed class InteractMessageNode : PlayerMessageNode
{
    [Saved, Inlined] private InteractMessageRequest _message = new();
    [Saved] private Parameter<List<SceneObject>> _interactableGameObjects = new([]);
    [Saved] private Parameter<bool> _showContinue = true;

    /// <summary>Gets the GUID of what was touched.</summary>
    [Saved, Output] private Parameter<string> _selectedEntity = new();

    /// <summary>
    /// True from OnExecute until the offer is withdrawn. It lets EndInteraction be called
    /// repeatedly without clearing a click handler that someone else has set since.
    /// </summary>
    private bool _isOffering;

    public InteractMessageNode() { }

    public InteractMessageNode(string key, params List<SceneObject> things) =>
        (_message.Key, _interactableGameObjects) = (key, new(things));

    /// <summary>
    /// A list bound to a variable has no count known beforehand, hence -1. Three things written
    /// into the node give 4, with way 0 for Continue.
    /// </summary>
    public override int MaxOutConnections =>
        _interactableGameObjects.VariableName != null ? -1 : (_interactableGameObjects.Value?.Count ?? 0) + 1;

    protected override IMessageRequest Request => _message;

    private static InputController Input => GameSceneController.Instance.InputSystem;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Prepare();
        _message.CallbackContinue = IfWaiting(OnMessageContinue);
        _message.Settings.ShowContinue = _showContinue.Value;
        EndInteraction();
        _isOffering = true;
        Input.ClickHandler += OnClick;
        // Forgets the touch of an earlier run, or a plain Continue would lead along that thing's
        // way.
        _selectedEntity.Value = null;
        GameSceneController.Instance.ClearAllOutlines();
        foreach (SceneObject thing in LivingThings()) Offer(thing);
        Display();
        return NodeStatus.Running;
    }

    protected override void OnGraphPaused() => EndInteraction();

    protected override void OnReset() => EndInteraction();

    protected override void OnMessageUndo()
    {
        EndInteraction();
        base.OnMessageUndo();
    }

    private static void Offer(SceneObject thing)
    {
        GameSceneController.Instance.AddOutline(thing);
        if (thing.Get<ICanInteract>() is { } interactable) interactable.Flags |= InteractFlags.DuringMessage;
        else OrvikDebug.LogError($"{thing.Name} needs an interactable component to be used in an interact node.", context: thing);
    }

    /// <summary>Takes every press, so that nothing else on the board answers while the players choose.</summary>
    private bool OnClick(Vector2 screenPosition, bool pressed)
    {
        UIMessageViewer box = UIGame.Instance.MessageDialog;
        if (box.IsTweening || Input.InputCamera?.Camera is not { } camera) return true;
        int count = InputController.RaycastScreen(camera.ScreenRay(screenPosition), out RayHit[] hits);
        for (int i = 0; i < count; i++)
        {
            SceneObject? touched = (hits[i].Collider?.Object.FindAbove<IClickable>() as Component)?.Object;
            // A hit that can't interact now, or has no entity and so no GUID to note, is passed
            // over, and the next hit under the pointer is tried.
            if (touched?.Get<ICanInteract>() is not { CanInteract: true } || touched.Get<IEntity>() is not { } entity) continue;
            _selectedEntity.Value = entity.GUID;
            EndInteraction();
            // Closes the question, which would otherwise stay open, and keep the board closed, when no other message follows.
            box.OnButtonContinueClicked(forceInput: true);
            break;
        }
        return true;
    }

    private void OnMessageContinue()
    {
        EndInteraction();
        AcceptAnswer();
        List<SceneObject> things = _interactableGameObjects.Value ?? [];
        string? touched = _selectedEntity.Value;
        // Searches the whole list, not only the living things, so a vanished thing doesn't shift
        // the ways of the others. Touching the second thing gives index 1 and way 2; no match
        // gives -1 + 1 = 0.
        Continue(touched == null ? 0 : things.FindIndex(thing => thing.Exists() && thing.Get<IEntity>()?.GUID == touched) + 1);
    }

    private void EndInteraction()
    {
        if (!_isOffering || !GameSceneController.IsInitialized) return;
        _isOffering = false;
        Input.ClickHandler = null;
        GameSceneController.Instance.ClearAllOutlines();
        foreach (SceneObject thing in LivingThings())
            if (thing.Get<ICanInteract>() is { } interactable) interactable.Flags &= ~InteractFlags.DuringMessage;
    }

    private IEnumerable<SceneObject> LivingThings() => (_interactableGameObjects.Value ?? []).Where(thing => thing.Exists());
}
