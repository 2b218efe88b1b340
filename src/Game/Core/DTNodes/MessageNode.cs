/*
 * Shows a message and stays Running until the players continue, when OnMessageFinished accepts the
 * answer and leads on.
 */
namespace Orvik.Core;

/// <summary>Tells the players something.</summary>
public class MessageNode : PlayerMessageNode
{
    [Saved, Inlined] private protected MessageRequest _message = new();

    public MessageNode() { }

    public MessageNode(string key, params List<MessageArgument> arguments) =>
        (_message.Key, _message.Arguments) = (key, arguments);

    protected sealed override IMessageRequest Request => _message;

    protected override NodeStatus OnExecute(Component agent, IBlackboard blackboard)
    {
        Prepare();
        _message.CallbackContinue = IfWaiting(OnMessageFinished);
        Display();
        return NodeStatus.Running;
    }

    protected virtual void OnMessageFinished()
    {
        // Must come before Continue, so that the step of undo is made before the tree moves on.
        AcceptAnswer();
        Continue();
    }
}
