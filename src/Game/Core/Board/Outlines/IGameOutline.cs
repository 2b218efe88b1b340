namespace Orvik.Core;

/// <summary>Something on the board that can be outlined.</summary>
public interface IGameOutline
{
    void SetOutline(GameOutlineType type);

    Transform GetTransform();
}
