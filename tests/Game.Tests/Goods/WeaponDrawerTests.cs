/*
 * Presses the drawers of one weapon view in turn and checks after each press that the selection
 * and the highlight of both drawers agree on which one is open.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Goods;

public sealed class WeaponDrawerTests
{
    [Fact]
    public void At_most_one_drawer_is_open_and_a_second_press_closes_it()
    {
        using var engine = new Headless();
        GameRoot.Create();
        UIWeaponMiniView view = Stage.Create("Weapon").Add<UIWeaponMiniView>();
        UIWeaponComponentDrawer[] drawers = [CreateDrawer(), CreateDrawer()];
        // An open value of -1 means that neither is open. The third press meets the drawer that is
        // open already and closes it, and the fourth shows that it opens again.
        foreach ((int pressed, int open) in ((int, int)[])[(0, 0), (1, 1), (1, -1), (1, 1)])
        {
            view.OnDrawerClicked(drawers[pressed]);
            Assert.Equal([open == 0, open == 1], drawers.Select(drawer => drawer.IsSelected));
            Assert.Equal([open == 0, open == 1], drawers.Select(drawer => drawer.Highlight.IsSwitchedOn));
        }
    }

    private static UIWeaponComponentDrawer CreateDrawer()
    {
        UIWeaponComponentDrawer drawer = Stage.Create("Part").Add<UIWeaponComponentDrawer>();
        (drawer.Drawer, drawer.Highlight) = (Stage.Create("Drawer"), Stage.Create("Highlight"));
        drawer.CloseDrawer();
        return drawer;
    }
}
