namespace Rendmark.Engine.Assets;

/// <summary>A tree of objects outside every scene, to be copied into one.</summary>
public sealed class Template(SceneObject root) : Asset
{
    public SceneObject Root => root;

    /// <summary>The template as what somebody asked for: its object, or a component of that.</summary>
    internal object? See(Type type) =>
        type == typeof(SceneObject) ? root : root.Components.FirstOrDefault(type.IsInstanceOfType);
}
