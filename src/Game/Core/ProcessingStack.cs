namespace Orvik.Core;

/// <summary>Runs the game's processes one at a time.</summary>
public sealed class ProcessingStack
{
    public void Update(float deltaTime) { }

    public void Clear() { }
}
