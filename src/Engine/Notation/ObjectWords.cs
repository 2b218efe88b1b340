using System.Reflection;

namespace Rendmark.Engine.Notation;

/// <summary>The attributes that speak of an object and its place rather than of a component's field.</summary>
internal static class ObjectWords
{
    private static readonly Dictionary<string, PropertyInfo> Known = new()
    {
        ["name"] = Property<SceneObject>(nameof(SceneObject.Name)),
        ["tag"] = Property<SceneObject>(nameof(SceneObject.Tag)),
        ["layer"] = Property<SceneObject>(nameof(SceneObject.Layer)),
        ["active"] = Property<SceneObject>(nameof(SceneObject.IsSwitchedOn)),
        ["at"] = Property<Transform>(nameof(Transform.LocalPosition)),
        ["turn"] = Property<Transform>(nameof(Transform.LocalRotation)),
        ["scale"] = Property<Transform>(nameof(Transform.LocalScale)),
        ["rect"] = Property<LayoutRect>(nameof(LayoutRect.Place)),
    };

    public static PropertyInfo? Find(string word) => Known.GetValueOrDefault(word);

    private static PropertyInfo Property<T>(string name) => typeof(T).GetProperty(name)!;
}
