using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Assets;

/// <summary>A tree of objects outside every scene, to be copied into one. It is built when it is first used.</summary>
public sealed class Template : Asset
{
    private readonly Lazy<SceneObject> _root;

    internal Template(Markup source, Func<SceneObject> build)
    {
        Source = source;
        _root = new Lazy<SceneObject>(() =>
        {
            SceneObject root = build();
            root.Template = this;
            return root;
        });
    }

    public SceneObject Root => _root.Value;

    /// <summary>The file that other templates can repeat with changes.</summary>
    internal Markup Source { get; }

    /// <summary>The template as what somebody asked for: its object, or a component of that.</summary>
    internal object? See(Type type) =>
        type == typeof(SceneObject) ? Root : Root.Components.FirstOrDefault(type.IsInstanceOfType);
}
