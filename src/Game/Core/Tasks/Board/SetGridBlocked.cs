namespace Orvik.Core.Tasks;

/// <summary>Keeps the players from looking through a cell, or lets them again.</summary>
public sealed class SetGridBlocked : ActionTask
{
    [Saved] private Parameter<SceneObject> _coordinate = new();
    [Saved] private Parameter<bool> _isBlocked = new();

    protected override void OnExecute()
    {
        if (_coordinate.Value.OrNone() is { } cell)
        {
            if (_isBlocked.Value) GameSceneController.Instance.AddDynamicBlockingPosition(cell.Transform.Position);
            else GameSceneController.Instance.RemoveDynamicBlockingPosition(cell.Transform.Position);
        }
        EndAction();
    }
}
