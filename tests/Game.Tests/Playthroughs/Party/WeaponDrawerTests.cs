/*
 * Checks that the first two weapon drawers in a hero's view exclude each other and that a press on
 * the open one closes it.
 */
using Orvik.Qelm.UI;

namespace Rendmark.Game.Tests.Playthroughs;

public sealed class WeaponDrawerTests : PartyStage
{
    [Fact]
    public void At_most_one_drawer_of_a_weapon_is_open_and_a_second_press_closes_it()
    {
        Quest.Table.Settle();
        Quest.Table.Press(Hub.HeroMenu.MiniViews[0].Object);
        Rest();
        UIWeaponComponentDrawer[] drawers = [.. Hub.HeroMenu.DialogHeroView.Object.FindAllBelow<UIWeaponComponentDrawer>().Take(2)];
        // Each pair is the drawer pressed and the one then open, with -1 for none: 0 opens, 1
        // takes over, 1 closes, 1 opens again.
        foreach ((int pressed, int open) in ((int, int)[])[(0, 0), (1, 1), (1, -1), (1, 1)])
        {
            Submit(drawers[pressed].Object.FindBelow<Button>()!.Object);
            Assert.Equal([open == 0, open == 1], drawers.Select(drawer => drawer.TextComponentDesc.Object.IsActive));
            Assert.Equal([open == 0, open == 1], drawers.Select(drawer => drawer.Highlight.IsSwitchedOn));
        }
    }
}
