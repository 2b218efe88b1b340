namespace Orvik.Core;

/// <summary>Removes its object when another one of the same name is there already.</summary>
public sealed class DeleteDuplicate : Component
{
    protected override void OnCreated()
    {
        Object.MoveToLast();
        if (Stage.FindObject(Object.Name) is { } first && first != Object) Object.DestroyNow();
    }
}
