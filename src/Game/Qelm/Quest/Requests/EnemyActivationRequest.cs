namespace Orvik.Qelm;

/// <summary>An activation for the players to read and carry out, and who hears that they did.</summary>
public sealed class EnemyActivationRequest
{
    /// <summary>None when the players are only offered to interrupt.</summary>
    public SerializedEnemy? Enemy;

    public IMessageRequest? Message;
    public Action? CallbackContinue;
    public Action? CallbackUndo;
}
