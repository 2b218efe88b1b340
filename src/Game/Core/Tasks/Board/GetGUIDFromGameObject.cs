/*
 * Copies the GUID of the thing's GameEntity into _resultGUID.
 */
namespace Orvik.Core;

/// <summary>Tells by which GUID a thing on the board is known.</summary>
public sealed class GetGUIDFromGameObject : ActionTask
{
    [Saved] private Parameter<SceneObject> _gameobject = new();
    [Saved, Output] private Parameter<string> _resultGUID = new();

    protected override void OnExecute()
    {
        // A missing thing or entity only brings a warning: the output keeps its earlier value and
        // the action still ends.
        if (_gameobject.Value.OrNone() is not { } thing) OrvikDebug.LogWarning("Trying to get 'null' gameobject.");
        else if (thing.Get<GameEntity>() is { } entity) _resultGUID.Value = entity.GUID;
        else OrvikDebug.LogWarning($"No GameEnity found on gameobject: {thing.Name}");
        EndAction();
    }
}
