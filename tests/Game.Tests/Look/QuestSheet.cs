/*
 * Lays out quest and fight parts on one sheet: three heroes, two enemies, an attack panel and a
 * story scene. Build paints the ground and then calls the Show methods, whose arguments vary so
 * that different states appear side by side. Parts are stacked by the order of the calls, so cards
 * come before the faces, lights and text that lie on them.
 */
using Rendmark.Look;

namespace Rendmark.Game.Tests.Look;

/// <summary>The parts of a quest and of a fight.</summary>
internal static class QuestSheet
{
    public static void Build()
    {
        var sheet = new Sheet();
        sheet.Add(PartStyles.Ground, 0, 0, 1920, 1080);
        ShowHero(sheet, 32, "HERO_TESSALY", 0, "F0BC3E Mitten 1 3", WidgetStates.Disabled);
        ShowHero(sheet, 412, "HERO_PELLAM", 2, "6C94F4 MAT_HAZEL 3 8", "");
        ShowHero(sheet, 792, "HERO_QUILLON", 1, "5CC6DC sunrise 2 4", WidgetStates.On);
        ShowEnemy(sheet, 1528, 60, "Reanimate", "Late Hand", 1, 6, WidgetStates.On);
        ShowEnemy(sheet, 1564, 200, "Gravecrier", "Hired Mourner", 2, 4, "");
        ShowAttack(sheet);
        ShowStory(sheet);
    }

    /// <summary>
    /// State steers two things: On adds a light over card and face, and Disabled puts a boot into
    /// both action slots. Injuries run from 0 to 2, as there are two slots.
    /// </summary>
    private static void ShowHero(Sheet sheet, float x, string id, int injuries, string feat, string state)
    {
        sheet.Add(PartStyles.HeroCard, x, 60, 366, 176);
        sheet.Add(PartStyles.HeroFace, x, 60, 172, 176, id);
        if (state == WidgetStates.On) sheet.Add(PartStyles.HeroLight, x, 60, 366, 176);
        // Each further injury lies 50 to the left of the one before: x + 60, then x + 10.
        for (int i = 0; i < injuries; i++) sheet.Add(PartStyles.Injury, x + 60 - i * 50, 64, 58, 168);
        sheet.Write("Hero", "Heading", x + 190, 66, 120, 40);
        for (int i = 0; i < 2; i++)
        {
            // The slots fill from the left: with one injury the first is On and the second stays
            // plain.
            sheet.Add(PartStyles.InjurySlot, x + 176 + i * 17, 112, 20, 24, "", i < injuries ? WidgetStates.On : "");
            sheet.Add(PartStyles.ActionSlot, x + 296 + i * 30, 72, 32, 28, state == WidgetStates.Disabled ? "walking-boot" : "");
        }
        sheet.Add(PartStyles.FeatRing, x + 164, 166, 54, 54, feat);
        sheet.Write("Feat\n1 of 3", "Small", x + 226, 166, 130, 54);
    }

    /// <summary>
    /// One notch gives an orange base, any other number a green one.
    /// </summary>
    private static void ShowEnemy(Sheet sheet, float x, float y, string id, string name, int notches, int health, string state)
    {
        sheet.Add(PartStyles.EnemyTab, x, y, 392, 122);
        sheet.Add(PartStyles.EnemyFace, x, y, 132, 122, id);
        if (state == WidgetStates.On) sheet.Add(PartStyles.EnemyLight, x, y, 392, 122);
        sheet.Add(PartStyles.SignPlate, x + 132, y + 13, 30, 30, notches == 1 ? "Orange" : "Green");
        sheet.Write(name, "Heading", x + 172, y + 8, 200, 40).Size = 27;
        sheet.Add(PartStyles.Bar, x + 126, y + 50, 180, 20);
        // Health is measured against 6, the number that also goes to BarSteps, so the two must
        // change together. At 4 the fill is 180 * 4 / 6 = 120 wide; above 6 it would run out of
        // its bar.
        sheet.Add(PartStyles.BarFill, x + 126, y + 50, 180 * health / 6f, 20, "blood");
        sheet.Add(PartStyles.BarSteps, x + 126, y + 50, 180, 20, "6");
        sheet.Write($"{health}", "Number", x + 316, y + 42, 40, 36).Size = 26;
        sheet.Add(PartStyles.SignPlate, x + 116, y + 80, 34, 34, "Dazed");
    }

    private static void ShowAttack(Sheet sheet)
    {
        sheet.Add(PartStyles.Slab, 32, 290, 900, 560);
        // The two rows below show the same part once On and once Disabled, and the second dims its
        // item as well.
        sheet.Add(PartStyles.Row, 76, 340, 452, 112, "", WidgetStates.On);
        sheet.Add(PartStyles.Item, 94, 358, 76, 76, "Warbell 1");
        sheet.Write("Parish Hand Bell", "Heading", 188, 350, 300, 44).Size = 28;
        sheet.Write("2 each hit · Near", "Body", 188, 394, 300, 36);
        sheet.Add(PartStyles.Row, 76, 464, 452, 112, "", WidgetStates.Disabled);
        sheet.Add(PartStyles.Item, 94, 482, 76, 76, "Spear 0", WidgetStates.Disabled);
        sheet.Add(PartStyles.Well, 76, 596, 452, 110);
        // The dice read 2, 3, 4 and 5; those from index 2 on, the 4 and the 5, are On.
        for (int i = 0; i < 4; i++) sheet.Add(PartStyles.Die, 108 + i * 105, 618, 66, 66, $"{i + 2}", i > 1 ? WidgetStates.On : "");
        sheet.Add(PartStyles.Blow, 540, 330, 380, 300);
        sheet.Add(PartStyles.Band, 76, 724, 452, 56);
        sheet.Write("3 hits, 2 each", "Body", 110, 724, 300, 56);
        sheet.Add(PartStyles.Rend, 700, 660, 50, 160);
        sheet.Add(PartStyles.ItemStage, 960, 290, 540, 250, "WEAPON_PART_B_WARBELL_1 1");
    }

    private static void ShowStory(Sheet sheet)
    {
        sheet.Add(PartStyles.Portrait, 960, 570, 320, 460, "HERO_DORRIN", WidgetStates.On);
        // The page begins at 1120 while the portrait reaches to 1280, so it covers the portrait's
        // lower right. The name plate follows because it straddles the page's upper edge, from 796
        // to 858.
        sheet.Add(PartStyles.Page, 1120, 830, 760, 200, "31");
        sheet.Add(PartStyles.NamePlate, 1160, 796, 190, 62, "", WidgetStates.On);
        sheet.Write("Dorrin", "NamePlate", 1160, 796, 190, 62, Alignment.MiddleCenter);
        // Bold text, private-use characters and sprite tags share one label, to show how they sit
        // together in a line.
        sheet.Write(
            "Tonight there is <b>a light in the dining room</b>, and a smell of roast mutton. \uF5D0\uF5E1\uF5E5\uF5E8 <sprite=0><sprite=1><sprite=2><sprite=3><sprite=4>",
            "Story", 1170, 860, 670, 150);
        string[] items = ["MAT_CORD 0", "MAT_COLD_WAGE 1", "WEAPON_PART_B_BOW_2 2", ""];
        // The second tile is On, the third Hover, the others plain. Four tiles at steps of 150 end
        // at 1908, still inside the screen.
        for (int i = 0; i < items.Length; i++)
            sheet.Add(PartStyles.ItemTile, 1320 + i * 150, 600, 138, 138, items[i], i == 1 ? WidgetStates.On
                : i == 2 ? WidgetStates.Hover : "");
    }
}
