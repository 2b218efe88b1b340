/*
 * Hooks each listed button on the first frame; a click starts a routine that makes that button
 * uninteractable, waits, then frees it. The routine and OnDisabled share the set of blocked
 * buttons.
 */
namespace Orvik.Core;

/// <summary>Disables a button for a while after each click, so that a double tap doesn't count twice.</summary>
public sealed class MulticlickBlocker : Component
{
    public List<SceneObject> affectedButtons = [];

    /// <summary>In seconds of game time.</summary>
    public float blockTime = 2;

    private readonly List<(Button Button, Action Handler)> _handlers = [];
    private readonly HashSet<Button> _blockedButtons = [];
    private Routine? _blockRoutine;

    protected override void OnFirstFrame()
    {
        foreach (SceneObject holder in affectedButtons)
        {
            if (holder.Get<Button>() is not { } button) continue;
            Action handler = () => ButtonClickHandler(button);
            button.Clicked.Add(handler);
            // The same delegate is kept, since removing it on destruction needs the one that was
            // added.
            _handlers.Add((button, handler));
        }
    }

    protected override void OnDisabled()
    {
        // Buttons still waiting are freed here, so none stays blocked when the component goes off
        // mid-wait.
        foreach (Button button in _blockedButtons) button.Interactable = true;
        _blockedButtons.Clear();
    }

    protected override void OnDestroyed()
    {
        foreach ((Button button, Action handler) in _handlers) button.Clicked.Remove(handler);
    }

    public void ButtonClickHandler(Button button)
    {
        if (button.IsRunning) _blockRoutine = Start(BlockRoutine(button));
    }

    private IEnumerator BlockRoutine(Button button)
    {
        // A button already blocked keeps its first wait: blocked at 0 s and called again at 1 s,
        // it is free at 2 s.
        if (!_blockedButtons.Add(button)) yield break;
        button.Interactable = false;
        yield return Wait.Seconds(blockTime);
        button.Interactable = true;
        _blockedButtons.Remove(button);
    }
}
