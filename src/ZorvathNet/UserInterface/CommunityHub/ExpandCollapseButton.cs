/*
 * Switches on one of four signs, chosen by the screen's orientation and by IsCollapsed. A click
 * only raises the event and leaves the state as it is, so a listener has to set IsCollapsed for
 * the sign to change.
 */
namespace ZorvathNet.UserInterface;

/// <summary>Slides the hub's panel in or out, and shows which of the two it would do.</summary>
public sealed class ExpandCollapseButton : DisplayFollower
{
    public SceneObject expandHorizontal = null!;
    public SceneObject collapseHorizontal = null!;
    public SceneObject expandVertical = null!;
    public SceneObject collpaseVertical = null!;

    public event Action? onExpandCollapseButtonClicked;

    public bool IsCollapsed
    {
        get;
        set
        {
            // The value is stored first because Follow reads it to choose the sign.
            field = value;
            Follow();
        }
    }

    public void OnButtonClicked() => onExpandCollapseButtonClicked?.Invoke();

    protected override void Follow()
    {
        // In portrait a collapsed panel gets expandVertical; in landscape an open one gets
        // collapseHorizontal.
        SceneObject shown = Screen.IsPortrait
            ? IsCollapsed ? expandVertical : collpaseVertical
            : IsCollapsed ? expandHorizontal : collapseHorizontal;
        foreach (SceneObject sign in new[] { expandHorizontal, collapseHorizontal, expandVertical, collpaseVertical })
            sign.IsSwitchedOn = sign == shown;
    }
}
