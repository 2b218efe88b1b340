/*
 * Shows or hides one thing through its ISetVisibility, or by its switch if it has none, and
 * updates blocked positions, outline and tile name along with it. The action ends in GoOnUnless
 * or, while the thing is still tweening, in the base's OnUpdate.
 */
namespace Orvik.Core.Tasks;

/// <summary>Lets a thing on the board appear or vanish.</summary>
public sealed class SetVisibility : VisibilityTask
{
    public Parameter<SceneObject> gameObject = new();
    public Parameter<bool> animate = true;
    public Parameter<bool> highlight = false;

    public override string Info => $"{nameof(SetVisibility)} of {gameObject} to {visible}";

    protected override void OnExecute()
    {
        GameSceneController.Instance.View = GameView.Normal;
        if (gameObject.Value.OrNone() is not { } thing)
        {
            OrvikDebug.LogWarning($"There is nothing to show or hide: {Info}");
            EndAction();
            return;
        }
        if (thing.Get<ISetVisibility>() is { } shown)
        {
            // Positions are blocked on showing and freed on hiding, but only for a GameVisibility
            // that leaves OverrideAutoBlocking off.
            if (shown is GameVisibility { OverrideAutoBlocking: false } blocking) SetBlocked(blocking, visible.Value);
            shown.SetVisibility(visible.Value, animate.Value);
        }
        else thing.IsSwitchedOn = visible.Value;
        if (highlight.Value) GameSceneController.Instance.AddOutline(thing);
        NameTile(thing);
        // Asked after SetVisibility, so that IsTweening tells of this very change.
        GoOnUnless(isAnyOnItsWay: thing.Get<GameVisibility>() is { IsTweening: true });
        if (visible.Value) PlaySound();
    }
}
