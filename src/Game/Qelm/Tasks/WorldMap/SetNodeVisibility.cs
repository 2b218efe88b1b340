namespace Orvik.Qelm.WorldMap.Tasks;

/// <summary>Shows or hides something on the map, and waits for it if that matters.</summary>
public sealed class SetNodeVisibility : ActionTask
{
    /// <summary>So long the map's things take to appear or vanish.</summary>
    private const float AnimationTime = 0.3f;

    [Saved] private Parameter<SceneObject> _node = new();
    [Saved] private Parameter<bool> _visible = true;
    [Saved] private Parameter<bool> _animate = true;
    [Saved] private bool _waitActionFinish = true;

    protected override void OnExecute()
    {
        if (_node.Value.OrNone() is { } node)
        {
            if (node.Get<ISetVisibility>() is { } own) own.SetVisibility(_visible.Value, _animate.Value);
            else node.IsSwitchedOn = _visible.Value;
        }
        if (!_waitActionFinish) EndAction();
    }

    protected override void OnUpdate()
    {
        if (ElapsedTime >= AnimationTime) EndAction();
    }
}
