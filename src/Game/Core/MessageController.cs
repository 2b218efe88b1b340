namespace Orvik.Core;

/// <summary>Brings message requests to the message dialog and their answers back.</summary>
public sealed class MessageController
{
    public bool IsShowingMessage => false;

    public void Update(float deltaTime) { }

    public void Reset() { }
}
