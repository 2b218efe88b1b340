/*
 * Looks the GUID up among the entities and puts the scene object of the one found into
 * _resultGameObject, which stays unchanged if the search fails.
 */
namespace Orvik.Core;

/// <summary>Finds a thing on the board by its GUID.</summary>
public sealed class GetGameObjectWithGUID : ActionTask
{
    [Saved] private Parameter<string> _objectGUID = new();
    [Saved, Output] private Parameter<SceneObject> _resultGameObject = new();

    protected override void OnExecute()
    {
        // An empty GUID gets its own warning and is not looked up.
        if (string.IsNullOrEmpty(_objectGUID.Value)) OrvikDebug.LogWarning("No GUID set.");
        else if (GameEntity.Exists(_objectGUID.Value) && GameEntity.GetEntity(_objectGUID.Value) is GameEntity found)
            _resultGameObject.Value = found.Object;
        else OrvikDebug.LogWarning($"No Entity found with GUID: {_objectGUID.Value}");
        EndAction();
    }
}
