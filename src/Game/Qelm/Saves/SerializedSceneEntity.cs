namespace Orvik.Qelm;

/// <summary>A thing in the scene as a save holds it.</summary>
public sealed class SerializedSceneEntity
{
    public string GUID = "";

    /// <summary>Finds the thing where its GUID is unknown.</summary>
    public string Name = "";

    public Vector3 WorldPos;
    public Quaternion WorldRot = Quaternion.Identity;
    public Vector3 LocalScale = Vector3.One;
    public bool IsVisible;
    public bool IsOnFire;

    /// <summary>The variables on its blackboard; empty without one that saves hold.</summary>
    public string SerializedBlackboard = "";

    /// <summary>The variables of its dialogue tree; empty without one that saves hold.</summary>
    public string SerializedDTC = "";

    private SerializedSceneEntity() { }

    public SerializedSceneEntity(GameEntity entity)
    {
        Transform transform = entity.Transform;
        (GUID, Name) = (entity.GUID, entity.Object.Name);
        (WorldPos, WorldRot, LocalScale) = (transform.Position, transform.Rotation, transform.LocalScale);
    }
}
