/*
 * Copies in two passes, since a component may refer to one that comes later in the tree. CopyTree
 * first builds the objects and a twin for each living component, noting the pairs in _components;
 * CopyFields then fills the twins, when all of them exist. The copy stays outside every scene
 * until Stage.Add, so its components come into play with their fields set. An instance serves one
 * copy.
 */
namespace Rendmark.Engine.Scenes;

/// <summary>
/// Copies a tree of objects with the saved fields of its components. References and event bindings inside the tree
/// point into the copy; references to assets and to anything outside stay.
/// </summary>
internal sealed class SceneCopier
{
    private readonly RecordCopier _records = new();
    private readonly List<(Component Original, Component Copy)> _components = [];

    public static SceneObject Copy(SceneObject original, SceneObject? parent, Vector3? position, Quaternion? rotation)
    {
        var copier = new SceneCopier();
        SceneObject copy = copier.CopyTree(original);
        copier.CopyFields();
        copy.Name = original.Name + "(Clone)";
        // The place has to follow CopyFields, which would overwrite it with the original's saved
        // position and rotation.
        if (position is { } at) copy.Transform.LocalPosition = at;
        if (rotation is { } turned) copy.Transform.LocalRotation = turned;
        Stage.Add(copy, parent);
        return copy;
    }

    private SceneObject CopyTree(SceneObject original)
    {
        var copy = new SceneObject(original.Name, (Transform)TwinOf(original.Transform))
        {
            Tag = original.Tag,
            Layer = original.Layer,
            IsSwitchedOn = original.IsSwitchedOn,
        };
        _records.Know(original, copy);
        // The transform already went in through the constructor.
        foreach (Component component in original.Components)
            if (component != original.Transform && !component.IsDestroyed) copy.Add(TwinOf(component));
        foreach (SceneObject child in original.Children)
            if (!child.IsDestroyed) CopyTree(child).SetParent(copy, keepWorldPlace: false);
        return copy;
    }

    private Component TwinOf(Component original)
    {
        var twin = (Component)_records.Twin(original);
        _components.Add((original, twin));
        return twin;
    }

    private void CopyFields()
    {
        foreach ((Component original, Component copy) in _components) _records.CopyFields(original, copy);
    }
}
