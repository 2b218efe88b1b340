/*
 * Puts the enemy's activation on the screen and keeps running until one of two callbacks answers.
 * OnContinue records the undo step and lets the tree go on; OnUndo puts the node to rest and goes
 * back. An enemy that has left or has no health takes neither way: Skip drops the current
 * activation and passes on.
 */
namespace Orvik.Qelm;

/// <summary>Shows the players what the enemy does, and waits until they have carried it out.</summary>
public sealed class DisplayEnemyActivation : EnemyDTNode, IYieldable, ISubParameters
{
    [Saved, Inlined] private MessageRequest _message = new();
    [Saved] private Parameter<bool> _hideTarget = false;

    public DisplayEnemyActivation() { }

    public DisplayEnemyActivation(string key) => _message.Key = key;

    /// <summary>
    /// Makes the base class go straight to Skip, without its warning, when the enemy no longer
    /// exists.
    /// </summary>
    protected override bool MayBeGone => true;

    public IEnumerable<Parameter> GetSubParameters() => MessageRequestUtils.GetDefaultSubParameters(_message);

    protected override void OnBeforeExecute() => UndoController.Instance.CaptureSnapshot();

    protected override NodeStatus Execute(SerializedEnemy enemy)
    {
        if (enemy.Health <= 0)
        {
            OrvikDebug.LogWarning("Enemy is defeated, skipping...");
            return Skip();
        }
        (_message.Actor, _message.Source) = (Actor, Tree);
        // An empty key means an activation without a message, so the request then carries null.
        var request = new EnemyActivationRequest
        {
            Enemy = enemy,
            Message = _message.Key == "" ? null : _message,
            CallbackContinue = IfWaiting(() => OnContinue(enemy)),
            CallbackUndo = IfWaiting(OnUndo)
        };
        UIGame.Instance.ShowEnemyActivation(request, new EnemyActivationSettings { HideTarget = _hideTarget.Value });
        return NodeStatus.Running;
    }

    /// <summary>The heroes may have ended the enemy while its card was put aside; then nobody may take that up again.</summary>
    protected override NodeStatus Skip()
    {
        GameController.Instance.SetCurrentEnemyActivation(null);
        UIGame.Instance.ActivationDisplay.DialogResumeEnemyActivation.Hide(tween: false);
        return GoOn();
    }

    /// <summary>
    /// Execute has long returned Running, so the callback sets the status itself before it lets the
    /// tree go on.
    /// </summary>
    private void OnContinue(SerializedEnemy enemy)
    {
        UndoController.Instance.RecordUndo();
        enemy.SpawnPositions.Clear();
        Status = NodeStatus.Success;
        Continue();
    }

    private void OnUndo()
    {
        Status = NodeStatus.Resting;
        UndoController.Instance.PerformUndo();
    }
}
