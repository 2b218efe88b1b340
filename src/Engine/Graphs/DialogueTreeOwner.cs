namespace Rendmark.Engine.Graphs;

/// <summary>A component that holds a dialogue tree and runs a copy of its own of it.</summary>
public abstract class DialogueTreeOwner : Component
{
    [Saved] private DialogueTree? _tree;
    [Saved] private Component? _blackboard;
    [Saved] private bool _startsWhenEnabled;

    private DialogueTree? _copy;

    /// <summary>
    /// The tree that this owner runs. It is copied from the content at the first use of any kind, since variables
    /// are written before the first start. Setting another one takes the old one's place.
    /// </summary>
    public DialogueTree? Tree
    {
        get
        {
            if (_copy == null && _tree != null) _copy = _tree.CopyFor(this, _blackboard.OrNone() as IBlackboard);
            return _copy;
        }
        set
        {
            if (value == _copy || value == _tree) return;
            _copy?.Stop();
            (_tree, _copy) = (value, null);
        }
    }

    /// <summary>The variables that the tree works with.</summary>
    public IBlackboard? Blackboard => Tree?.Blackboard;

    /// <summary>The tree begins by itself as soon as its object is active.</summary>
    public bool StartsWhenEnabled
    {
        get => _startsWhenEnabled;
        set => _startsWhenEnabled = value;
    }

    protected override void OnEnabled()
    {
        if (_startsWhenEnabled && Tree is { IsRunning: false } tree) tree.Start(this);
    }
}
