namespace Orvik.Core;

/// <summary>Something on the board that heroes can use.</summary>
public interface ICanInteract
{
    bool CanInteract { get; }

    InteractFlags Flags { get; set; }
}
