using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Assets;

/// <summary>A tree of objects outside every scene, to be copied into one. It is built when it is first used.</summary>
public sealed class Template : Asset
{
    private readonly Func<SceneObject> _build;
    private readonly ReadingTurn _turn;
    private Lazy<SceneObject> _root;

    /// <summary>All that it refers to is there as well. Until then only the thread that builds it may find it.</summary>
    private volatile bool _isWhole;

    internal Template(Markup source, ReadingTurn turn, Func<SceneObject> build)
    {
        Source = source;
        _turn = turn;
        _build = build;
        _root = new Lazy<SceneObject>(Build);
    }

    public SceneObject Root => _isWhole ? _root.Value : _turn.Do(() => _root.Value);

    /// <summary>The file that other templates can repeat with changes.</summary>
    internal Markup Source { get; }

    /// <summary>
    /// Brings the tree itself into the current scene. That spares the copy of a large one that is shown only once; whoever
    /// wants another gets it built anew.
    /// </summary>
    public void BringIntoScene()
    {
        SceneObject root = Root;
        _isWhole = false;
        _root = new Lazy<SceneObject>(Build);
        root.Template = null;
        Stage.Add(root);
    }

    /// <summary>The template as what somebody asked for: its object, or a component of that.</summary>
    internal object? See(Type type) =>
        type == typeof(SceneObject) ? Root : Root.Components.FirstOrDefault(type.IsInstanceOfType);

    private SceneObject Build()
    {
        SceneObject root = _build();
        root.Template = this;
        _turn.AtEnd(() => _isWhole = true);
        return root;
    }
}
