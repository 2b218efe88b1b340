namespace Orvik.Qelm.UI;

/// <summary>A part of a weapon whose text folds out.</summary>
public sealed class UIWeaponComponentDrawer : UIWeaponComponent
{
    public SceneObject Drawer = null!;
    public SceneObject Highlight = null!;

    public bool IsSelected => Drawer.IsSwitchedOn;

    public override void Reset()
    {
        base.Reset();
        CloseDrawer();
    }

    public void OpenDrawer() => Drawer.IsSwitchedOn = Highlight.IsSwitchedOn = true;

    public void CloseDrawer() => Drawer.IsSwitchedOn = Highlight.IsSwitchedOn = false;
}
