namespace Rendmark.Engine.Notation;

/// <summary>An attribute that speaks of an object or of its place.</summary>
/// <param name="Owner">What has the property: the object itself or its transform.</param>
internal sealed record ObjectWord(Type Owner, string Property, Type Type, Action<object, object?> Set)
{
    public static ObjectWord For<TOwner, T>(string property, Action<TOwner, T> set) =>
        new(typeof(TOwner), property, typeof(T), (owner, value) => set((TOwner)owner, (T)value!));

    public object TargetIn(SceneObject thing) => Owner == typeof(SceneObject) ? thing : thing.Transform;
}
