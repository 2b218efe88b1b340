namespace Rendmark.Engine.Scenes;

/// <summary>Something that can be gone although others still hold it.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}
