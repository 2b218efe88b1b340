/*
 * Shows or hides a list of things in passes: states are noted first, then blocked positions are
 * updated, and only then does Set change each thing. The action ends at once if nothing is
 * tweening or waiting is off, otherwise in the base's OnUpdate.
 */
namespace Orvik.Core.Tasks;

/// <summary>Lets several things on the board appear or vanish together.</summary>
public sealed class SetVisibilityBatch : VisibilityTask
{
    public Parameter<List<SceneObject>> gameObjects = new();
    public Parameter<bool> outline = true;
    [Saved] private Parameter<bool> _animate = true;

    public override string Info => $"Set the visibility of {gameObjects} to {visible}";

    protected override void OnExecute()
    {
        if (visible.Value) PlaySound();
        List<SceneObject> things = (gameObjects.Value ?? []).FindAll(thing => thing.Exists());
        // Things without a GameVisibility drop out of this list only; Set still reaches them
        // through the other and uses their switch.
        List<GameVisibility> shown = things.Select(thing => thing.Get<GameVisibility>()).OfType<GameVisibility>().ToList();
        // Showing a parent changes its children, so all note their state first.
        foreach (GameVisibility thing in shown)
            if (thing.IsVisible != visible.Value) thing.Enrol();
        foreach (GameVisibility thing in shown) SetBlocked(thing, visible.Value && !thing.OverrideAutoBlocking);
        foreach (SceneObject thing in things) Set(thing, things);
        GoOnUnless(isAnyOnItsWay: shown.Exists(thing => thing.IsTweening));
    }

    private void Set(SceneObject thing, List<SceneObject> all)
    {
        // If a parent and its child are both listed, only the parent is animated and the child
        // changes at once.
        if (thing.Get<GameVisibility>() is { } shown)
            shown.SetVisibility(visible.Value, _animate.Value && !IsBelowAny(thing, all));
        else thing.IsSwitchedOn = visible.Value;
        if (outline.Value) GameSceneController.Instance.AddOutline(thing);
        NameTile(thing);
    }

    /// <summary>
    /// Climbs all the way up, so a listed grandparent counts even if the parent between them is not
    /// listed.
    /// </summary>
    private static bool IsBelowAny(SceneObject thing, List<SceneObject> all)
    {
        for (SceneObject? above = thing.Parent; above != null; above = above.Parent)
            if (all.Contains(above)) return true;
        return false;
    }
}
