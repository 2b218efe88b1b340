/*
 * Maps the attribute words of objects and places to the property each one sets, with its owner and
 * value type. ObjectReader looks words up here to read and set a value, and also to decide whether
 * an element makes an object of its own. A new word therefore hides component fields of that name
 * and turns elements that use it into child objects.
 */
namespace Rendmark.Engine.Notation;

/// <summary>The attributes that speak of an object and its place rather than of a component's field.</summary>
internal static class ObjectWords
{
    /// <summary>
    /// The property names must be real ones, because WindowValue finds the member by them later.
    /// Case counts in the words: "Name" is not found.
    /// </summary>
    private static readonly Dictionary<string, ObjectWord> Known = new()
    {
        ["name"] = ObjectWord.For<SceneObject, string>(nameof(SceneObject.Name), (thing, name) => thing.Name = name),
        ["tag"] = ObjectWord.For<SceneObject, string>(nameof(SceneObject.Tag), (thing, tag) => thing.Tag = tag),
        ["layer"] = ObjectWord.For<SceneObject, int>(nameof(SceneObject.Layer), (thing, layer) => thing.Layer = layer),
        ["active"] = ObjectWord.For<SceneObject, bool>(nameof(SceneObject.IsSwitchedOn), (thing, isOn) => thing.IsSwitchedOn = isOn),
        ["at"] = ObjectWord.For<Transform, Vector3>(nameof(Transform.LocalPosition), (place, at) => place.LocalPosition = at),
        ["turn"] = ObjectWord.For<Transform, Quaternion>(nameof(Transform.LocalRotation), (place, turn) => place.LocalRotation = turn),
        ["scale"] = ObjectWord.For<Transform, Vector3>(nameof(Transform.LocalScale), (place, scale) => place.LocalScale = scale),
        ["rect"] = ObjectWord.For<LayoutRect, RectPlace>(nameof(LayoutRect.Place), (place, rect) => place.Place = rect),
    };

    public static ObjectWord? Find(string word) => Known.GetValueOrDefault(word);
}
